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
        worker.pushFirst(urgent);
        Assert.Same(first, worker.BeingExecuted);
        worker.end();
        Assert.Same(urgent, worker.BeingExecuted);
        worker.end();
        worker.end();
        Assert.Null(worker.BeingExecuted);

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
        Assert.Same(front, worker.BeingExecuted);
        Assert.False(urgent.AbortCurrentItemBeingExecuted);
        Assert.True(running.InCache);
    }

    [Fact]
    public void anItemBothRunningAndQueuedIsParkedOnlyOnce()
    {
        var item = worker.take();
        worker.addToBottomOfQueue(item);
        worker.addToBottomOfQueue(item);
        worker.clear();
        Assert.False(item.InCache);
        worker.end();
        Assert.True(item.InCache);
        Assert.Same(item, worker.take());
        Assert.NotSame(item, worker.take());
    }

    [Fact]
    public void whatIsNotValidIsRefusedOrDropped()
    {
        var (running, later) = (worker.take(), worker.take());
        worker.addToBottomOfQueue(running);
        worker.addToBottomOfQueue(later);
        later.isValid = false;
        worker.addToBottomOfQueue(later);
        Assert.Equal(1, worker.ItemsQueuedCount);
        worker.end();
        Assert.Equal((null, 0), (worker.BeingExecuted, worker.ItemsQueuedCount));
    }

    [Fact]
    public void aRunawayQueueIsEmptied()
    {
        worker.addToBottomOfQueue(worker.take());
        for (var i = 0; i < 21; i++) worker.pushFirst(worker.take());
        Assert.Equal((null, 0), (worker.BeingExecuted, worker.ItemsQueuedCount));
    }

    private class Job : ReusableWorkItem
    {
        public bool isValid = true;

        public override bool isValidForExecution() => isValid;
    }

    private sealed class SpecialJob : Job;

    private sealed class Worker : CachedInstancedQueue<Job>
    {
        public Job take() => getInstance<Job>();

        public void pushFirst(Job item) => addFirst(item);

        public void clear() => clearQueue();

        public void end()
        {
            BeingExecuted = null;
            onWorkItemExecutionEnded(CompletionStatus.Successful);
        }

        protected override void execute(Job item) { }

        protected override Job createInstance(Type type)
        {
            cachedRequestedDerivedToBaseTypeMapping(getDerivedStateType(type), type);
            return new SpecialJob();
        }

        protected override Type getDerivedStateType(Type requested) => typeof(SpecialJob);
    }
}
