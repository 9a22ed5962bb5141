using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows on the ground where a barrage comes down.</summary>
public sealed class BarrageAreaMarker : CompRefEnhancedBehaviour
{
    private const float FadeTime = 0.5f;

    /// <summary>Until the last shots have landed.</summary>
    private const float ShotFlightTime = 1;

    private Tween fading;

    /// <summary>Covers a square from -1 to 1.</summary>
    public MeshRenderer area = null!;

    public void show(OrientatedRect rect)
    {
        area.Enabled = true;
        Position = rect.WorldCentre;
        Rotation = rect.Rotation;
        LocalScale = new(rect.Dimensions.X / 2, 1, rect.Dimensions.Y / 2);
    }

    public void hide() => area.Enabled = false;

    /// <summary>The last shot has been fired. Returns to the pool by itself.</summary>
    public void fadeOut()
    {
        fading = Tweens.to(this, static marker => marker.area.Colour.A, static (marker, alpha) => marker.setAlpha(alpha), 0, FadeTime)
            .withDelay(ShotFlightTime);
        ResourceManager.Instance.release(SceneObject, ShotFlightTime + FadeTime);
    }

    public override void onRelease()
    {
        base.onRelease();
        fading.kill();
        setAlpha(1);
    }

    private void setAlpha(float alpha) => area.Colour = area.Colour.withAlpha(alpha);
}
