/*
 * Plays a boss's death as a timed row of bursts on an instance of its own. The caller loads
 * Template at the place of death and calls begin, which may lead the view there and starts run;
 * that shows the wounds and the last burst, then releases the instance.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A boss bursts in several places before it bursts as a whole. Stands where it died, as its body goes to the pool earlier.</summary>
internal sealed class DeathThroes : CompRefEnhancedBehaviour
{
    private const float LastBurst = 1.25f;

    /// <summary>For the last sound to end.</summary>
    private const float TimeToFade = 4;

    /// <summary>
    /// Must stay sorted by Second and below LastBurst: run looks at the next wound alone, and one
    /// due later would never show.
    /// </summary>
    private static readonly (float Second, Vector3 Place)[] wounds =
        [(0, new(0.4f, 0.5f, 0.2f)), (0.4f, new(-0.5f, 0.7f, 0)), (0.68f, new(0.1f, 0.4f, 0.5f)), (0.88f, new(-0.2f, 1, -0.2f))];

    public static readonly Template Template = Template.define("Enemies/Death throes", throes =>
    {
        throes.add<SfxAudioSourceController>(sound => sound.SpatialBlend = 0.5f);
        throes.add<DeathThroes>();
    });

    public void begin()
    {
        if (!SceneManager.Instance.IsMissionFailed && EnemyUnitManager.IfPresent is { IsWonByDeathOfBoss: true })
            SceneManager.Instance.leadViewToEnd(Position);
        startRoutine(run());
    }

    private IEnumerator<Wait?> run()
    {
        var next = 0;
        for (var time = 0f; time < LastBurst; time += TimeManager.DeltaTime)
        {
            // Opens at most one wound a frame, so after a long frame the others that are due
            // follow in the next ones.
            if (next < wounds.Length && time >= wounds[next].Second)
            {
                this.explode(BattleEffects.BossBleeds, wounds[next++].Place);
                this.play(Sounds.AlienDeathLarge);
            }

            yield return null;
        }

        this.explode(BattleEffects.BossBursts, new(0, 0.5f, 0));
        this.play(Sounds.ShellExplosion);
        ResourceManager.Instance.release(SceneObject, TimeToFade);
    }
}
