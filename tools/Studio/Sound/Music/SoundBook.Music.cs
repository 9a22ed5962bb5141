/*
 * Registers the music of the game as recipes in the sound book. The method without parameters
 * names each occasion and hands its composers to the overload below, which adds one recipe with as
 * many variants as there are pieces. Nothing is composed here: a piece is made only when the
 * recipe's function is called with a dice and an index.
 */
namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addMusic()
    {
        // The order of the composers sets their index: piece 0 is WatchTrack.compose, piece 1 is
        // QuietTracks.composeHorizon.
        addMusic("MenuMusic", "In the menus.", SoundKind.Music, WatchTrack.compose, QuietTracks.composeHorizon);
        addMusic("LoadingMusic", "While a level is loaded.", SoundKind.Music, QuietTracks.composeLoading);
        addMusic("WaitingMusic", "Until the first wave comes.", SoundKind.Music, QuietTracks.composeWaiting,
            QuietTracks.composeVigil);
        addMusic("BattleMusic", "In battle: two dry pieces, a cold one and a restless one.", SoundKind.BattleMusic,
            BattleTracks.composeRivets, BattleTracks.composeRations, BattleTracks.composeFrost, BattleTracks.composePosts);
        addMusic("LastWavesMusic", "The last waves of a mission come.", SoundKind.BattleMusic, BattleTracks.composeClose);
        addMusic("BossMusic", "The brain has arrived.", SoundKind.BattleMusic, BattleTracks.composeBoss);
        addMusic("Victory", "The battle is won.", SoundKind.Music, Stings.composeVictory);
        addMusic("Defeat", "The battle is lost.", SoundKind.Music, Stings.composeDefeat);
    }

    /// <summary>Pieces for one occasion. Each has an end of its own, so that another one can follow.</summary>
    private void addMusic(string name, string purpose, SoundKind kind, params Func<Dice, Wave[]>[] pieces) =>
        recipes.Add(new SoundRecipe(name, purpose, kind, pieces.Length, false, (dice, piece) =>
            pieces[piece](dice)));
}
