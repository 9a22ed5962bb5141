using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// A component that is drawn. Its order: sorting layer, sorting order, render queue of the material, distance of the object;
/// far things come first. All components of its object get the notices of becoming visible and invisible.
/// </summary>
public abstract class Renderer : Component
{
    private static readonly List<Renderer?> all = [];

    /// <summary>Those whose components want to know whether they are in view.</summary>
    private static readonly HookList watched = new(static component => ((Renderer)component).tellVisibility(),
        static component => ((Renderer)component).watchedIndex, static (component, index) => ((Renderer)component).watchedIndex = index);

    private static int gaps;

    private int place = -1;
    private int watchedIndex = -1;
    private bool isVisible;
    private bool isAskedFor;

    // One step less than through the scene object, thousands of times a frame.
    private protected Transform placement = null!;
    private bool hasOwnMaterial;
    private List<Material>? overlays;

    public Material? SharedMaterial
    {
        get;
        set
        {
            field = value;
            hasOwnMaterial = false;
        }
    } = Material.Default;

    /// <summary>Drawn over the first one: the newest of the overlays.</summary>
    public Material? SecondMaterial { get; private set; }

    /// <summary>A <see cref="SortingLayer"/> id.</summary>
    public int SortingLayerId { get; set; }

    public string SortingLayerName
    {
        get => SortingLayer.nameOf(SortingLayerId);
        set => SortingLayerId = SortingLayer.idOf(value);
    }

    public int SortingOrder { get; set; }

    /// <summary>Whether any camera saw it in the last frame, drawn or not.</summary>
    public bool IsVisible
    {
        get
        {
            if (IsWatched) return isVisible;
            isAskedFor = true;
            watch();
            Camera.prepareAll();
            return isVisible = place >= 0 && isSeenNow();
        }
    }

    /// <summary>Fades the renderer with the canvas groups above it, whatever its own colours are.</summary>
    public float GroupAlpha => SceneObject.GroupAlpha;

    /// <summary>The box around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    internal static List<Renderer?> All => all;

    /// <summary>A component wants to know whether it is in view; all others are spared the test without a window.</summary>
    internal bool IsWatched => isAskedFor || SceneObject.HearsVisibility;

    /// <summary>The frame in which a camera saw it last.</summary>
    internal int SeenInFrame { get; set; } = -1;

    /// <summary>
    /// This renderer's private material: on the first call a copy of the shared one, which takes its place. What is written
    /// into it changes nothing else.
    /// </summary>
    public Material ownMaterial()
    {
        if (!hasOwnMaterial)
        {
            SharedMaterial = new Material(SharedMaterial ?? Material.Default);
            hasOwnMaterial = true;
        }
        return SharedMaterial!;
    }

    /// <summary>Draws the renderer once more over itself. What was laid over it before waits below.</summary>
    public void addOverlay(Material material)
    {
        overlays ??= [];
        overlays.Remove(material);
        overlays.Add(material);
        SecondMaterial = material;
    }

    /// <summary>Returns whether the material was there.</summary>
    public bool removeOverlay(Material material)
    {
        if (overlays?.Remove(material) != true) return false;
        SecondMaterial = overlays.Count > 0 ? overlays[^1] : null;
        return true;
    }

    /// <summary>Writes the renderer's triangles into the pass. Called when a camera sees its bounds.</summary>
    protected internal abstract void draw(DrawPass pass);

    /// <summary>Draws if the camera sees it, and tells whether it does.</summary>
    internal virtual bool drawIfSeen(DrawPass pass, Camera camera)
    {
        if (!isSeenBy(camera)) return false;
        draw(pass);
        return true;
    }

    private protected virtual bool isSeenBy(Camera camera) => camera.sees(Bounds);

    /// <summary>Order and distance of this renderer with one of its materials.</summary>
    protected DrawState stateFor(DrawPass pass, Material material) => stateAt(pass, material, Transform.Position);

    private protected DrawState stateAt(DrawPass pass, Material material, Vector3 position) => new()
    {
        Material = material,
        SortingLayer = SortingLayerId,
        SortingOrder = SortingOrder,
        Distance = pass.distanceTo(position),
        // The second material belongs on top of the first one, not among whatever shares its own queue, unless it asks to be last.
        Queue = material.RenderQueue == Material.LastQueue ? Material.LastQueue : SharedMaterial?.RenderQueue ?? 0,
    };

    protected internal override void onEnabled()
    {
        placement = Transform;
        place = all.Count;
        all.Add(this);
        if (IsWatched) watch();
    }

    protected internal override void onDisabled()
    {
        if (place < 0) return;
        all[place] = null;
        place = -1;
        gaps++;
        watched.remove(this);
        setVisible(false);
    }

    /// <summary>From now on it is told whether it is in view.</summary>
    internal void watch()
    {
        if (place >= 0 && watchedIndex < 0) watched.add(this);
    }

    /// <summary>Tells all whose view has changed. In frames that are not drawn the cameras are asked for it.</summary>
    internal static void tellAllVisibility()
    {
        if (!Graphics.WritesNow) Camera.prepareAll();
        watched.run();
    }

    /// <summary>Closes gaps but keeps the order, so that things of equal order never change places.</summary>
    internal static void tidy()
    {
        if (gaps * 8 <= all.Count) return;
        gaps = 0;
        var count = 0;
        for (var i = 0; i < all.Count; i++)
        {
            if (all[i] is not { } renderer) continue;
            if (count != i)
            {
                renderer.place = count;
                all[count] = renderer;
            }

            count++;
        }
        all.RemoveRange(count, all.Count - count);
    }

    internal static void reset()
    {
        all.Clear();
        watched.clear();
        gaps = 0;
    }

    private void tellVisibility() => setVisible(Graphics.WritesNow ? SeenInFrame == Time.FrameCount : isSeenNow());

    private void setVisible(bool value)
    {
        if (isVisible == value) return;
        isVisible = value;
        var components = SceneObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.Hooks.Visibility || !component.IsCreated) continue;
            try
            {
                if (value) component.onBecameVisible();
                else component.onBecameInvisible();
            }
            catch (Exception fault)
            {
                Log.exception(fault, component);
            }
        }
    }

    private bool isSeenNow()
    {
        foreach (var camera in Camera.EnabledCameras)
            if (Layers.contains(camera.CullingMask, SceneObject.Layer) && isSeenBy(camera)) return true;
        return false;
    }
}
