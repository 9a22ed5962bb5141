namespace Redoubt.Studio.Sound;

/// <summary>Reads notes and chords as musicians write them. Notes are numbers, 60 = the middle C.</summary>
public static class Pitch
{
    private const string Letters = "C D EF G A B";

    public static float toFrequency(float note) => 440 * MathF.Pow(2, (note - 69) / 12);

    /// <summary>"D4", "Bb3", "C#5".</summary>
    public static int parseNote(string text)
    {
        var octave = text[^1] - '0';
        return parseLetter(text[..^1]) + 12 * (octave + 1);
    }

    /// <summary>"Dm", "Bb", "Asus", "Gm7", "Dm/C" as the notes of a chord above the octave of the middle C's C.</summary>
    public static Chord parseChord(string text)
    {
        var parts = text.Split('/');
        var nameLength = parts[0].Length > 1 && parts[0][1] is '#' or 'b' ? 2 : 1;
        var root = parseLetter(parts[0][..nameLength]);
        int[] steps = parts[0][nameLength..] switch
        {
            "" => [0, 4, 7],
            "m" => [0, 3, 7],
            "sus" => [0, 5, 7],
            "5" => [0, 7, 12],
            "7" => [0, 4, 7, 10],
            "m7" => [0, 3, 7, 10],
            "maj7" => [0, 4, 7, 11],
            "m9" => [0, 3, 7, 14],
            "add9" => [0, 4, 7, 14],
            var other => throw new ArgumentException($"unknown chord {other} in {text}"),
        };
        return new Chord(root, parts.Length > 1 ? parseLetter(parts[1]) : root, steps);
    }

    private static int parseLetter(string name)
    {
        var note = Letters.IndexOf(name[0]);
        if (note < 0)
            throw new ArgumentException($"no note is named {name}");
        return note + (name.EndsWith('#') ? 1 : name.Length > 1 && name.EndsWith('b') ? -1 : 0);
    }
}

/// <summary>A chord: its root and bass as steps above C, its notes as steps above the root.</summary>
public sealed record Chord(int Root, int Bass, int[] Steps)
{
    /// <summary>The chord's notes, packed as closely as can be from a lowest note upward.</summary>
    public int[] voice(int lowest)
    {
        var notes = new int[Steps.Length];
        for (var i = 0; i < notes.Length; i++)
            notes[i] = raise(Root + Steps[i], lowest);
        Array.Sort(notes);
        return notes;
    }

    public Chord transpose(int semitones) => this with { Root = Root + semitones, Bass = Bass + semitones };

    /// <summary>The bass note at or above a lowest note.</summary>
    public int findBass(int lowest) => raise(Bass, lowest);

    /// <summary>One of the chord's notes (0 = root, 1 = third ...) at or above a lowest note.</summary>
    public int findStep(int index, int lowest) => raise(Root, lowest) + Steps[index % Steps.Length] + 12 * (index / Steps.Length);

    private static int raise(int note, int lowest) => lowest + ((note - lowest) % 12 + 12) % 12;
}
