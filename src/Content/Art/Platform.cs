// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Platform
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Platform");

        public static readonly Sprite Inactive = atlas.sprite("Inactive");

        public static readonly Sprite Active = atlas.sprite("Active");

        /// <summary>8 frames at 10 a second, looping.</summary>
        public static readonly SpriteSheet Waiting = atlas.sheet("Waiting");

        /// <summary>32 frames at 16 a second.</summary>
        public static readonly SpriteSheet Install = atlas.sheet("Install");

        public static readonly Sprite Mask = atlas.sprite("Mask");

        public static readonly Vector3 Deck = new(0f, 0.13800001f, 0f);

        public static readonly Vector3 Lowered = new(0f, -1.086f, 0f);
    }
}
