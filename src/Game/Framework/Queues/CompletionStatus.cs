namespace Redoubt;

/// <summary>How a work item ended.</summary>
public enum CompletionStatus
{
    Successful,
    Aborted,
    Interrupted,
}
