using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public sealed partial class TowerFlameCannon
{
    private const float PourTime = 3;

    /// <summary>What is seen of the fuel where it lands. Its particles last until the fire has come.</summary>
    public Template? splashTemplate;

    /// <summary>A <see cref="NapalmPool"/>.</summary>
    public Template? flameAreaTemplate;

    /// <summary>Sets fire to the fuel.</summary>
    public BallisticProjectileLauncher? ignitorProjectileLauncher;

    public Audio? splashAudio;

    private Routine? pouring;
    private ParticleSystemController? splash;
    private bool isPouring;

    /// <summary>Pours fuel at the place, then sets fire to it. With the way blocked the pool stays as it is.</summary>
    /// <param name="onPoured">The cannon has nothing more to do.</param>
    public void createPoolAndIgnite(Vector3 place, Action onPoured)
    {
        stopPouring();
        pouring = FiringUnit!.startRoutine(createPoolAndIgniteInternal(place, onPoured));
    }

    public override void onWeaponParented(Unit parent, bool isPrimaryWeapon)
    {
        base.onWeaponParented(parent, isPrimaryWeapon);
        ignitorProjectileLauncher?.onWeaponParented(parent, isPrimaryWeapon: false);
    }

    /// <summary>An attack that was broken off pours no more.</summary>
    public override void onAttackSequenceEnd()
    {
        base.onAttackSequenceEnd();
        if (isPouring) stopPouring();
    }

    private IEnumerator<Wait?> createPoolAndIgniteInternal(Vector3 place, Action onPoured)
    {
        var start = TimeManager.TimeSinceLevelLoaded;
        var landing = start + FallTime;
        isPouring = true;
        aim(place);
        stream.StartSpeed = getStartSpeed(Vector3.Distance(place, FiringUnit!.Position));
        stream.play();
        playFireAudioClip(loopClip: false, 0);
        while (TimeManager.TimeSinceLevelLoaded < landing) yield return null;
        splash = loadOnGround(splashTemplate!, place);
        splash.play();
        splashAudio?.playRandom(splash.SceneObject);
        while (TimeManager.TimeSinceLevelLoaded < start + PourTime)
        {
            yield return null;
            if (!isLineOfSightToPositionObstructed(place)) continue;
            Log.info("Ray cast hit obstruction");
            stopPouring();
            onPoured();
            yield break;
        }

        endStream();
        ignitorProjectileLauncher!.fire(place);
        var ignition = TimeManager.TimeSinceLevelLoaded + ignitorProjectileLauncher.getProjectileFlightTime(place);
        onPoured();
        while (TimeManager.TimeSinceLevelLoaded < ignition) yield return null;
        loadOnGround(flameAreaTemplate!, place).getRequiredComponent<NapalmPool>().ignite(this);
        pouring = null;
    }

    /// <summary>Also a pipeline that runs slantwise hides what lies below it.</summary>
    private static ParticleSystemController loadOnGround(Template template, Vector3 place)
    {
        var fuel = ResourceManager.Instance.loadInstance(template, place).getRequiredComponent<ParticleSystemController>();
        var area = NavigationManager.Instance.getRenderChangeArea(place, NavigationManager.Instance.DefaultAgentType);
        if (area?.StencilValue is { } value) fuel.setStencilValue(value);
        return fuel;
    }

    private void stopPouring()
    {
        pouring?.stop();
        pouring = null;
        if (isPouring) endStream();
    }

    private void endStream()
    {
        isPouring = false;
        stream.stop();
        if (splash is null) return;
        splash.stop();
        ResourceManager.Instance.release(splash.SceneObject, splash.Duration);
        splash = null;
    }
}
