namespace Redoubt;

/// <summary>Marks what can do damage.</summary>
public interface IDamageInflictor;
