// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class AirDrone
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/AirDrone");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet Fly = atlas.sheet("Fly");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet Circle = atlas.sheet("Circle");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet FlyRed = atlas.sheet("FlyRed");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet FlyGreen = atlas.sheet("FlyGreen");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet CircleRed = atlas.sheet("CircleRed");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet CircleGreen = atlas.sheet("CircleGreen");

        public static readonly Vector3 Altitude = new(0f, 1.7f, 0f);

        public static readonly Vector3 Missiles = new(0.3f, -0.02f, 0.3f);
    }
}
