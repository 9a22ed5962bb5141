using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// Runs one item at a time. The derived class starts an item in <see cref="execute"/>; when it hears of the item's end
/// it sets <see cref="BeingExecuted"/> to none and calls <see cref="onWorkItemExecutionEnded"/>.
/// </summary>
public abstract class ExecutableWorkQueue<T> : BehaviourWorkQueue<T> where T : ExecutableWorkItem
{
    private const int DepthLimit = 20;

    public virtual T? BeingExecuted { get; set; }

    /// <summary>Queues the item, and runs the front item if nothing else runs. An item that is not valid is refused.</summary>
    public override void addToBottomOfQueue(T item)
    {
        if (!item.isValidForExecution())
        {
            logError($"Rejecting work item [{item.GetType().FullName}] because it is not valid");
            return;
        }

        base.addToBottomOfQueue(item);
        if (item.AbortCurrentItemBeingExecuted)
        {
            abortCurrentItemBeingExecutedAndDispatchNext();
            item.AbortCurrentItemBeingExecuted = false;
        }
        else if (BeingExecuted is null)
        {
            dispatchNext();
        }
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

    protected override void addFirst(T item)
    {
        base.addFirst(item);
        if (ItemsQueuedCount > DepthLimit)
        {
            logException($"Queue depth is [{ItemsQueuedCount}].  Clearing queuing and aborting current state");
            dropQueue();
            abortCurrentItemBeingExecutedAndDispatchNext();
            return;
        }

        if (item.AbortCurrentItemBeingExecuted)
        {
            abortCurrentItemBeingExecutedAndDispatchNext();
            item.AbortCurrentItemBeingExecuted = false;
        }

        if (BeingExecuted is null) dispatchNext();
    }

    protected abstract void execute(T item);

    /// <summary>Runs the front item. One that is no longer valid is dropped, and nothing runs until the next call.</summary>
    protected virtual void dispatchNext()
    {
        if (ItemsQueuedCount == 0) return;
        var item = removeFirst();
        if (item.isValidForExecution())
        {
            BeingExecuted = item;
            execute(item);
            return;
        }

        if (Log.IsDevelopment) Log.warning(formatLogMessage("Trying to dispatch next but not valid for execution"));
        BeingExecuted = null;
    }
}
