/*
 * Lifts 2D vectors to z = 0 and compares them per component by truncation: at one decimal, 1.19
 * matches 1.11 but not 1.21.
 */
using System.Numerics;

namespace Redoubt;

public static class Vector2Extension
{
    public static Vector3 toVector3(this Vector2 vector) => new(vector, 0);

    public static bool truncatedEquals(this Vector2 vector, Vector2 other, int decimalPoints) =>
        vector.X.truncatedEquals(other.X, decimalPoints) && vector.Y.truncatedEquals(other.Y, decimalPoints);
}
