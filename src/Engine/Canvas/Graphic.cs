using System.Numerics;

namespace Redoubt.Engine;

/// <summary>Something that a canvas draws, in the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>None for the usual one.</summary>
    public Material? Material { get; set; }

    /// <summary>Takes the fingers that reach it; they go to it and the objects above it, and to nothing behind.</summary>
    public bool WantsTouches { get; set; } = true;

    public RectTransform Rectangle => SceneObject.Rectangle ?? SceneObject.add<RectTransform>();

    /// <summary>Multiplied with the colour; belongs to the button or slider that shows its state with it.</summary>
    public Colour StateTint { get; set; } = Colour.White;

    internal RasterScale RasterScale;

    /// <summary>With everything that fades it; 0 means that it can neither be seen nor touched.</summary>
    public float VisibleAlpha => Colour.A * StateTint.A * SceneObject.GroupAlpha;

    /// <summary>The canvas that draws it, if any.</summary>
    public Canvas? Canvas => SceneObject.getComponentInParents<Canvas>(includeSelf: true)?.Root;

    protected internal abstract void draw(FlatPainter painter);

    /// <summary>Whether a point of the rectangle's plane belongs to it, in local units from the pivot.</summary>
    protected internal bool contains(Vector2 local) => Rectangle.Rect.contains(local);
}
