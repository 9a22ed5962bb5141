// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class CargoShip
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/CargoShip");

        /// <summary>32 facings, one frame.</summary>
        public static readonly SpriteSheet Fly = atlas.sheet("Fly");

        public static readonly Vector3 Altitude = new(0f, 2.3f, 0f);
    }
}
