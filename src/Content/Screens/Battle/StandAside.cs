using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// Puts a box at the lower edge into the corner that is further away from the unit that it tells about: its menu and its fight
/// stay in view.
/// </summary>
internal sealed class StandAside : CompRefEnhancedBehaviour
{
    /// <summary>From the middle of a menu to the outer edge of its buttons.</summary>
    private const float MenuReach = 190;

    private Unit? shownUnit;
    private Vector2 fittedScreen;

    private RectTransform Box => field ??= getRequiredComponent<RectTransform>();

    /// <summary>Stands in one of the corners; the box lies beside it.</summary>
    public RectTransform Abilities { get; set; } = null!;

    private float AbilitiesWidth =>
        Abilities.Width + (Abilities.SceneObject.getComponentInChildren<AirDroneButton>(includeInactive: true)!.commandMenuParent.Active ? AirDroneCommands.Width : 0);

    /// <param name="unit">A step's unit is only a pattern, and stands nowhere.</param>
    public void chooseCorner(Unit? unit)
    {
        (shownUnit, fittedScreen) = (unit, Screen.Size);
        if (unit is not { SceneObject.ActiveInHierarchy: true }) unit = InputManager.Instance.CurrentSelection?.Unit;
        var screen = Box.Parent!.Width;
        var place = unit is null ? screen / 2 : CameraManager.Instance.MainCamera.worldToViewport(unit.Position).X * screen;
        var (left, right) = (getShift(Place.LowerLeft.X, place), getShift(Place.LowerRight.X, screen - place));
        var isAtLeft = place - left > screen - place - right;
        Box.AnchorMin = Box.AnchorMax = Box.Pivot = isAtLeft ? Place.LowerLeft : Place.LowerRight;
        Box.AnchoredPosition = Box.AnchoredPosition with { X = isAtLeft ? left : -right };
    }

    protected override void onAfterFrame()
    {
        if (fittedScreen != Screen.Size) chooseCorner(shownUnit);
    }

    /// <summary>In narrow windows the box covers the abilities rather than the menu.</summary>
    private float getShift(float corner, float distance) =>
        corner == Abilities.AnchorMin.X ? Math.Clamp(distance - MenuReach - Box.Width, 0, AbilitiesWidth) : 0;
}
