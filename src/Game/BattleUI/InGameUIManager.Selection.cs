using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>What shows the player whom he has selected.</summary>
public sealed partial class InGameUIManager
{
    public UnitSelectionReticleTemplateInstance enemySelectionReticleTemplateInstance = new();
    public UnitSelectionReticleTemplateInstance playUnitSelectionReticleTemplateInstance = new();

    /// <summary>None in a level without such a mark.</summary>
    public UnitSelectionReticle? EnemySelectionReticle => getReticle(enemySelectionReticleTemplateInstance);

    public UnitSelectionReticle? PlayerUnitSelectionReticle => getReticle(playUnitSelectionReticleTemplateInstance);

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        createMenus();
        InputManager.IfPresent?.OnToggleUI.add(toggleHud);
        InputManager.IfPresent?.OnBackgroundPointerClickReleaseCallback.add(closeAllInGameMenusAndDeselectUnits);
    }

    /// <summary>It only goes out of sight: the abilities in it go on.</summary>
    private void toggleHud()
    {
        if (HUD.exists()) (HUD.Alpha, HUD.BlocksTouches) = (1 - HUD.Alpha, HUD.Alpha == 0);
    }

    private static UnitSelectionReticle? getReticle(UnitSelectionReticleTemplateInstance holder)
    {
        if (holder.Instance is not null || holder.Template is null) return holder.Instance;
        var reticle = ResourceManager.Instance.loadInstance(holder, Vector3.Zero);
        reticle?.hide();
        return reticle;
    }
}
