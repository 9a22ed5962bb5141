/*
 * After each frame, moves a single airstrike mark to the spot on the path under the pointer while
 * the button beside it is in input mode, and hides it when there is no such spot.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Shows below the pointer, or a finger that is down, what an airstrike would hit there.</summary>
internal sealed class StrikeAim : CompRefEnhancedBehaviour
{
    private BombingRunButton button = null!;
    private SceneObject? mark;

    private static Vector2? Pointer => Input.Fingers is [var finger, ..] ? finger.BeganOverInterface ? null : finger.Position : Input.MousePosition;

    protected override void onCreated()
    {
        base.onCreated();
        button = getRequiredComponent<BombingRunButton>();
    }

    protected override void onAfterFrame()
    {
        var place = button.IsInputModeActive && Pointer is { } pixel ? InputManager.Instance.getPositionOnPath(pixel) : null;
        if (place is null)
        {
            mark?.Active = false;
            return;
        }

        // Loaded at the first use, then kept. Hiding and showing it again lets StrikeMark measure
        // the blast anew.
        mark ??= ResourceManager.Instance.loadInstance(Airstrikes.Mark, place.Value, SceneManager.Instance.BaseRotation);
        mark.Active = true;
        mark.Transform.Position = place.Value;
    }
}
