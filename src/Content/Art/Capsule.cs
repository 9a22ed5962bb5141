// Written by the studio: change the model, then bake.
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    public static class Capsule
    {
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/Capsule");

        public static readonly Sprite Closed = atlas.sprite("Closed");
    }
}
