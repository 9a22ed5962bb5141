/*
 * Goes through the public fields of Sounds by reflection, whether clip or array, and checks that
 * each clip has a plausible length and nothing is logged.
 */
using System.Reflection;
using Redoubt.Content;
using Redoubt.Engine;
using Redoubt.Engine.Tests;

namespace Redoubt.Tests;

public sealed class SoundsTests : EngineTest
{
    [Fact]
    public void everySoundCanBeRead()
    {
        foreach (var field in typeof(Sounds).GetFields())
        {
            var clips = field.GetValue(null) as AudioClip[] ?? [(AudioClip)field.GetValue(null)!];
            Assert.All(clips, clip => Assert.InRange(clip.Length, 0.01f, 240));
        }
        Assert.Empty(Logged);
    }
}
