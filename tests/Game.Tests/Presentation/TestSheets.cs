using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Tests.Presentation;

/// <summary>Sheets whose sprites are named by facing and frame, at 8 frames a second.</summary>
internal static class TestSheets
{
    private static readonly Picture picture = new("Test", 1, 1, () => new byte[4]);

    public static SpriteSheet create(string name, int facings, int frames, bool loops = false) =>
        new(name, facings, frames, 8, loops, [.. from facing in Enumerable.Range(0, facings) from frame in Enumerable.Range(0, frames)
            select new Sprite($"{name}{facing}.{frame}", picture, 0, 0, 1, 1, Vector2.Zero, 100)]);
}
