using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>
/// A wall that stops whoever walks, until they have torn it down. It cuts the walkable ground, and what hides shots behind it
/// sinks with its health.
/// </summary>
public sealed class FortificationPlatformWall : Unit
{
    private const float HealthBarFadeTime = 0.25f;

    public Audio? raiseAudio;
    public Audio? activeAudio;

    /// <summary>All that lies along the wall.</summary>
    public Transform turningParts = null!;

    private readonly List<Collider> colliders = [];
    private readonly List<NavigationModifierVolume> navMeshModifiers = [];
    private readonly Action<float, float> onHealthFractionChangeAction;
    private MovableObstruction? movableObstruction;

    // Counts the times that the wall was put up, as the ground may be ready too late for one of them.
    private int raise;

    public FortificationPlatformWall()
    {
        SecondaryLayer = SecondaryLayer.FortificationWall;
        onHealthFractionChangeAction = onHealthFractionChange;
    }

    public Callback OnWallFullyRaisedCallback { get; } = new();

    public override bool IsAvailableForSelection => AttackableTarget is { CanBeAttacked: true };

    /// <param name="angle">From which side enemies come, in degrees.</param>
    public void face(float angle)
    {
        CurrentAngleAroundYAxis = angle;
        turningParts.Rotation =
            SceneManager.Instance.BaseRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(angle));
    }

    public override void onSelected()
    {
        base.onSelected();
        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits();
        showUpgradeMenu(doShowMenuInstantly: false);
        AttackableTarget!.HealthBar.show(HealthBarFadeTime);
    }

    public override void onDeselected(bool hideGraphicsInstantly)
    {
        base.onDeselected(hideGraphicsInstantly);
        hideUpgradeMenu();
        if (AttackableTarget is { Attackers.Count: 0 } target) target.HealthBar.hide(0, hideGraphicsInstantly ? 0 : HealthBarFadeTime);
    }

    protected override void onCreated()
    {
        base.onCreated();
        SceneObject.getComponentsInChildren(colliders, includeInactive: true);
        SceneObject.getComponentsInChildren(navMeshModifiers, includeInactive: true);
        movableObstruction = SceneObject.getComponentInChildren<MovableObstruction>(includeInactive: true);
        enableColliders(false);
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        UnitAnimationManager!.getAnimationStateExitCallback(AnimatorStateTags.Activating).add(onWallFullyRaised);
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        if (IsProcessingPreCacheWarmUp) return;
        AttackableTarget!.OnHealthFractionChangedCallback.add(onHealthFractionChangeAction);
        startRoutine(rise(++raise));
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        if (IsProcessingPreCacheWarmUp) return;
        raise++;
        AttackableTarget!.OnHealthFractionChangedCallback.remove(onHealthFractionChangeAction);
        enableColliders(false);
        NavigationManager.IfPresent?.removeNavMeshModifiers(navMeshModifiers).updateNavMesh();
    }

    private IEnumerator<Wait?> rise(int thisRaise)
    {
        // Its place and direction are known a moment later.
        yield return null;
        raiseAudio?.playRandom(SceneObject);
        if (NavigationManager.IfPresent is not { } navigation)
        {
            enableColliders(true);
            yield break;
        }

        navigation.addNavMeshModifiers(navMeshModifiers).updateNavMesh(() =>
        {
            if (raise == thisRaise) enableColliders(true);
        });
    }

    /// <summary>Nobody meets the wall before the ground is cut below it.</summary>
    private void enableColliders(bool isEnabled)
    {
        foreach (var part in colliders) part.Enabled = isEnabled;
    }

    private void onWallFullyRaised()
    {
        // A wall that is torn down while it rises leaves that animation, too.
        if (AttackableTarget is not { CanBeAttacked: true }) return;
        activeAudio?.playRandom(SceneObject);
        OnWallFullyRaisedCallback.invoke();
    }

    private void onHealthFractionChange(float oldFraction, float newFraction)
    {
        sinkBelow(0.5f, 0.5f);
        sinkBelow(0.25f, 0.25f);
        UnitAnimationManager!.HealthFraction = newFraction;

        void sinkBelow(float limit, float partOfHeight)
        {
            if (oldFraction >= limit && newFraction < limit)
                movableObstruction?.moveLocal(new(0, -partOfHeight * movableObstruction.Height, 0));
        }
    }
}
