/*
 * Declares the enemies of the database, listed in the order of their fields. Each initializer runs
 * once and goes through enemy, which builds the entry and passes it to add, and add appends it to
 * the list behind All. A new field made this way is thus listed without further work. Pictures are
 * functions, so no sprite is looked up until somebody asks for one.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class TacticalDatabase
{
    /// <summary>Half turned to the viewer.</summary>
    private const float EnemyAngle = 150;

    public static readonly EnemyInfo Spawnling = enemy(2001, "Spawnling",
        "The size of a boot, and about as friendly. One is a nuisance. They don't send one.",
        () => Art.Spawnling.Walk.at(EnemyAngle, 0));

    public static readonly EnemyInfo Ripper = enemy(2002, "Ripper",
        "Six legs, two blades, no plan. Follows the road because the road is there.", () => Art.Ripper.Walk.at(EnemyAngle, 0));

    public static readonly EnemyInfo Spitter = enemy(2003, "Spitter",
        "Spits acid over a wall. Stay out of the way and keep something between you.", () => Art.Spitter.Walk.at(EnemyAngle, 0));

    /// <summary>
    /// The art goes by another name here: Shrike and Harrier both show Art.Flyer.
    /// </summary>
    public static readonly EnemyInfo Shrike = enemy(2004, "Shrike",
        "Flies straight to the command centre. Only guns and plasma reach it.", () => Art.Flyer.Fly.at(EnemyAngle, 0));

    public static readonly EnemyInfo Crusher = enemy(2005, "Crusher",
        "Shell like a bunker door. Small calibres annoy it.", () => Art.Crusher.Walk.at(EnemyAngle, 0));

    public static readonly EnemyInfo Brooder = enemy(2006, "Brooder",
        "Carries its young until they are in the way, then leaves them on the road.", () => Art.Brooder.Walk.at(EnemyAngle, 0));

    public static readonly EnemyInfo Stalker = enemy(2007, "Stalker",
        "The first that looked at a tower and stopped. It does not walk on until one of the two is gone.",
        () => Art.Stalker.Walk.at(EnemyAngle, 0));

    /// <summary>
    /// Several artillery entries name this field as what they are best against.
    /// </summary>
    public static readonly EnemyInfo Husk = enemy(2008, "Husk",
        "Grows inside wrecks and wears what it finds there. When it stands up, it takes the wreck along.",
        () => Art.Husk.Walk.at(EnemyAngle, 0));

    /// <summary>
    /// Shares the walk of Ripper, as Dread shares that of Crusher. A change to that art shows in
    /// both entries, and only title and text tell them apart here.
    /// </summary>
    public static readonly EnemyInfo Flayer = enemy(2009, "Flayer",
        "A ripper that lived long enough to grow a shell.", () => Art.Ripper.Walk.at(EnemyAngle, 0));

    public static readonly EnemyInfo Harrier = enemy(2010, "Harrier",
        "A shrike with a thicker hide. It comes out of the dust and is gone before the shells land.",
        () => Art.Flyer.Fly.at(EnemyAngle, 0));

    public static readonly EnemyInfo Dread = enemy(2011, "Dread",
        "Nothing on the line has a thicker shell. Plasma and heavy shells hurt it. Everything else is noise.",
        () => Art.Crusher.Walk.at(EnemyAngle, 0));

    public static readonly EnemyInfo Thinker = enemy(2012, "Thinker",
        "Towers near it fall silent, as if they had been told something. Ten seconds later they remember their job.",
        () => Art.Thinker.Walk.at(EnemyAngle, 0));

    /// <summary>
    /// The one entry that brings its own word for the speed. The others leave it null, which stands
    /// for the usual word.
    /// </summary>
    public static readonly EnemyInfo Brain = enemy(2013, "Brain",
        "It does not hurry. It looks at one gun, and that gun is gone. It has done this five times on every recording we have.",
        () => Art.Brain.Walk.at(EnemyAngle, 0), speed: "VERY SLOW");

    /// <param name="speed">The usual word for it, if not given.</param>
    private static EnemyInfo enemy(int uniqueId, string title, string text, Func<Sprite>? picture = null, string? speed = null) =>
        add(new EnemyInfo { UniqueId = uniqueId, TitleName = title, DetailedInfo = text, Picture = picture, SpeedDescOverride = speed });
}
