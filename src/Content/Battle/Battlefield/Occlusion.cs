/*
 * Uses the stencil to find where a rock covers something: RockMark writes 9 wherever the picture
 * it overlays is seen, and HiddenEnemy draws only where it finds that value. Apart from this,
 * addVolume lays a trigger box over the ground behind a rock, whose highlight component is set to
 * the enemies' layer.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Enemies behind rocks shine through them. What is not covered looks as ever.</summary>
internal static class Occlusion
{
    /// <summary>Below the ids that platforms get.</summary>
    public const int RockStencil = 9;

    private const int Equal = 3;

    /// <summary>
    /// About 1.19: what stands h high hides h / 1.19 of the ground behind it.
    /// </summary>
    private static readonly float viewSlope = MathF.Tan(BattleGround.Tilt * MathF.PI / 180);

    /// <summary>Marks where a rock is seen, and shows nothing itself.</summary>
    public static readonly Material RockMark = createRockMark();

    public static readonly Material HiddenEnemy = createHiddenEnemy();

    /// <summary>Covers the ground that the rock hides from the viewer.</summary>
    public static void addVolume(SceneObject rocks, Vector2 place, float radius, float height)
    {
        var volume = new SceneObject("Hidden ground", rocks, active: false) { Layer = GlobalLayers.renderEffectVolume };
        // For radius 1 and height 2 this is 1 + 1.68 = 2.68. The box is centred half of that
        // behind the rock, so it runs from the rock's middle to 2.68 behind it.
        var hidden = radius + height / viewSlope;
        volume.Transform.Position = BattleGround.at(place + new Vector2(0, hidden / 2));
        volume.Transform.Rotation = BattleGround.Rotation;
        volume.add<BoxCollider>(box => (box.IsTrigger, box.Size) = (true, new(radius * 2, 1, hidden)));
        volume.add<HighlightWhenOccludedTriggerVolume>(highlight => highlight.mask = Layers.mask(GlobalLayers.enemyUnit));
        volume.Active = true;
    }

    private static Material createRockMark()
    {
        var mark = new Material(Shader.Sprite, "Rock mark");
        mark.setColour(ShaderProperty.Colour, Colour.Clear);
        mark.setInt(ShaderProperty.StencilWrite, 1);
        mark.setInt(ShaderProperty.StencilValue, RockStencil);
        return mark;
    }

    private static Material createHiddenEnemy()
    {
        // Drawn last, because the test needs the marks that the rocks have written before.
        var light = new Material(Shader.Flash, "Hidden enemy") { RenderQueue = Material.LastQueue };
        light.setInt(ShaderProperty.StencilValue, RockStencil);
        light.setInt(ShaderProperty.StencilComparison, Equal);
        light.setColour("_OverLayColor", Palette.Pink);
        light.setColour(ShaderProperty.Colour, Colour.White.withAlpha(0.45f));
        return light;
    }
}
