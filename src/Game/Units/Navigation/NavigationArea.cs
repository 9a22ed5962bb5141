using Redoubt.Engine;

namespace Redoubt;

/// <summary>A kind of ground, known by its name.</summary>
public class NavigationArea(string name)
{
    public int Id { get; } = NavigationAreas.idOf(name);

    public int BitMask => NavigationAreas.maskOf(Id);
}
