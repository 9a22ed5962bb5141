using Redoubt.Engine;

namespace Redoubt.Tests.Presentation;

/// <summary>Is done when told, or at once.</summary>
public sealed class ProbeEffect : Effect
{
    public bool IsQuick { get; set; }

    public int Applications { get; private set; }

    public override void apply(SceneObject target)
    {
        Applications++;
        if (IsQuick) onEffectComplete();
    }
}

/// <summary>A kind that can be left out.</summary>
public sealed class LoudEffect : Effect
{
    public int Applications { get; private set; }

    public override void apply(SceneObject target)
    {
        Applications++;
        onEffectComplete();
    }
}
