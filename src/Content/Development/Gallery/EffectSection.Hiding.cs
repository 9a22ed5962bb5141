/*
 * Shows units being hidden or altered by what they pass behind, through or under. addRocks draws
 * rocks with a material that writes RockStencil, and addWanderer gives a walking unit a second
 * material tied to that same value, so both must go on sharing the constant. addPassage lines up
 * trigger volumes, made by addVolume, along a walker's way. The units are loaded inside callbacks
 * handed to perform, which need the managers that build sets up first.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

internal static partial class EffectSection
{
    /// <summary>They leave their mark, so that those behind them are hidden although they are drawn later.</summary>
    private static void addRocks()
    {
        var marking = new Material(Shader.Sprite, "Foreground");
        marking.setInt(ShaderProperty.StencilValue, RockStencil);
        marking.setInt(ShaderProperty.StencilWrite, 1);
        for (var i = 0; i < Levels.TestRange.GroundPictures!.Rocks.Frames; i++)
        {
            var rock = new SceneObject("Rock");
            // Frame i of the rock pictures belongs to place i, so there must be at least as many
            // places as frames.
            rock.Transform.Position = place(Levels.TestRange.GroundPictures!.Places.Pictures[i]);
            var picture = Levels.TestRange.GroundPictures!.Rocks[0, i];
            rock.add<SpriteRenderer>(sprite =>
            {
                sprite.Sprite = picture;
                sprite.SharedMaterial = marking;
                sprite.SortingOrder = -1;
            });
        }
    }

    private static void addWanderer(Vector2 spot)
    {
        var behind = new Material(Shader.Flash, "Hidden unit");
        behind.setInt(ShaderProperty.StencilValue, RockStencil);
        behind.setInt(ShaderProperty.StencilComparison, 3);
        behind.setColour("_OverLayColor", new(1, 0.55f, 0.45f));
        behind.setColour(ShaderProperty.Colour, Colour.White.withAlpha(0.32f));
        // Each run loads another wanderer and none is released here, so the long interval is what
        // keeps them from piling up.
        perform("Seen behind a rock", spot, 1000, show =>
        {
            var unit = ResourceManager.Instance.loadInstance(wanderer, show.Position).getComponent<GalleryDummy>()!;
            unit.getComponent<MaterialGroupStencilValueController>()!.overrideStencilValue(RockStencil);
            unit.applySecondaryMaterial(behind);
        });
    }

    /// <summary>A walker treads a fire out, darkens in the shade, and passes below a platform.</summary>
    private static void addPassage(Vector2 spot)
    {
        var shade = new Material(Shader.Flash, "Shade");
        shade.setColour("_OverLayColor", new(0.05f, 0.05f, 0.12f, 0.5f));
        // Measured along X from the start, the shade reaches from 1.45 to 2.35 and the platform's
        // volume from 2.7 to 4.1, so they do not overlap and a way of 4.4 ends beyond both.
        addVolume("Shade", spot + new Vector2(1.9f, 0), 0.45f).add<MaterialReplacementTriggerVolume>(volume =>
            volume.transparentQueueReplacementMaterial = shade);
        addVolume("Below the platform", spot + new Vector2(3.4f, 0), 0.7f).add<RendererGroupLayerChangeTriggerVolume>(volume =>
            volume.RenderLayerDesc = new(GlobalSortingsLayers.behindDefault, 1));
        addVolume("In the open", spot, 0.5f).add<RendererGroupLayerControllerResetTriggerVolume>();
        new SceneObject("Platform").add<SpriteRenderer>(roof => roof.Sprite = Art.Platform.Active)
            .Transform.Position = place(spot + new Vector2(3.4f, 0.3f));
        ParticleSystemController? fire = null;
        // A way of 4.4 at the passer's speed of 0.8 takes 5.5, which is the interval, so change
        // the three together to keep one new fire per walk.
        perform("Fire, shade, cover", spot + new Vector2(0.7f, 0), 5.5f, show =>
        {
            if (fire is null)
            {
                ResourceManager.Instance.loadInstance(passer, place(spot)).getComponent<GalleryDummy>()!.WayLength = 4.4f;
                fire = ResourceManager.Instance.loadInstance(campFire, show.Position).getComponent<ParticleSystemController>()!;
            }

            fire.play();
        });
    }

    /// <summary>
    /// Gives back the object so that the caller can add the component that decides what the volume
    /// does.
    /// </summary>
    private static SceneObject addVolume(string name, Vector2 spot, float radius)
    {
        var volume = new SceneObject(name) { Layer = GlobalLayers.renderEffectVolume };
        volume.Transform.Position = place(spot);
        volume.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, radius));
        return volume;
    }
}
