namespace Redoubt.Engine;

public abstract class Collider : Component;
