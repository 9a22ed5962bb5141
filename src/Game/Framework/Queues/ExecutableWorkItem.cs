using System.Runtime.CompilerServices;

namespace Redoubt;

public abstract class ExecutableWorkItem
{
    /// <summary>Queued with this flag, the item puts an end to the one that runs.</summary>
    public bool AbortCurrentItemBeingExecuted { get; set; }

    public virtual bool isValidForExecution() => true;

    public override string ToString() => $"{GetType().FullName} - {RuntimeHelpers.GetHashCode(this)}";
}
