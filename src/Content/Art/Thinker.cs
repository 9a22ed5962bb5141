// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Thinker
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Thinker");

        /// <summary>16 facings, 10 frames at 8 a second, looping.</summary>
        public static readonly SpriteSheet Walk = atlas.sheet("Walk");

        /// <summary>8 facings, 12 frames at 10 a second.</summary>
        public static readonly SpriteSheet Silence = atlas.sheet("Silence");

        /// <summary>8 facings, 10 frames at 10 a second.</summary>
        public static readonly SpriteSheet Death = atlas.sheet("Death");

        public static readonly Vector3 Forehead = new(0f, 1.12f, 0.42f);
    }
}
