namespace Redoubt.Engine;

/// <summary>A kind of walker. Obstacles keep its centre <paramref name="Radius"/> away.</summary>
public sealed record NavigationAgent(int Id, string Name, float Radius);
