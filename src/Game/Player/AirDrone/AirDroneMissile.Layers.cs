/*
 * Searches the planned path once for volumes that change the drawing layers, then tests the
 * missile's position against just these in each frame of its curve. Inside a volume its layers
 * apply, outside of them those of the area at the target. The findings are dropped on release, so
 * that a reused missile starts without them.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Where the missile stands in the drawing order: its way may lead behind something, and it explodes as it is drawn then.</summary>
public sealed partial class AirDroneMissile
{
    private const float Thickness = 0.01f;

    private readonly List<RendererGroupLayerChangeTriggerVolume> layerChangesOnPath = [];
    private readonly RayHit[] volumesOnSegment = new RayHit[5];
    private RendererGroupLayerChangeTriggerVolume? occupiedVolume;
    private RenderChangeArea? areaAtTarget;

    /// <summary>From now on, except inside of volumes that say otherwise.</summary>
    public void showAsAtTarget(RenderChangeArea? area)
    {
        areaAtTarget = area;
        showAs(area);
    }

    private void findLayerChanges(List<Vector3> path)
    {
        for (var i = 1; i < path.Count; i++)
        {
            var way = path[i] - path[i - 1];
            var count = Physics.sphereCastAll(path[i - 1], Thickness, way, way.Length(), Layers.mask(GlobalLayers.renderEffectVolume),
                volumesOnSegment, includeTriggers: true);
            // Entries from count on may be left over from an earlier segment. A volume that
            // reaches over several segments is listed once.
            for (var hit = 0; hit < count; hit++)
                if (volumesOnSegment[hit].SceneObject.getComponent<RendererGroupLayerChangeTriggerVolume>() is { } volume
                    && Layers.contains(volume.mask, SceneObject.Layer) && !layerChangesOnPath.Contains(volume)) layerChangesOnPath.Add(volume);
        }
    }

    private void followLayerChanges()
    {
        RendererGroupLayerChangeTriggerVolume? now = null;
        // Where volumes overlap, the one listed last wins.
        foreach (var volume in layerChangesOnPath)
            if (volume.isPointInTriggerVolume(Position)) now = volume;
        if (now == occupiedVolume) return;
        occupiedVolume = now;
        // The former override is undone before the next look is applied, so that the layers of two
        // volumes don't mix.
        RendererGroupController.restoreAllRenderLayers();
        if (now is null) showAsAtTarget(areaAtTarget);
        else RendererGroupController.overrideRenderLayers(now.RenderLayerDesc, automaticallyRestoreLayersOnRelease: true);
    }

    private void forgetLayerChanges()
    {
        layerChangesOnPath.Clear();
        occupiedVolume = null;
        areaAtTarget = null;
    }
}
