namespace Redoubt;

/// <summary>A text that stands for the object where one is shown.</summary>
public sealed class Label : EnhancedBehaviour
{
    public string Value { get; set; } = "";
}
