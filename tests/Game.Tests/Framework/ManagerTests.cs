/*
 * Checks the singleton managers and the components that fill their own fields on small scenes
 * built in code. The nested Score counts its registrations in a static property, so the count
 * outlives the scenes that a test loads. The nested User asks for a Label below itself and for one
 * found by searching down from its first parent. The assertions read the registry, the filled
 * fields and the messages in Logged.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Framework;

public sealed class ManagerTests : GameTest
{
    [Fact]
    public void theFirstOfAClassIsRegisteredUntilItIsDestroyed()
    {
        var first = new SceneObject("First").add<Score>();
        var second = new SceneObject("Second").add<Score>();
        Assert.Contains("Trying to register second instance of singleton manager of type [", Assert.Single(Logged));
        // The loser goes first: its destruction must not clear the entry that the first instance
        // still holds.
        second.SceneObject.destroyImmediately();
        Assert.Same(first, Score.IfPresent);
        first.SceneObject.destroyImmediately();
        Assert.False(GlobalManagerRegistry.isManagerRegistered<Score>());
    }

    [Fact]
    public void aPermanentManagerOutlivesScenesAndItsCopiesGoAtOnce()
    {
        // The counter is static, so it starts from zero here whatever ran before.
        Score.Registrations = 0;
        Scenes.define("Menu", () => new SceneObject("Score").addChild("Permanent", root =>
        {
            root.add<DoNotDestroy>();
            root.add<Score>();
        }));
        Scenes.load("Menu");
        runFrames(2);
        var first = Score.IfPresent;
        Assert.NotNull(first);
        // The second load builds another Score beside the surviving one. The count staying at 1
        // and the empty log show that the copy goes without registering or complaining.
        Scenes.load("Menu");
        runFrames(2);
        Assert.True(first.exists());
        Assert.Same(first, Score.IfPresent);
        Assert.Empty(Logged);
        Assert.Equal(1, Score.Registrations);
        var all = new List<Score>();
        Scenes.findAll(all, includeInactive: true);
        Assert.Single(all);
    }

    [Fact]
    public void markedFieldsFillThemselves()
    {
        // The root stays inactive while the tree is built, so both labels exist before User wakes
        // and looks for them.
        var root = new SceneObject("Root", active: false);
        var sibling = root.addChild("Sibling").add<Label>();
        var own = root.addChild("Own");
        var ownLabel = own.addChild("Below").add<Label>();
        var user = own.add<User>();
        root.Active = true;
        Assert.Equal((ownLabel, sibling), (user.Below, user.Above));

        Assert.Empty(Logged);

        // Without children or a parent both searches fail, and the first message is about the
        // field below, since the other one is marked as not required.
        var alone = new SceneObject("Alone").add<User>();
        Assert.Null(alone.Below);
        Assert.Contains("Component [Label] not found on [Alone]", Logged[0]);
    }

    private sealed class Score : SingletonManager
    {
        public static int Registrations { get; set; }

        protected override void onRegistered() => Registrations++;
    }

    private sealed class User : InjectableEnhancedBehaviour
    {
        [InjectComponent]
        private Label? below = null;

        [InjectComponent(SearchDownFromFirstParent = true, Required = false)]
        private Label? above = null;

        public Label? Below => below;

        public Label? Above => above;
    }
}
