// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Spawnling
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Spawnling");

        /// <summary>16 facings, 8 frames at 24 a second, looping.</summary>
        public static readonly SpriteSheet Walk = atlas.sheet("Walk");

        /// <summary>16 facings, 8 frames at 16 a second, looping.</summary>
        public static readonly SpriteSheet Attack = atlas.sheet("Attack");

        /// <summary>8 facings, 7 frames at 16 a second.</summary>
        public static readonly SpriteSheet Death = atlas.sheet("Death");
    }
}
