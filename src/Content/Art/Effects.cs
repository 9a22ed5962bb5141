// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Effects
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Effects");

        /// <summary>30 frames at 30 a second.</summary>
        public static readonly SpriteSheet Explosion = atlas.sheet("Explosion");

        /// <summary>30 frames at 30 a second.</summary>
        public static readonly SpriteSheet ExplosionHigh = atlas.sheet("ExplosionHigh");

        /// <summary>20 frames at 20 a second.</summary>
        public static readonly SpriteSheet Flame = atlas.sheet("Flame");

        /// <summary>6 frames at 12 a second.</summary>
        public static readonly SpriteSheet Smoke = atlas.sheet("Smoke");

        /// <summary>4 frames at 24 a second.</summary>
        public static readonly SpriteSheet Flash = atlas.sheet("Flash");

        /// <summary>5 frames at 12 a second.</summary>
        public static readonly SpriteSheet Chips = atlas.sheet("Chips");

        public static readonly Sprite Glow = atlas.sprite("Glow");

        public static readonly Sprite Spark = atlas.sprite("Spark");

        public static readonly Sprite Ring = atlas.sprite("Ring");

        public static readonly Sprite Drop = atlas.sprite("Drop");

        /// <summary>3 frames at 1 a second.</summary>
        public static readonly SpriteSheet Scorch = atlas.sheet("Scorch");

        /// <summary>4 frames at 1 a second.</summary>
        public static readonly SpriteSheet Splat = atlas.sheet("Splat");
    }
}
