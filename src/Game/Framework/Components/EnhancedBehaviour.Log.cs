/*
 * Builds log lines that carry the object's name, the component's type and id, and the frame
 * number; an error outside development is dropped before its text is put together.
 */
using Redoubt.Engine;

namespace Redoubt;

public abstract partial class EnhancedBehaviour
{
    /// <summary>Written in development only.</summary>
    public void logError(string text, bool logParentName = false)
    {
        if (Log.IsDevelopment) Log.error(formatLogMessage(text, logParentName));
    }

    /// <summary>Written always; nothing is thrown.</summary>
    public void logException(string text) => Log.error(formatLogMessage(text));

    public string formatLogMessage(string text, bool logParentName = false)
    {
        // An object without a parent falls back to its own name.
        var name = logParentName && SceneObject.Parent is { } parent ? parent.Name : Name;
        return $"[{name} - {GetType().FullName}[{Id}]] {text}. Frame: [{TimeManager.FrameCount}]";
    }
}
