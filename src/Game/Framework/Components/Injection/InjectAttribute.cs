namespace Redoubt;

/// <summary>Marks a field that its component fills by itself.</summary>
[AttributeUsage(AttributeTargets.Field)]
public abstract class InjectAttribute : Attribute
{
    /// <summary>Whether finding nothing is an error.</summary>
    public bool Required { get; init; } = true;
}

/// <summary>
/// Filled at creation with the component on the own object, else with the first one on its active descendants.
/// </summary>
public sealed class InjectComponentAttribute : InjectAttribute
{
    /// <summary>Look from the parent object down, so that siblings are found too.</summary>
    public bool SearchDownFromFirstParent { get; init; }
}

/// <summary>
/// Filled at first activation with the registered manager. Managers register in creation hooks, in any order, so
/// creation hooks can't use these fields yet.
/// </summary>
public sealed class InjectManagerAttribute : InjectAttribute;
