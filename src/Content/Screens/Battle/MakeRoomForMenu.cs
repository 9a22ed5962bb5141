using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Moves a box in a lower corner beside a menu that is open there.</summary>
internal sealed class MakeRoomForMenu : CompRefEnhancedBehaviour
{
    /// <summary>From the middle of a menu to the outer edge of its buttons.</summary>
    private const float MenuReach = 190;

    private TowerInfoBox Box => field ??= getComponent<TowerInfoBox>()!;

    protected override void onAfterFrame()
    {
        // A box that is leaving goes straight down, whatever opens meanwhile.
        if (!Box.IsDisplayed || (findMenu(InGameUIManager.TowerBuildMenu) ?? findMenu(InGameUIManager.TowerUpgradeMenu)
            ?? findMenu(InGameUIManager.CommandCentreUpgradeMenu)) is not { } menu) return;
        var box = SceneObject.getComponent<RectTransform>()!;
        var screen = box.Parent!.Size;
        var middle = CameraManager.MainCamera.worldToViewport(menu.Position).asVector2() * screen;
        var isAtLeft = box.AnchorMin.X == 0;
        var distance = isAtLeft ? middle.X : screen.X - middle.X;
        var isInTheWay = distance - MenuReach < box.Width && middle.Y - MenuReach < box.Height;
        var shift = isInTheWay ? distance + MenuReach : 0;
        box.AnchoredPosition = box.AnchoredPosition with { X = isAtLeft ? shift : -shift };
    }

    private static UnitMenu? findMenu(UnitMenu? menu) => menu is { IsActive: true } ? menu : null;
}
