// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Flyer
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Flyer");

        /// <summary>16 facings, 10 frames at 15 a second, looping.</summary>
        public static readonly SpriteSheet Fly = atlas.sheet("Fly");

        /// <summary>8 facings, 12 frames at 12 a second.</summary>
        public static readonly SpriteSheet Attack = atlas.sheet("Attack");

        /// <summary>8 facings, 10 frames at 15 a second.</summary>
        public static readonly SpriteSheet Death = atlas.sheet("Death");

        public static readonly Vector3 Altitude = new(0f, 0.85f, 0f);
    }
}
