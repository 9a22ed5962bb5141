/*
 * Sends a unit to a random point on the command centre's ground once that centre is enabled.
 * Enabling the component subscribes to the manager's callback; disabling it, or the callback
 * itself, unsubscribes, and a release sets isOver so that later enablings don't subscribe again.
 * The callback starts a routine that waits some frames, computes a path and replaces the unit's
 * queued states with a walk along it.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>An enemy drops what it does and walks to the command centre when that comes into play. In its first life only.</summary>
public sealed class ApproachCommandCentreWhenEnabled : CompRefEnhancedBehaviour
{
    /// <summary>A crowd doesn't set out, and look for its ways, all at once.</summary>
    private const int MostFramesToWait = 120;

    /// <summary>The part of the command centre's ground for which they make.</summary>
    private const float InnerPart = 0.6f;

    /// <summary>
    /// Set while the callback is registered, so the removal goes to the same manager that took the
    /// registration, and a second enabling doesn't register twice.
    /// </summary>
    private CommandCentreManager? listenedTo;
    private bool isOver;

    public override void onRelease()
    {
        base.onRelease();
        isOver = true;
        stopListening();
    }

    protected override void onEnabled()
    {
        base.onEnabled();
        if (isOver || listenedTo is not null) return;
        listenedTo = CommandCentreManager.IfPresent;
        listenedTo?.OnCommandCentreEnabledCallback.add(moveDownPathToCommandCentre);
    }

    protected override void onDisabled()
    {
        stopListening();
        base.onDisabled();
    }

    private void stopListening()
    {
        listenedTo?.OnCommandCentreEnabledCallback.remove(moveDownPathToCommandCentre);
        listenedTo = null;
    }

    private void moveDownPathToCommandCentre(CommandCentre commandCentre)
    {
        stopListening();
        if (AttackableTarget is { CanBeAttacked: true }) startRoutine(approach(commandCentre.getRequiredComponent<BoxCollider>()));
    }

    private IEnumerator<Wait?> approach(BoxCollider centre)
    {
        for (var frames = GameRandom.range(0, MostFramesToWait); frames > 0; frames--) yield return null;
        // Asked a second time because the unit may have died or gone out of play during the wait.
        if (AttackableTarget is not { CanBeAttacked: true }) yield break;
        var half = centre.Size / 2;
        // The aim is in the box's own space: -half.Y puts it on the bottom face, and for a box 10
        // wide half.X is 5, so inside gives -3 to 3.
        var aim = centre.Centre + new Vector3(inside(half.X), -half.Y, inside(half.Z));
        var navigation = NavigationManager.Instance;
        var radius = MathF.Max(centre.Size.X, centre.Size.Y);
        if (navigation.getPath(Position, centre.Transform.toWorldPoint(aim), navigation.DefaultAgentType, radius) is not { } path)
        {
            logError("Could not move down path - no path calculated");
            yield break;
        }

        var unit = (DynamicOffensiveUnit)Unit!;
        var states = unit.UnitPrimaryStateManager!;
        states.clearQueuedStates();
        unit.getMovingAlongPathStateInstance().withMaxAcceleration(unit.Acceleration).withMaxTurnSpeed(unit.MaxTurnSpeed)
            .withPath(path).withAverageSpeed(unit.Speed).executeImmediately();
    }

    private static float inside(float half) => GameRandom.range(-half, half) * InnerPart;
}
