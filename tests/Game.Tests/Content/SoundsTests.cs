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
        foreach (FieldInfo field in typeof(Sounds).GetFields())
        {
            AudioClip[] clips = field.GetValue(null) as AudioClip[] ?? [(AudioClip)field.GetValue(null)!];
            Assert.All(clips, clip => Assert.InRange(clip.Length, 0.01f, 120));
        }
        Assert.Empty(Logged);
    }
}
