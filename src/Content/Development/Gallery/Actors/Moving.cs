using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Calls a function every frame with the time, to keep an exhibit alive.</summary>
internal sealed class Moving : Component
{
    public Action<float> Step { get; set; } = _ => { };

    protected override void onFrame() => Step((float)Time.Scaled);

    /// <summary>Back and forth between 0 and 1 with a rest at both ends.</summary>
    public static float wave(float time) => Math.Clamp(0.5f - 0.75f * MathF.Cos(time * 1.6f), 0, 1);
}
