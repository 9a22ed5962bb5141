namespace Redoubt;

/// <summary>How a state ended.</summary>
public enum CompletionStatus
{
    Successful,
    Aborted,
    Interrupted,
}
