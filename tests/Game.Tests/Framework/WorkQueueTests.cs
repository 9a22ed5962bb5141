/*
 * Checks a queue that runs one item at a time and parks finished items for reuse. An item added
 * while nothing runs starts at once; the others wait until the running one ends. The nested Worker
 * opens the protected operations to the tests, and its execute does nothing, so an item keeps
 * running until a test calls end.
 */
using Redoubt.Engine;

namespace Redoubt.Tests.Framework;

public sealed class WorkQueueTests : GameTest
{
    private readonly Worker worker = new SceneObject("Worker").add<Worker>();

    [Fact]
    public void itemsRunOneByOneAndAreUsedAgain()
    {
        var (first, second, urgent) = (worker.take(), worker.take(), worker.take());
        worker.addToBottomOfQueue(first);
        worker.addToBottomOfQueue(second);
        // Put in front of the second item, but it doesn't interrupt the first, which is already
        // running.
        worker.pushFirst(urgent);
        Assert.Same(first, worker.BeingExecuted);
        worker.end();
        Assert.Same(urgent, worker.BeingExecuted);
        worker.end();
        worker.end();
        Assert.Null(worker.BeingExecuted);

        // A parked item has generation -1 and starts at 0 when it is taken. Items come back in the
        // order in which they were parked: first, then urgent.
        Assert.Equal(-1, first.Generation);
        Assert.Same(first, worker.take());
        Assert.Equal((0, false), (first.Generation, first.InCache));
        Assert.Same(urgent, worker.take());
    }

    [Fact]
    public void anAbortingItemMakesTheFrontItemRun()
    {
        var (running, front, urgent) = (worker.take(), worker.take(), worker.take());
        worker.addToBottomOfQueue(running);
        worker.addToBottomOfQueue(front);
        urgent.AbortCurrentItemBeingExecuted = true;
        worker.addToBottomOfQueue(urgent);
        // The flag stops the running item, but the turn goes to the front of the queue and not to
        // the item that carried it. The flag is cleared, so it works once.
        Assert.Same(front, worker.BeingExecuted);
        Assert.False(urgent.AbortCurrentItemBeingExecuted);
        Assert.True(running.InCache);
    }

    [Fact]
    public void anItemBothRunningAndQueuedIsParkedOnlyOnce()
    {
        var (item, next) = (worker.take(), worker.take());
        worker.addToBottomOfQueue(item);
        worker.addToBottomOfQueue(next);
        worker.addToBottomOfQueue(item);
        // Removes the queued entry of an item that is also running, so it must not be parked yet.
        // That happens when it ends, and the two takes below show that it was parked once.
        worker.clearExceptNext();
        Assert.Equal((1, false, false), (worker.ItemsQueuedCount, item.InCache, next.InCache));
        worker.end();
        Assert.Same(next, worker.BeingExecuted);
        Assert.Same(item, worker.take());
        Assert.NotSame(item, worker.take());
    }

    private sealed class Job : ReusableWorkItem;

    private sealed class Worker : CachedInstancedQueue<Job>
    {
        public Job take() => getInstance<Job>();

        public void pushFirst(Job item) => addFirst(item);

        public void clearExceptNext() => clearQueuedExceptNext();

        public void end()
        {
            // Cleared before the queue is told, so that it can start the next item.
            BeingExecuted = null;
            onWorkItemExecutionEnded(CompletionStatus.Successful);
        }

        protected override void execute(Job item) { }
    }
}
