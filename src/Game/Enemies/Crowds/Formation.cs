using System.Numerics;

namespace Redoubt;

/// <summary>
/// Rows of places in front of a target. The first ones are within reach of it, the others go back along the road, no wider than
/// it. No row is straight and none stands exactly behind another: a swarm is no parade.
/// </summary>
internal readonly record struct Formation(Vector3 Front, Vector3 Back, Vector3 Right, int Columns, float ColumnWidth)
{
    /// <summary>How far apart neighbours stand at least, and how far a place behind the first row is moved back or forth at most.</summary>
    private const float Elbowroom = 0.62f, Unevenness = 0.08f;

    /// <summary>In every second row behind the first one. The others have one less, who stand in the gaps.</summary>
    private const int ColumnsOfRoad = 3;

    /// <summary>None for those who fly.</summary>
    public IPath? Road { get; init; }

    /// <summary>The last point of the road before the front.</summary>
    public int LastRoadPoint { get; init; }

    private float RowDepth => Road is null ? 0.9f : 0.75f;

    /// <summary>From the front to the end of the road. The front may stand there.</summary>
    private float WayLeft => LastRoadPoint + 1 < Road?.Count ? Road.getRemainingDistanceAlongPath(Front, LastRoadPoint + 1) : 0;

    /// <param name="isBetween">The places between the row and the next one, for those who are too many.</param>
    public Row rowAt(int row, bool isBetween = false)
    {
        var left = (isBetween ? row + 1 / 3f : row) * RowDepth;
        var wayLeft = WayLeft + left;
        var (from, back) = (Front, Back);
        // The front may stand at the end of the road.
        var next = Math.Min(LastRoadPoint + 1, (Road?.Count ?? 0) - 1);
        var columns = columnsOf(isBetween ? row + 1 : row);
        for (var i = LastRoadPoint; Road is not null && i >= 0; i--)
        {
            // Nobody can stand between two gates.
            if (i < LastRoadPoint && Road.getTeleportToPoint(i + 1) is not null)
            {
                columns = 0;
                break;
            }

            var point = Road.PathPointPositions[i];
            var length = Vector3.Distance(from, point);

            // Too short a piece says nothing about the direction.
            if (length < RowDepth / 2) continue;
            back = (point - from) / length;
            if (left <= length) break;
            left -= length;
            from = point;
            next = i;
        }

        // Across the road, however it turns.
        var up = Vector3.Cross(Back, Right);
        var right = row == 0 ? Right : Vector3.Cross(up, back);
        var width = row == 0 || Road is null ? ColumnWidth : Elbowroom;
        return new(row, from + back * left, right * width, back, columns, next, wayLeft);
    }

    /// <summary>The one in which somebody stands who has so much of the road left.</summary>
    public int findRowAt(float wayLeft) => Road is null ? 0 : Math.Max(0, (int)MathF.Round((wayLeft - WayLeft) / RowDepth));

    /// <summary>Flyers have room to fan out, or a large flock would reach beyond the field.</summary>
    private int columnsOf(int row) =>
        Road is null ? Columns + row : row == 0 ? Columns : ColumnsOfRoad - row % 2;

    /// <param name="NextRoadPoint">Before it.</param>
    /// <param name="WayLeft">From it to the end of the road.</param>
    public readonly record struct Row(int Number, Vector3 Middle, Vector3 Step, Vector3 Back, int Columns, int NextRoadPoint, float WayLeft)
    {
        public Vector3 this[int column]
        {
            get
            {
                var place = Middle + Step * (column - (Columns - 1) / 2f);
                // Who claws must reach the target.
                if (Number == 0) return place;
                return place + Back * (spread(column, 3) * Unevenness)
                    + Step * (spread(column, 5) * (1 - Elbowroom / Step.Length()) / 2);
            }
        }

        private float spread(int column, int beat) => MathF.Sin((Number * 7 + column * 11) * beat);
    }
}
