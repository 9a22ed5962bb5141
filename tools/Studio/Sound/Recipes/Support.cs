/*
 * Builds the sounds of aircraft, radio, falling bombs, shields and repair. Two engines are shared:
 * makeTurbine drives the cargo ship and the bomber, makeRotors drives the drone. Their callers
 * describe a flight by curves over time, one for speed, one for loudness and one for a low-pass
 * that stands for distance. The curves of a flight must agree in time, since the passing or
 * braking is heard only when they turn together. The drone's arrival, loop and departure also meet
 * at the same rotor speed.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

/// <summary>What comes from above to help: cargo ship, bomber and drone.</summary>
public sealed partial class SoundBook
{
    private void addSupport()
    {
        add("ShipArriving", "The cargo ship comes in, brakes and hovers.", SoundKind.Shot, makeShipArriving);
        add("ShipLeaving", "The cargo ship climbs away.", SoundKind.Shot, makeShipLeaving);
        add("RadioAcknowledgement", "A pilot answers, in no language.", SoundKind.Interface, 4, makeRadio);
        add("BomberEngine", "A bomber crosses the field.", SoundKind.Blast, makeBomber);
        add("BombFalling", "A bomb on its way down.", SoundKind.Machine, 2, makeFallingBomb);
        // Arrival and departure share makeDrone, and the shield's two sounds share makeShield, so
        // a change to either recipe touches both halves of the pair.
        add("DroneArriving", "The drone flies in.", SoundKind.Machine, dice => makeDrone(dice, true));
        addLoop("DroneFlying", "The drone circles.", SoundKind.Bed, makeDroneLoop);
        add("DroneLeaving", "The drone flies off.", SoundKind.Machine, dice => makeDrone(dice, false));
        add("DroneMissile", "The drone fires a missile.", SoundKind.Shot, 2, dice => makeRocketLaunch(dice, 1.35f));
        add("ShieldOn", "A shield closes around a unit.", SoundKind.Machine, dice => makeShield(dice, true));
        add("ShieldOff", "A shield goes out.", SoundKind.Machine, dice => makeShield(dice, false));
        add("Repair", "A building is mended.", SoundKind.Machine, makeRepair);
    }

    /// <summary>A turbine: the roar of its jet, the whine of its blades, and the air that beats between them.</summary>
    private static Wave makeTurbine(Dice dice, float seconds, Shape speed, Shape load)
    {
        // Speed is a pitch that the parts multiply: at 200 the jet's band sits at 440, the blades'
        // saws at 820, their filter at 1600 and the whine at 1940. The brown noise stays below 240
        // whatever the speed, as the weight of the engine. Load sets loudness, and only the jet's
        // copy of it wanders, which makes the air unsteady and leaves the blades even.
        var jet = Wave.pinkNoise(seconds, dice).bandPass(speed.times(2.2f), 0.45f).level().drive(1.8f)
            .mix(Wave.brownNoise(seconds, dice).highPass(45).lowPass(240).level(), 0.8f)
            .shape(load.wander(17, 0.25f, dice)).level();
        var blades = Wave.choirOfSaws(seconds, speed.times(4.1f), 3, 6, dice).bandPass(speed.times(8), 1.6f)
            .mix(Wave.tone(seconds, speed.times(9.7f)), 0.35f).shape(load).level();
        return new Wave(seconds).mix(jet, 0.9f).mix(blades, 0.3f).level();
    }

    private static Wave makeShipArriving(Dice dice)
    {
        const float length = 5.6f;
        // Far and low, then the brakes at 3.6 s, then it hangs in the air.
        var speed = glide((0, 150), (2.6f, 235), (3.6f, 330), (4.4f, 210), (length, 190));
        // Load and speed both peak at 3.6 s, the moment of braking, and the load then falls to
        // zero exactly at the end.
        var load = line((0, 0), (1.2f, 0.12f), (2.8f, 0.5f), (3.6f, 1), (4.4f, 0.6f), (5, 0.5f), (length, 0));
        // The low-pass opens from 420 to 9000 as the ship nears, because distance swallows high
        // tones.
        var distance = glide((0, 420), (2.4f, 1800), (3.4f, 9000), (length, 6500));
        var brakes = Wave.whiteNoise(1.2f, dice).bandPass(settle(3600, 900, 0.35f), 0.7f).shape(swell(1.2f, 0.3f)).level();
        // Brakes and clank are mixed in after the distance filter and so keep their full
        // brightness. The brakes run from 3.3 to 4.5 s, around the peak of the load, and the clank
        // follows at 4.55 s.
        return makeTurbine(dice, length, speed, load).lowPass(distance)
            .mix(brakes, 0.35f, 3.3f).mix(makeClank(dice, 150, 0.12f), 0.35f, 4.55f)
            .level().drive(1.3f).room(Room.OpenField, 0.2f);
    }

    private static Wave makeShipLeaving(Dice dice)
    {
        const float length = 4.2f;
        // Speed and load surge within the first 0.8 s as the ship pushes off. Then pitch, loudness
        // and the filter all sink together, and the ship seems to recede.
        var speed = glide((0, 190), (0.7f, 360), (1.6f, 330), (length, 170));
        var load = line((0, 0), (0.1f, 0.5f), (0.8f, 1), (1.5f, 0.7f), (3, 0.16f), (length, 0));
        return makeTurbine(dice, length, speed, load).lowPass(glide((0, 7000), (0.9f, 9500), (2.2f, 2200), (length, 350)))
            .level().drive(1.3f).room(Room.OpenField, 0.22f).trimEnd(0.004f);
    }

    /// <summary>A few syllables without words, squeezed through a small loudspeaker between two clicks of the key.</summary>
    private static Wave makeRadio(Dice dice)
    {
        (float First, float Second)[] vowels = [(730, 1090), (530, 1840), (270, 2290), (570, 840), (440, 1020), (660, 1720)];
        // The buffer holds the longest case: four syllables of 0.2 s with gaps of 0.05 s bring
        // time to 1.07 s at most.
        var speech = new Wave(1.2f);
        var pitch = dice.between(98, 135);
        var time = 0.07f;
        // Gives two, three or four syllables.
        var syllables = 2 + dice.pick(3);
        for (var i = 0; i < syllables; i++)
        {
            var length = dice.between(0.11f, 0.2f);
            // Start and end vowel are drawn separately and may be the same, in which case the
            // syllable simply holds its vowel.
            var from = vowels[dice.pick(vowels.Length)];
            var to = vowels[dice.pick(vowels.Length)];
            // The voice falls toward the end, as an answer does.
            var melody = pitch * (1.12f - 0.2f * i / syllables);
            // The formants glide from one vowel to the other, and that movement is what makes a
            // buzzing throat sound like speech.
            var syllable = Wave.throat(length, glide((0, melody), (length, melody * 0.93f)), 0.06f, dice).level()
                .formants((glide((0, from.First), (length, to.First)), 7, 1),
                (glide((0, from.Second), (length, to.Second)), 10, 0.8f), (constant(2600), 9, 0.4f))
                .shape(line((0, 0), (0.02f, 1), (length * 0.7f, 0.85f), (length, 0))).level();
            var consonant = Wave.whiteNoise(0.05f, dice).bandPass(dice.between(1800, 3200), 1.5f).shape(hit(0.003f, 0.012f))
                .level();
            // The consonant leads its syllable by 20 ms, so the noise is heard as the start of the
            // sound.
            speech.mix(consonant, 0.35f, time).mix(syllable, 1, time + 0.02f);
            time += length + dice.between(0.015f, 0.05f);
        }
        // The carrier hisses under the whole message and stops at time + 0.12, while the closing
        // squelch sounds from time + 0.06. The length can be set only here, once the syllables
        // have been added up.
        var carrier = Wave.whiteNoise(time + 0.12f, dice).level();
        var squelch = Wave.whiteNoise(0.07f, dice).shape(hit(0.001f, 0.025f)).level();
        // The band from 420 to 3100 is cut before the drive, so only the voice range distorts. The
        // second pair of filters removes what the drive adds outside it.
        return new Wave(time + 0.2f).mix(speech, 0.9f).mix(carrier, 0.05f).mix(squelch, 0.35f).mix(squelch, 0.5f, time + 0.06f)
            .highPass(420).lowPass(3100).level().drive(2.6f).highPass(380).lowPass(3600).trimEnd(0.01f);
    }

    private static Wave makeBomber(Dice dice)
    {
        const float length = 5;
        const float above = 2.3f;
        // As it passes, its tone falls by a fourth.
        var speed = glide((0, 148), (above - 0.5f, 145), (above + 0.5f, 109), (length, 104));
        // The load starts at 0.02 and ends at 0.01, not at zero, so the fade below is what brings
        // both ends to silence.
        var load = glide((0, 0.02f), (above - 0.8f, 0.35f), (above, 1), (above + 0.9f, 0.4f), (length, 0.01f));
        // Propellers run at half the turbine's speed curve, so their pitch drops at the same
        // moment as the bomber passes.
        var propellers = Wave.choirOfSaws(length, speed.times(0.5f), 4, 22, dice).lowPass(900).level().drive(2).shape(load)
            .level();
        return makeTurbine(dice, length, speed, load).mix(propellers, 0.5f)
            .lowPass(glide((0, 600), (above - 0.4f, 5000), (above, 14000), (length, 600)))
            .level().drive(1.4f).fade(0.2f, 0.4f).room(Room.OpenField, 0.2f).trimEnd(0.004f);
    }

    private static Wave makeFallingBomb(Dice dice)
    {
        const float length = 1.1f;
        // The pitch falls from about 1750 to 640. Noise in a narrow band and a trembling tone
        // share the path, so the whistle has both breath and pitch.
        var fall = glide((0, dice.near(1750)), (length, dice.near(640)));
        var whistle = Wave.whiteNoise(length, dice).bandPass(fall, 24).level()
            .mix(Wave.tone(length, fall.tremble(21, 0.008f)), 0.4f)
            .shape(line((0, 0), (0.3f, 0.35f), (length - 0.03f, 1), (length, 0))).level();
        // Whistle and rush grow until 30 ms before the end and then stop short, so the sound
        // breaks off at its loudest, ready for the burst.
        var rush = Wave.pinkNoise(length, dice).bandPass(700, 0.6f).shape(line((0, 0), (length - 0.03f, 1), (length, 0))).level();
        return whistle.mix(rush, 0.45f).level();
    }

    private static Wave makeDrone(Dice dice, bool arrives)
    {
        const float length = 2.2f;
        var near = arrives ? line((0, 0), (1.5f, 0.8f), (1.8f, 1), (length, 0)) : line((0, 0), (0.25f, 1), (0.8f, 0.6f),
            (length, 0));
        // Arrival ends at 180 and departure begins at 180, the speed around which makeDroneLoop
        // wanders. Change one and the others must follow, or the pitch jumps where the sounds
        // meet.
        var speed = arrives ? glide((0, 210), (1.4f, 225), (length, 180)) : glide((0, 180), (0.5f, 270), (length, 215));
        return makeRotors(dice, length, speed).shape(near)
            .lowPass(arrives ? glide((0, 700), (1.6f, 8000)) : glide((0, 8000), (length, 600))).level()
            .room(Room.OpenField, 0.15f).trimEnd(0.005f);
    }

    /// <summary>
    /// The wandering speed leaves the end different from the start, so closeLoop is given 0.4 s in
    /// which to join them.
    /// </summary>
    private static Wave makeDroneLoop(Dice dice) => makeRotors(dice, 3.4f, constant(180).wander(1.5f, 0.03f, dice))
        .closeLoop(0.4f);

    /// <summary>Four small rotors that are never quite equally fast.</summary>
    private static Wave makeRotors(Dice dice, float seconds, Shape speed)
    {
        var rotors = new Wave(seconds);
        // At a speed of 180 the rotors turn at 180, 182.3, 177.8 and 185.6. The small differences
        // beat against each other and give the drone its throb.
        foreach (var tuning in (ReadOnlySpan<float>)[1, 1.013f, 0.988f, 1.031f])
            rotors.mix(Wave.tone(seconds, speed.times(tuning), Form.Saw, dice.roll()).bandPass(speed.times(4), 0.6f), 0.5f);
        var air = Wave.pinkNoise(seconds, dice).bandPass(speed.times(7), 0.8f).level();
        return rotors.level().mix(air, 0.35f).level();
    }

    private static Wave makeShield(Dice dice, bool isClosing)
    {
        const float length = 0.7f;
        // Closing climbs two octaves, 110 to 440, and eases back to 392. Going out starts from
        // that same 392 and collapses to 70, so the two sounds fit together.
        var path = isClosing ? glide((0, 110), (0.3f, 440), (length, 392)) : glide((0, 392), (0.2f, 300), (length, 70));
        // The bend falls from 4 to 0.6 as the shield closes, so the tone clears; it grows from 1
        // to 5 as the shield goes out, so the tone breaks up.
        var field = Wave.bentSine(length, path, 1.5f, line((0, isClosing ? 4 : 1), (length, isClosing ? 0.6f : 5)))
            .mix(Wave.bentSine(length, path.times(1.503f), 2, constant(1)), 0.6f)
            .shape(line((0, 0), (0.04f, 1), (length * 0.5f, 0.7f), (length, 0)).tremble(31, 0.2f)).level();
        var sweep = Wave.whiteNoise(length, dice).bandPass(path.times(9), 2).shape(swell(length, isClosing ? 0.5f : 0.15f))
            .level();
        // The lowest mode, 1568, is four times 392, so the glass is in tune with the closed field.
        // When closing it rings at 0.3 s, just as the pitch reaches its top; when going out it
        // comes at once and fainter.
        var glass = Wave.ring(0.9f, dice, new Mode(1568, 0.16f, 1), new Mode(2349, 0.12f, 0.7f), new Mode(3951, 0.08f, 0.5f))
            .level();
        return new Wave(1.3f).mix(field, 0.8f).mix(sweep, 0.35f).mix(glass, isClosing ? 0.25f : 0.1f, isClosing ? 0.3f : 0)
            .level().room(new Room(0.8f, 0.6f, 5200, 0.01f), 0.22f).trimEnd(0.005f);
    }

    /// <summary>A wrench's ratchet and a short weld.</summary>
    private static Wave makeRepair(Dice dice)
    {
        var repair = new Wave(1.5f);
        // Five clicks 45 ms apart, the last ending at 0.27 s.
        for (var i = 0; i < 5; i++)
            repair.mix(Wave.ring(0.09f, dice, Wave.metal(dice.near(1300, 0.03f), 0.012f, 7, dice)).level(), 0.5f, i * 0.045f);
        var weld = Wave.dust(0.6f, constant(1500), dice).highPass(1800).level()
            .mix(Wave.tone(0.6f, 100, Form.Saw).bandPass(1900, 0.8f).level(), 0.5f)
            .shape(line((0, 0), (0.01f, 1), (0.5f, 0.8f), (0.6f, 0)).wander(45, 0.6f, dice)).level();
        // The stages follow one another without overlap: ratchet to 0.27 s, weld from 0.32 to 0.92
        // s, clank at 0.98 s.
        return repair.mix(weld, 0.5f, 0.32f).mix(makeClank(dice, 420, 0.04f), 0.7f, 0.98f).level().room(Room.Chamber, 0.14f)
            .trimEnd(0.005f);
    }
}
