namespace Redoubt.Engine;

/// <summary>A requested rebuild.</summary>
public sealed class NavigationRebuild
{
    private readonly Action? finished;

    internal NavigationRebuild(Action? finished) => this.finished = finished;

    /// <summary>The meshes in use hold everything that was asked for.</summary>
    public bool IsDone { get; private set; }

    internal void finish()
    {
        IsDone = true;
        try
        {
            finished?.Invoke();
        }
        catch (Exception exception)
        {
            Log.exception(exception, finished?.Target);
        }
    }
}
