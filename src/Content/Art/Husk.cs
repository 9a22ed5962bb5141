// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Husk
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Husk");

        /// <summary>16 facings, 10 frames at 9 a second, looping.</summary>
        public static readonly SpriteSheet Walk = atlas.sheet("Walk");

        /// <summary>16 facings, 9 frames at 11 a second, looping.</summary>
        public static readonly SpriteSheet Attack = atlas.sheet("Attack");

        /// <summary>8 facings, 15 frames at 10 a second.</summary>
        public static readonly SpriteSheet Rise = atlas.sheet("Rise");

        /// <summary>8 facings, 9 frames at 12 a second.</summary>
        public static readonly SpriteSheet Death = atlas.sheet("Death");
    }
}
