using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

public partial class ParticleSystemController
{
    private const int MostEmittedInAFrame = 20;

    /// <summary>Brings particles of <see cref="emitFromVertexPositions"/> in front of the sprite.</summary>
    private static readonly Vector3 emissionOffset = new(0, 0, -0.3f);

    /// <summary>With it the systems play again and again, so many seconds apart, until somebody plays or stops them.</summary>
    public Range? repeatPeriod;

    private SpriteGeometryHelper? emittingSprite;
    private float emissionTime;
    private float? secondsToRepeat;

    /// <summary>Level time; none after a stop.</summary>
    public float? ParticleSystemLastPlayTime { get; private set; }

    /// <summary>Always from the beginning.</summary>
    public void play()
    {
        stop();
        playInternal();
    }

    /// <summary>Living particles finish their life. Also ends what comes from a sprite.</summary>
    public void stop()
    {
        emittingSprite = null;
        secondsToRepeat = null;
        foreach (var system in particleSystems) system.stop(hasChosenSystems);
        ParticleSystemLastPlayTime = null;
    }

    /// <summary>Lets the particles come from all over a unit's body, as it looks and moves.</summary>
    public void emitFromVertexPositions(SpriteGeometryHelper spriteGeometry)
    {
        stop();
        emittingSprite = spriteGeometry;
        emissionTime = 0;
    }

    protected override void onEnabled() => secondsToRepeat = repeatPeriod?.RandomForLooks;

    protected override void onFrame()
    {
        changeWhilePlaying();
        emitFromSprite();
        repeat();
    }

    private void repeat()
    {
        secondsToRepeat -= TimeManager.DeltaTime;
        if (!(secondsToRepeat <= 0)) return;
        playInternal();
        secondsToRepeat = repeatPeriod?.RandomForLooks;
    }

    private void emitFromSprite()
    {
        if (emittingSprite is null) return;
        if (!emittingSprite.exists() || emittingSprite.SpriteRenderer is not { } sprite)
        {
            emittingSprite = null;
            return;
        }

        // Nothing rises from a body that has burst.
        if (!sprite.Enabled) return;
        emissionTime += TimeManager.DeltaTime;
        var isOver = true;
        foreach (var system in particleSystems)
        {
            if (!system.Loops && emissionTime > system.Duration) continue;
            isOver = false;
            emitDue(system, emittingSprite, sprite);
        }

        if (isOver) emittingSprite = null;
    }

    private void emitDue(ParticleSystem system, SpriteGeometryHelper geometry, SpriteRenderer sprite)
    {
        // What was due before this frame has been emitted, or was too much.
        var rate = system.Rate.Constant * system.RateMultiplier;
        var due = (int)(emissionTime * rate) - (int)((emissionTime - TimeManager.DeltaTime) * rate);
        for (var i = Math.Min(due, MostEmittedInAFrame); i > 0; i--)
        {
            var position = geometry.getRandomPositionInWorldSpace(sprite) + emissionOffset;
            system.emitAt(system.Space == ParticleSpace.World ? position : system.Transform.toLocalPoint(position));
        }
    }

    private void playInternal()
    {
        ParticleSystemLastPlayTime = TimeManager.TimeSinceLevelLoaded;
        changeWhilePlaying();
        foreach (var system in particleSystems)
        {
            prepare(system);
            system.play(hasChosenSystems);
        }
    }

    private void prepare(ParticleSystem system)
    {
        if (system.Shape is { IsEnabled: true, Kind: ParticleShapeKind.Sprite }) system.Shape.SpriteRenderer = EmissionSpriteRenderer;
        if (!system.Loops) system.clear(hasChosenSystems);
    }
}
