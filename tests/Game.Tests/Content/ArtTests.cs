using System.Reflection;
using System.Runtime.CompilerServices;
using Redoubt.Content;
using Redoubt.Engine;

namespace Redoubt.Tests;

public sealed class ArtTests
{
    /// <summary>A name without its baked file, or a sheet that was renamed, would show only when a player meets it.</summary>
    [Fact]
    public void everyNameInTheArtIndexHasItsBakedFiles()
    {
        foreach (var set in typeof(Art).GetNestedTypes())
        {
            RuntimeHelpers.RunClassConstructor(set.TypeHandle);
            var atlas = (SpriteAtlas)set.GetField("atlas", BindingFlags.NonPublic | BindingFlags.Static)!.GetValue(null)!;
            Assert.All(atlas.Pictures, picture =>
                Assert.True(File.Exists(Path.Combine(AppContext.BaseDirectory, "assets/art", picture.Name + ".webp"))));
        }
    }
}
