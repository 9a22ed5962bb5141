/*
 * Builds the sounds of the great aliens: eggs, a torn wreck, the thinker's hum and call, and the
 * brain's call, charge and shot. addBosses registers them, and some borrow whole sounds from the
 * rest of the book, such as makeSplatter, makeClank and makeExplosion. The calls stack several
 * throats on pitches close to each other and pass them through moving resonances. Charge and shot
 * belong together: the first lasts exactly one second, and the second is its answer.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

/// <summary>What the great aliens do besides biting.</summary>
public sealed partial class SoundBook
{
    private void addBosses()
    {
        add("EggDrop", "A brooder leaves an egg on the road.", SoundKind.Impact, 2, makeEggDrop);
        add("EggHatch", "A spawnling breaks out of its egg.", SoundKind.Impact, 2, makeEggHatch);
        add("WreckTearing", "A husk stands up and takes the wreck along.", SoundKind.Blast, makeWreckTearing);
        addLoop("ThinkerHum", "A thinker silences towers.", SoundKind.Machine, makeThinkerHum);
        add("ThinkerCall", "A thinker arrives.", SoundKind.Creature, makeThinkerCall);
        add("BrainCall", "The brain arrives.", SoundKind.Blast, makeBrainCall);
        add("BrainCharge", "The brain looks at a gun; the shot follows after a second.", SoundKind.Creature, makeBrainCharge);
        add("BrainShot", "A gun is gone.", SoundKind.Explosion, makeBrainShot);
    }

    /// <summary>
    /// The splatter itself is the base here. A tone that falls an octave, 170 to 85 in a tenth of a
    /// second, gives the egg its weight.
    /// </summary>
    private static Wave makeEggDrop(Dice dice) =>
        makeSplatter(dice, 0.4f, 300).mix(Wave.tone(0.25f, glide((0, 170), (0.1f, 85))).shape(hit(0.004f, 0.05f)), 0.6f)
            .level().drive(1.3f).room(Room.Chamber, 0.08f).trimEnd(0.006f);

    private static Wave makeEggHatch(Dice dice)
    {
        var shell = new Wave(0.7f);
        for (var i = 0; i < 5; i++)
        {
            var crack = Wave.whiteNoise(0.04f, dice).bandPass(dice.between(1400, 3600), 2)
                .shape(hit(0.0004f, dice.between(0.003f, 0.009f))).level();
            // The cracks grow from 0.4 to 1 and come about 0.07 seconds apart. The chance factor
            // multiplies the start, so the first stays at 0 and later ones may stray further. The
            // last is due near 0.28, shortly before the splatter at 0.33.
            shell.mix(crack, 0.4f + 0.15f * i, 0.07f * i * dice.near(1, 0.2f));
        }
        return shell.mix(makeSplatter(dice, 0.5f, 500), 0.8f, 0.33f).mix(makeSpawnlingCall(dice), 0.45f, 0.45f)
            .level().drive(1.3f).room(Room.Chamber, 0.1f).trimEnd(0.006f);
    }

    private static Wave makeWreckTearing(Dice dice)
    {
        var tear = Wave.whiteNoise(1.1f, dice).bandPass(glide((0, 900), (0.5f, 2600), (1.1f, 1300)), 0.9f)
            .shape(line((0, 0), (0.08f, 0.6f), (0.6f, 1), (1.1f, 0)).wander(70, 0.8f, dice)).level().drive(3);
        var snap = makeClank(dice, 130, 0.2f);
        // Six pieces fall about 0.13 seconds apart, with pitch and strength drawn anew for each.
        var scrap = new Wave(1.2f);
        for (var i = 0; i < 6; i++)
            scrap.mix(Wave.ring(0.5f, dice, Wave.metal(dice.between(260, 900), 0.07f, 9, dice))
                .level(), dice.between(0.3f, 0.8f), i * 0.13f * dice.near(1, 0.3f));
        var weight = Wave.tone(1, settle(110, 40, 0.08f)).shape(hit(0.003f, 0.2f)).level().drive(2);
        // The tear starts at 0.35 and is strongest 0.6 seconds later, at 0.95, where the snap and
        // the weight strike. The scrap falls only after that, from 1.05.
        return new Wave(2.6f)
            .mix(makeCreak(dice, 1, 150), 0.7f).mix(tear, 0.5f, 0.35f).mix(snap, 0.9f, 0.95f).mix(weight, 0.6f, 0.95f)
            .mix(scrap, 0.4f, 1.05f)
            .level().drive(1.5f).room(Room.OpenField, 0.25f).trimEnd(0.004f);
    }

    /// <summary>Voices that never agree on a note: the beating between them goes through walls.</summary>
    private static Wave makeThinkerHum(Dice dice)
    {
        // Has to stay a whole number of seconds, since the cast to int below would cut off a
        // fraction and the waves would no longer fit the loop. Cycles divided by 4 give hertz: 440
        // and 446 are 110 and 111.5, which beat 1.5 times a second.
        const float length = 4;
        var hum = new Wave(length);
        // Whole numbers of waves in the loop, so that it closes.
        foreach (var (cycles, gain) in (ReadOnlySpan<(int, float)>)[(440, 0.7f), (446, 0.6f), (880, 1), (890, 0.9f),
            (1245, 0.7f), (1258, 0.6f), (3520, 0.4f), (3547, 0.4f), (7458, 0.2f)])
            hum.mix(Wave.tone(length, (float)cycles / (int)length, Form.Triangle, dice.roll()), gain);
        // The tremble fits the loop as well: 1.5 a second makes 6 full swings in 4 seconds.
        return hum.level().drive(1.8f).shape(constant(0.8f).tremble(1.5f, 0.25f)).wrapTail(length);
    }

    private static Wave makeThinkerCall(Dice dice)
    {
        const float length = 2.6f;
        var choir = new Wave(length);
        // Each voice starts 6 percent flat, reaches its pitch at 1.2 seconds and slides on to 6
        // percent sharp: 110 goes from 103.4 to 116.6.
        foreach (var (pitch, gain) in (ReadOnlySpan<(float, float)>)[(110, 1), (116.5f, 0.9f), (155.6f, 0.7f), (233, 0.5f),
            (329.6f, 0.35f)])
            choir.mix(Wave.throat(length, glide((0, pitch * 0.94f), (1.2f, pitch), (length, pitch * 1.06f)), 0.08f, dice), gain);
        // The result is not assigned, because these steps change choir itself. The lowest
        // resonance opens to 820 at 1.3 seconds and closes again, like a mouth around one long
        // vowel.
        choir.level().formants((glide((0, 350), (1.3f, 820), (length, 420)), 5, 1),
            (glide((0, 800), (1.3f, 1300), (length, 2100)), 7, 0.8f), (constant(3100), 6, 0.45f))
            .shape(swell(length, 0.5f)).level();
        makePiercing(choir);
        var glass = Wave.ring(2, dice, new Mode(1245, 0.5f, 1), new Mode(1865, 0.4f, 0.7f), new Mode(2959, 0.3f, 0.5f)).level();
        return new Wave(length).mix(choir, 0.9f).mix(glass, 0.14f, 1.1f).level().drive(1.2f).room(Room.Hall, 0.35f)
            .trimEnd(0.004f);
    }

    private static Wave makeBrainCall(Dice dice)
    {
        const float length = 3.6f;
        var breath = line((0, 0), (0.5f, 0.7f), (1.5f, 1), (2.3f, 0.8f), (length, 0));
        var voice = new Wave(length);
        // The two deepest voices lie 2.3 hertz apart and beat slowly. All four rise to 1.25 times
        // their pitch at 1.1 seconds and then sink below where they began.
        foreach (var (pitch, gain) in (ReadOnlySpan<(float, float)>)[(41, 1), (43.3f, 0.9f), (61.5f, 0.7f), (87, 0.5f)])
            voice.mix(Wave.throat(length, glide((0, pitch * 0.7f), (1.1f, pitch * 1.25f), (length, pitch * 0.62f)), 0.45f, dice),
                gain);
        voice.level().drive(3)
            .formants((glide((0, 210), (1.2f, 540), (length, 220)), 2.5f, 1),
            (glide((0, 640), (1.2f, 1320), (length, 700)), 3.5f, 0.9f), (constant(2500), 4, 0.7f), (constant(3800), 4, 0.35f))
            .shape(breath).level().drive(2.4f);
        makePiercing(voice);
        // A ratio of 1.414 gives overtones that fit no harmonic series, which sounds like metal
        // rather than a throat. It is brightest at 1.4 seconds, where its pitch peaks too.
        var machine = Wave.bentSine(length, glide((0, 82), (1.4f, 164), (length, 61)), 1.414f,
            line((0, 1), (1.4f, 5), (length, 1))).shape(breath).level();
        var quake = Wave.brownNoise(length, dice).highPass(38).lowPass(190).shape(breath.wander(9, 0.5f, dice)).level()
            .drive(1.6f);
        // Half a second longer than the voice, which leaves space for the end to ring out.
        return new Wave(length + 0.5f).mix(voice, 0.85f).mix(machine, 0.28f).mix(quake, 0.35f)
            .mix(makeCreak(dice, 1.6f, 95), 0.25f, 1)
            .level().drive(1.5f).room(Room.Hall, 0.3f).trimEnd(0.004f);
    }

    /// <summary>Exactly one second: everything is drawn inward, and then nothing.</summary>
    private static Wave makeBrainCharge(Dice dice)
    {
        const float length = 1;
        // Cuts from full strength to 0 between 0.93 and 0.96, which leaves 0.04 seconds of silence
        // before the shot.
        var growing = line((0, 0), (0.5f, 0.35f), (0.93f, 1), (0.96f, 0), (length, 0));
        var pull = Wave.choirOfSaws(length, glide((0, 70), (length, 560)), 5, 24, dice)
            .bandPass(glide((0, 300), (length, 4200)), 0.8f).level().drive(2);
        var sparks = Wave.dust(length, glide((0, 40), (length, 1800)), dice).highPass(2500).level();
        var choir = Wave.bentSine(length, glide((0, 233), (length, 932)), 1.06f, line((0, 1), (length, 4))).level();
        // The curve is laid over the finished mix, so all layers stop at the same moment. There is
        // no room and no trimming at the end, since an echo would fill the silence and a trim
        // could shorten the second.
        return new Wave(length).mix(pull, 0.7f).mix(choir, 0.4f).mix(sparks, 0.35f).shape(growing).level().drive(1.3f);
    }

    private static Wave makeBrainShot(Dice dice)
    {
        // The ray falls from 3400 to 190 hertz within moments and loses its brightness on the way,
        // so it is heard as a crack in front of the explosion.
        var ray = Wave.bentSine(0.7f, settle(3400, 190, 0.05f), 1.41f, settle(7, 1, 0.1f)).shape(hit(0.001f, 0.13f)).level()
            .drive(2);
        // The explosion is the base that the ray and a late clank are mixed into.
        return makeExplosion(dice).level().mix(ray, 0.7f).mix(makeClank(dice, 120, 0.25f), 0.5f, 0.1f)
            .level().drive(1.5f).trimEnd(0.004f);
    }
}
