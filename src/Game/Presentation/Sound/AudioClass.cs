namespace Redoubt;

/// <summary>Sounds that would tire the ear in great numbers, and are held back together.</summary>
public enum AudioClass
{
    EnemyDeath,
    InGameVoice,
    PlayerUnitUnderAttack,
    TeleportArrival,
}
