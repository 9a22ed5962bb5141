using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets a unit's shadow on the ground vanish with the body: faded, hidden or dissolved.</summary>
public sealed class BodyShadow : Component
{
    /// <summary>How deep a body has to sink until nothing is left of its shadow.</summary>
    private const float ShaftDepth = 0.12f;

    private static readonly int dissolveAmountID = ShaderProperty.idOf("_DissolveAmount");

    private SpriteRenderer? shadow;
    private float fullAlpha;

    public SpriteRenderer? body;

    /// <summary>For bodies whose animation doesn't know of the shadow.</summary>
    public bool takesSprite;

    /// <summary>For bodies that may sink into a shaft: how high above the ground they stand.</summary>
    public float? DeckHeight { get; set; }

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
        if (DeckHeight is { } height && SceneManager.IfPresent is { } scene)
            alpha *= Math.Clamp(1 - (height - scene.getDistanceToGroundPlane(Transform.Position)) / ShaftDepth, 0, 1);
        if (shadow.Alpha != alpha) shadow.Alpha = alpha;
    }
}
