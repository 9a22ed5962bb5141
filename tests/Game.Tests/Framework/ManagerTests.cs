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
        second.SceneObject.destroyImmediately();
        Assert.Same(first, GlobalManagerRegistry.getManager<Score>());
        first.SceneObject.destroyImmediately();
        Assert.False(GlobalManagerRegistry.isManagerRegistered<Score>());
    }

    [Fact]
    public void aPermanentManagerOutlivesScenesAndItsCopiesGoAtOnce()
    {
        Score.Registrations = 0;
        Scenes.define("Menu", () => new SceneObject("Score").addChild("Permanent", root =>
        {
            root.add<DoNotDestroy>();
            root.add<Score>();
        }));
        Scenes.load("Menu");
        runFrames(2);
        var first = GlobalManagerRegistry.getManager<Score>();
        Assert.NotNull(first);
        Scenes.load("Menu");
        runFrames(2);
        Assert.True(first.exists());
        Assert.Same(first, GlobalManagerRegistry.getManager<Score>());
        Assert.Empty(Logged);
        Assert.Equal(1, Score.Registrations);
        var all = new List<Score>();
        Scenes.findAll(all, includeInactive: true);
        Assert.Single(all);
    }

    [Fact]
    public void markedFieldsFillThemselves()
    {
        var root = new SceneObject("Root", active: false);
        var sibling = root.addChild("Sibling").add<Label>();
        var own = root.addChild("Own");
        var ownLabel = own.addChild("Below").add<Label>();
        var user = own.add<User>();
        root.Active = true;
        Assert.Equal((ownLabel, sibling, null), (user.Below, user.Above, user.Manager));

        // The manager comes later, and its creation hook has not even run when the user asks for it.
        var manager = new SceneObject("Score").add<Score>();
        runFrames();
        Assert.Same(manager, user.Manager);
        Assert.Empty(Logged);

        var alone = new SceneObject("Alone").add<User>();
        Assert.Null(alone.Below);
        Assert.Contains("Component [Label] not found on [Alone]", Logged[0]);
    }

    [Fact]
    public void referencesAreSharedByTheObjectAndWaitForTheirManager()
    {
        GlobalManagerRegistry.getManager<ResourceManager>()!.SceneObject.destroyImmediately();
        var owner = new SceneObject("Unit");
        var first = owner.add<Follower>();
        var second = owner.add<Follower>();
        Assert.Same(first.UnitComponentAggregator, second.UnitComponentAggregator);
        Assert.Null(first.ResourceManager);
        var pool = new SceneObject("Pool").add<ResourceManager>();
        Assert.Same(pool, first.ResourceManager);
        pool.SceneObject.destroyImmediately();
        Assert.Null(second.ResourceManager);
    }

    private sealed class Score : SingletonManager
    {
        public static int Registrations { get; set; }

        protected override void onRegistered() => Registrations++;
    }

    private sealed class Follower : CompRefEnhancedBehaviour;

    private abstract class UserBase : InjectableEnhancedBehaviour
    {
        [InjectManager(Required = false)]
        private Score? manager = null;

        public Score? Manager => manager;
    }

    private sealed class User : UserBase
    {
        [InjectComponent]
        private Label? below = null;

        [InjectComponent(SearchDownFromFirstParent = true, Required = false)]
        private Label? above = null;

        public Label? Below => below;

        public Label? Above => above;
    }
}
