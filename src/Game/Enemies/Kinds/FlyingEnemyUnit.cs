using System.Numerics;

namespace Redoubt;

/// <summary>An enemy that flies over its path, each one at its own height.</summary>
public class FlyingEnemyUnit : EnemyUnit
{
    /// <summary>World units.</summary>
    public Range heightAbovePath;

    /// <summary>Its death is drawn with the fall: the unit itself stays up.</summary>
    public bool doesPictureFall;

    private Vector3? offsetFromPath;

    public override bool IsAirUnit => true;

    public override Vector3 getOffsetFromPath() =>
        offsetFromPath ??= SceneManager.BaseUpVector * (renderingHeightOffset + heightAbovePath.Random);

    public override void onRelease()
    {
        base.onRelease();
        offsetFromPath = null;
    }

    protected override void onCreated()
    {
        base.onCreated();
        SecondaryLayer = SecondaryLayer.EnemyAirUnit;
    }
}
