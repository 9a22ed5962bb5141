// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Munitions
    {
        /// <summary>
        /// Has to come first: the sprites below are looked up in it while the class is initialized,
        /// from top to bottom. A name that is changed here must also change in the atlas.
        /// </summary>
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Munitions");

        public static readonly Sprite Rocket = atlas.sprite("Rocket");

        public static readonly Sprite DroneMissile = atlas.sprite("DroneMissile");

        public static readonly Sprite Shell = atlas.sprite("Shell");

        public static readonly Sprite HotShell = atlas.sprite("HotShell");

        public static readonly Sprite PulseShell = atlas.sprite("PulseShell");

        public static readonly Sprite Bomb = atlas.sprite("Bomb");
    }
}
