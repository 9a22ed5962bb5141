using Redoubt.Engine;

namespace Redoubt;

/// <summary>One flip-book for each direction in which a unit can be drawn. Made once and shared by all units of a kind.</summary>
public sealed class RotationSpriteAnimations
{
    private readonly SpriteAnimation[] spriteAnimations;

    /// <param name="spriteAnimations">By growing angle, evenly spread over the whole turn.</param>
    /// <param name="firstAngle">Degrees of the first one.</param>
    /// <param name="tag">Takes the place of the animations' own tags; 0 for none.</param>
    public RotationSpriteAnimations(SpriteAnimation[] spriteAnimations, float firstAngle = 0, int tag = 0)
    {
        this.spriteAnimations = spriteAnimations;
        FirstAngle = firstAngle;
        DeltaAngle = 360f / spriteAnimations.Length;
        Tag = tag;
    }

    public RotationSpriteAnimations(SpriteSheet sheet, int tag = 0, int? frames = null)
        : this([.. Enumerable.Range(0, sheet.Facings).Select(facing => new SpriteAnimation(sheet, facing, tag, frames))], 0, tag) { }

    public float FirstAngle { get; }

    public float DeltaAngle { get; }

    public int Tag { get; }

    /// <summary>The drawn direction that is nearest to an angle from 0 to 360; exactly between two it is the lower one.</summary>
    public float getQuantisedAngle(float angle) =>
        MathUtils.roundToNearestHalf(MathUtils.roundToNearest(angle, FirstAngle, DeltaAngle)).wrapTo360();

    public SpriteAnimation getRotationAnimation(float quantisedAngle) => spriteAnimations[getSpriteIndex(quantisedAngle)];

    public int getSpriteIndex(float quantisedAngle) => (int)((quantisedAngle - FirstAngle) / DeltaAngle);
}
