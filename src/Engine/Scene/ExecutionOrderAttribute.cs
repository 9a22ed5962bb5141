namespace Redoubt.Engine;

/// <summary>Per-frame hooks run in ascending order; 0 when not given.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ExecutionOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
