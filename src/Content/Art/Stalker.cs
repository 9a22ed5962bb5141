// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Stalker
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Stalker");

        /// <summary>16 facings, 10 frames at 11 a second, looping.</summary>
        public static readonly SpriteSheet Walk = atlas.sheet("Walk");

        /// <summary>16 facings, 9 frames at 13 a second.</summary>
        public static readonly SpriteSheet Attack = atlas.sheet("Attack");

        /// <summary>8 facings, 8 frames at 12 a second.</summary>
        public static readonly SpriteSheet Death = atlas.sheet("Death");

        public static readonly Vector3 Muzzle = new(0f, 0.86f, 0.86f);
    }
}
