using System.Runtime.CompilerServices;
using Redoubt.Engine;

namespace Redoubt;

public abstract class ExecutableWorkItem
{
    /// <summary>Queued with this flag, the item puts an end to the one that runs.</summary>
    public bool AbortCurrentItemBeingExecuted { get; set; }

    /// <summary>Asked when the item is queued, and again when its turn has come.</summary>
    public virtual bool isValidForExecution() => true;

    public override string ToString() => $"{GetType().FullName} - {RuntimeHelpers.GetHashCode(this)}";
}

/// <summary>
/// Runs one item at a time. The derived class starts an item in <see cref="execute"/>; when it hears of the item's end
/// it sets <see cref="BeingExecuted"/> to none and calls <see cref="onWorkItemExecutionEnded"/>.
/// </summary>
public abstract class ExecutableWorkQueue<T> : BehaviourWorkQueue<T> where T : ExecutableWorkItem
{
    private const int DepthLimit = 20;

    public virtual T? BeingExecuted { get; protected set; }

    /// <summary>Runs the item after everything that waits already. One that is not valid is refused.</summary>
    public override void addToBottomOfQueue(T item)
    {
        if (!item.isValidForExecution())
        {
            logError($"Rejecting work item [{item.GetType().FullName}] because it is not valid");
            return;
        }

        base.addToBottomOfQueue(item);
        dispatchAfterAdding(item);
    }

    /// <summary>The running item has ended, whatever way: the next one's turn.</summary>
    public virtual void onWorkItemExecutionEnded(CompletionStatus status) => dispatchNext();

    /// <summary>Drops the running item without telling it.</summary>
    public virtual void abortCurrentItemBeingExecutedAndDispatchNext()
    {
        if (BeingExecuted is not null && Log.Threshold == LogLevel.Info)
            Log.info(formatLogMessage($"Aborting current item being executed [{BeingExecuted}]"));
        BeingExecuted = null;
        dispatchNext();
    }

    /// <summary>Runs the item as soon as the running one ends.</summary>
    protected override void addFirst(T item)
    {
        base.addFirst(item);
        if (ItemsQueuedCount <= DepthLimit)
        {
            dispatchAfterAdding(item);
            return;
        }

        logException($"Queue depth is [{ItemsQueuedCount}].  Clearing queuing and aborting current state");
        WorkQueue.clearQueue();
        abortCurrentItemBeingExecutedAndDispatchNext();
    }

    protected abstract void execute(T item);

    /// <summary>Runs the front item. One that is no longer valid is dropped, and nothing runs until the next call.</summary>
    protected virtual void dispatchNext()
    {
        if (ItemsQueuedCount == 0) return;
        var item = WorkQueue.removeFirst();
        if (item.isValidForExecution())
        {
            BeingExecuted = item;
            execute(item);
            return;
        }

        if (Log.IsDevelopment) Log.warning(formatLogMessage("Trying to dispatch next but not valid for execution"));
        BeingExecuted = null;
    }

    private void dispatchAfterAdding(T item)
    {
        if (item.AbortCurrentItemBeingExecuted)
        {
            abortCurrentItemBeingExecutedAndDispatchNext();
            item.AbortCurrentItemBeingExecuted = false;
        }

        if (BeingExecuted is null) dispatchNext();
    }
}
