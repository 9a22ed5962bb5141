using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A flat rectangle in any direction. Its length runs along its own z, its width along x.</summary>
public class OrientatedRect
{
    public Vector3 WorldCentre { get; private set; }

    public Quaternion Rotation { get; private set; } = Quaternion.Identity;

    /// <summary>Width and length.</summary>
    public Vector2 Dimensions { get; private set; }

    public void initialise(Vector3 lengthDirection, Vector3 up, Vector3 worldCentre, Vector2 dimensions)
    {
        Rotation = Rotations.look(lengthDirection, up);
        WorldCentre = worldCentre;
        Dimensions = dimensions;
    }

    /// <param name="place">Along the width and the length, from a corner.</param>
    public Vector3 getWorldSpacePosition(Vector2 place)
    {
        var fromCentre = place - Dimensions / 2;
        return WorldCentre + Vector3.Transform(new(fromCentre.X, 0, fromCentre.Y), Rotation);
    }
}
