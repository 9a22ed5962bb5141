namespace Redoubt.Engine;

public sealed class Camera
{
}
