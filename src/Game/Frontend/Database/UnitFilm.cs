using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A unit going about its business, again and again: its own animations one after the other.</summary>
public sealed class UnitFilm
{
    private readonly List<Scene> scenes = [];

    /// <summary>What the unit stands on, such as a platform.</summary>
    public Sprite? Ground { get; init; }

    /// <summary>Where it stands on that.</summary>
    public Vector2 Place { get; init; }

    /// <summary>How far below it the shadow lies; flyers leave it on the ground.</summary>
    public Vector2 ShadowOffset { get; init; }

    /// <summary>None for the usual one.</summary>
    public Material? Skin { get; init; }

    /// <summary>For units that are to be shown alike, however large each one is.</summary>
    public Rect? Room { get; init; }

    /// <summary>The room, or else what the ground takes, or else all pictures together, in units from where the unit stands.</summary>
    public Rect Area { get; private set; }

    public float Duration { get; private set; }

    /// <summary>Adds a scene in which the unit turns from one angle to another, or keeps its angle.</summary>
    /// <param name="speed">Of the animation.</param>
    public UnitFilm play(SpriteSheet sheet, float seconds, float from = 0, float? to = null, float speed = 1)
    {
        if (seconds <= 0) return this;
        scenes.Add(new(sheet, seconds, from, to ?? from, speed));
        Duration += seconds;
        if (Ground is not null)
        {
            Area = Room ?? Rect.between(Ground.BoundsMin, Ground.BoundsMax);
            return this;
        }

        for (var facing = 0; facing < sheet.Facings; facing++)
            for (var frame = 0; frame < sheet.Frames; frame++) include(sheet[facing, frame]);
        return this;
    }

    public Sprite at(float time)
    {
        time %= Duration;
        foreach (var scene in scenes)
        {
            if (time < scene.Seconds) return scene.at(time);
            time -= scene.Seconds;
        }

        return scenes[^1].at(scenes[^1].Seconds);
    }

    private void include(Sprite sprite)
    {
        include(sprite.BoundsMin, sprite.BoundsMax);
        if (sprite.Shadow is { } shadow) include(shadow.BoundsMin + ShadowOffset, shadow.BoundsMax + ShadowOffset);
    }

    private void include(Vector2 min, Vector2 max) =>
        Area = Area.Size == default ? Rect.between(min, max) : Rect.between(Vector2.Min(Area.Min, min), Vector2.Max(Area.Max, max));

    private readonly record struct Scene(SpriteSheet Sheet, float Seconds, float From, float To, float Speed)
    {
        public Sprite at(float time) => Sheet.at(From + (To - From) * time / Seconds, time * Speed);
    }
}
