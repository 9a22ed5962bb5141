using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Draws the graphics on its object and below it, in the order of the hierarchy, and lets fingers reach them. A canvas below
/// another one belongs to that one's picture; switched off, it hides its part.
/// </summary>
public sealed class Canvas : Component, IDrawSource, ITransformDriver
{
    /// <summary>Sizes are thought for a screen of this height and grow with the real one.</summary>
    public const float ReferenceHeight = 1080;

    /// <summary>No screen is narrower than this: where the real one is, all gets smaller, and the canvas higher.</summary>
    public const float SmallestWidth = 1440;

    /// <summary>Units in front of the camera.</summary>
    private const float PlaneDistance = 10;

    private static readonly List<Canvas> roots = [];
    private static readonly FlatPainter painter = new();

    private Transform? followed;

    public CanvasMode Mode
    {
        get;
        set
        {
            field = value;
            if (IsCreated) connect();
        }
    }

    /// <summary>Whose view the canvas fills, and who sees it for touches; the main camera when none is given.</summary>
    public Camera? Camera
    {
        get => field.exists() ? field : Camera.Main;
        set
        {
            field = value;
            if (IsCreated) connect();
        }
    }

    /// <summary>A <see cref="SortingLayer"/> id.</summary>
    public int SortingLayerId { get; set; }

    public int SortingOrder { get; set; }

    /// <summary>Pixels for each unit of the canvas.</summary>
    public float ScaleFactor => Mode == CanvasMode.InWorld
        ? 1 : MathF.Min(Screen.Height / ReferenceHeight, Screen.Width / SmallestWidth);

    public RectTransform Rectangle => SceneObject.Rectangle ?? SceneObject.add<RectTransform>();

    /// <summary>The canvas that draws the object, through all canvases in between.</summary>
    public Canvas Root => SceneObject.Parent?.getComponentInParents<Canvas>(includeSelf: true)?.Root ?? this;

    internal static List<Canvas> Roots => roots;

    /// <summary>Makes the pixels of a part that is still hidden, so that nothing has to wait for them when it appears.</summary>
    public void paintInAdvance(SceneObject part)
    {
        if (!Graphics.IsDrawing) return;
        layOut(part);
        var images = new List<Image>();
        part.getComponentsInChildren(images, includeInactive: true);
        foreach (var image in images) image.paintInAdvance(ScaleFactor);
    }

    public void draw(DrawPass pass)
    {
        if (!isIn(pass)) return;
        // A camera may have been switched on since the frame began; without it the canvas would be as large as the screen has pixels.
        followCamera();
        var state = new DrawState
        {
            Material = Material.Default,
            SortingLayer = SortingLayerId,
            SortingOrder = SortingOrder,
            Distance = pass.distanceTo(Transform.Position),
            Queue = Material.TransparentQueue,
        };
        painter.begin(pass, state, Mode == CanvasMode.InWorld ? 0 : ScaleFactor);
        draw(SceneObject, pass);
    }

    void ITransformDriver.drive(out Vector3 position, out Quaternion rotation, out Vector3 scale)
    {
        if (Mode == CanvasMode.OverScreen || Camera is not { } camera)
        {
            position = new(Screen.Size / 2, 0);
            rotation = Quaternion.Identity;
            scale = new(ScaleFactor);
            return;
        }

        position = camera.viewportToWorld(new(0.5f, 0.5f, PlaneDistance));
        rotation = camera.Transform.Rotation;
        var top = camera.viewportToWorld(new(0.5f, 1, PlaneDistance));
        scale = new(Vector3.Distance(position, top) * 2 * ScaleFactor / Screen.Height);
    }

    protected internal override void onCreated() => connect();

    protected internal override void onEnabled()
    {
        if (Root != this) return;
        // The screen may have changed its size while the canvas was off.
        connect();
        roots.Add(this);
        Graphics.add(this);
    }

    protected internal override void onDisabled()
    {
        if (roots.Remove(this)) Graphics.remove(this);
    }

    protected internal override void onDestroyed() => follow(null);

    internal static void screenResized()
    {
        for (var i = 0; i < roots.Count; i++) roots[i].connect();
    }

    /// <summary>Which camera is the main one may change at any time; called once a frame.</summary>
    internal static void followCameras()
    {
        for (var i = 0; i < roots.Count; i++) roots[i].followCamera();
    }

    internal void parentChanged()
    {
        if (!IsCreated) return;
        connect();
        if (!IsRunning) return;
        onDisabled();
        onEnabled();
    }

    /// <summary>Whether this root's graphics can be seen by the camera, or over the screen by none.</summary>
    internal bool isSeenBy(Camera? camera) => Mode switch
    {
        CanvasMode.OverScreen => camera is null,
        CanvasMode.InFrontOfCamera => camera is not null && camera == Camera,
        _ => camera is not null,
    };

    private static void layOut(SceneObject part)
    {
        // The innermost first, as the outer ones need their sizes.
        foreach (var child in part.ChildList) layOut(child);
        foreach (var component in part.ComponentList) (component as ILayout)?.layOut();
    }

    private void followCamera()
    {
        if (Mode == CanvasMode.InFrontOfCamera && Camera?.Transform != followed) connect();
    }

    private void connect()
    {
        var isDriven = Mode != CanvasMode.InWorld && Root == this;
        Transform.Driver = isDriven ? this : null;
        follow(isDriven && Mode == CanvasMode.InFrontOfCamera ? Camera?.Transform : null);
        if (isDriven) Rectangle.drive(Screen.Size / ScaleFactor);
        else SceneObject.Rectangle?.stopDriving();
        Transform.markStale();
    }

    private void follow(Transform? transform)
    {
        if (followed == transform) return;
        followed?.Followers?.Remove(Transform);
        followed = transform;
        if (transform is not null) (transform.Followers ??= []).Add(Transform);
    }

    private bool isIn(DrawPass pass) => isSeenBy(pass.Camera);

    private static void draw(Graphic graphic)
    {
        try
        {
            graphic.draw(painter);
        }
        catch (Exception exception)
        {
            // It would fail in every frame.
            graphic.Enabled = false;
            Log.exception(exception, graphic);
        }
    }

    private void draw(SceneObject sceneObject, DrawPass pass)
    {
        if (!sceneObject.Active || sceneObject.GroupAlpha <= 0) return;
        var stateBefore = painter.State;
        if (sceneObject != SceneObject && sceneObject.getComponent<Canvas>() is { Enabled: false }) return;

        var components = sceneObject.ComponentList;
        for (var i = 0; i < components.Count; i++)
        {
            switch (components[i])
            {
                case Graphic { Enabled: true } graphic when pass.shows(sceneObject.Layer):
                    if (painter.aim(graphic)) draw(graphic);
                    break;
                case ViewWindow { Enabled: true } window:
                    painter.clip(window.Rectangle);
                    break;
            }
        }

        var children = sceneObject.ChildList;
        for (var i = 0; i < children.Count; i++) draw(children[i], pass);
        painter.State = stateBefore;
    }
}
