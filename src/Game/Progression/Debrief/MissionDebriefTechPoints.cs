using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The tech points that this debrief has paid; hidden until there are some.</summary>
public sealed class MissionDebriefTechPoints : InjectableEnhancedBehaviour
{
    [InjectManager] private TechPointsManager techPointsManager = null!;

    private int totalTechPointsAwarded;
    private Tween punchTween;

    public TextLabel TechPointsText { get; set; } = null!;

    /// <summary>What is shown with the first point.</summary>
    public SceneObject Badge { get; set; } = null!;

    public Audio? TechPointsAudio { get; set; }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        techPointsManager.OnTechPointsChangeCallback.add(onTechPointsChanged);
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        techPointsManager?.OnTechPointsChangeCallback.remove(onTechPointsChanged);
    }

    private void onTechPointsChanged(int points, int pointsBefore)
    {
        totalTechPointsAwarded += points - pointsBefore;
        TechPointsText.set($"+{totalTechPointsAwarded}");
        Badge.Active = true;
        if (IsActiveAndEnabled) TechPointsAudio?.playRandom(SceneObject);
        if (!punchTween.IsPlaying)
            punchTween = Transform.punchScale(new Vector3(0.2f), 0.5f, vibrato: 0, elasticity: 0).inRealTime();
    }
}
