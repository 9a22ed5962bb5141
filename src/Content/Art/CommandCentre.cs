// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class CommandCentre
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/CommandCentre");

        public static readonly Sprite Building = atlas.sprite("Building");

        /// <summary>10 frames at 12 a second.</summary>
        public static readonly SpriteSheet RadarOpen = atlas.sheet("RadarOpen");

        /// <summary>30 frames at 10 a second, looping.</summary>
        public static readonly SpriteSheet RadarTurn = atlas.sheet("RadarTurn");

        public static readonly Vector3 Gate = new(0f, 0.3f, 1.05f);

        public static readonly Vector3 Radar = new(0.5f, 1.34f, -0.12f);
    }
}
