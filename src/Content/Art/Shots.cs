// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Shots
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Shots");

        /// <summary>4 frames at 12 a second.</summary>
        public static readonly SpriteSheet MuzzleFlash = atlas.sheet("MuzzleFlash");

        public static readonly Sprite Tracer = atlas.sprite("Tracer");

        public static readonly Sprite AcidShot = atlas.sprite("AcidShot");
    }
}
