/*
 * Registers the deaths, the call and the wings of aliens, and builds them from throat tones, noise
 * and bubbles. addAliens hands the make methods to the book as recipes; when run, such a method
 * draws its variations from the dice, bends its layers with curves of (second, value) points,
 * mixes them into a new Wave and finishes the whole. Both deaths burst through makeSplatter, which
 * the egg sounds of the bosses use as well, so a change to it is heard there too.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    /// <summary>Heard more than anything but guns, so no two are alike: a yelp, a squeal, a croak, a bark, a wail.</summary>
    private static readonly SmallDeath[] smallDeaths =
    [
        new(Seconds: 0.3f, Pitch: 640, Rise: 1.7f, Mouth: 1250, Rasp: 0.2f, BurstAt: 0.45f),
        new(Seconds: 0.46f, Pitch: 820, Rise: 1.3f, Mouth: 1700, Rasp: 0.3f, BurstAt: 0.6f),
        new(Seconds: 0.5f, Pitch: 290, Rise: 1.25f, Mouth: 720, Rasp: 0.6f, BurstAt: 0.3f),
        new(Seconds: 0.24f, Pitch: 430, Rise: 1.1f, Mouth: 950, Rasp: 0.45f, BurstAt: 0.15f),
        new(Seconds: 0.62f, Pitch: 520, Rise: 1.9f, Mouth: 1100, Rasp: 0.25f, BurstAt: 0.7f),
    ];

    /// <summary>
    /// The small death is added to recipes directly because it needs the number of the variation to
    /// pick its row. The count is the length of the table, so a new row becomes a new variation
    /// without another change.
    /// </summary>
    private void addAliens()
    {
        add("AlienDeathLarge", "A big alien dies.", SoundKind.Creature, 4, makeLargeDeath);
        recipes.Add(new SoundRecipe("AlienDeathSmall", "A small alien dies.", SoundKind.Creature, smallDeaths.Length, false,
            (dice, variation) => [makeSmallDeath(dice, smallDeaths[variation])]));
        add("FlyerScreech", "A flying alien calls.", SoundKind.Creature, 3, makeScreech);
        // The with expression makes a copy, so the lower loudness holds for the wings and not for
        // other machines.
        addLoop("FlyerWings", "The wings of a flying alien.", SoundKind.Machine with { Loudness = -27 }, makeWings);
    }

    private static Wave makeLargeDeath(Dice dice)
    {
        // Length, pitch and narrowness are drawn separately, so a long cry may be high or low.
        // Narrowness scales the resonances but not the pitch, which makes the throat seem larger
        // or smaller on the same note.
        var length = dice.between(0.95f, 1.55f);
        var pitch = dice.between(62, 120);
        var narrowness = dice.between(0.7f, 1.45f);
        // The voice jumps up within 0.12 seconds and then sinks to less than half: a pitch of 100
        // goes 115, 150, 48.
        var fall = glide((0, pitch * 1.15f), (0.12f, pitch * 1.5f), (length, pitch * 0.48f)).wander(11, 0.12f, dice);
        var mouth = glide((0, 420), (0.15f, 780), (length, 330)).times(narrowness);
        // Starts and ends at 0, so that no layer shaped by it begins or stops with a click.
        var breath = line((0, 0), (0.04f, 1), (length * 0.35f, 0.62f), (length * 0.7f, 0.3f), (length, 0))
            .tremble(dice.between(21, 29), 0.28f);
        // The two lower resonances move with the mouth, the second at 2.3 times the first; the two
        // upper ones stand still and only follow narrowness. At 1.45 the fixed 2650 becomes about
        // 3840.
        var roar = Wave.throat(length, fall, 0.75f, dice).level().drive(2.5f)
            .formants((mouth, 3.5f, 1), (mouth.times(2.3f), 5, 0.65f), (constant(2650 * narrowness), 4, 0.8f), (constant(3700 * narrowness), 5, 0.45f))
            .highPass(190, 0.9f).shape(breath).level().drive(2.6f).bell(1500, 4).bell(2900, 6).highPass(110);
        // The same falling line an octave lower, cut at 240 hertz, gives weight below the roar,
        // which has lost its own bottom to the high pass.
        var deep = Wave.throat(length, fall.times(0.5f), 0.6f, dice).lowPass(240).shape(breath).level();
        var gasp = Wave.pinkNoise(length, dice).bandPass(mouth.times(3.4f), 1.2f).shape(breath.wander(30, 0.7f, dice)).level();
        var gurgle = Wave.bubbles(length, line((0, 40), (0.2f, 190), (length, 30)), 320, 1900, dice).shape(breath).level();
        var burst = makeSplatter(dice, 0.7f, 260);
        // The burst comes 30 to 42 percent into the cry, while the voice is already falling.
        return new Wave(length)
            .mix(roar, 0.85f).mix(deep, 0.1f).mix(gasp, 0.34f).mix(gurgle, 0.45f)
            .mix(burst, 0.75f, length * dice.between(0.3f, 0.42f))
            .level().drive(1.4f)
            .room(new Room(0.7f, 0.6f, 3000, 0.012f), 0.16f)
            .trimEnd(0.005f);
    }

    private static Wave makeSmallDeath(Dice dice, SmallDeath death)
    {
        var (length, pitch, mouth) = (death.Seconds, death.Pitch, death.Mouth);
        // Peak and fall are set as shares of the length, so a short cry has the same contour as a
        // long one. The first row goes from 640 to 1088 at 0.045 seconds and ends at 320.
        var fall = glide((0, pitch), (length * 0.15f, pitch * death.Rise), (length, pitch * 0.5f)).tremble(dice.between(32, 46), 0.09f);
        var breath = line((0, 0), (0.015f, 1), (length * 0.5f, 0.7f), (length, 0));
        // One number sets all three resonances: a mouth of 1250 closes to 875, with fixed ones at
        // 2875 and 4750 above it.
        var squeal = Wave.throat(length, fall, 0.35f, dice).level().drive(2)
            .formants((glide((0, mouth), (length, mouth * 0.7f)), 3, 1), (constant(mouth * 2.3f), 3, 1), (constant(mouth * 3.8f), 4, 0.6f))
            .shape(breath).level().drive(1.8f);
        var rasp = Wave.whiteNoise(length, dice).bandPass(mouth * 2.6f, 1.3f).shape(breath.wander(70, 0.8f, dice)).level();
        // BurstAt is a share, so 0.45 of 0.3 seconds puts the burst at 0.135. Its bubbles follow
        // the mouth too: 1250 gives a lowest of 500, and small aliens burst higher.
        return new Wave(length)
            .mix(squeal, 0.7f).mix(rasp, death.Rasp)
            .mix(makeSplatter(dice, 0.4f, mouth * 0.4f), 0.85f, length * death.BurstAt)
            .level().drive(1.4f)
            .room(Room.Chamber, 0.1f)
            .trimEnd(0.006f);
    }

    /// <summary>A body bursts: a dull blow, then what is inside.</summary>
    private static Wave makeSplatter(Dice dice, float length, float lowest)
    {
        // Blow and thud have fixed lengths of 0.2 and 0.25 seconds; only gore and spray stretch
        // with the length asked for. The callers ask for 0.4 to 0.7, which leaves room for both.
        var blow = Wave.whiteNoise(0.2f, dice).lowPass(settle(3000, 280, 0.03f)).shape(hit(0.001f, 0.035f)).level()
            .drive(2.5f);
        var thud = Wave.tone(0.25f, settle(dice.near(150), 55, 0.03f)).shape(hit(0.001f, 0.06f)).level();
        // Bubbles thin out from 620 to 20 while they spread over seven times the lowest pitch: 260
        // reaches up to 1820.
        var gore = Wave.bubbles(length, line((0, 620), (length * 0.3f, 220), (length, 20)), lowest, lowest * 7, dice)
            .shape(hit(0.005f, length * 0.3f)).level().drive(1.5f);
        var spray = Wave.whiteNoise(length, dice).bandPass(glide((0, 3200), (length, 900)), 0.8f)
            .shape(hit(0.004f, length * 0.14f).wander(90, 0.7f, dice)).level();
        return new Wave(length).mix(blow, 0.7f).mix(thud, 0.6f).mix(gore, 0.7f, 0.01f).mix(spray, 0.35f).level();
    }

    private static Wave makeScreech(Dice dice)
    {
        var length = dice.between(0.75f, 1);
        var pitch = dice.between(390, 520);
        // Leaps to about twice its first pitch in 0.09 seconds, holds near the top and drops: 450
        // gives 360, 765, 652 and 315.
        var call = glide((0, pitch * 0.8f), (0.09f, pitch * 1.7f), (length * 0.6f, pitch * 1.45f), (length, pitch * 0.7f))
            .tremble(dice.between(22, 30), 0.05f).wander(40, 0.06f, dice);
        var breath = line((0, 0), (0.04f, 1), (length * 0.65f, 0.8f), (length, 0));
        // The second voice is at 2.02 times the call, not at 2, so it rubs against the octave of
        // the first. At 765 hertz they are about 15 hertz apart, which is heard as roughness.
        var voice = Wave.throat(length, call, 0.5f, dice).level()
            .mix(Wave.bentSine(length, call.times(2.02f), 0.5f, constant(2.2f)), 0.35f).level().drive(2.2f)
            .formants((glide((0, 1100), (0.12f, 1700), (length, 1000)), 2.5f, 1), (constant(2800), 2.5f, 1.3f), (constant(4500), 3, 1))
            .shape(breath).level().drive(1.8f);
        // The hiss follows the call at 5.5 times its pitch, so breath and voice move as one.
        var air = Wave.whiteNoise(length, dice).bandPass(call.times(5.5f), 1.5f).shape(breath.wander(50, 0.5f, dice)).level();
        return new Wave(length).mix(voice, 0.8f).mix(air, 0.3f).level()
            .room(Room.OpenField, 0.3f).trimEnd(0.005f);
    }

    private static Wave makeWings(Dice dice)
    {
        // An even number, because strong and weak strokes alternate below; an odd one would put
        // two strong strokes side by side where the loop starts again.
        const int beats = 8;
        const float beat = 0.15f;
        var wings = new Wave(beats * beat);
        for (var i = 0; i < beats; i++)
        {
            var stroke = Wave.pinkNoise(0.2f, dice)
                .bandPass(glide((0, 260), (0.05f, dice.near(720, 0.12f)), (0.2f, 220)), 0.9f)
                .shape(swell(0.18f, 0.3f)).level();
            var flap = Wave.tone(0.1f, settle(120, 60, 0.03f)).shape(hit(0.008f, 0.025f));
            var leather = Wave.dust(0.07f, constant(900), dice).bandPass(2200, 1).shape(swell(0.07f)).level();
            wings.mix(stroke, i % 2 == 0 ? 1 : 0.7f, i * beat).mix(flap, 0.55f, i * beat + 0.02f)
                .mix(leather, 0.1f, i * beat + 0.03f);
        }
        // The last stroke starts at 1.05 seconds and lasts 0.2, longer than the loop of 1.2. Its
        // tail has to be wrapped, or it would be missing at the seam.
        return wings.wrapTail(beats * beat);
    }

    /// <param name="Rise">How far the voice jumps up before it falls.</param>
    /// <param name="Mouth">Hertz of the deepest resonance: the smaller the alien, the higher.</param>
    /// <param name="BurstAt">When the body bursts, as a share of the cry.</param>
    private sealed record SmallDeath(float Seconds, float Pitch, float Rise, float Mouth, float Rasp, float BurstAt);
}
