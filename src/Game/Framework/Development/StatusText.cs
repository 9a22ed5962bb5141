using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A word in the battlefield for developers, such as what a unit is doing.</summary>
public sealed class StatusText : InjectableEnhancedBehaviour
{
    [InjectComponent] private TextLabel label = null!;

    public void show(Vector3 position, ReadOnlySpan<char> text)
    {
        Position = position;
        label.set(text);
    }
}
