// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class GroundLanding
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/GroundLanding");

        /// <summary>8 frames at 12 a second.</summary>
        public static readonly SpriteSheet Tiles = atlas.sheet("Tiles");

        /// <summary>5 frames at 12 a second.</summary>
        public static readonly SpriteSheet Rocks = atlas.sheet("Rocks");

        public static readonly Vector2[] RockPlaces =
        [
            new(-9.8f, 7.35f), new(-20.4f, -5.9f), new(-2.6f, -11.3f), new(6f, 7.9f), new(12.5f, -7.1f),
        ];
    }
}
