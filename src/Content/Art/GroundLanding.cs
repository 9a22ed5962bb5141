// Written by the studio: change the model, then bake.
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Art
{
    /// <summary>
    /// The two tables overlap, but an index of one fits the other only for the first five rocks:
    /// both have (-20.4, -5.9) at index 1. Further on they part. RockPlaces[7] at (9.45, -13.46) is
    /// TallRocks[16], and RockPlaces[5] and [6], near x = 20, have no tall entry. In TallRocks X
    /// and Y are the place, Z is the radius and W the height, so new(-9.8f, 7.35f, 0.42f, 1.9f) is
    /// 0.42 in radius and 1.9 high. Don't take Y for the height, as it is in the Altitude vectors
    /// of the flying units.
    /// </summary>
    public static class GroundLanding
    {
        /// <summary>
        /// Must stay above Tiles and Rocks. Static fields get their values in the order in which
        /// they are written, and both sheets call this atlas while they are being set. Further down
        /// it would still be null at that moment, the initializer would throw, and each use of the
        /// class, even of the plain tables, would end in a TypeInitializationException. The same
        /// happens if opening the asset fails, since the tables share the type's initialization
        /// with the atlas. The runtime does this once, so all readers share one atlas and the same
        /// two sheets.
        /// </summary>
        private static readonly SpriteAtlas atlas = SpriteAtlas.openAsset("art/GroundLanding");

        /// <summary>8 frames at 12 a second.</summary>
        public static readonly SpriteSheet Tiles = atlas.sheet("Tiles");

        /// <summary>11 frames at 12 a second.</summary>
        public static readonly SpriteSheet Rocks = atlas.sheet("Rocks");

        /// <summary>
        /// Eleven places, as many as Rocks has frames, so keep the two counts equal when either
        /// changes. An entry holds a place only. Where a rock also has a radius and a height, they
        /// stand in TallRocks under the same coordinates: (4.58, -12.68), the last one here, has
        /// 0.37 and 1.3 there. Compare the numbers when you move a rock, because nothing in the
        /// code links the tables. The field is readonly but its elements are not, so a caller that
        /// writes to one changes it for all others. Copy the array before you sort or shift it.
        /// </summary>
        public static readonly Vector2[] RockPlaces =
        [
            new(-9.8f, 7.35f), new(-20.4f, -5.9f), new(-2.6f, -11.3f), new(6f, 7.9f), new(15.2f, -7.2f), new(20.28f, -3.65f),
            new(20.04f, -3.79f), new(9.45f, -13.46f), new(8.78f, -13.08f), new(6.13f, -12.67f), new(4.58f, -12.68f),
        ];

        /// <summary>Place, radius and height of each.</summary>
        public static readonly Vector4[] TallRocks =
        [
            new(-9.8f, 7.35f, 0.42f, 1.9f), new(-20.4f, -5.9f, 0.45f, 2f), new(-2.6f, -11.3f, 0.48f, 2.1f), new(6f, 7.9f, 0.4f, 1.8f),
            new(15.2f, -7.2f, 0.42f, 1.9f), new(-18.71f, 1.86f, 0.74f, 0.62f), new(-19.92f, 2.84f, 0.7f, 1.12f), new(-19.19f, 3.21f, 0.28f, 1.03f),
            new(-19.02f, 3.08f, 0.2f, 0.82f), new(-19.65f, 1.64f, 0.33f, 1.22f), new(11.79f, 11.11f, 0.19f, 0.67f), new(18.38f, -8.56f, 0.63f, 0.72f),
            new(8.21f, -13.52f, 0.63f, 0.87f), new(7.9f, -13.41f, 0.26f, 0.64f), new(10.18f, -13.25f, 0.35f, 1.4f), new(9.9f, -13.54f, 0.42f, 1.31f),
            new(9.45f, -13.46f, 0.5f, 0.9f), new(11.63f, -12.24f, 0.37f, 0.65f), new(9.41f, -13.86f, 0.51f, 1.2f), new(8.78f, -13.08f, 0.31f, 0.87f),
            new(10.58f, -12.68f, 0.34f, 1.12f), new(9.37f, -13.97f, 0.46f, 1.13f), new(6.13f, -12.67f, 0.63f, 1.12f), new(2.99f, -13.18f, 0.63f, 0.71f),
            new(6.85f, -12.61f, 0.27f, 0.81f), new(6.73f, -12.68f, 0.41f, 0.85f), new(3.52f, -13.69f, 0.25f, 0.83f), new(4.29f, -13.39f, 0.32f, 1.04f),
            new(6.64f, -13.7f, 0.29f, 0.81f), new(6.76f, -12.69f, 0.23f, 0.74f), new(3.6f, -12.97f, 0.38f, 0.75f), new(3.61f, -12.94f, 0.35f, 1.08f),
            new(3.3f, -12.78f, 0.23f, 0.75f), new(6.94f, -12.95f, 0.34f, 0.82f), new(3.88f, -13.84f, 0.22f, 0.98f), new(6.1f, -13.91f, 0.29f, 0.95f),
            new(4.53f, -13.7f, 0.32f, 0.86f), new(4.58f, -12.68f, 0.37f, 1.3f), new(5.26f, -12.96f, 0.3f, 0.97f), new(-0.32f, -13.41f, 0.86f, 0.86f),
            new(0.8f, -13.98f, 0.19f, 0.67f), new(-0.23f, -13.42f, 0.21f, 0.82f), new(-1.7f, -13.59f, 0.26f, 0.8f), new(-1.34f, -13.53f, 0.2f, 0.64f),
            new(-6.81f, -12.77f, 0.28f, 0.74f), new(-6.19f, -13.03f, 0.41f, 0.78f), new(-7.28f, -12.76f, 0.31f, 0.69f), new(-23.16f, -7.94f, 0.86f, 1.08f),
            new(-23.96f, -7.78f, 0.72f, 0.65f), new(-23.21f, -7.64f, 0.66f, 0.86f), new(-22.92f, -7.77f, 0.64f, 0.82f), new(-23.04f, -7.42f, 0.24f, 0.91f),
            new(-21.43f, -7.87f, 0.32f, 0.94f), new(-23.61f, -7.79f, 0.33f, 0.65f), new(-23.15f, -7.91f, 0.31f, 0.99f), new(-11.39f, -5.6f, 0.22f, 1.08f),
            new(-11.07f, -4.68f, 0.4f, 0.69f), new(-10.95f, -5.79f, 0.27f, 0.83f), new(-11.6f, -5.33f, 0.45f, 0.97f), new(-11.78f, -4.53f, 0.25f, 1.1f),
            new(-11.5f, -5.27f, 0.3f, 0.94f), new(-11.64f, -5.79f, 0.54f, 1.26f), new(-14.85f, -5.92f, 0.44f, 0.68f), new(-11.15f, -4.89f, 0.26f, 0.87f),
            new(-11.05f, -6.26f, 0.19f, 0.89f), new(-11.04f, -6.19f, 0.56f, 0.97f), new(-14.55f, -4.85f, 0.3f, 0.64f), new(-10.67f, -5.23f, 0.25f, 0.63f),
            new(-11.82f, -5.2f, 0.23f, 1.36f), new(-1.49f, 6.46f, 0.86f, 0.77f), new(-3.66f, 7.15f, 0.86f, 1.16f), new(-0.78f, 7.44f, 0.63f, 1.04f),
            new(-2.56f, 7.85f, 0.63f, 1.63f), new(-2.53f, 7.45f, 0.63f, 1.51f), new(-0.83f, 6.43f, 0.63f, 0.62f), new(-1.41f, 7.45f, 0.31f, 1.2f),
            new(-3.26f, 8.67f, 0.61f, 0.96f), new(-3.91f, 7.31f, 0.27f, 0.81f), new(-2.94f, 8.15f, 0.43f, 1.41f), new(-0.95f, 7.05f, 0.22f, 0.96f),
            new(-3.29f, 6.49f, 0.26f, 0.9f), new(-2.97f, 6.31f, 0.32f, 0.68f), new(-3.53f, 8.77f, 0.26f, 0.78f), new(-0.31f, 7.32f, 0.48f, 0.79f),
            new(-2.46f, 6.77f, 0.41f, 1.29f), new(-4.04f, 8.08f, 0.22f, 0.74f), new(-3.36f, 8.74f, 0.34f, 0.83f), new(-3.04f, 8.62f, 0.3f, 0.82f),
            new(-0.48f, 7.62f, 0.25f, 0.92f), new(-1.14f, 8.45f, 0.27f, 1.12f), new(-0.33f, 7.63f, 0.19f, 0.7f), new(-3.65f, 7.2f, 0.48f, 1.02f),
            new(-1.19f, 6.96f, 0.27f, 0.96f), new(-4.01f, 7.23f, 0.22f, 0.69f), new(-1.73f, 0.11f, 0.36f, 0.87f), new(-1.45f, -0.37f, 0.49f, 0.68f),
            new(-1.94f, 0.26f, 0.87f, 0.73f), new(-2.5f, -0.07f, 0.55f, 0.65f), new(-1.83f, 0.48f, 0.26f, 1.04f), new(5.69f, -7.03f, 0.86f, 0.95f),
            new(5.9f, -6.98f, 0.86f, 0.96f), new(8.05f, -7.91f, 0.63f, 1.05f), new(4.96f, -7.51f, 0.63f, 0.85f), new(4.72f, -7.87f, 0.63f, 0.76f),
            new(7.04f, -8.2f, 0.63f, 0.91f), new(7.04f, -7.2f, 0.59f, 1.15f), new(7.4f, -8.66f, 0.37f, 0.69f), new(5.43f, -7.42f, 0.27f, 1.04f),
            new(7.38f, -7.59f, 0.35f, 1.18f), new(5.55f, -8.64f, 0.28f, 0.77f), new(5.64f, -8.09f, 0.63f, 1.16f), new(6.79f, -8.89f, 0.19f, 0.78f),
            new(8.33f, -6.94f, 0.35f, 0.68f), new(5.91f, -7.75f, 0.26f, 1.41f), new(6.64f, -6.68f, 0.56f, 1.1f), new(5.89f, -8.12f, 0.31f, 1.25f),
            new(5.7f, -7.69f, 0.31f, 1.41f), new(7.13f, -7.55f, 0.4f, 1.32f), new(6.18f, -7.17f, 0.43f, 1.24f), new(7.8f, -7.52f, 0.24f, 0.95f),
            new(6.66f, -8.71f, 0.3f, 0.78f), new(6.9f, -7.67f, 0.43f, 1.08f), new(7.39f, -8.03f, 0.28f, 1.06f), new(6.8f, -8.85f, 0.19f, 0.65f),
            new(5.21f, -7.15f, 0.22f, 0.85f), new(8.33f, -7.4f, 0.21f, 0.78f), new(7.13f, -7.2f, 0.28f, 1.55f), new(5f, 0.51f, 0.82f, 0.65f),
            new(5.97f, -0f, 0.3f, 1.03f), new(5.51f, 0.82f, 0.29f, 0.87f), new(6.29f, 0.4f, 0.34f, 0.74f), new(6.55f, 0.35f, 0.25f, 0.72f),
            new(6.69f, 0.27f, 0.2f, 0.61f), new(4.95f, -0.02f, 0.23f, 0.85f), new(6.61f, 0.39f, 0.23f, 0.63f), new(5.67f, -0.55f, 0.2f, 0.72f),
            new(8.59f, -4.28f, 0.63f, 0.6f), new(8.44f, -4.7f, 0.24f, 0.63f), new(-17.25f, 6.79f, 0.87f, 0.76f), new(-17.89f, 6.22f, 0.31f, 0.81f),
            new(-17.94f, 6.61f, 0.44f, 1.02f), new(-17.3f, 6.56f, 0.25f, 0.86f), new(-17.55f, 6.33f, 0.25f, 1.1f), new(-17.9f, 7.11f, 0.31f, 0.72f),
        ];
    }
}
