using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Additional points for a victory; this one is always given.</summary>
public class MissionDebriefBonusAward : EnhancedBehaviour
{
    private Tween fading;
    private Tween punchTween;

    public TextLabel ExperiencePointsText { get; set; } = null!;

    /// <summary>Pale until the award is given.</summary>
    public CanvasGroup CanvasGroup { get; set; } = null!;

    public Audio? AwardAudio { get; set; }

    /// <summary>Whether the player could earn it at all.</summary>
    public virtual bool IsAvailable => true;

    public virtual bool IsAwarded => true;

    public virtual int ExperiencePoints => 500;

    public void visualiseAwardApplication(float effectTime)
    {
        fading = CanvasGroup.fadeTo(1, effectTime / 2).inRealTime();
        punchTween = Transform.punchScale(new Vector3(0.08f), effectTime / 2, vibrato: 0, elasticity: 0).inRealTime();
        if (IsActiveAndEnabled) AwardAudio?.playRandom(SceneObject);
    }

    public void complete()
    {
        fading.complete();
        punchTween.complete();
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        ExperiencePointsText.set($"{ExperiencePoints:n0}XP");
    }
}
