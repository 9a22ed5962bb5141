namespace Redoubt;

/// <summary>Starts the first wave. It lies on the command centre.</summary>
public class CommandCentreWaveStartButton : CompRefEnhancedBehaviour
{
    public bool IsHiding { get; protected set; }

    public virtual void hide(Action? onHidden)
    {
        SceneObject.Active = false;
        onHidden?.Invoke();
    }
}
