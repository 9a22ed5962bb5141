/*
 * Turns a picture to face the way its object has moved since the last frame, by comparing
 * positions after each frame.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Points the picture of a thrown thing along its way.</summary>
internal sealed class ThrownBody : CompRefEnhancedBehaviour
{
    private Vector3 lastPosition;

    public SpriteRenderer Body { get; set; } = null!;

    /// <summary>
    /// Without this, the first step after enabling would be measured from an old place or from the
    /// origin.
    /// </summary>
    protected override void onEnabled() => lastPosition = Position;

    protected override void onAfterFrame()
    {
        if (!Body.Enabled) return;
        var way = Position - lastPosition;
        lastPosition = Position;
        // A thing at rest keeps its last angle, as Atan2 of two zeros would turn it to the right.
        // A step of (0, 1) gives a quarter turn.
        if (way != Vector3.Zero) Body.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(way.Y, way.X));
    }
}
