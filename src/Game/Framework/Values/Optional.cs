namespace Redoubt;

/// <summary>
/// An authored value that may be left out, so that its reader falls back to something else. Assign a value to set it:
/// <c>tower.delay = 2</c>.
/// </summary>
public readonly struct Optional<T>(T value)
{
    public bool HasValue { get; } = true;

    /// <summary>The default of the type when there is none.</summary>
    public T Value { get; } = value;

    public static implicit operator Optional<T>(T value) => new(value);

    public T or(T otherwise) => HasValue ? Value : otherwise;

    public override string ToString() => HasValue ? $"{Value}" : "none";
}
