// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Bomber
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Bomber");

        /// <summary>16 facings, one frame.</summary>
        public static readonly SpriteSheet Fly = atlas.sheet("Fly");

        public static readonly Vector3 Altitude = new(0f, 2.7f, 0f);
    }
}
