/*
 * Synthesises the sounds of towers and walls, along with the arrival of something by teleport.
 * addBuildings registers each recipe under a name, and a recipe takes the dice it draws its
 * variation from and returns a finished Wave. A recipe builds a few layers, mixes them into an
 * empty Wave at chosen gains and start times in seconds, and then levels, colours and trims the
 * sum. Wave operations change the wave they are called on and return it, which is why some results
 * are dropped. makeClank supplies the metal contact that all but the teleport and the rising wall
 * use.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addBuildings()
    {
        // The lambda fixes the direction, so that one servo recipe serves both unfolding and
        // folding.
        add("TurretUnpack", "A turret unfolds and locks.", SoundKind.Machine, 2, dice => makeServo(dice, true));
        add("TurretPack", "A turret folds away.", SoundKind.Machine, 2, dice => makeServo(dice, false));
        add("TowerBuilt", "A tower stands and switches on.", SoundKind.Machine, makeTowerBuilt);
        add("TowerUpgraded", "A tower reaches its next level.", SoundKind.Machine, makeTowerUpgraded);
        add("TowerSold", "A tower is taken down for its credits.", SoundKind.Machine, makeTowerSold);
        add("WallRising", "A wall rises out of the ground.", SoundKind.Machine, 2, makeWallRising);
        add("WallLocked", "A wall stands, and its bolts fall in.", SoundKind.Machine, 2, makeWallLocked);
        add("Teleport", "Something arrives out of nowhere.", SoundKind.Machine, 2, makeTeleport);
    }

    private static Wave makeServo(Dice dice, bool isOpening)
    {
        const float length = 0.62f;
        var low = dice.near(130);
        var high = dice.near(390);
        // Opening climbs on under load, to 390 and then 413 for a middling draw, and stops at 169.
        // Closing sags from 359 to 312 and stops at 104, so the two directions can be told apart
        // by ear.
        var speed = isOpening
            ? glide((0, low), (0.14f, high), (0.46f, high * 1.06f), (length, low * 1.3f))
            : glide((0, low), (0.12f, high * 0.92f), (0.44f, high * 0.8f), (length, low * 0.8f));
        var effort = line((0, 0), (0.05f, 1), (length - 0.1f, 0.85f), (length, 0));
        // The partials and the filter are multiples of the same speed, so the whole timbre slides
        // with the motor: at 390 the band sits at 1638. The factor 2.01 is slightly off the
        // octave, which keeps the two tones beating.
        var motor = Wave.tone(length, speed, Form.Saw)
            .mix(Wave.tone(length, speed.times(2.01f), Form.Square), 0.4f)
            .mix(Wave.bentSine(length, speed.times(5.3f), 0.5f, constant(1.3f)), 0.4f)
            .bandPass(speed.times(4.2f), 0.8f).shape(effort.tremble(47, 0.18f)).level().drive(1.6f);
        var gears = Wave.whiteNoise(length, dice).bandPass(3100, 1.5f).shape(effort.tremble(94, 0.75f)).level();
        var hydraulics = Wave.pinkNoise(length, dice).highPass(1700).shape(swell(length, 0.25f)).level();
        // The motor starts at 0.03 and so ends at 0.65, while the closing clank starts at 0.64. If
        // length changes, the clank follows, and no gap opens between the run and the lock.
        return new Wave(1)
            .mix(makeClank(dice, 560, 0.03f), isOpening ? 0.35f : 0.5f)
            .mix(motor, 0.42f, 0.03f)
            .mix(gears, 0.1f, 0.03f)
            .mix(hydraulics, 0.12f, 0.03f)
            .mix(makeClank(dice, isOpening ? 300 : 240, 0.06f), isOpening ? 1 : 0.75f, length + 0.02f)
            .level().drive(1.3f)
            .room(Room.Chamber, 0.13f)
            .trimEnd(0.005f);
    }

    /// <summary>Metal parts lock into each other: two contacts close together.</summary>
    private static Wave makeClank(Dice dice, float frequency, float decay)
    {
        // The latch and the blow are rendered once and mixed twice, first softly and then harder
        // 28 ms later, so that both contacts come from the same piece of metal. Only the second
        // one gets the thud, which gives it the weight of the part coming to rest.
        var latch = Wave.ring(0.4f, dice, Wave.metal(dice.near(frequency), decay, 10, dice)).level();
        var blow = Wave.whiteNoise(0.05f, dice).lowPass(3200).shape(hit(0.0004f, 0.007f)).level();
        // The thud starts in proportion to the requested frequency but settles at 70 whatever the
        // caller asks for: 560 starts it at 308, 210 at about 116.
        var thud = Wave.tone(0.14f, settle(frequency * 0.55f, 70, 0.015f)).shape(hit(0.001f, 0.03f)).level();
        return new Wave(0.4f)
            .mix(latch, 0.25f).mix(blow, 0.35f)
            .mix(latch, 0.6f, 0.028f).mix(blow, 0.6f, 0.028f).mix(thud, 0.8f, 0.028f)
            .level().drive(1.5f);
    }

    private static Wave makeTowerBuilt(Dice dice)
    {
        var hiss = Wave.whiteNoise(0.5f, dice).highPass(glide((0, 1500), (0.5f, 4500))).shape(hit(0.02f, 0.13f)).level();
        var power = new Wave(0.9f);
        (float, float)[] chord = [(146.83f, 1), (220, 0.7f), (293.66f, 0.6f), (440, 0.25f)];
        // Each note starts an octave low and slides up, 73.4 to 146.83 for the first, as if the
        // power were coming on. The notes gather in the one wave, so that the filter below sweeps
        // the chord as a whole.
        foreach (var (note, gain) in chord)
            power.mix(Wave.choirOfSaws(0.9f, settle(note * 0.5f, note, 0.07f), 3, 9, dice), gain);
        power.lowPass(glide((0, 300), (0.25f, 3400), (0.9f, 500)), 1.2f)
            .shape(line((0, 0), (0.16f, 1), (0.4f, 0.7f), (0.9f, 0))).level();
        return new Wave(1.2f)
            .mix(makeClank(dice, 210, 0.09f), 1)
            .mix(hiss, 0.2f, 0.05f)
            .mix(power, 0.42f, 0.12f)
            .level().drive(1.2f)
            .room(new Room(0.8f, 0.5f, 4200, 0.01f), 0.2f)
            .trimEnd(0.004f);
    }

    private static Wave makeTowerUpgraded(Dice dice)
    {
        var rise = new Wave(1.2f);
        float[] notes = [293.66f, 440, 587.33f, 880];
        // The four notes start 75 ms apart and grow from gain 0.6 to 0.9. The last one decays more
        // than twice as slowly, so that the figure comes to rest on it.
        for (var i = 0; i < notes.Length; i++)
        {
            var note = notes[i];
            var tone = Wave.bentSine(0.8f, constant(note), 2, settle(2.4f, 0.2f, 0.07f))
                .mix(Wave.tone(0.8f, note * 0.5f, Form.Saw).lowPass(1800), 0.35f)
                .shape(hit(0.003f, i == notes.Length - 1 ? 0.24f : 0.11f));
            rise.mix(tone, 0.6f + i * 0.1f, i * 0.075f);
        }
        var shine = Wave.whiteNoise(0.7f, dice).bandPass(glide((0, 1500), (0.35f, 8000), (0.7f, 9000)), 2.5f)
            .shape(swell(0.6f, 0.55f)).level();
        // The rising notes are levelled only here, after all of them are summed, as they overlap
        // and their sum depends on the decays.
        return new Wave(1.3f)
            .mix(makeClank(dice, 330, 0.05f), 0.55f)
            .mix(rise.level(), 0.6f, 0.06f)
            .mix(shine, 0.14f)
            .level()
            .room(new Room(1, 0.6f, 5500, 0.012f), 0.25f)
            .trimEnd(0.004f);
    }

    private static Wave makeTowerSold(Dice dice)
    {
        var down = Wave.choirOfSaws(0.5f, glide((0, 330), (0.45f, 70)), 3, 12, dice)
            .lowPass(glide((0, 3200), (0.45f, 300)), 1.5f).shape(line((0, 0), (0.02f, 1), (0.5f, 0))).level();
        var chips = new Wave(0.7f);
        float[] notes = [1174.66f, 1567.98f, 1760];
        // The chips start 62 ms apart, and the mix below places the first at 0.4. They fall while
        // the downward sweep dies away and after the clank at 0.3.
        for (var i = 0; i < notes.Length; i++)
        {
            var chip = Wave.bentSine(0.35f, constant(notes[i]), 3.5f, settle(1.6f, 0, 0.04f)).shape(hit(0.001f, 0.06f));
            chips.mix(chip, 1, i * 0.062f);
        }
        return new Wave(1)
            .mix(down, 0.5f).mix(makeClank(dice, 260, 0.05f), 0.7f, 0.3f).mix(chips.level(), 0.33f, 0.4f)
            .level().room(Room.Chamber, 0.15f).trimEnd(0.004f);
    }

    private static Wave makeWallRising(Dice dice)
    {
        const float length = 0.95f;
        // One envelope drives all four layers, so that stone, motor and whine start and stop
        // together. Its corners are 0.08 from either end, so length has to stay above 0.16 to keep
        // the points in order.
        var effort = line((0, 0), (0.08f, 1), (length - 0.08f, 0.9f), (length, 0));
        var grinding = Wave.pinkNoise(length, dice).bandPass(260, 0.5f).shape(effort.wander(34, 0.8f, dice)).level().drive(3);
        var stones = Wave.dust(length, constant(320), dice).bandPass(dice.near(880), 1.4f).shape(effort).level();
        var lift = Wave.tone(length, glide((0, 58), (length, 104)), Form.Saw).lowPass(650)
            .shape(effort.tremble(31, 0.3f)).level().drive(1.8f);
        var whine = Wave.bentSine(length, glide((0, 310), (length, 590)), 2, constant(0.8f)).shape(effort).level();
        return new Wave(1.5f)
            .mix(grinding, 0.5f).mix(stones, 0.45f).mix(lift, 0.2f).mix(whine, 0.09f)
            .level().drive(1.4f)
            .room(new Room(0.7f, 0.5f, 2800, 0.01f), 0.18f)
            .trimEnd(0.005f);
    }

    private static Wave makeWallLocked(Dice dice)
    {
        var stop = Wave.tone(0.5f, settle(130, 42, 0.035f)).shape(hit(0.001f, 0.1f)).level().drive(2.5f);
        // The main contact comes at once, with the low stop 20 ms behind it. The second, lighter
        // clank at 0.14 is the bolt falling in.
        return new Wave(0.8f)
            .mix(makeClank(dice, 170, 0.1f), 0.7f).mix(stop, 0.5f, 0.02f).mix(makeClank(dice, 210, 0.07f), 0.4f, 0.14f)
            .level().drive(1.4f)
            .room(new Room(0.7f, 0.5f, 2800, 0.01f), 0.18f)
            .trimEnd(0.005f);
    }

    private static Wave makeTeleport(Dice dice)
    {
        // Not longer than the light of it, as everybody waits for both.
        const float length = 1.05f;
        // The moment of arrival: what gathers ends here, and the crack, drop, sparks and shimmer
        // are mixed in from here. Move it and both halves move along.
        const float charge = 0.36f;
        var rush = Wave.whiteNoise(charge, dice)
            .bandPass(glide((0, 500), (charge, 7000)), 3).shape(line((0, 0), (charge, 1))).level();
        // Pitch, modulation and volume rise together and are cut off at their peak, without a
        // release. The crack starts at that same instant and covers the edge.
        var gather = Wave.bentSine(charge, glide((0, 140), (charge, 1500)), 1.41f, line((0, 1), (charge, 5)))
            .shape(line((0, 0), (charge, 1))).level()
            .mix(rush, 0.6f).level();
        var crack = Wave.whiteNoise(0.3f, dice).lowPass(settle(14000, 900, 0.04f)).shape(hit(0.0005f, 0.04f)).level().drive(3);
        var drop = Wave.tone(0.9f, settle(420, 46, 0.06f)).shape(hit(0.001f, 0.18f)).level().drive(2);
        var sparks = Wave.dust(1, line((0, 420), (1, 10)), dice).highPass(3000).level();
        Mode[] glass = [new(1480, 0.3f, 1), new(1975, 0.25f, 0.8f), new(2637, 0.2f, 0.6f), new(3951, 0.14f, 0.4f)];
        var shimmer = Wave.ring(1.2f, dice, glass)
            .shape(constant(1).tremble(19, 0.6f)).level();
        var teleport = new Wave(1.8f)
            .mix(gather, 0.34f)
            .mix(crack, 0.7f, charge).mix(drop, 0.5f, charge).mix(sparks, 0.18f, charge).mix(shimmer, 0.14f, charge)
            .level().drive(1.3f)
            .room(new Room(1.2f, 0.8f, 5500, 0.015f), 0.25f);
        // The mix rings on for longer than the 1.05 seconds allowed, so it is cut there. The fade
        // over the last 0.35 begins at 0.7 and keeps the cut from clicking. It has to come after
        // the cut, or it would act on the part that is thrown away.
        return new Wave(teleport.Samples[..Wave.toFrames(length)]).fade(0, 0.35f);
    }
}
