using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Finds places for the buttons of a radial menu: a ring in the open field, half a ring at an edge of the screen, an arc or an
/// angle of buttons in a corner. All of them can be seen and none covers the unit. Places are counted from the menu's middle in
/// its own units; angles grow clockwise from up.
/// </summary>
public sealed class UnitMenuLayout
{
    private const float FractionHiddenBeforeObscured = 0.1f;
    private const float MostButtonsOnArc = 3;

    /// <summary>Beside a half ring's ends there is room.</summary>
    private const float SlantedStretch = 1.1f;

    private readonly List<Vector2> places = [];

    /// <summary>How much of a button would be out of view above, right of, below and left of the unit.</summary>
    private readonly Vector2[] probes = new Vector2[4];

    private int count;
    private Vector2 size;
    private Rect anchor;
    private Rect view;

    public IReadOnlyList<Vector2> Places => places;

    /// <summary>How far the whole menu has to move to be seen.</summary>
    public Vector2 Offset { get; private set; }

    /// <param name="buttonSize">With what belongs to a button, such as its price.</param>
    /// <param name="unit">Where the unit is seen.</param>
    /// <param name="screen">The part of the screen that is free for buttons.</param>
    public void arrange(int numberOfButtons, Vector2 buttonSize, Rect unit, Rect screen)
    {
        (count, size, anchor, view) = (numberOfButtons, buttonSize, unit, screen);
        places.Clear();
        for (var i = 0; i < probes.Length; i++) probes[i] = getFractionOutside(getPlaceBesideUnit(i * MathF.PI / 2));
        if (tryFindSweep(out var start, out var range)) arrangeAround(start, range);
        else if (count <= MostButtonsOnArc) arrangeOnArc(findCorner());
        else arrangeAlongCorner(findCorner());
        moveIntoView();
    }

    /// <summary>The angles at which buttons can be seen; none in a corner, which has arrangements of its own.</summary>
    private bool tryFindSweep(out float start, out float range)
    {
        (start, range) = (0, MathF.Tau);
        var first = 0;
        while (first < 4 && isVisible(first)) first++;
        if (first == 4) return true;

        // From here on one direction at least is hidden, so the visible ones have a beginning.
        var visible = 0;
        for (var i = 1; i <= 4; i++)
        {
            if (!isVisible(first + i)) continue;
            if (!isVisible(first + i - 1)) start = (first + i) % 4 * MathF.PI / 2;
            visible++;
        }

        range = (visible - 1) * MathF.PI / 2;
        if (visible == 3) return true;
        if (visible != 1) return false;

        // At the very edge: the menu can be pushed inwards if both sides are hidden alike.
        var facing = (int)MathF.Round(start / (MathF.PI / 2));
        var side = probes[(facing + 1) % 4];
        var isPartlyHiddenOnOneAxis = side is { X: 0, Y: > -1 and < 1 } or { Y: 0, X: > -1 and < 1 };
        if (!isPartlyHiddenOnOneAxis || !side.truncatedEquals(probes[(facing + 3) % 4], 1)) return false;
        (start, range) = (start - MathF.PI / 2, MathF.PI);
        return true;
    }

    private bool isVisible(int probe) => probes[probe % 4].Length() <= FractionHiddenBeforeObscured;

    /// <summary>Around the unit's edge, beginning with the uppermost button.</summary>
    private void arrangeAround(float start, float range)
    {
        var isRing = range >= MathF.Tau;
        if (count == 1)
        {
            places.Add(getPlaceBesideUnit(isRing ? 0 : start + range / 2));
            return;
        }

        var step = range / (isRing ? count : count - 1);
        var uppermost = 0;
        for (var i = 1; i < count; i++)
            if (getAngle(i) < getAngle(uppermost)) uppermost = i;
        var isAtSide = MathF.Abs(MathF.Cos(start)) > 0.5f;
        for (var i = 0; i < count; i++)
        {
            var way = getPlaceBesideUnit(getAngle((uppermost + i) % count)) - anchor.Centre;
            if (!isRing && isSlanted(way)) way *= isAtSide ? new(SlantedStretch, 1) : new Vector2(1, SlantedStretch);
            places.Add(anchor.Centre + way);
        }

        // A trace below a full turn is the start again.
        float getAngle(int button) => (start + button * step + 0.001f).wrapTo2PI() - 0.001f;
    }

    private static bool isSlanted(Vector2 direction) => MathF.Abs(direction.X) > 1 && MathF.Abs(direction.Y) > 1;

    /// <summary>Centred on the diagonal that points from the corner into the screen.</summary>
    private void arrangeOnArc(Vector2 corner)
    {
        var radius = 0.7f * Vector2.Max(anchor.Size, size).Length() + size.X / 2;
        var step = float.DegreesToRadians(count == 3 ? 45 : 75);
        var angle = MathF.Atan2(-corner.X, -corner.Y) - step * (count - 1) / 2;
        for (var i = 0; i < count; i++) places.Add(anchor.Centre + MathUtils.getPositionOnCircle(radius, angle + step * i));
    }

    /// <summary>A row leading away from the side of the screen, then a column back to its top or bottom, with the unit in between.</summary>
    private void arrangeAlongCorner(Vector2 corner)
    {
        var edge = view.Centre + view.Size / 2 * corner;
        var seen = (edge - (anchor.Centre - anchor.Size / 2 * corner)) * corner;
        var row = count / 2;
        var column = count - row;
        // A unit that is hardly seen needs less room; then a button fills the bend.
        var isFlat = seen.Y < size.Y && seen.X >= Math.Min(size.X, seen.Y);
        var isNarrow = !isFlat && seen.X < size.X;
        if (isFlat) column--;
        if (isNarrow) row--;
        var cell = Vector2.Max(size, seen / new Vector2(row, column));

        for (var i = 0; i < row; i++) add(i + 0.5f, column + 0.5f);
        if (isFlat || isNarrow) add(row + 0.5f, column + 0.5f);
        for (var i = column - 1; i >= 0; i--) add(row + 0.5f, i + 0.5f);

        void add(float column, float row) => places.Add(edge - new Vector2(column, row) * cell * corner);
    }

    /// <summary>The nearest corner: 1 for right and for up, else -1.</summary>
    private Vector2 findCorner()
    {
        var hidden = Vector2.Zero;
        foreach (var probe in probes)
        {
            if (MathF.Abs(probe.X) > MathF.Abs(hidden.X)) hidden.X = probe.X;
            if (MathF.Abs(probe.Y) > MathF.Abs(hidden.Y)) hidden.Y = probe.Y;
        }

        var aside = anchor.Centre - view.Centre;
        return new(getSide(hidden.X, aside.X), getSide(hidden.Y, aside.Y));
    }

    private static float getSide(float hidden, float aside) => (hidden != 0 ? hidden : aside) < 0 ? -1 : 1;

    private void moveIntoView()
    {
        var (least, most) = (places[0], places[0]);
        foreach (var place in places) (least, most) = (Vector2.Min(least, place), Vector2.Max(most, place));
        Offset = Vector2.Max(Vector2.Zero, view.Min - (least - size / 2)) + Vector2.Min(Vector2.Zero, view.Max - (most + size / 2));
    }

    private Vector2 getPlaceBesideUnit(float angle) =>
        anchor.Centre + MathUtils.getPointOnEdgeOfRect(size + Vector2.Max(anchor.Size, size), angle);

    /// <summary>From 0 to 1 on each axis; negative at the left and below.</summary>
    private Vector2 getFractionOutside(Vector2 place)
    {
        var over = Vector2.Max(Vector2.Zero, (place + size / 2 - view.Max) / size);
        var under = Vector2.Max(Vector2.Zero, (view.Min - (place - size / 2)) / size);
        return Vector2.Clamp(over - under, -Vector2.One, Vector2.One);
    }
}
