using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Leads a floating part of the interface around those that stand fixed in the corners of the screen.</summary>
internal sealed class CornerAvoidance
{
    /// <summary>Who has once gone around below or above stays there, and doesn't jump to the side.</summary>
    private readonly HashSet<RectTransform> passedVertically = [];

    /// <summary>All in the world.</summary>
    /// <returns>Where the part's centre should be so that the first obstacle in its way isn't covered.</returns>
    public Vector2 avoid(Vector2 centre, Vector2 halfSize, Vector2 screenCentre, IReadOnlyList<RectTransformDesc> obstacles)
    {
        for (var i = 0; i < obstacles.Count; i++)
        {
            var (rectangle, canvas) = obstacles[i];
            if (!canvas.IsActiveAndEnabled || !rectangle.IsActiveAndEnabled) continue;
            var obstacle = rectangle.getAxisAlignedBoundingRectInWorldSpace();
            var distance = Vector2.Abs(obstacle.Centre - centre);
            var reach = obstacle.Size / 2 + halfSize;
            if (distance.X < reach.X && distance.Y < reach.Y) return goAround(rectangle, obstacle, centre, reach, screenCentre);
            passedVertically.Remove(rectangle);
        }

        return centre;
    }

    private Vector2 goAround(RectTransform rectangle, Rect obstacle, Vector2 centre, Vector2 reach, Vector2 screenCentre)
    {
        // Beside it, on the side of the screen's centre.
        var beside = obstacle.Centre - new Vector2(
            obstacle.Centre.X > screenCentre.X ? reach.X : -reach.X,
            obstacle.Centre.Y > screenCentre.Y ? reach.Y : -reach.Y);
        var way = Vector2.Abs(beside - centre);
        if (!passedVertically.Contains(rectangle) && way.Y >= way.X) return centre with { X = beside.X };
        passedVertically.Add(rectangle);
        return centre with { Y = beside.Y };
    }
}
