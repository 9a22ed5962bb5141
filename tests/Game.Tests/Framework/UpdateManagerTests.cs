/*
 * Checks which components an UpdateManager calls each frame, in what order, and what happens when
 * that set changes while it is being walked. The constructor builds a unit with the steps a, b and
 * c and a passenger with a manager of its own for p. Each nested Step writes its name to Events
 * when it is called and may then run an action that registers or deregisters a step.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Framework;

public sealed class UpdateManagerTests : GameTest
{
    private readonly UpdateManager manager;
    private readonly SceneObject unit;

    public UpdateManagerTests()
    {
        // Inactive until the tree is complete, so that the steps wake together and their order
        // comes from the hierarchy.
        unit = new SceneObject("Unit", active: false);
        manager = unit.add<UpdateManager>();
        add(unit, "a");
        unit.addChild("Child", child => add(child, "b"));
        unit.addChild("Passenger", passenger =>
        {
            passenger.add<UpdateManager>();
            add(passenger, "p");
        });
        add(unit, "c");
        unit.Active = true;
    }

    [Fact]
    public void eachManagerCallsItsOwnInTheOrderOfTheHierarchy()
    {
        runFrames();
        // c was added after b but sits on the unit itself, so it comes before the child's b. The
        // passenger's p belongs to the nearer manager and is called once.
        Assert.Equal("a c b p", takeEvents());
        unit.getComponent<Step>()!.isOn = false;
        runFrames();
        Assert.Equal("c b p", takeEvents());
        unit.Active = false;
        runFrames();
        Assert.Equal("", takeEvents());
    }

    [Fact]
    public void whoLeavesDuringTheWalkMakesTheNextOneWaitAndWhoJoinsIsCalled()
    {
        var first = unit.getComponent<Step>()!;
        first.action = () => manager.deregister(first);
        runFrames();
        // Leaving moves c into the place that was just visited, so it is passed over in this frame
        // and called again in the next.
        Assert.Equal("a b p", takeEvents());
        var late = add(new SceneObject("Late"), "late");
        // The action runs inside b's call, and the new step is still reached in the same walk.
        unit.Children[0].getComponent<Step>()!.action = () => manager.register(late);
        runFrames();
        Assert.Equal("c b late p", takeEvents());
    }

    [Fact]
    public void aManagerWhoseLastOneLeftIsNotWalkedTwiceLater()
    {
        var only = new SceneObject("Only", active: false);
        var own = only.add<UpdateManager>();
        var step = add(only, "only");
        only.Active = true;
        // Silences the other managers, so that Events holds only this one's call.
        unit.Active = false;
        own.deregister(step);
        only.Active = false;
        // The manager became empty, was switched off and got its step back. If it were now listed
        // twice for updates, the name would appear twice.
        own.register(step);
        only.Active = true;
        runFrames();
        Assert.Equal("only", takeEvents());
    }

    private Step add(SceneObject owner, string name) => owner.add<Step>(step => (step.name, step.events) = (name, Events));

    private sealed class Step : EnhancedBehaviour, IUpdateableBehaviour
    {
        public string name = "";
        public List<string> events = [];
        public bool isOn = true;
        public Action? action;

        public SceneObject Owner => SceneObject;

        public void managedUpdate()
        {
            events.Add(name);
            action?.Invoke();
        }

        public bool isEnabled() => isOn;
    }
}
