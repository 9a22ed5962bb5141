namespace Redoubt;

/// <summary>Tells about a tower or a step of the command centre: what it can do and what it costs.</summary>
public abstract class TowerInfoBox : CompRefEnhancedBehaviour
{
    /// <param name="unit">The one that stands there, or a template's, which could be built.</param>
    /// <param name="referenceTower">The one that would be replaced: the differences to it are shown.</param>
    public abstract void display(TowerInfo towerInfo, Unit? unit, TowerUnit? referenceTower);

    public abstract void hide(bool hideInstantly);
}
