using System.Runtime.CompilerServices;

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
    private void add(
        string name, string purpose, SoundKind kind, int variations, Func<Dice, Wave> make, [CallerFilePath] string file = "") =>
        recipes.Add(new SoundRecipe(name, purpose, kind, variations, false, (dice, _) => [make(dice)], file));

    private void add(string name, string purpose, SoundKind kind, Func<Dice, Wave> make, [CallerFilePath] string file = "") =>
        add(name, purpose, kind, 1, make, file);

    private void addLoop(string name, string purpose, SoundKind kind, Func<Dice, Wave> make, [CallerFilePath] string file = "") =>
        recipes.Add(new SoundRecipe(name, purpose, kind, 1, true, (dice, _) => [make(dice)], file));

    private void addStereo(
        string name, string purpose, SoundKind kind, bool isLoop, Func<Dice, Wave[]> make, [CallerFilePath] string file = "") =>
        recipes.Add(new SoundRecipe(name, purpose, kind, 1, isLoop, (dice, _) => make(dice), file));
}
