namespace Redoubt.Studio.Sound;

/// <summary>How one sound of the game is made.</summary>
/// <param name="Name">The name in code, such as MachineGunShot.</param>
/// <param name="Purpose">What it is for, in a few words.</param>
/// <param name="Make">Makes the channels of one variation, counted from 0.</param>
public sealed record SoundRecipe(
    string Name,
    string Purpose,
    SoundKind Kind,
    int Variations,
    bool IsLoop,
    Func<Dice, int, Wave[]> Make)
{
    /// <summary>The files' names without their ending, one a variation.</summary>
    public IEnumerable<string> FileNames =>
        Variations == 1 ? [FileStem] : Enumerable.Range(1, Variations).Select(number => $"{FileStem}-{number}");

    public string FileStem =>
        string.Concat(Name.Select((letter, i) => char.IsUpper(letter) && i > 0 ? $"-{letter}" : $"{letter}")).ToLowerInvariant();
}
