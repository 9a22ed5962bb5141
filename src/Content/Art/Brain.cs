// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Brain
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Brain");

        /// <summary>16 facings, 10 frames at 8 a second, looping.</summary>
        public static readonly SpriteSheet Walk = atlas.sheet("Walk");

        /// <summary>16 facings, 10 frames at 7 a second.</summary>
        public static readonly SpriteSheet Attack = atlas.sheet("Attack");

        /// <summary>8 facings, 11 frames at 7 a second.</summary>
        public static readonly SpriteSheet Death = atlas.sheet("Death");

        public static readonly Vector3 Eye = new(0f, 0.76f, 1.12f);
    }
}
