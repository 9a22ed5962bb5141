// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class RocketGun
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/RocketGun");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet Turret = atlas.sheet("Turret");

        /// <summary>32 facings, 4 frames at 24 a second, looping.</summary>
        public static readonly SpriteSheet Fire = atlas.sheet("Fire");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Unpack = atlas.sheet("Unpack");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Pack = atlas.sheet("Pack");

        public static readonly Vector3 Muzzle = new(0.156f, 0.46800002f, 0.96720004f);

        public static readonly Vector3 Rack = new(0f, 1.0296f, 0.53040004f);
    }
}
