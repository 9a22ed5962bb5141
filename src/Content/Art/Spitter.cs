// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Spitter
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Spitter");

        /// <summary>32 facings, 9 frames at 17 a second, looping.</summary>
        public static readonly SpriteSheet Walk = atlas.sheet("Walk");

        /// <summary>16 facings, 9 frames at 14 a second.</summary>
        public static readonly SpriteSheet Attack = atlas.sheet("Attack");

        /// <summary>8 facings, 9 frames at 14 a second.</summary>
        public static readonly SpriteSheet Death = atlas.sheet("Death");

        public static readonly Vector3 Mouth = new(0f, 0.44f, 0.5f);
    }
}
