/*
 * Puts together short films for the database from the sheets used in battle. A film is a chain of
 * play calls, each with a sheet, a time and one or two angles. Films of units and guns end at the
 * angle where they began, so that they can start over without a jump. Places on a model go through
 * placeOnGround to become flat offsets.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What units do in the database, all with the animations that they have in battle.</summary>
internal static class UnitFilms
{
    /// <summary>Half turned to the viewer, to the right and to the left.</summary>
    private const float Right = 135, Left = 225;

    private const float TurnTime = 0.7f;

    /// <summary>Seconds that a unit does one thing.</summary>
    private const float SceneTime = 3;

    private static readonly Vector2 deck = placeOnGround(Art.Platform.Deck);

    /// <summary>The platform with the tallest of all towers.</summary>
    private static readonly Rect towerRoom = Rect.between(new(-1, -0.7f), new(1, 1.5f));

    /// <summary>Fires as often as in battle.</summary>
    public static UnitFilm fire(TowerValues tower, SpriteSheet turret, SpriteSheet fire) =>
        addFire(new() { Ground = Art.Platform.Active, Place = deck, Room = towerRoom }, tower, turret, fire);

    /// <summary>
    /// A stride of 0.8 seconds goes 3.75 times into the scene, is rounded up to 4, and gives 3.2
    /// seconds of walking. The duration must be above zero.
    /// </summary>
    public static UnitFilm walk(SpriteSheet walk, SpriteSheet attack, float altitude, Material? skin)
    {
        // Whole strides, so that nobody stumbles.
        var walkTime = MathF.Ceiling(SceneTime / walk.Duration) * walk.Duration;
        // A looping attack is shown twice, any other once to its end.
        var attackTime = attack.Loops ? attack.Duration * 2 : attack.Duration;
        // The negative altitude puts the shadow as far below the unit as it flies. Each turn takes
        // one stride, and the last one leads back to the first angle.
        return new UnitFilm { ShadowOffset = placeOnGround(new(0, -altitude, 0)), Skin = skin }
            .play(walk, walkTime, Right).play(attack, attackTime, Right).play(walk, walk.Duration, Right, Left)
            .play(walk, walkTime, Left).play(attack, attackTime, Left).play(walk, walk.Duration, Left, Right);
    }

    /// <summary>The radar opens and turns.</summary>
    public static UnitFilm commandCentre(SpriteSheet level) => new UnitFilm { Ground = level.First }
        .play(Art.CommandCentre.RadarOpen, Art.CommandCentre.RadarOpen.Duration)
        .play(Art.CommandCentre.RadarTurn, Art.CommandCentre.RadarTurn.Duration * 5);

    /// <summary>
    /// The mount is turned by half a circle around the upright axis first: X and Z change sign, the
    /// height stays.
    /// </summary>
    public static UnitFilm roofGun() => addFire(new()
    {
        Ground = Art.CommandCentre.Level1.First,
        Place = placeOnGround(Vector3.Transform(Art.CommandCentre.Gun, Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI))),
    }, Towers.RoofGun.Values, Art.RoofGun.Turret, Art.RoofGun.Fire);

    public static UnitFilm wall() => new UnitFilm { Ground = Art.Wall.BaseCharged.First, Room = Rect.between(new(-1.1f, -0.25f), new(1.1f, 0.85f)) }
        .play(Art.Wall.Rise, SceneTime).play(Art.Wall.Sink, SceneTime / 2);

    /// <summary>Once around.</summary>
    public static UnitFilm circle(SpriteSheet flyer, float seconds) => new UnitFilm().play(flyer, seconds, 0, 360);

    /// <summary>
    /// The second aim ends at Left, where the first begins.
    /// </summary>
    private static UnitFilm addFire(UnitFilm film, TowerValues tower, SpriteSheet turret, SpriteSheet fire)
    {
        aim(Left, Right);
        aim(Right, Left);
        return film;

        void aim(float from, float to)
        {
            film.play(turret, TurnTime, from, to);
            // A cycle of zero means fire without pauses, shown as one long burst. It has to leave
            // here, as the count below divides by the cycle.
            if (tower.Cycle == 0)
            {
                film.play(fire, SceneTime, to).play(turret, TurnTime, to);
                return;
            }

            // A cycle of 0.8 gives 3 shots, and one of 5 gives none, which is raised to 1. The
            // speed fits the whole animation into the firing time: 0.5 seconds in 0.25 plays at 2.
            for (var shots = Math.Max(1, (int)(SceneTime / tower.Cycle)); shots > 0; shots--)
                film.play(fire, tower.Look.FiringTime, to, speed: fire.Duration / tower.Look.FiringTime)
                    .play(turret, tower.TimeBetweenShots, to);
        }
    }

    /// <summary>
    /// Y is the height; X and Z lie on the ground. The depth of the result is dropped, as a film is
    /// flat.
    /// </summary>
    private static Vector2 placeOnGround(Vector3 place)
    {
        var inWorld = BattleGround.at(new(place.X, place.Z), place.Y);
        return new(inWorld.X, inWorld.Y);
    }
}
