using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What taps on the battlefield meet.</summary>
internal static class Selectors
{
    /// <summary>Behind all of the tilted ground, and still within a tap's reach.</summary>
    private const float BackgroundDistance = 45;

    private const float ReticleMargin = 0.15f;

    /// <param name="size">As seen on the screen.</param>
    /// <param name="middle">Above the unit's foot, on the screen.</param>
    public static SceneObject addSelector(this SceneObject unit, Vector2 size, float middle) => unit.addChild("Selector", holder =>
    {
        holder.Layer = GlobalLayers.selector;
        holder.add<BoxCollider>(box =>
        {
            box.Size = new(size, 1);
            box.Centre = new(0, middle, 0);
        });
        holder.add<UiAudioSourceController>();
        holder.add<UnitSelector>(selector =>
        {
            selector.successfulySelectedAudio = new() { audioClipList = Sounds.Click, audioPlayBackChannel = AudioChannel.UI };
            selector.errorSelectingAudio = new() { audioClipList = Sounds.Refusal, audioPlayBackChannel = AudioChannel.UI };
        });
        holder.add<SelectionDisplay>();
        unit.fitReticle(size, middle);
    });

    /// <summary>The corners lie around the unit's picture, whichever way it turns.</summary>
    public static void fitReticle(this SceneObject unit)
    {
        var picture = unit.getComponent<SpriteRenderer>()!.Sprite!;
        unit.fitReticle(new(MathF.Max(picture.Size.X, picture.Size.Y) + ReticleMargin), (picture.BoundsMin.Y + picture.BoundsMax.Y) / 2);
    }

    private static void fitReticle(this SceneObject unit, Vector2 size, float middle)
    {
        var body = unit.getComponent<Collider>()!.WorldBounds.Size;
        var reticle = unit.getComponent<Unit>()!.SelectionReticleMutator;
        reticle.positionOffSet = new(0, middle, 0);
        reticle.scaleFactor = new(size.X / body.X, size.Y / body.Y, 1);
    }

    /// <summary>A tap on the ground closes menus, and an ability finds its place there.</summary>
    public static void addGround(Vector2 size)
    {
        var background = new SceneObject("Background") { Layer = GlobalLayers.selector };
        background.Transform.Position = new(0, 0, BackgroundDistance);
        background.add<BoxCollider>(box => box.Size = new(size * 2, 1));
        var surface = new SceneObject("Surface") { Layer = GlobalLayers.worldSurface };
        surface.Transform.Rotation = BattleGround.Rotation;
        surface.add<BoxCollider>(box =>
        {
            box.Size = new(size.X * 2, 1, size.Y * 2);
            box.Centre = new(0, -0.5f, 0);
        });
    }
}
