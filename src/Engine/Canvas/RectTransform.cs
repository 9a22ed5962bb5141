using System.Numerics;

namespace Redoubt.Engine;

/// <summary>
/// Gives a scene object a rectangle that is tied to its parent's by anchors. The object's own position is the rectangle's
/// pivot: moving it by its <see cref="Transform"/> moves the rectangle and keeps the tie.
/// </summary>
public sealed class RectTransform : Component
{
    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 sizeDelta = new(100);
    private Vector2 anchoredPosition;

    // Where the last layout put the pivot; a difference means that the object was moved since.
    private Vector2 placedAt;
    private Vector2 size = new(100);
    private bool isDriven;

    /// <summary>Where the lower left corner is tied to, in parts of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => change(ref anchorMin, value);
    }

    /// <summary>Where the upper right corner is tied to, in parts of the parent's rectangle.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => change(ref anchorMax, value);
    }

    /// <summary>The point of the rectangle that lies at the object's position, in parts of the rectangle.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            if (pivot == value) return;
            pivot = value;
            place(sizeMayBeSame: false);
        }
    }

    /// <summary>The pivot, counted from its place between the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            noticeMoves();
            return anchoredPosition;
        }
        set
        {
            noticeMoves();
            change(ref anchoredPosition, value);
        }
    }

    /// <summary>How much larger the rectangle is than the distance between its anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => change(ref sizeDelta, value);
    }

    /// <summary>The lower left corner, counted from its anchor.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set
        {
            var moved = value - OffsetMin;
            sizeDelta -= moved;
            anchoredPosition += moved * (Vector2.One - pivot);
            place();
        }
    }

    /// <summary>The upper right corner, counted from its anchor.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var moved = value - OffsetMax;
            sizeDelta += moved;
            anchoredPosition += moved * pivot;
            place();
        }
    }

    /// <summary>Writing it keeps the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set
        {
            if (size != value) SizeDelta += value - size;
        }
    }

    public float Width
    {
        get => size.X;
        set => Size = size with { X = value };
    }

    public float Height
    {
        get => size.Y;
        set => Size = size with { Y = value };
    }

    /// <summary>In local units from the pivot.</summary>
    public Rect Rect => new(-pivot * size, size);

    public RectTransform? Parent => SceneObject.Parent?.Rectangle;

    /// <summary>All in one: anchors, and the distances from them to the corners.</summary>
    public RectTransform stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        noticeMoves();
        (anchorMin, anchorMax) = (Vector2.Zero, Vector2.One);
        sizeDelta = new(-left - right, -bottom - top);
        anchoredPosition = new Vector2(left, bottom) * (Vector2.One - pivot) - new Vector2(right, top) * pivot;
        place();
        return this;
    }

    /// <summary>Ties the rectangle to one point of its parent, with its pivot there too: (0, 1) is the upper left corner.</summary>
    public RectTransform pin(Vector2 anchor, Vector2 position, Vector2 size)
    {
        noticeMoves();
        anchorMin = anchorMax = pivot = anchor;
        anchoredPosition = position;
        sizeDelta = size;
        place(sizeMayBeSame: false);
        return this;
    }

    /// <summary>By distances from the parent's upper left corner, as a designer measures a picture.</summary>
    public RectTransform fromTopLeft(float x, float y, float width, float height)
    {
        noticeMoves();
        anchorMin = anchorMax = new(0, 1);
        sizeDelta = new(width, height);
        anchoredPosition = new(x + width * pivot.X, -y - height * (1 - pivot.Y));
        place();
        return this;
    }

    /// <summary>Bottom left, top left, top right, bottom right; right at once after the camera or anything else has moved.</summary>
    public void getWorldCorners(Span<Vector3> corners)
    {
        var rect = Rect;
        Transform.planeAxes(out var origin, out var right, out var up);
        corners[0] = origin + right * rect.MinX + up * rect.MinY;
        corners[1] = origin + right * rect.MinX + up * rect.MaxY;
        corners[2] = origin + right * rect.MaxX + up * rect.MaxY;
        corners[3] = origin + right * rect.MaxX + up * rect.MinY;
    }

    /// <summary>The canvas that the rectangle belongs to, through all canvases in between.</summary>
    public Canvas? Canvas => SceneObject.getComponentInParents<Canvas>(includeSelf: true)?.Root;

    /// <summary>Where a point of the screen lies on the rectangle's plane, in local units from the pivot.</summary>
    public bool tryGetLocalPoint(Vector2 screenPoint, out Vector2 local)
    {
        var canvas = Canvas;
        var isOver = canvas is null || canvas.Mode == CanvasMode.OverScreen || canvas.Camera is null;
        var ray = isOver ? new Ray(new(screenPoint, -1), Vector3.UnitZ) : canvas!.Camera!.screenRay(screenPoint);
        return tryGetLocalPoint(ray, out local);
    }

    internal bool tryGetLocalPoint(in Ray ray, out Vector2 local)
    {
        local = default;
        var normal = Transform.Forward;
        var slope = Vector3.Dot(ray.Direction, normal);
        if (Transform.Scale.X == 0 || Transform.Scale.Y == 0 || Math.Abs(slope) < 0.0001f) return false;
        local = xy(Transform.toLocalPoint(ray.at(Vector3.Dot(Transform.Position - ray.Origin, normal) / slope)));
        return true;
    }

    internal void attach()
    {
        placedAt = xy(Transform.LocalPosition);
        anchoredPosition = placedAt;
        place(sizeMayBeSame: false);
    }

    /// <summary>The parent has another size, or there is another parent.</summary>
    internal void parentChanged() => place();

    /// <summary>A canvas decides on this rectangle alone.</summary>
    internal void drive(Vector2 newSize)
    {
        isDriven = true;
        if (size == newSize) return;
        sizeDelta = newSize;
        resize(newSize);
    }

    internal void stopDriving() => isDriven = false;

    private void change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        noticeMoves();
        field = value;
        place();
    }

    private void noticeMoves()
    {
        var now = xy(Transform.LocalPosition);
        if (now == placedAt) return;
        anchoredPosition += now - placedAt;
        placedAt = now;
    }

    private void place(bool sizeMayBeSame = true)
    {
        if (isDriven) return;
        noticeMoves();
        var parent = Parent?.Rect ?? default;
        var newSize = (anchorMax - anchorMin) * parent.Size + sizeDelta;
        var tie = parent.Min + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        placedAt = tie + anchoredPosition;
        var local = Transform.LocalPosition;
        if (xy(local) != placedAt) Transform.LocalPosition = new(placedAt, local.Z);
        if (newSize != size || !sizeMayBeSame) resize(newSize);
    }

    private void resize(Vector2 newSize)
    {
        size = newSize;
        var children = SceneObject.ChildList;
        for (var i = 0; i < children.Count; i++) children[i].Rectangle?.parentChanged();
    }

    private static Vector2 xy(Vector3 v) => new(v.X, v.Y);
}
