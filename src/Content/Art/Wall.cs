// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Wall
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Wall");

        /// <summary>8 facings, one frame.</summary>
        public static readonly SpriteSheet Base = atlas.sheet("Base");

        /// <summary>8 facings, one frame.</summary>
        public static readonly SpriteSheet BaseCharged = atlas.sheet("BaseCharged");

        /// <summary>8 facings, 10 frames at 14 a second.</summary>
        public static readonly SpriteSheet Rise = atlas.sheet("Rise");

        /// <summary>8 facings, 10 frames at 14 a second.</summary>
        public static readonly SpriteSheet Sink = atlas.sheet("Sink");
    }
}
