namespace Redoubt;

/// <summary>
/// Marks a field that is filled at creation with the component on the own object, else with the first one on its
/// active descendants.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InjectComponentAttribute : Attribute
{
    /// <summary>Whether finding nothing is an error.</summary>
    public bool Required { get; init; } = true;

    /// <summary>Look from the parent object down, so that siblings are found too.</summary>
    public bool SearchDownFromFirstParent { get; init; }
}
