using System.Globalization;

namespace Redoubt.Studio.Sound;

/// <summary>
/// A piece of music in the making: parts are written into it bar by bar, each note sounds at once into the mix.
/// Every bar has four beats; beats count from 0.
/// </summary>
public sealed class Score
{
    private const int Takes = 4;
    private readonly float beatSeconds;
    private readonly Dice dice;
    private readonly Wave[] dry = [new(0f), new(0f)];
    private readonly Wave[] yielding = [new(0f), new(0f)];
    private readonly List<(float Beat, float Depth)> blows = [];
    private readonly Wave hall = new(0f);
    private readonly Dictionary<(Instrument, float, int, int, int), Wave> played = [];

    public Score(float beatsPerMinute, int bars, Dice dice)
    {
        Bars = bars;
        // A loop of whole packets closes without a click, as both ends are compressed alike.
        const float packet = 0.02f;
        var beats = bars * 4;
        beatSeconds = MathF.Round(60 / beatsPerMinute * beats / packet) * packet / beats;
        this.dice = dice;
        // Room for the tail, so that notes need not enlarge the mix one by one.
        foreach (var wave in (Wave[])[.. dry, .. yielding, hall])
            wave.mix(new Wave(Seconds + 4));
    }

    public int Bars { get; }

    public float Seconds => Bars * 4 * beatSeconds;

    /// <summary>Plays one note.</summary>
    public void play(Instrument instrument, Seat seat, float beat, float note, float beats, float force = 0.8f)
    {
        var take = dice.pick(Takes);
        if (seat.Width == 0)
        {
            place(sound(instrument, note, beats, force, take), seat, beat, seat.Pan);
            return;
        }
        // Two desks never sound alike: that makes the width.
        var desk = seat with { Gain = seat.Gain * 0.7f };
        place(sound(instrument, note, beats, force, take), desk, beat, seat.Pan - seat.Width);
        place(sound(instrument, note, beats, force, (take + 1) % Takes), desk, beat, seat.Pan + seat.Width);
    }

    /// <summary>
    /// Plays a melody such as "D4:1.5 E4:.5 A4:2": notes with their beats, "-" is a rest. Bar lines "|" are checked.
    /// </summary>
    public void playMelody(Instrument instrument, Seat seat, int bar, string melody, float force = 0.8f, int shift = 0)
    {
        float beat = bar * 4;
        foreach (var word in melody.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
        {
            if (word == "|")
            {
                if (Math.Abs(beat / 4 - MathF.Round(beat / 4)) > 0.001f)
                    throw new ArgumentException($"the bar before beat {beat} is not full: {melody}");
                continue;
            }
            var parts = word.Split(':');
            var beats = float.Parse(parts[1], CultureInfo.InvariantCulture);
            // Strong beats are played a little harder.
            var accent = beat % 2 == 0 ? 1 : beat % 1 == 0 ? 0.93f : 0.86f;
            if (parts[0] != "-")
                play(instrument, seat, beat, Pitch.parseNote(parts[0]) + shift, beats, force * accent);
            beat += beats;
        }
    }

    /// <summary>
    /// Calls the writer for each chord of a row of bars such as "Dm | Bb C": first beat, length in beats, chord.
    /// </summary>
    public static void followChords(int bar, string chords, Action<float, float, Chord> write)
    {
        foreach (var barText in chords.Split('|'))
        {
            var names = barText.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < names.Length; i++)
                write(bar * 4 + i * 4f / names.Length, 4f / names.Length, Pitch.parseChord(names[i]));
            bar++;
        }
    }

    /// <summary>
    /// Repeats a figure such as "0..0..3.": in each sixteenth a digit is a note, so many steps above the root, "A" is ten.
    /// </summary>
    public void playFigure(Instrument instrument, Seat seat, int bar, int bars, string figure, int root, float force = 0.8f,
        float length = 0.25f)
    {
        for (var step = 0; step < bars * 16; step++)
        {
            var note = figure[step % figure.Length];
            if (note == '.') continue;
            var accent = step % 8 == 0 ? 1.08f : step % 4 == 0 ? 1 : 0.9f;
            play(instrument, seat, bar * 4 + step / 4f, root + Convert.ToInt32($"{note}", 16), length, force * accent);
        }
    }

    /// <summary>Adds a finished sound, such as a riser, at a beat.</summary>
    public void add(Wave sound, Seat seat, float beat) => place(sound, seat, beat, seat.Pan);

    /// <summary>Lets the seats that yield step back at a beat, by up to the depth.</summary>
    public void makeRoom(float beat, float depth) => blows.Add((beat, depth));

    /// <summary>Mixes it down. Of a loop the hall's last echo goes on into its start.</summary>
    /// <param name="body">Decibels by which the thick middle around 320 Hz is raised.</param>
    /// <param name="air">How much of the highs is added.</param>
    /// <param name="weight">Decibels by which the deepest notes around 100 Hz are raised.</param>
    public Wave[] finish(Room room, bool isLoop, float body = 0, float air = 0.8f, float weight = 0)
    {
        foreach (var (beat, depth) in blows)
            foreach (var side in yielding)
                stepBack(side, beat * beatSeconds, depth);
        for (var side = 0; side < 2; side++)
            dry[side].mix(yielding[side]);
        var (left, right) = room.reflect(hall);
        dry[0].mix(left);
        dry[1].mix(right);
        // Open up the top, and leave out what no loudspeaker plays.
        foreach (var side in dry)
            side.mix(side.copy().highPass(1500, 0.6f), air * 0.4f).mix(side.copy().highPass(3400, 0.6f), air).bell(700, -2)
                .bell(320, body).bell(100, weight).highPass(36);
        var peak = Math.Max(dry[0].Peak, dry[1].Peak);
        for (var side = 0; side < 2; side++)
        {
            if (isLoop)
                dry[side].wrapTail(Seconds);
            dry[side].gain(1 / peak);
        }
        if (!isLoop)
        {
            foreach (var side in dry)
                side.trimEnd(0.002f);
            var length = Math.Max(dry[0].Length, dry[1].Length);
            foreach (var side in dry)
                side.mix(new Wave(new float[length]));
        }
        return dry;
    }

    private static void stepBack(Wave wave, float seconds, float depth)
    {
        const float down = 0.006f;
        const float back = 0.26f;
        var start = Wave.toFrames(seconds);
        var end = Math.Min(start + Wave.toFrames(down + back), wave.Length);
        for (var i = start; i < end; i++)
        {
            var time = (float)(i - start) / Wave.Rate;
            var share = time < down ? time / down : 1 - (time - down) / back;
            wave.Samples[i] *= 1 - depth * share * share * (3 - 2 * share);
        }
    }

    private void place(Wave note, Seat seat, float beat, float pan)
    {
        // Players are never quite together.
        var at = Math.Max(0, Wave.toFrames(beat * beatSeconds + (beat == 0 ? 0 : dice.between(-0.004f, 0.006f))));
        var (sine, cosine) = MathF.SinCos((Math.Clamp(pan, -1, 1) + 1) * MathF.PI / 4);
        var sides = seat.Yields ? yielding : dry;
        sides[0].mixFrames(note, seat.Gain * cosine, at);
        sides[1].mixFrames(note, seat.Gain * sine, at);
        hall.mixFrames(note, seat.Gain * seat.Hall, at);
    }

    /// <summary>A few takes of each note are kept and used in turns: fast to make, and no two in a row are alike.</summary>
    private Wave sound(Instrument instrument, float note, float beats, float force, int take)
    {
        var loudness = (int)MathF.Round(Math.Clamp(force * dice.between(0.95f, 1.05f), 0, 1) * 12);
        var key = (instrument, note, (int)(beats * 48), loudness, take);
        if (!played.TryGetValue(key, out var wave))
        {
            var frequency = Pitch.toFrequency(note);
            played[key] = wave = instrument(frequency, beats * beatSeconds, loudness / 12f, dice);
        }
        return wave;
    }
}
