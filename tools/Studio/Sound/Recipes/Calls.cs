/*
 * Synthesises the voices of the aliens, one recipe for each name that addCalls registers. Most
 * recipes start from Wave.throat, bend its pitch, colour it with formants and shape it with a
 * breath envelope, and then mix in a second texture such as clicks, bubbles or rattling plates.
 * The deep voices pass through makePiercing before that texture is added, while makeChatter and
 * makeCreak provide sounds made of many short events. Wave operations work in place, so a wave
 * that is to be used in two colours has to be copied first. The random draws come from the dice
 * handed in.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

/// <summary>The calls by which each kind of alien announces itself: the heavier the body, the lower and longer.</summary>
public sealed partial class SoundBook
{
    /// <summary>
    /// A new alien needs its recipe and one line here.
    /// </summary>
    private void addCalls()
    {
        add("SpawnlingCall", "A spawnling arrives.", SoundKind.Creature, 2, makeSpawnlingCall);
        add("RipperCall", "A ripper arrives.", SoundKind.Creature, 2, makeRipperCall);
        add("SpitterCall", "A spitter arrives.", SoundKind.Creature, 2, makeSpitterCall);
        add("ShrikeCall", "A shrike arrives.", SoundKind.Creature, 2, makeShrikeCall);
        add("CrusherCall", "A crusher arrives.", SoundKind.Creature, 2, makeCrusherCall);
        add("BrooderCall", "A brooder arrives.", SoundKind.Creature, makeBrooderCall);
        add("StalkerCall", "A stalker arrives.", SoundKind.Creature, makeStalkerCall);
        add("HuskCall", "A husk arrives.", SoundKind.Creature, makeHuskCall);
    }

    /// <summary>Lets a deep voice be heard through gunfire, and by small loudspeakers.</summary>
    private static Wave makePiercing(Wave voice) =>
        voice.mix(voice.copy().highPass(1300).level(), 0.3f).bell(1500, 5).bell(2900, 7).highPass(95).level().drive(1.5f);

    /// <summary>Dry clicks of a shell, faster and slower: mandibles, legs, a purr.</summary>
    private static Wave makeChatter(Dice dice, float seconds, Shape clicksASecond, float frequency)
    {
        var chatter = new Wave(seconds);
        // The gap to the next click is the inverse of the current rate, a little scattered: 46
        // clicks a second give about 22 ms. The rate is a divisor and has to stay above zero. The
        // loop stops 0.03 before the end, so that a whole click still fits.
        for (var time = 0f; time < seconds - 0.03f; time += dice.near(1 / clicksASecond(time), 0.12f))
        {
            // Each click gets its own noise and its own pitch, so a fast run doesn't turn into a
            // steady tone.
            var click = Wave.whiteNoise(0.03f, dice).bandPass(dice.near(frequency, 0.15f), 3).shape(hit(0.0004f, 0.005f));
            chatter.mix(click, dice.between(0.6f, 1), time);
        }
        return chatter.level();
    }

    private static Wave makeSpawnlingCall(Dice dice)
    {
        var call = new Wave(0.6f);
        // Four squeaks of 90 ms start about 105 ms apart and get louder, from 0.6 to 0.9. The
        // scatter multiplies the whole offset, so the first starts exactly at zero and later ones
        // stray further.
        for (var i = 0; i < 4; i++)
        {
            // Drawn anew for each squeak, so the four jump about in pitch, unlike the barks of the
            // ripper, which share one draw.
            var pitch = dice.between(760, 1050);
            var squeak = Wave.throat(0.09f, glide((0, pitch), (0.03f, pitch * 1.5f), (0.09f, pitch * 0.9f)), 0.25f, dice)
                .formants((constant(2100), 2.5f, 1), (constant(4100), 3, 0.7f)).shape(swell(0.09f, 0.3f)).level();
            call.mix(squeak, 0.6f + 0.1f * i, i * 0.105f * dice.near(1, 0.1f));
        }
        return call.mix(makeChatter(dice, 0.5f, constant(46), 3600), 0.45f).level().drive(1.3f).room(Room.Chamber, 0.1f)
            .trimEnd(0.006f);
    }

    /// <summary>Two hoarse barks out of a dry throat.</summary>
    private static Wave makeRipperCall(Dice dice)
    {
        var call = new Wave(0.9f);
        // Drawn once, before the loop, so that both barks come from the same throat.
        var pitch = dice.between(150, 185);
        // The short bark ends at 0.2, and the long, louder one runs from 0.25 to 0.67. The cast
        // gives the collection expression the tuple types that foreach takes apart.
        foreach (var (at, length, gain) in (ReadOnlySpan<(float, float, float)>)[(0, 0.2f, 0.75f), (0.25f, 0.42f, 1)])
        {
            var breath = line((0, 0), (0.02f, 1), (length * 0.5f, 0.7f), (length, 0));
            // The pitch peaks at 0.05 and the first formant at 0.06, so the throat seems to open
            // with the effort. The drive comes before the formants, as the overtones it adds are
            // what they have to work on.
            var bark = Wave.throat(length, glide((0, pitch), (0.05f, pitch * 1.6f), (length, pitch * 0.75f)), 0.7f, dice).level()
                .drive(2.4f)
                .formants((glide((0, 700), (0.06f, 1250), (length, 620)), 3, 1), (constant(2400), 4, 0.9f),
                (constant(3900), 4, 0.5f))
                .shape(breath).level().drive(2);
            var rasp = Wave.whiteNoise(length, dice).bandPass(3100, 1).shape(breath.wander(80, 0.7f, dice)).level();
            call.mix(bark, gain, at).mix(rasp, 0.3f * gain, at);
        }
        return call.mix(makeChatter(dice, 0.5f, line((0, 38), (0.5f, 18)), 2500), 0.3f, 0.3f)
            .level().room(Room.OpenField, 0.16f).trimEnd(0.006f);
    }

    private static Wave makeSpitterCall(Dice dice)
    {
        const float length = 0.95f;
        var pitch = dice.between(105, 128);
        // The flutter belongs to the breath, which also shapes the spittle below, so voice and
        // bubbles pulse together.
        var breath = line((0, 0), (0.12f, 0.8f), (0.55f, 1), (length, 0)).tremble(dice.between(13, 17), 0.5f);
        var gargle = Wave.throat(length, glide((0, pitch), (0.5f, pitch * 1.35f), (length, pitch * 0.8f)), 0.6f, dice).level()
            .drive(2)
            .formants((constant(480).tremble(15, 0.3f), 3.5f, 1), (constant(1350).tremble(15, 0.2f, 0.4f), 4, 0.8f),
            (constant(2900), 4, 0.5f))
            .shape(breath).level().drive(1.8f);
        // The call changes gargle itself, so its result isn't needed. Spittle is added afterwards
        // and keeps its own colour.
        makePiercing(gargle);
        var spittle = Wave.bubbles(length, line((0, 90), (0.5f, 330), (length, 60)), 480, 3200, dice).shape(breath).level();
        return new Wave(length).mix(gargle, 0.8f).mix(spittle, 0.7f).level().drive(1.3f).room(Room.OpenField, 0.14f)
            .trimEnd(0.006f);
    }

    /// <summary>A falling cry from above, as of a bird of prey, and its answer from the rocks.</summary>
    private static Wave makeShrikeCall(Dice dice)
    {
        const float length = 0.85f;
        var pitch = dice.between(1150, 1350);
        // One pitch path steers the whole cry: the sine follows it, the throat half of it, the
        // first formant the same path, and the air 2.4 times it. For a draw of 1200 it goes from
        // 1200 over 1800 and 1704 down to 864.
        var fall = glide((0, pitch), (0.07f, pitch * 1.5f), (0.3f, pitch * 1.42f), (length, pitch * 0.72f)).tremble(27, 0.025f)
            .wander(35, 0.03f, dice);
        var breath = line((0, 0), (0.03f, 1), (0.35f, 0.85f), (length, 0));
        var cry = Wave.bentSine(length, fall, 0.5f, constant(1.4f)).mix(Wave.throat(length, fall.times(0.5f), 0.4f, dice), 0.7f)
            .formants((fall, 1.2f, 1), (constant(3300), 2, 0.9f), (constant(5200), 3, 0.5f)).shape(breath).level().drive(1.7f);
        var air = Wave.whiteNoise(length, dice).bandPass(fall.times(2.4f), 2).shape(breath.wander(45, 0.5f, dice)).level();
        // The answer is a duller copy, 0.34 later and at less than a fifth of the gain. It ends at
        // 1.19, well inside the 1.6 seconds.
        return new Wave(1.6f).mix(cry, 0.85f).mix(air, 0.25f).mix(cry.copy().lowPass(2200), 0.16f, 0.34f)
            .level().room(Room.OpenField, 0.35f).trimEnd(0.005f);
    }

    private static Wave makeCrusherCall(Dice dice)
    {
        const float length = 1.7f;
        var pitch = dice.between(52, 62);
        // Shared by the throat and the chest tone, so that the two stay in tune through the
        // wander. A draw of 60 goes from 48 over 81 and 72 down to 36.
        var bend = glide((0, pitch * 0.8f), (0.25f, pitch * 1.35f), (1, pitch * 1.2f), (length, pitch * 0.6f))
            .wander(8, 0.08f, dice);
        var breath = line((0, 0), (0.14f, 1), (1.05f, 0.85f), (length, 0));
        var bellow = Wave.throat(length, bend, 0.55f, dice).level().drive(3)
            .formants((glide((0, 240), (0.3f, 480), (length, 230)), 2.5f, 1),
            (glide((0, 700), (0.3f, 1150), (length, 640)), 3.5f, 0.8f), (constant(2300), 4, 0.5f))
            .shape(breath).level().drive(2.6f);
        makePiercing(bellow);
        // The fundamental stays below the 95 at which makePiercing cuts the lows. This triangle
        // wave is mixed in after that step and gives the body its weight back.
        var chest = Wave.tone(length, bend, Form.Triangle).shape(breath).level();
        var plates = Wave.dust(length, line((0, 60), (0.3f, 260), (length, 30)), dice).bandPass(dice.near(900), 2).level();
        return new Wave(length + 0.4f).mix(bellow, 0.9f).mix(chest, 0.22f).mix(plates, 0.22f)
            .level().drive(1.3f).room(Room.OpenField, 0.28f).trimEnd(0.005f);
    }

    /// <summary>Two voices in one body, a little apart, and something that moves inside.</summary>
    private static Wave makeBrooderCall(Dice dice)
    {
        const float length = 1.9f;
        var breath = swell(length, 0.4f);
        var moan = new Wave(length);
        // The first two voices are 6.5 apart and beat against each other, and the third lies a
        // fifth above the first. All three bend by the same factors, so the intervals hold while
        // the moan rises and falls.
        foreach (var (pitch, gain) in (ReadOnlySpan<(float, float)>)[(92, 1), (98.5f, 0.9f), (138, 0.45f)])
            moan.mix(Wave.throat(length, glide((0, pitch * 0.85f), (0.7f, pitch * 1.2f), (length, pitch * 0.8f)), 0.3f, dice),
                gain);
        // Formants and breath act on the sum of the voices, so they are heard as coming out of one
        // body.
        moan.level().drive(1.6f)
            .formants((glide((0, 330), (0.8f, 620), (length, 300)), 4, 1),
            (glide((0, 820), (0.8f, 1180), (length, 760)), 5, 0.7f), (constant(2500), 5, 0.35f))
            .shape(breath).level().drive(1.6f);
        makePiercing(moan);
        var young = Wave.bubbles(length, line((0, 20), (0.9f, 150), (length, 30)), 260, 1500, dice).shape(breath).level();
        return new Wave(length).mix(moan, 0.85f).mix(young, 0.5f).mix(makeChatter(dice, 0.7f, constant(30), 3300), 0.16f, 0.9f)
            .level().room(Room.OpenField, 0.3f).trimEnd(0.005f);
    }

    /// <summary>A hollow whistle and a slow purr: it has seen something.</summary>
    private static Wave makeStalkerCall(Dice dice)
    {
        const float length = 1.5f;
        var path = glide((0, 410), (0.5f, 455), (length, 300)).tremble(5.5f, 0.015f);
        // The filter is so narrow that noise comes out as a breathy pitch instead of a hiss. The
        // second band follows at 2.98 times the path, just short of the third harmonic.
        var whistle = Wave.whiteNoise(length, dice).bandPass(path, 28).level()
            .mix(Wave.whiteNoise(length, dice).bandPass(path.times(2.98f), 22).level(), 0.5f)
            .shape(swell(length, 0.45f)).level();
        // Two runs with the same rates but separate draws, one bright and one dull, so their
        // clicks don't fall exactly together. The gaps shrink from about 71 ms to 29 ms and widen
        // again.
        var purr = makeChatter(dice, length, line((0, 14), (0.8f, 34), (length, 12)), 1500)
            .mix(makeChatter(dice, length, line((0, 14), (0.8f, 34), (length, 12)), 480), 0.9f).shape(swell(length, 0.6f)).level()
            .drive(1.6f);
        return new Wave(length).mix(whistle, 0.6f).mix(purr, 0.8f).level().room(Room.OpenField, 0.35f).trimEnd(0.005f);
    }

    /// <summary>A groan out of sheet metal.</summary>
    private static Wave makeHuskCall(Dice dice)
    {
        const float length = 1.7f;
        var breath = line((0, 0), (0.25f, 1), (1, 0.7f), (length, 0));
        // These formants stand still and are far sharper than those of the living throats above, 9
        // to 14 against 5 at most. That makes them ring like resonances of a metal sheet.
        var groan = Wave.throat(length, glide((0, 66), (0.5f, 94), (length, 58)), 0.8f, dice).level().drive(3)
            .formants((constant(390), 9, 1), (constant(910), 12, 0.9f), (constant(1720), 14, 0.8f), (constant(2950), 14, 0.5f))
            .shape(breath).level().drive(1.8f);
        makePiercing(groan);
        return new Wave(length).mix(groan, 0.8f).mix(makeCreak(dice, 1.2f, 240), 0.55f, 0.2f)
            .level().room(Room.OpenField, 0.28f).trimEnd(0.005f);
    }

    /// <summary>Metal that bends: it sticks and slips, and each slip rings the sheet.</summary>
    private static Wave makeCreak(Dice dice, float seconds, float frequency)
    {
        var creak = new Wave(seconds);
        // Rendered once and reused for each slip, so it is the same sheet that rings. At 45 slips
        // a second some eleven of these rings overlap.
        var sheet = Wave.ring(0.25f, dice, Wave.metal(frequency, 0.05f, 12, dice)).level();
        var speed = constant(45).wander(6, 0.8f, dice);
        // The floor of 9 limits the gap to about 0.11 and keeps the divisor positive when the
        // wander dips low. The loop ends one ring length early, so a duration of 0.25 or less
        // contains no slip at all.
        for (var time = 0f; time < seconds - 0.25f; time += 1 / Math.Max(speed(time), 9))
            creak.mix(sheet, dice.between(0.5f, 1), time);
        return creak.shape(swell(seconds, 0.4f)).level().drive(1.6f);
    }
}
