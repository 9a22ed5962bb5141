// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class FlameThrower1
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/FlameThrower1");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet Turret = atlas.sheet("Turret");

        /// <summary>32 facings, 2 frames at 14 a second, looping.</summary>
        public static readonly SpriteSheet Fire = atlas.sheet("Fire");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Unpack = atlas.sheet("Unpack");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Pack = atlas.sheet("Pack");

        public static readonly Vector3 Muzzle = new(0f, 0.414f, 0.7451999f);
    }
}
