// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class StormTower
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/StormTower");

        /// <summary>8 frames at 10 a second, looping.</summary>
        public static readonly SpriteSheet Turret = atlas.sheet("Turret");

        /// <summary>8 frames at 18 a second.</summary>
        public static readonly SpriteSheet Fire = atlas.sheet("Fire");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Unpack = atlas.sheet("Unpack");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Pack = atlas.sheet("Pack");

        public static readonly Vector3 Muzzle = new(0f, 1.134f, 0f);
    }
}
