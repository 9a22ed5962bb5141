// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class TwinMortar
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/TwinMortar");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet Turret = atlas.sheet("Turret");

        /// <summary>32 facings, 7 frames at 10 a second.</summary>
        public static readonly SpriteSheet Fire = atlas.sheet("Fire");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Unpack = atlas.sheet("Unpack");

        /// <summary>12 frames at 14 a second.</summary>
        public static readonly SpriteSheet Pack = atlas.sheet("Pack");

        public static readonly Vector3 Muzzle = new(0.24180001f, 1.3416001f, 0.6552f);

        public static readonly Vector3 SecondMuzzle = new(-0.24180001f, 1.3416001f, 0.6552f);
    }
}
