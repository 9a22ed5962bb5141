namespace Redoubt;

/// <summary>The tower attacks at once, there is nothing to choose.</summary>
public class TowerSpecialAutomaticAttackButton : TowerSpecialAbilityButton
{
    protected override bool applyAction()
    {
        if (!Tower!.attackSpecial()) return false;
        InputManager.Instance.deselectAll();
        return true;
    }
}
