using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What enemies meet on their way, and how it changes how they and the blasts among them are drawn.</summary>
internal static class RoadProps
{
    /// <summary>Where the pictures of pipelines have their valve, whatever their angle.</summary>
    private static readonly Vector3 valvePlace = new(0.08f, 0.68f, 0);

    /// <summary>Half of what a pipeline takes across the road, and half of how far before and behind it something counts as near.</summary>
    private static readonly Vector2 pipes = new(1.4f, 0.6f);

    /// <summary>Half of the ground from which long arms reach below the pipes.</summary>
    private static readonly Vector2 below = new(1.4f, 0.65f);

    private static readonly Vector2 timbers = new(0.95f, 0.45f);

    private static readonly Vector2 burrow = new(0.7f, 0.5f);

    /// <summary>Half of the ground before a fire, where a bomb lies before the flames and its blast among them.</summary>
    private static readonly Vector2 fireplace = new(0.5f, 0.3f);

    private static readonly Material shade = createShade();

    private static readonly int enemies = Layers.mask(GlobalLayers.enemyUnit);

    /// <summary>Who comes back finds only aliens there, and they make no fire.</summary>
    private static readonly Template flames = Template.define("Battlefield/Campfire", fire =>
    {
        fire.Layer = GlobalLayers.renderEffectVolume;
        fire.Transform.Rotation = BattleGround.Rotation;
        fire.addFire(0.32f);
        fire.add<ParticleSystemController>();
        fire.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 0.25f));
        fire.add<ParticleSystemTriggerSuppression>(tread => tread.layerMask = enemies);
        fire.add<SfxAudioSourceController>(sound => sound.Volume = 0.4f);
        fire.add<SfxAudioClipPlayer>(player => (player.audioClip, player.loop) = (Sounds.Fire, true));
        fire.add<Campfire>();
        fire.add<ReleaseToCacheByMissionMode>(gone => gone.missionModes = MissionMode.Hard | MissionMode.Survival);
    });

    /// <param name="ground">The walkable ground, still asleep: parts of it are marked.</param>
    public static void add(GroundPlan plan, SceneObject ground)
    {
        var props = new SceneObject("Props on roads");
        foreach (var prop in plan.RoadProps)
        {
            var holder = new SceneObject(prop.Kind.ToString(), props);
            holder.Transform.Position = BattleGround.at(new(prop.X, prop.Y));
            holder.addProp(prop);
            switch (prop.Kind)
            {
                case PropKind.Pipeline:
                    addValve(holder);
                    addPassage(holder, prop, ground, pipes, below);
                    break;
                case PropKind.PitFrame:
                    addPassage(holder, prop, ground, timbers, timbers);
                    break;
                case PropKind.Burrow:
                    addBurrow(holder, prop, ground);
                    break;
                case PropKind.Campfire:
                    flames.place(holder);
                    mark(ground, GlobalNavMeshAreas.renderLayerChangeSpritesDefault1Area, prop with { Y = prop.Y - fireplace.Y }, fireplace);
                    break;
            }
        }
    }

    private static void addValve(SceneObject pipeline) =>
        pipeline.addChild("Valve", valve =>
        {
            valve.Transform.LocalPosition = valvePlace;
            valve.addSteam();
            valve.add<ParticleSystemController>(steam => steam.repeatPeriod = new(4, 14));
        });

    /// <summary>What bursts below such a thing is hidden by it, and what bursts before it is not.</summary>
    /// <param name="size">Half of what it takes across the road, and half of how far before and behind it something counts as near.</param>
    /// <param name="below">Half of the ground from which long arms reach below it.</param>
    private static void addPassage(SceneObject holder, GroundPlan.Prop prop, SceneObject ground, Vector2 size, Vector2 below)
    {
        holder.getComponent<SpriteRenderer>()!.addOverlay(Occlusion.RockMark);
        addVolume(holder, prop, default, below).add<StencilMaskGroupChangeTriggerVolume>(passage =>
            (passage.mask, passage.stencilValue) = (enemies, Occlusion.RockStencil));
        mark(ground, GlobalNavMeshAreas.stencilMasked9Area, prop with { Y = prop.Y + size.Y }, size);
        mark(ground, GlobalNavMeshAreas.renderLayerChangeAllDefault3Area, prop with { Y = prop.Y - size.Y }, size);
    }

    /// <summary>Whoever is inside is not seen. In its hole he is a shadow, until he steps into the light.</summary>
    private static void addBurrow(SceneObject holder, GroundPlan.Prop prop, SceneObject ground)
    {
        holder.getComponent<SpriteRenderer>()!.addOverlay(Occlusion.RockMark);
        addVolume(holder, prop, new(0, -0.2f), burrow).add<RendererGroupLayerChangeTriggerVolume>(inside =>
            (inside.mask, inside.RenderLayerDesc) = (enemies, new(GlobalSortingsLayers.behindDefault, 1)));
        addVolume(holder, prop, new(0, 1.15f), new(burrow.X, 0.15f)).add<RendererGroupLayerControllerResetTriggerVolume>();
        addVolume(holder, prop, new(0, 0.35f), new(burrow.X, 0.6f)).add<MaterialReplacementTriggerVolume>(hole =>
            (hole.mask, hole.transparentQueueReplacementMaterial) = (enemies, shade));
        mark(ground, GlobalNavMeshAreas.stencilMask9AreaAndRenderLayerChangeAllDefaultMinus1Area, prop, burrow);
    }

    private static Material createShade()
    {
        var shade = new Material(Shader.Flash, "Shade");
        shade.setColour("_OverLayColor", new(0.02f, 0.02f, 0.04f, 0.6f));
        return shade;
    }

    /// <param name="offset">In the prop's own directions: to its right and to where it looks.</param>
    /// <param name="half">Likewise, half the size.</param>
    private static SceneObject addVolume(SceneObject holder, GroundPlan.Prop prop, Vector2 offset, Vector2 half) =>
        holder.addChild("Volume", volume =>
        {
            volume.Layer = GlobalLayers.renderEffectVolume;
            volume.Transform.Rotation = BattleGround.Rotation * turn(prop.Angle);
            // So flat that flyers pass above it.
            volume.add<BoxCollider>(box => (box.IsTrigger, box.Centre, box.Size) =
                (true, new(offset.X, 0.15f, offset.Y), new(half.X * 2, 0.3f, half.Y * 2)));
        });

    private static void mark(SceneObject ground, RenderChangeArea area, GroundPlan.Prop prop, Vector2 half) =>
        ground.addChild("Marked ground", place =>
        {
            (place.Transform.LocalPosition, place.Transform.LocalRotation) = (new(prop.X, 0, prop.Y), turn(prop.Angle));
            place.add<NavigationOutline>(outline =>
            {
                (outline.IsGround, outline.Area) = (false, area.Id);
                outline.Points = [new(-half.X, -half.Y), new(half.X, -half.Y), half, new(-half.X, half.Y)];
            });
        });

    private static Quaternion turn(float angle) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * MathF.PI / 180);
}
