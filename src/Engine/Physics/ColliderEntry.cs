namespace Redoubt.Engine;

/// <summary>For lists that are filled at every step: an array of a class with derived ones checks the class of each entry.</summary>
internal readonly record struct ColliderEntry(Collider Collider);
