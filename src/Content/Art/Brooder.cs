// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Brooder
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Brooder");

        /// <summary>16 facings, 10 frames at 9 a second, looping.</summary>
        public static readonly SpriteSheet Walk = atlas.sheet("Walk");

        /// <summary>16 facings, 8 frames at 11 a second, looping.</summary>
        public static readonly SpriteSheet Attack = atlas.sheet("Attack");

        /// <summary>8 facings, 8 frames at 10 a second.</summary>
        public static readonly SpriteSheet Lay = atlas.sheet("Lay");

        /// <summary>8 facings, 8 frames at 12 a second.</summary>
        public static readonly SpriteSheet Death = atlas.sheet("Death");

        /// <summary>8 frames at 8 a second, looping.</summary>
        public static readonly SpriteSheet Egg = atlas.sheet("Egg");

        /// <summary>10 frames at 14 a second.</summary>
        public static readonly SpriteSheet Hatch = atlas.sheet("Hatch");

        public static readonly Vector3 EggPlace = new(0f, 0f, -0.78f);
    }
}
