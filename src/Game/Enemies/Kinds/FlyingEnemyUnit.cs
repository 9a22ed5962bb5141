using System.Numerics;

namespace Redoubt;

/// <summary>An enemy that flies over its path, each one at its own height.</summary>
public sealed class FlyingEnemyUnit : EnemyUnit
{
    /// <summary>World units.</summary>
    public Range heightAbovePath;

    /// <summary>Its death is drawn with the fall: the unit itself stays up.</summary>
    public bool doesPictureFall;

    /// <summary>World units to each side, and radians a second.</summary>
    private const float Drift = 0.75f, DriftBeat = 0.6f;

    private Vector3? height;

    public override bool IsAirUnit => true;

    public override Vector3 getOffsetFromPath() =>
        (height ??= SceneManager.Instance.BaseUpVector * (renderingHeightOffset + heightAbovePath.Random)) + Lane;

    public override void onRelease()
    {
        base.onRelease();
        height = null;
    }

    protected override void onCreated()
    {
        base.onCreated();
        SecondaryLayer = SecondaryLayer.EnemyAirUnit;
    }

    /// <summary>Flyers of one road would else follow each other like beads on a string.</summary>
    protected override void onFrame()
    {
        base.onFrame();
        if (UnitPrimaryStateManager?.CurrentState is not EnemyMovingAlongPathState) return;
        // No two fly at the same height, so none drifts in step with the next.
        var beat = DriftBeat * TimeManager.TimeSinceLevelLoaded + 17 * HeightOffset.Length();
        var drift = new Vector3(MathF.Sin(beat), 0, MathF.Cos(0.7f * beat)) * Drift;
        changeLane(Vector3.Transform(drift, SceneManager.Instance.BaseRotation) - Lane);
    }
}
