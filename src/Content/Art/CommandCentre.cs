// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class CommandCentre
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/CommandCentre");

        /// <summary>4 frames at 12 a second.</summary>
        public static readonly SpriteSheet Level1 = atlas.sheet("Level1");

        /// <summary>4 frames at 12 a second.</summary>
        public static readonly SpriteSheet Level2 = atlas.sheet("Level2");

        /// <summary>10 frames at 12 a second.</summary>
        public static readonly SpriteSheet RadarOpen = atlas.sheet("RadarOpen");

        /// <summary>30 frames at 10 a second, looping.</summary>
        public static readonly SpriteSheet RadarTurn = atlas.sheet("RadarTurn");

        /// <summary>14 frames at 14 a second.</summary>
        public static readonly SpriteSheet Cover = atlas.sheet("Cover");

        /// <summary>14 frames at 14 a second.</summary>
        public static readonly SpriteSheet Uncover = atlas.sheet("Uncover");

        /// <summary>8 frames at 16 a second.</summary>
        public static readonly SpriteSheet SteamStarts = atlas.sheet("SteamStarts");

        /// <summary>14 frames at 16 a second, looping.</summary>
        public static readonly SpriteSheet Steam = atlas.sheet("Steam");

        /// <summary>8 frames at 16 a second.</summary>
        public static readonly SpriteSheet SteamEnds = atlas.sheet("SteamEnds");

        public static readonly Vector3 Gun = new(0f, 0.7f, 0.66f);

        public static readonly Vector3 Pipe = new(-1.3f, 0.58f, 0.15f);
    }
}
