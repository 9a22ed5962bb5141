/*
 * Builds each blow from noise and tones under short decaying envelopes, and scales it by force at
 * the very end. The note's length is ignored; each sound lasts as long as its own envelope.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

/// <summary>Things that are struck. The frequency tunes them, the length does not matter.</summary>
public static class Drums
{
    /// <summary>A great skin drum.</summary>
    public static Wave taiko(float frequency, float seconds, float force, Dice dice)
    {
        // The pitch falls to its note like a slackening skin, from further up the harder the blow:
        // at 60 Hz it starts from 120 with full force, from 105 with half.
        var skin = Wave.tone(1.1f, settle(frequency * (1.5f + 0.5f * force), frequency, 0.035f)).shape(hit(0.002f, 0.2f));
        var shell = Wave.tone(0.6f, settle(frequency * 2.4f, frequency * 1.59f, 0.03f)).shape(hit(0.002f, 0.08f));
        // Force opens the filter too, from 800 up to 5300 Hz, so a hard stroke is brighter and not
        // just louder.
        var stick = Wave.whiteNoise(0.12f, dice).lowPass(800 + 4500 * force).highPass(180).shape(hit(0.0008f, 0.014f));
        var air = Wave.pinkNoise(0.5f, dice).bandPass(frequency * 4, 0.8f).shape(hit(0.003f, 0.06f));
        return skin.mix(shell, 0.5f).mix(stick, 0.9f).mix(air, 0.8f).level().drive(1.2f + force).trimEnd().gain(0.8f * force);
    }

    /// <summary>A small closed cymbal.</summary>
    public static Wave hat(float frequency, float seconds, float force, Dice dice) =>
        Wave.whiteNoise(0.12f, dice).mix(Wave.tone(0.12f, 5230, Form.Square), 0.3f).mix(Wave.tone(0.12f, 7411, Form.Square), 0.3f)
            .highPass(7000).shape(hit(0.0008f, 0.012f + 0.02f * force)).level().gain(0.4f * force);

    /// <summary>
    /// The floor under the hiss rises from 2500 to 5000 Hz, so the sound thins out as it dies away.
    /// </summary>
    public static Wave crash(float frequency, float seconds, float force, Dice dice) =>
        Wave.whiteNoise(2.6f, dice).highPass(glide((0, 2500), (2.6f, 5000)))
            .mix(Wave.ring(2.6f, dice, Wave.metal(430, 0.8f, 18, dice)).highPass(1500), 0.5f)
            .shape(hit(0.003f, 0.55f)).level().trimEnd().gain(0.5f * force);

    /// <summary>A blow that is felt more than heard.</summary>
    public static Wave boom(float frequency, float seconds, float force, Dice dice) =>
        Wave.tone(2.4f, settle(frequency * 2.2f, frequency, 0.08f)).shape(hit(0.003f, 0.6f))
            .mix(Wave.brownNoise(1.2f, dice).lowPass(300).shape(hit(0.003f, 0.2f)).level(), 0.5f)
            .level().drive(1.6f).trimEnd().gain(0.8f * force);
}
