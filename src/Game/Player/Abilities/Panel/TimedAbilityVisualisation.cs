using Redoubt.Engine;

namespace Redoubt;

/// <summary>Empties an image while an ability runs.</summary>
public sealed class TimedAbilityVisualisation
{
    private const float timerVisualisationUpdatePeriod = 0.2f;

    /// <summary>None while nothing is shown.</summary>
    public Image? AbilityTimeRemainingVisualisation { get; private set; }

    public float FractionRemaining
    {
        get;
        private set
        {
            field = value;
            AbilityTimeRemainingVisualisation?.FillAmount = value;
        }
    } = 1;

    /// <summary>From now on the time is shown on this image, also in the middle of a count-down.</summary>
    public void startVisualisation(Image image)
    {
        AbilityTimeRemainingVisualisation = image;
        image.SceneObject.Active = true;
        image.FillAmount = FractionRemaining;
    }

    /// <summary>Hides the image. The count-down itself goes on.</summary>
    public void stopVisualisation()
    {
        if (AbilityTimeRemainingVisualisation is null) Log.error("Cannot stop visualisation - not turned enabled");
        else AbilityTimeRemainingVisualisation.SceneObject.Active = false;
        AbilityTimeRemainingVisualisation = null;
    }

    /// <summary>To be run as a routine of the ability's button.</summary>
    /// <param name="perFrameUpdate">Else in small steps.</param>
    public IEnumerator<Wait?> abilityTimeRemainingCountDown(float abilityLengthInSeconds, Image originalVisualisationImage,
        bool perFrameUpdate, Action? onAbilityEndCallback, bool stopVisualisationOnComplete)
    {
        var startTime = TimeManager.TimeSinceLevelLoaded;
        FractionRemaining = 1;
        startVisualisation(originalVisualisationImage);
        while (FractionRemaining > 0)
        {
            yield return perFrameUpdate ? null : Yielders.getWaitScaled(timerVisualisationUpdatePeriod);
            var passed = TimeManager.TimeSinceLevelLoaded - startTime;
            FractionRemaining = passed < abilityLengthInSeconds ? 1 - passed / abilityLengthInSeconds : 0;
        }

        onAbilityEndCallback?.Invoke();
        if (stopVisualisationOnComplete && AbilityTimeRemainingVisualisation is not null) stopVisualisation();
    }
}
