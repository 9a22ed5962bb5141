using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// The level that is being played: its clock from the start to the way out. One stands in every level scene and lives as
/// long as it. Time stands still until the level is started.
/// </summary>
public sealed partial class SceneManager : SingletonManager
{
    private static InGameUIManager? UIManager => InGameUIManager.IfPresent;

    private readonly StencilMaskIdentifierAllocator stencilMaskIdentifierAllocator = new();

    /// <summary>Shown in the level's colour.</summary>
    public List<Material> TintedSpriteMaterials { get; } = [];

    public Colour Tint { get; set; } = Colour.White;

    /// <summary>Played where a weapon's particle hits something that has no effect of its own.</summary>
    public TemplateDesc<ParticleEffect>? DefaultParticleImpactEffect { get; set; }

    /// <summary>Begins when its object is switched on.</summary>
    public Sequencer? IntroSequence { get; set; }

    public bool IsStarted { get; private set; }

    /// <summary>Nobody waits for the player behind a loading screen.</summary>
    public bool AutomaticallyStartScene { get; private set; }

    public Callback OnLevelStartCallback { get; } = new();

    /// <summary>A restart or a way out has been chosen: only the first choice counts.</summary>
    public bool IsLeaving { get; private set; }

    /// <summary>A new stencil id for whoever masks parts of the picture.</summary>
    public int NextAvailableStencilValue => stencilMaskIdentifierAllocator.getNextStencilId();

    private MissionMode MissionMode => DifficultyManager.IfPresent?.MissionMode ?? MissionMode.Medium;

    public void startLevel()
    {
        AnalyticsController.onLevelStart(MissionMode);
        IsStarted = true;
        applySpeed();
        OnLevelStartCallback.invoke();
        DeviceManager.IfPresent?.startGameMode();
        CameraManager.IfPresent?.enableCamera();
        CameraManager.IfPresent?.startInGameCamera();
        if (IntroSequence.exists()) IntroSequence.SceneObject.Active = true;
    }

    /// <summary>After real seconds.</summary>
    public void restartLevel(float delay)
    {
        if (!beginLeaving()) return;
        DeviceManager.IfPresent?.startGameMode();
        if (SceneLoader.IfPresent is null)
        {
            CameraManager.IfPresent?.disableCamera();
            Scenes.load(Scenes.Active.Name);
            return;
        }

        fadeSceneOut(delay, () =>
        {
            AudioManager.IfPresent?.pauseSfx();
            AudioManager.IfPresent?.pauseVoice();
            CameraManager.IfPresent?.disableCamera();
            SceneLoader.restartCurrentScene();
        });
    }

    /// <summary>After scaled seconds.</summary>
    public void loadMainMenu(float delay) => leave(delay, SceneLoader.MAIN_MENU_SCENE, static loader => loader.returnToMainMenu());

    /// <summary>After scaled seconds.</summary>
    public void loadEndGameCredits(float delay) =>
        leave(delay, SceneLoader.END_CREDITS_SCENE, static loader => loader.showEndGameCredits());

    protected override void onCreated()
    {
        base.onCreated();
        defaultFixedDeltaTime = Time.PhysicsStep;
        foreach (var material in TintedSpriteMaterials) material.setColour(ShaderProperty.Colour, Tint);
        AutomaticallyStartScene = !GlobalManagerRegistry.isManagerRegistered<LevelTransitionManager>();
        Time.TimeScale = 0;
        TimeManager.onLevelCreated();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        ParticleSystem.WorldGravity = GravityVector;
        if (AutomaticallyStartScene) startRoutine(automaticallyStartLevel());
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        // Else the next level would take a fast-forward's short steps for the normal ones.
        if (defaultFixedDeltaTime > 0) Time.PhysicsStep = defaultFixedDeltaTime;
    }

    private IEnumerator<Wait?> automaticallyStartLevel()
    {
        yield return null;
        if (!IsStarted) startLevel();
    }

    private bool beginLeaving()
    {
        if (IsLeaving) return false;
        return IsLeaving = true;
    }

    private void leave(float delay, string destination, Action<SceneLoader> load)
    {
        if (beginLeaving()) startRoutine(leaveAfter(delay, destination, load));
    }

    private IEnumerator<Wait?> leaveAfter(float delay, string destination, Action<SceneLoader> load)
    {
        if (delay > 0) yield return Yielders.getWaitScaled(delay);
        AudioManager.IfPresent?.pauseSfx();
        AudioManager.IfPresent?.pauseVoice();
        if (SceneLoader.IfPresent is { } loader)
        {
            fadeSceneOut(0, () => load(loader));
            yield break;
        }

        Time.TimeScale = 1;
        Scenes.load(destination);
    }

    private void fadeSceneOut(float delay, Action onComplete)
    {
        if (CameraManager.IfPresent is { } camera) camera.fadeSceneOut(delay, onComplete);
        else onComplete();
    }
}
