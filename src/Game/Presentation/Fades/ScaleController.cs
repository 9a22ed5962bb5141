using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Grows, shrinks and pulses one transform.</summary>
public sealed class ScaleController(Transform transform)
{
    private Tween currentSequence;
    private Tween currentTween;

    public void setScale(Vector3 scale) => transform.LocalScale = scale;

    public void scale(Vector3 localStartScale, Vector3 localEndScale, float period)
    {
        transform.LocalScale = localStartScale;
        currentTween = transform.scaleTo(localEndScale, period);
    }

    /// <summary>From where it is to the upper scale and back to the lower one.</summary>
    public void pulse(Vector3 minScale, Vector3 maxScale, float period)
    {
        currentSequence.kill();
        currentSequence = Tweens.sequence(transform.scaleTo(maxScale, period / 2), transform.scaleTo(minScale, period / 2));
    }

    public void abortAll()
    {
        currentTween.kill();
        currentSequence.kill();
    }
}
