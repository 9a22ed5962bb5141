using Redoubt.Engine;

namespace Redoubt;

/// <summary>Falls to the ground while it dies.</summary>
public sealed class FlyingUnitDyingState : EnemyDyingState
{
    private const float FallTime = 0.8f;

    private Tween fall;

    public override void onStateEnter()
    {
        base.onStateEnter();
        if (IsCurrent && Unit is not FlyingEnemyUnit { doesPictureFall: true })
            fall = CachedTransform.moveTo(SceneManager.Instance.getClosestPointOnGround(Position), FallTime).withEase(Ease.InQuad);
    }

    protected override void onStateExit(CompletionStatus status)
    {
        // Else it would go on in the pool.
        fall.kill();
        base.onStateExit(status);
    }
}
