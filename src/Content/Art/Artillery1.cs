// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Artillery1
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Artillery1");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet Turret = atlas.sheet("Turret");

        /// <summary>32 facings, 5 frames at 12 a second.</summary>
        public static readonly SpriteSheet Fire = atlas.sheet("Fire");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Unpack = atlas.sheet("Unpack");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Pack = atlas.sheet("Pack");

        public static readonly Vector3 Muzzle = new(0f, 1.1867999f, 0.7176f);
    }
}
