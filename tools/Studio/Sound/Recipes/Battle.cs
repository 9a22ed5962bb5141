/*
 * Builds the signals of a battle: the first enemy, the end of the fight, a sinking wall and a
 * charged ability. addBattle registers them, and the make methods share no state but the dice they
 * are given. Each builds its layers separately, places them in one wave by their start in seconds,
 * and adds the room after the mix, so that all layers stand in the same space.
 */
using static Redoubt.Studio.Sound.Shapes;

namespace Redoubt.Studio.Sound;

public sealed partial class SoundBook
{
    private void addBattle()
    {
        add("FirstEnemySeen", "The first enemy comes into sight.", SoundKind.Alarm, makeFirstEnemySeen);
        add("AllClear", "Nobody is left to fight.", SoundKind.Machine, makeAllClear);
        add("WallSinking", "A wall sinks into the ground.", SoundKind.Machine, 2, makeWallSinking);
        add("AbilityCharged", "A special ability is ready.", SoundKind.Machine, makeAbilityCharged);
    }

    /// <summary>A detector's two pings, the second a semitone up, over a drop that is felt.</summary>
    private static Wave makeFirstEnemySeen(Dice dice)
    {
        var alert = new Wave(2.2f);
        foreach (var (at, note, gain) in (ReadOnlySpan<(float, float, float)>)[(0, 587.33f, 0.8f), (0.3f, 622.25f, 1)])
        {
            // Each ping starts 3 percent sharp and settles almost at once, which gives it a struck
            // edge: 587.33 begins near 605. The added tone at 2.005 times the note lies just off
            // the octave and makes it shimmer.
            var ping = Wave.bentSine(1.4f, settle(note * 1.03f, note, 0.012f), 2.76f, settle(1.6f, 0.05f, 0.1f))
                .mix(Wave.tone(1.4f, note * 2.005f).shape(hit(0.002f, 0.12f)), 0.4f)
                .shape(hit(0.003f, 0.3f));
            alert.mix(ping, gain, at);
        }
        var drop = Wave.choirOfSaws(1.5f, settle(110, 55, 0.12f), 4, 16, dice)
            .lowPass(settle(2200, 160, 0.25f), 1.2f).shape(hit(0.012f, 0.4f)).level().drive(2);
        // The drop enters at 0.3 with the second ping. It is mixed in after the pings have been
        // levelled, so its 0.5 is measured against both together.
        return alert.level().mix(drop, 0.5f, 0.3f).level().room(Room.Hall, 0.22f).trimEnd(0.004f);
    }

    /// <summary>A fifth opens downward: the breath that everybody held. Without a third it fits the key of any piece.</summary>
    private static Wave makeAllClear(Dice dice)
    {
        // All five notes are a D or an A. The last three share the start 0.32 and last 2 seconds,
        // which fits into the 2.6.
        var chord = new Wave(2.6f);
        (float At, float Note, float Gain)[] notes =
            [(0, 440, 0.8f), (0.16f, 587.33f, 0.5f), (0.32f, 293.66f, 1), (0.32f, 146.83f, 0.7f), (0.32f, 220, 0.4f)];
        foreach (var (at, note, gain) in notes)
        {
            // The filter is tied to the note, so high and low notes darken alike: 440 closes from
            // 2200 to 704.
            var tone = Wave.choirOfSaws(2, constant(note), 3, 7, dice).lowPass(settle(note * 5, note * 1.6f, 0.3f))
                .mix(Wave.bentSine(2, constant(note), 2, settle(0.9f, 0.05f, 0.15f)), 0.8f)
                .shape(hit(0.012f, 0.42f));
            chord.mix(tone, gain, at);
        }
        // Air escapes at 0.32, together with the three low notes.
        var valve = Wave.whiteNoise(1, dice).bandPass(settle(4200, 1800, 0.3f), 0.8f).shape(hit(0.03f, 0.22f)).level();
        return chord.level().mix(valve, 0.07f, 0.32f).level().room(Room.Hall, 0.25f).trimEnd(0.004f);
    }

    private static Wave makeWallSinking(Dice dice)
    {
        const float length = 1.05f;
        // One curve drives grinding, stones and lift, so the wall moves as one body; it reaches 0
        // at the end of the way down.
        var weight = line((0, 0), (0.04f, 1), (length * 0.6f, 0.75f), (length, 0));
        var grinding = Wave.pinkNoise(length, dice).bandPass(glide((0, 330), (length, 150)), 0.5f)
            .shape(weight.wander(29, 0.8f, dice)).level().drive(3);
        var stones = Wave.dust(length, line((0, 420), (length, 90)), dice).bandPass(dice.near(760), 1.4f).shape(weight).level();
        var lift = Wave.tone(length, glide((0, 96), (length, 44)), Form.Saw).lowPass(560).shape(weight.tremble(27, 0.3f)).level();
        var air = Wave.whiteNoise(0.9f, dice).bandPass(settle(3800, 1500, 0.2f), 0.8f).shape(hit(0.02f, 0.2f)).level();
        // The order tells the story: a clank unlocks the wall, air escapes at 0.02, the movement
        // starts at 0.05, and a low thump at 1.05 sets the wall down just as the movement dies
        // away.
        return new Wave(1.6f)
            .mix(makeClank(dice, 210, 0.07f), 0.6f)
            .mix(air, 0.16f, 0.02f)
            .mix(grinding, 0.55f, 0.05f).mix(stones, 0.4f, 0.05f).mix(lift, 0.22f, 0.05f)
            .mix(Wave.tone(0.4f, settle(95, 40, 0.03f)).shape(hit(0.002f, 0.09f)), 0.5f, length)
            .level().drive(1.4f).room(new Room(0.7f, 0.5f, 2600, 0.01f), 0.18f).trimEnd(0.005f);
    }

    /// <summary>A capacitor fills up and its relay closes.</summary>
    private static Wave makeAbilityCharged(Dice dice)
    {
        const float length = 0.42f;
        // Rises two octaves, from 330 to 1320, and so arrives at the highest note of the chord
        // that follows, 1318.5. It is loudest at 85 percent, about 0.36 seconds.
        var filling = Wave.bentSine(length, glide((0, 330), (length, 1320)), 1.5f, line((0, 0.4f), (length, 2.2f)))
            .shape(line((0, 0), (length * 0.85f, 1), (length, 0))).level();
        var ready = new Wave(0.9f);
        foreach (var (note, gain) in (ReadOnlySpan<(float, float)>)[(659.26f, 1), (987.77f, 0.8f), (1318.5f, 0.4f)])
            ready.mix(Wave.bentSine(0.9f, constant(note), 2.002f, settle(1.5f, 0.1f, 0.07f)).shape(hit(0.002f, 0.19f)), gain);
        // The relay clicks at 0.39, just before the chord enters at 0.42, so the chord seems to be
        // switched on by it.
        return new Wave(1.2f)
            .mix(filling, 0.4f)
            .mix(makeClank(dice, 720, 0.02f), 0.5f, length - 0.03f)
            .mix(ready.level(), 0.75f, length)
            .level().room(new Room(0.7f, 0.5f, 5200, 0.01f), 0.2f).trimEnd(0.005f);
    }
}
