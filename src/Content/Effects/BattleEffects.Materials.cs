using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class BattleEffects
{
    /// <summary>Above the ground, below platforms and shadows.</summary>
    private const int StainOrder = -10;

    private static readonly Colour flesh = Colour.parse("#8E2D63");

    /// <summary>Adds its light to what is behind it.</summary>
    internal static readonly Material Glowing = new(Shader.Sprite, "Glowing") { Blend = BlendMode.Additive };
    private static readonly Material bending = createBending();
    private static readonly Material shieldSkin = new(Shader.Shield, "Shield skin");

    private static Material createBending()
    {
        var material = new Material(Shader.Distortion, "Bent space");
        material.setFloat("_DistortionStrengthScaled", 0.03f);
        return material;
    }

    private static Material dissolving(Colour edge)
    {
        var material = new Material(Shader.Dissolve, "Dissolving");
        material.setColour("_EdgeColor", edge);
        return material;
    }

    /// <summary>Covers a body with light; its colour says how much.</summary>
    private static Material flash(Colour colour)
    {
        var material = new Material(Shader.Flash, "Flash");
        material.setColour("_OverLayColor", colour);
        return material;
    }
}
