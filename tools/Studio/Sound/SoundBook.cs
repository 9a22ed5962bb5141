/*
 * Gathers the recipes that the sound build works through. The helpers wrap a maker function in a
 * SoundRecipe and append it to one list, and no sound is made until the recipe's Make is called.
 * The list keeps the order of adding, which is also the order of the fields that SoundIndex
 * writes.
 */
namespace Redoubt.Studio.Sound;

/// <summary>All sounds of the game.</summary>
public sealed partial class SoundBook
{
    private readonly List<SoundRecipe> recipes = [];

    public SoundBook()
    {
        addWeapons();
        addHeavyWeapons();
        addImpacts();
        addAliens();
        addCalls();
        addBosses();
        addBuildings();
        addSupport();
        addBattle();
        addInterface();
        addAmbience();
        addMusic();
    }

    public IReadOnlyList<SoundRecipe> Recipes => recipes;

    /// <summary>A sound with several variations, which the game plays in random turns.</summary>
    private void add(string name, string purpose, SoundKind kind, int variations, Func<Dice, Wave> make) =>
        recipes.Add(new SoundRecipe(name, purpose, kind, variations, false, (dice, _) => [make(dice)]));

    private void add(string name, string purpose, SoundKind kind, Func<Dice, Wave> make) =>
        add(name, purpose, kind, 1, make);

    /// <summary>
    /// Marks the recipe as a loop, with one channel and one variation.
    /// </summary>
    private void addLoop(string name, string purpose, SoundKind kind, Func<Dice, Wave> make) =>
        recipes.Add(new SoundRecipe(name, purpose, kind, 1, true, (dice, _) => [make(dice)]));

    /// <summary>
    /// Here the maker returns the channels itself, so it decides how many there are.
    /// </summary>
    private void addStereo(
        string name, string purpose, SoundKind kind, bool isLoop, Func<Dice, Wave[]> make) =>
        recipes.Add(new SoundRecipe(name, purpose, kind, 1, isLoop, (dice, _) => make(dice)));
}
