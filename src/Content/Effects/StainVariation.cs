using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Gives each stain another picture and direction, so that they don't look alike.</summary>
internal sealed class StainVariation : Component
{
    /// <summary>Radians. Farther, and the light in the picture would come from the wrong side.</summary>
    private const float MostTurn = 0.8f;

    public SpriteSheet Pictures { get; set; } = null!;

    /// <summary>Lays the picture on the ground.</summary>
    public Quaternion Lying { get; set; }

    protected override void onEnabled()
    {
        getComponent<SpriteRenderer>()!.Sprite = Pictures[0, GameRandom.Looks.Next(Pictures.Frames)];
        var turn = (GameRandom.Looks.NextSingle() * 2 - 1) * MostTurn;
        Transform.LocalRotation = Lying * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn);
    }
}
