namespace Redoubt;

/// <summary>The level that is being played.</summary>
public sealed partial class SceneManager : SingletonManager;
