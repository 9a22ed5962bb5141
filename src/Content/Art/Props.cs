// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Props
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Props");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Crates = atlas.sheet("Crates");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Barrels = atlas.sheet("Barrels");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Lamp = atlas.sheet("Lamp");

        /// <summary>8 facings, one frame.</summary>
        public static readonly SpriteSheet Sandbags = atlas.sheet("Sandbags");

        /// <summary>8 facings, one frame.</summary>
        public static readonly SpriteSheet Barrier = atlas.sheet("Barrier");

        /// <summary>8 facings, one frame.</summary>
        public static readonly SpriteSheet Wreck = atlas.sheet("Wreck");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Antenna = atlas.sheet("Antenna");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Cables = atlas.sheet("Cables");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet LandingPad = atlas.sheet("LandingPad");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Bones = atlas.sheet("Bones");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Ribs = atlas.sheet("Ribs");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Skull = atlas.sheet("Skull");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Growth = atlas.sheet("Growth");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Eggs = atlas.sheet("Eggs");

        /// <summary>8 facings, one frame.</summary>
        public static readonly SpriteSheet Container = atlas.sheet("Container");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Pump = atlas.sheet("Pump");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Cart = atlas.sheet("Cart");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Crystals = atlas.sheet("Crystals");

        /// <summary>4 facings, one frame.</summary>
        public static readonly SpriteSheet Spire = atlas.sheet("Spire");

        /// <summary>8 facings, one frame.</summary>
        public static readonly SpriteSheet Pipeline = atlas.sheet("Pipeline");

        /// <summary>8 facings, one frame.</summary>
        public static readonly SpriteSheet PitFrame = atlas.sheet("PitFrame");

        public static readonly Sprite Burrow = atlas.sprite("Burrow");

        public static readonly Sprite Campfire = atlas.sprite("Campfire");
    }
}
