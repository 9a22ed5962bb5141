/*
 * Turns recipes into Opus files and skips work at two levels. run reads the arguments, build
 * chooses the recipes, and make renders, masters, compresses and measures each one on parallel
 * threads. A stamp of the source text lets a full build pass over a sound without rendering it. A
 * hash of the rendered samples, kept in the file's comment, spares a rendered sound the
 * compression. Stamps are read before the work is chosen and written only once all of it is done.
 */
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Redoubt.Engine;

namespace Redoubt.Studio.Sound;

/// <summary>Builds the game's sound files from their recipes: only those whose recipe has changed.</summary>
public sealed class SoundCommand
{
    private const string HashKey = "SOUND";
    private readonly string root;
    private readonly string targetFolder;
    private readonly string stampFile;
    private readonly Dictionary<string, string> stamps = [];

    private SoundCommand(string root)
    {
        this.root = root;
        targetFolder = Path.Combine(root, "src/Content/assets/sounds");
        stampFile = Path.Combine(root, "artifacts/sounds/stamps.txt");
    }

    /// <summary>
    /// `sounds` builds what changed, `sounds NAME` one sound (or all that begin so) in any case.
    /// With `--wav` the uncompressed sound is written to `artifacts/sounds` too.
    /// </summary>
    public static int run(string root, IReadOnlyList<string> arguments)
    {
        var name = arguments.FirstOrDefault(argument => !argument.StartsWith('-'));
        return new SoundCommand(root).build(name, arguments.Contains("--wav"));
    }

    private int build(string? name, bool writesWav)
    {
        var book = new SoundBook();
        List<SoundRecipe> chosen = [.. book.Recipes.Where(recipe =>
            name is null || recipe.Name.StartsWith(name, StringComparison.OrdinalIgnoreCase))];
        // No folder or file has been touched yet, so a mistyped name changes nothing.
        if (chosen.Count == 0)
        {
            Console.Error.WriteLine($"No sound is named \"{name}\". There are:");
            Console.Error.WriteLine(string.Join(", ", book.Recipes.Select(recipe => recipe.Name)));
            return 1;
        }
        Directory.CreateDirectory(targetFolder);
        Directory.CreateDirectory(Path.GetDirectoryName(stampFile)!);
        readStamps();

        List<(SoundRecipe Recipe, int Variation, string File)> work = [.. chosen.SelectMany(recipe =>
            recipe.FileNames.Select((file, variation) => (recipe, variation, file)))];
        // Only a full build skips current sounds; a named one is rendered again even if its stamp
        // matches. With --wav, a full build therefore writes WAV files just for the sounds it
        // rebuilds.
        if (name is null)
            work.RemoveAll(item => isCurrent(item.Recipe, item.File));
        // Each task fills its own slot, so the table keeps the order of the work whichever thread
        // ends first, and needs no lock.
        var lines = new string[work.Count];
        Parallel.For(0, work.Count, new ParallelOptions { MaxDegreeOfParallelism = 4 }, Progress.of("sounds", work.Count, i =>
            lines[i] = make(work[i].Recipe, work[i].Variation, work[i].File, writesWav)));

        Progress.clear();
        if (work.Count > 0)
            Console.WriteLine($"{"",-28} {"seconds",7} {"peak dB",8} {"loudness",8} {"seam",5} {"low/mid/high",13} {"KB",5}");
        foreach (var line in lines)
            Console.WriteLine(line);
        // If a sound throws, this is not reached and the old stamps stay on disk, so the next full
        // build tries again. Stamps of sounds not built now were read earlier and are written
        // back.
        foreach (var (recipe, _, file) in work)
            stamps[file] = findStamp(recipe);
        File.WriteAllLines(stampFile, stamps.Select(stamp => $"{stamp.Key} {stamp.Value}").Order(StringComparer.Ordinal));
        removeForgotten(book);
        // Takes the whole book, not the chosen recipes; otherwise building one sound would drop
        // the others from the class.
        SoundIndex.write(Path.Combine(root, "src/Content/Sound/Sounds.cs"), book.Recipes);
        var size = Directory.GetFiles(targetFolder).Sum(file => new FileInfo(file).Length);
        Console.WriteLine($"{work.Count} sounds built, {size / 1024} KB in all");
        return 0;
    }

    private string make(SoundRecipe recipe, int variation, string fileName, bool writesWav)
    {
        // The seed depends only on name and variation, so an unchanged recipe gives the same
        // samples again, which the hash below relies on.
        var channels = recipe.Make(new Dice(findSeed(recipe.Name, variation)), variation);
        Mastering.master(channels, recipe.Kind, recipe.IsLoop);
        var path = Path.Combine(targetFolder, fileName + ".opus");
        // Must come before compress, which may turn the channels down in place; a later hash would
        // not match on the next run.
        var hash = findHash(channels, recipe);
        var present = File.Exists(path) ? File.ReadAllBytes(path) : null;
        var file = present is not null && new OpusFile(present).readComment(HashKey) == hash
            ? present
            : compress(channels, recipe, hash);
        // The same array means the file on disk was reused, so it is left untouched.
        if (!ReferenceEquals(file, present))
            File.WriteAllBytes(path, file);
        // Measured after decoding, so the table and the WAV file show what compression made of the
        // sound.
        var heard = decode(file);
        if (writesWav)
            WavFile.write(Path.Combine(root, "artifacts/sounds", fileName + ".wav"), heard);
        return describe(recipe, fileName, heard, file.Length);
    }

    /// <summary>Compression moves the peaks a little, so the result is checked and turned down if need be.</summary>
    private static byte[] compress(Wave[] channels, SoundRecipe recipe, string hash)
    {
        while (true)
        {
            var samples = interleave(channels);
            var file = OpusFile.encode(
                samples, channels.Length, recipe.Kind.Bitrate * channels.Length, recipe.IsLoop, $"{HashKey}={hash}");
            var peak = decode(file).Max(channel => channel.Peak);
            if (peak <= Mastering.HighestPeak)
                return file;
            // One factor for all channels keeps the balance between left and right. The extra 0.99
            // aims slightly below the limit: a peak 2% too high gives 0.99 / 1.02, about 0.97. The
            // next pass encodes the lowered originals, not the decoded sound, so losses don't pile
            // up.
            foreach (var channel in channels)
                channel.gain(Mastering.HighestPeak / peak * 0.99f);
        }
    }

    private static string describe(SoundRecipe recipe, string name, Wave[] heard, int size)
    {
        var loudness = recipe.Kind.IsSteady ? Loudness.measureMean(heard) : Loudness.measureLoudest(heard);
        var seam = recipe.IsLoop ? $"{heard.Max(measureSeam):0.0}" : "";
        var peak = 20 * MathF.Log10(heard.Max(channel => channel.Peak));
        return $"{name,-28} {heard[0].Seconds,7:0.00} {peak,8:0.0} {loudness,8:0.0} {seam,5} "
            + $"{describeBalance(heard[0]),13} {size / 1024f,5:0}";
    }

    /// <summary>What part of the energy lies below 150 Hz, between, and above 2 kHz, in hundredths.</summary>
    private static string describeBalance(Wave wave)
    {
        // The filters work in place, hence the copies. Their slopes overlap, so low and high can
        // add up to more than 1, and the middle is then held at 0. Shares of 0.3 and 0.2 print as
        // 30/50/20.
        var all = findEnergy(wave);
        var low = findEnergy(wave.copy().lowPass(150)) / all;
        var high = findEnergy(wave.copy().highPass(2000)) / all;
        return $"{100 * low:0}/{100 * Math.Max(1 - low - high, 0):0}/{100 * high:0}";
    }

    /// <summary>
    /// The tiny addend keeps silence from dividing zero by zero.
    /// </summary>
    private static double findEnergy(Wave wave) => wave.Samples.Sum(sample => (double)sample * sample) + 1e-12;

    /// <summary>How much the step from the end to the start sticks out of the steps around it; up to 3 nobody hears.</summary>
    private static float measureSeam(Wave wave)
    {
        // Divides the jump at the seam by the root mean square of 958 steps, 479 at each end. A
        // jump of 0.02 among steps of 0.01 gives about 2. The wave needs at least 480 samples, and
        // 1e-5 guards against silent ends.
        var samples = wave.Samples;
        var seam = samples[0] - samples[^1];
        double sum = 0;
        for (var i = 1; i < 480; i++)
            sum += Math.Pow(samples[i] - samples[i - 1], 2) + Math.Pow(samples[^i] - samples[^(i + 1)], 2);
        return Math.Abs(seam) / (MathF.Sqrt((float)(sum / 958)) + 1e-5f);
    }

    private static float[] interleave(Wave[] channels)
    {
        var samples = new float[channels[0].Length * channels.Length];
        // Frame by frame: in stereo, sample 5 is channel 1 of frame 2. The channels must be
        // equally long.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = channels[i % channels.Length].Samples[i / channels.Length];
        return samples;
    }

    private static Wave[] decode(byte[] bytes)
    {
        var file = new OpusFile(bytes);
        var samples = new short[file.Frames * file.Channels];
        file.decode(samples);
        return [.. Enumerable.Range(0, file.Channels).Select(channel =>
            new Wave([.. Enumerable.Range(0, file.Frames).Select(i => samples[i * file.Channels + channel] / 32768f)]))];
    }

    /// <summary>
    /// Computed by hand because string.GetHashCode differs from run to run. Overflow simply wraps.
    /// A renamed recipe gets another seed, and so other random details.
    /// </summary>
    private static int findSeed(string name, int variation)
    {
        var seed = variation * 7919 + 17;
        foreach (var letter in name)
            seed = unchecked(seed * 31 + letter);
        return seed;
    }

    /// <summary>
    /// Covers what the encoder is given: bitrate, loop flag and samples. The 16 hex digits are the
    /// first 8 bytes of the digest.
    /// </summary>
    private static string findHash(Wave[] channels, SoundRecipe recipe)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes($"{recipe.Kind.Bitrate} {recipe.IsLoop}"));
        foreach (var channel in channels)
            hash.AppendData(MemoryMarshal.AsBytes<float>(channel.Samples));
        return Convert.ToHexStringLower(hash.GetHashAndReset())[..16];
    }

    /// <summary>
    /// A sound without a stamp yields null here, which equals no stamp, so it is built.
    /// </summary>
    private bool isCurrent(SoundRecipe recipe, string file) =>
        File.Exists(Path.Combine(targetFolder, file + ".opus")) && stamps.GetValueOrDefault(file) == findStamp(recipe);

    /// <summary>Stands for all source text that a sound is made from: recipes borrow from each other, so all of them count, and the tools.</summary>
    private string findStamp(SoundRecipe recipe)
    {
        var sourceFolder = Path.Combine(root, "tools/Studio/Sound");
        // Music is stamped with its own folder, so editing an effect's recipe does not rebuild the
        // music, while a change in the shared folders rebuilds both.
        var recipes = recipe.Kind == SoundKind.Music || recipe.Kind == SoundKind.BattleMusic ? "Music" : "Recipes";
        IEnumerable<string> files =
        [
            .. Directory.GetFiles(sourceFolder),
            .. Directory.GetFiles(Path.Combine(sourceFolder, "Synth")),
            .. Directory.GetFiles(Path.Combine(sourceFolder, recipes)),
        ];
        var text = new StringBuilder();
        // GetFiles promises no order; without sorting, the same sources could give different
        // stamps.
        foreach (var file in files.Order(StringComparer.Ordinal))
            text.Append(File.ReadAllText(file));
        return Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text.ToString())))[..16];
    }

    private void readStamps()
    {
        if (!File.Exists(stampFile))
            return;
        // A line that is not exactly a name and a stamp is passed over, and its sound is built
        // again.
        foreach (var line in File.ReadAllLines(stampFile))
            if (line.Split(' ') is [var file, var stamp])
                stamps[file] = stamp;
    }

    private void removeForgotten(SoundBook book)
    {
        // Also catches surplus variations: a recipe cut from 3 to 2 loses its file ending in -3.
        HashSet<string> known = [.. book.Recipes.SelectMany(recipe => recipe.FileNames)];
        foreach (var file in Directory.GetFiles(targetFolder, "*.opus"))
            if (!known.Contains(Path.GetFileNameWithoutExtension(file)))
                File.Delete(file);
    }
}
