namespace Redoubt.Content;

/// <summary>All levels, each in a file of its own. Menus, scenes, the studio and tests take them from here.</summary>
public static partial class Levels
{
    public static IReadOnlyList<Level> All => field ??=
        [TestRange, KarstLanding, Dustwater, ShelfNine, OchreGate, FernHollow, WhiteAnvil, CinderYard, BlackOrchard, TallowDeep, LongMeridian, LastKiln];

    /// <summary>What the menu offers, in its order.</summary>
    public static IReadOnlyList<Level> Campaign => field ??=
        [.. All.Where(level => level is { IsMission: true, IsFinished: true }).OrderBy(level => level.Number)];
}
