using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets a unit's shadow on the ground vanish with the body: faded, hidden or dissolved.</summary>
public sealed class BodyShadow : Component
{
    private static readonly int dissolveAmountID = ShaderProperty.idOf("_DissolveAmount");

    private SpriteRenderer? shadow;
    private float fullAlpha;

    public SpriteRenderer? body;

    /// <summary>For bodies whose animation doesn't know of the shadow.</summary>
    public bool takesSprite;

    protected override void onCreated()
    {
        shadow = getComponent<SpriteRenderer>();
        fullAlpha = shadow?.Alpha ?? 0;
    }

    protected override void onBeforeDrawing()
    {
        if (shadow is null || !body.exists()) return;
        if (takesSprite) shadow.Sprite = body.Sprite?.Shadow;
        var alpha = body.Enabled ? fullAlpha * body.Alpha * (1 - (body.SharedMaterial?.getFloat(dissolveAmountID) ?? 0)) : 0;
        if (shadow.Alpha != alpha) shadow.Alpha = alpha;
    }
}
