namespace Redoubt;

/// <summary>The menu of a platform: what can be built there, or what its tower offers, with the tower's range and values.</summary>
public class TowerPlatformMenuController : UnitMenuController
{
    public bool IsTowerMenuDisplayed => false;

    public void showCurrentTowerInfo(bool isSalePrice) { }

    public void hideRangeVisualisationInstantly() { }
}
