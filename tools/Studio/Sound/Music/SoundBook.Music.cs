namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addMusic()
    {
        addStereo("CalmMusic", "Before the battle: a lonely outpost keeps watch.", SoundKind.Music, true, CalmTrack.compose);
        addStereo("BattleMusic", "The battle itself.", SoundKind.BattleMusic, true, BattleTrack.compose);
        addStereo("Victory", "The battle is won.", SoundKind.Music, false, Stings.composeVictory);
        addStereo("Defeat", "The battle is lost.", SoundKind.Music, false, Stings.composeDefeat);
    }
}
