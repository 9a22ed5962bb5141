/*
 * Checks that sound survives the way into an Opus file and back, that loops close smoothly, that
 * unreadable files still give a short clip, and that sample memory is used again. Tones from
 * createTone are encoded, put into a temporary folder by write and loaded through AudioClip;
 * findError then measures the loss. Each write replaces the same file, and Dispose deletes the
 * folder.
 */
namespace Redoubt.Engine.Tests;

public sealed class AudioClipTests : EngineTest
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public override void Dispose()
    {
        Directory.Delete(folder, true);
        base.Dispose();
    }

    /// <summary>
    /// Opus packets at 48 kHz hold multiples of 120 frames. Neither 1000 nor 70001 is one, so the
    /// exact length can't come from counting packets.
    /// </summary>
    [Theory]
    [InlineData(1, 1000)]
    [InlineData(1, 70001)]
    [InlineData(2, 48000)]
    public void aFileKeepsLengthAndSound(int channels, int frames)
    {
        var samples = createTone(channels, frames, 440);
        var clip = AudioClip.fromFile(write(OpusFile.encode(samples, channels, 96000, false, "KEY=value")));
        // Length and channels must be known before load, which brings in the samples.
        Assert.Equal(frames, clip.Frames);
        Assert.Equal(channels, clip.Channels);
        clip.load();
        Assert.InRange(findError(samples, clip.Samples!), 0, 0.05);
        clip.unload();
        Assert.Null(clip.Samples);
        clip.load();
        Assert.InRange(findError(samples, clip.Samples!), 0, 0.05);
        Assert.Equal("value", new OpusFile(File.ReadAllBytes(Path.Combine(folder, "sound.opus"))).readComment("KEY"));
    }

    [Fact]
    public void aLoopClosesWithoutAStep()
    {
        // 300 whole waves, so that the end leads straight back to the start.
        var samples = createTone(1, 48000, 300);
        var clip = AudioClip.fromFile(write(OpusFile.encode(samples, 1, 96000, true, "")));
        clip.load();
        short[] decoded = clip.Samples!;
        // The step across the seam, from the last sample to the first, is measured against the
        // largest step between neighbours within the sound, with a tenth to spare.
        var largestInside = Enumerable.Range(1, 2000).Max(i => Math.Abs(decoded[i] - decoded[i - 1]));
        Assert.InRange(Math.Abs(decoded[0] - decoded[^1]), 0, largestInside * 1.1);
        // The start is compared by itself, as an error there would hardly show in the whole; 200
        // frames are a little more than one wave of 160.
        Assert.InRange(findError(samples[..200], decoded[..200]), 0, 0.05);
    }

    [Fact]
    public void aMissingOrBrokenFileIsNamedOnceAndBeeps()
    {
        var file = OpusFile.encode(createTone(1, 9600, 440), 1, 64000, false, "");
        byte[] damaged = [.. file];
        damaged[file.Length / 2] ^= 0x55;
        // In turn: no file at all, an empty one, one far too short, one that lacks its end, and
        // one of full length with a changed byte in the middle.
        foreach (var content in (byte[]?[])[null, [], [1, 2, 3], file[..^10], damaged])
        {
            var path = content is null ? Path.Combine(folder, "missing.opus") : write(content);
            var clip = AudioClip.fromFile(path);
            Assert.InRange(clip.Length, 0.1f, 0.5f);
            clip.load();
            Assert.Contains(path, Assert.Single(Logged));
            // Emptied so that Assert.Single counts one message for each file, covering both
            // fromFile and load.
            Logged.Clear();
        }
    }

    [Fact]
    public void piecesOfMusicTakeTheirMemoryInTurns()
    {
        const int minute = 60 * AudioClip.SampleRate * 2;
        var first = SampleMemory.take(minute);
        first[7] = 1;
        SampleMemory.giveBack(first);
        var second = SampleMemory.take(minute - 100);
        // The smaller request gets the same array, so an array may be longer than was asked for,
        // and what its last user left in it must be cleared.
        Assert.Same(first, second);
        Assert.Equal(0, second[7]);
    }

    private static float[] createTone(int channels, int frames, float frequency)
    {
        var samples = new float[frames * channels];
        // The whole-number division i / channels gives the frame. The second channel is shifted by
        // one radian, so that swapped or merged channels would show as an error.
        for (var i = 0; i < samples.Length; i++)
            samples[i] = 0.5f * MathF.Sin(i / channels * MathF.Tau * frequency / AudioClip.SampleRate + i % channels);
        return samples;
    }

    /// <summary>The root mean square of the difference, as a share of the sound's own.</summary>
    private static double findError(float[] expected, short[] actual)
    {
        // actual must be at least as long as expected, and expected must not be silent, since its
        // own strength is the divisor.
        double error = 0;
        double whole = 0;
        for (var i = 0; i < expected.Length; i++)
        {
            error += Math.Pow(expected[i] - actual[i] / 32768.0, 2);
            whole += expected[i] * expected[i];
        }
        return Math.Sqrt(error / whole);
    }

    private string write(byte[] content)
    {
        var path = Path.Combine(folder, "sound.opus");
        File.WriteAllBytes(path, content);
        return path;
    }
}
