using System.Numerics;

namespace Redoubt;

/// <summary>
/// The arrow at the edge of the screen that points to an enemy beyond it. It registers with the <see cref="EnemyUnitManager"/>
/// while its enemy is out of view.
/// </summary>
public abstract class OffScreenUnitTracker : CompRefEnhancedBehaviour
{
    public abstract Unit? UnitToTrack { set; }

    /// <summary>It is shown.</summary>
    public abstract bool IsActive { get; set; }

    public abstract bool IsFadingOut { get; }

    /// <summary>None without a picture.</summary>
    public abstract int? MaxPixelExtent { get; }

    public abstract Vector3 TargetPositionInScreenSpace { get; }

    public abstract Vector3? getScreenSpacePositionToFitInFrustum(Vector3 desiredPosition);

    public abstract void updateTransform();
}
