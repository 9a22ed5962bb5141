/*
 * Checks that a callback list survives what its handlers do during a dispatch: change the list,
 * dispatch again or throw.
 */
namespace Redoubt.Tests.Framework;

public sealed class CallbackTests
{
    private readonly Callback<int> callback = new();
    private readonly List<string> calls = [];

    [Fact]
    public void handlersMayChangeTheListWhileItIsWalked()
    {
        callback.add(removeBoth);
        callback.add(second);
        // The running dispatch keeps to the handlers it began with: `second` is still called
        // though just removed, and the added one waits for the next dispatch.
        callback.invoke(1);
        Assert.Equal(["first 1", "second 1"], calls);
        callback.invoke(2);
        Assert.Equal(["first 1", "second 1", "added 2"], calls);
    }

    [Fact]
    public void aDispatchInsideADispatchDoesNotDisturbTheOuterOne()
    {
        callback.add(value =>
        {
            if (value == 1) callback.invoke(2);
        });
        callback.add(second);
        callback.add(second);
        // Removes one of the two registrations, not both, so each dispatch reaches `second` once.
        // The inner dispatch finishes before the outer one goes on.
        callback.remove(second);
        callback.invoke(1);
        Assert.Equal(["second 2", "second 1"], calls);
    }

    [Fact]
    public void aHandlerThatFailsTakesNobodyElseDown()
    {
        callback.add(_ => throw new InvalidOperationException("faulty"));
        callback.add(second);
        callback.invoke(1);
        Assert.Equal(["second 1"], calls);
    }

    private void removeBoth(int value)
    {
        calls.Add($"first {value}");
        callback.remove(removeBoth);
        callback.remove(second);
        callback.add(added => calls.Add($"added {added}"));
    }

    private void second(int value) => calls.Add($"second {value}");
}
