// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Lightning
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Lightning");

        public static readonly Sprite Sheet = atlas.sprite("Sheet");
    }
}
