/*
 * Feeds RemoteConfigManager invented server answers and checks which link it adopts and saves.
 * Each start replaces the manager with a new one, so two calls in a row act as two runs of the
 * game that have only the storage in common.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Progression;

public sealed class RemoteConfigTests : GameTest
{
    private const string Link = "https://example.org/review";

    /// <summary>
    /// A link saved by an earlier case would otherwise be taken up again.
    /// </summary>
    public RemoteConfigTests() => PersistenceManager.deleteAll();

    /// <summary>
    /// The link is adopted only if the flag is "true" and the link is a web address; an empty one
    /// or a file path gives null.
    /// </summary>
    [Theory]
    [InlineData("true", Link, Link)]
    [InlineData("false", Link, null)]
    [InlineData("true", "", null)]
    [InlineData("true", "file:///bin/sh", null)]
    public void serversMayMoveTheReviewPage(string doOverride, string link, string? expected)
    {
        Assert.Equal(expected, start(new(true, settings(doOverride, link))).AppUrlOverride);
        Assert.Equal(expected, PersistenceManager.load<RemoteConfigData>()!.LastRetrievedAppUrl);
        // The next run gets no answer.
        Assert.Equal(expected, start(null).AppUrlOverride);
    }

    [Fact]
    public void olderAnswersChangeNothing()
    {
        // An answer marked false is neither used nor saved, and with nothing in storage to fall
        // back on the manager logs a message.
        var manager = start(new(false, settings("true", Link)));
        Assert.Null(PersistenceManager.load<RemoteConfigData>());
        Assert.Null(manager.AppUrlOverride);
        Assert.Contains("no earlier ones exist", Assert.Single(Logged));
    }

    private static Dictionary<string, string> settings(string doOverride, string link) => new()
    {
        [RemoteConfigManager.DO_OVERRIDE_ANDROID_STORE_URL_REMOTE_KEY] = doOverride,
        [RemoteConfigManager.ANDROID_STORE_URL_REMOTE_KEY] = link,
    };

    private static RemoteConfigManager start(RemoteAnswer? answer)
    {
        RemoteConfigManager.IfPresent?.SceneObject.destroyImmediately();
        var manager = new SceneObject("Remote").add<RemoteConfigManager>(manager => manager.Source = new Answering(answer));
        runFrames();
        return manager;
    }

    private sealed class Answering(RemoteAnswer? answer) : IRemoteConfiguration
    {
        /// <summary>
        /// Answers within the call itself, or not at all if there is no answer.
        /// </summary>
        public void fetch(Action<RemoteAnswer> onAnswered)
        {
            if (answer is not null) onAnswered(answer);
        }
    }
}
