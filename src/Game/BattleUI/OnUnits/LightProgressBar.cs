using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A row of lights in the world that grows from its middle; the size of its template is that of a full one.</summary>
public sealed class LightProgressBar : CompRefEnhancedBehaviour
{
    /// <summary>What holds the lights is seen with them only.</summary>
    public SceneObject? tube;

    private SpriteRenderer spriteRenderer = null!;
    private SpriteRenderFlicker spriteRenderFlicker = null!;
    private float? fullScale;

    public float ProgressFraction
    {
        get;
        set
        {
            field = value;
            var scale = Transform.LocalScale;
            fullScale ??= scale.X;
            Transform.LocalScale = new Vector3(fullScale.Value * value, scale.Y, scale.Z);
        }
    } = 1;

    public Colour Colour
    {
        get => spriteRenderer.Colour;
        set => spriteRenderer.Colour = value;
    }

    public void startFlickering() => spriteRenderFlicker.Enabled = true;

    public void stopFlickering()
    {
        spriteRenderFlicker.Enabled = false;
        spriteRenderer.Alpha = 1;
    }

    protected override void onCreated()
    {
        base.onCreated();
        spriteRenderer = getRequiredComponent<SpriteRenderer>();
        spriteRenderFlicker = getRequiredComponent<SpriteRenderFlicker>();
        ProgressFraction = 0;
    }

    protected override void onEnabled() => tube?.Active = true;

    protected override void onDisabled() => tube?.Active = false;
}
