/*
 * Pays the credits earned by calling waves early times a multiplier: 40 credits at 3 give 120
 * points, none give no award.
 */
namespace Redoubt;

public sealed class MissionDebriefWavesCalledEarlyAward : MissionDebriefBonusAward
{
    public int creditsEarnedMultiplier = 1;

    public override bool IsAwarded => CreditsEarned > 0;

    public override int ExperiencePoints => CreditsEarned * creditsEarnedMultiplier;

    private static int CreditsEarned => ScoreManager.IfPresent?.TotalCreditsForCallingWavesEarly ?? 0;
}
