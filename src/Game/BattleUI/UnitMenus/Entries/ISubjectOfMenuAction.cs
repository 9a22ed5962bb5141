using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What a radial menu is about.</summary>
public interface ISubjectOfMenuAction
{
    /// <summary>Whether the menu's actions may run now.</summary>
    bool IsMenuActionAllowed { get; }

    /// <summary>The menu is laid out around it.</summary>
    RectTransform? MenuCentreAnchorRectTransform { get; }

    Vector3 Position { get; }
}
