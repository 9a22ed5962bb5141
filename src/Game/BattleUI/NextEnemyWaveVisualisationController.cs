namespace Redoubt;

/// <summary>Shows on the screen where and when the next wave comes.</summary>
public abstract class NextEnemyWaveVisualisationController : CompRefEnhancedBehaviour
{
    public abstract void display(WaveStartPositionVisualisationHelper startPosition, float timeUntilNextWave);

    /// <summary>Out of the way for a while, such as below a menu.</summary>
    public abstract void hide();

    public abstract void unHide();

    public abstract void stopDisplaying();
}
