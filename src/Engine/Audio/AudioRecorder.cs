/*
 * Pulls sound from the mixer for each stretch of time passed to write, and stores it as 16-bit
 * stereo. The constructor leaves room for the header, which Dispose fills in once the length is
 * known, so the file is complete only after Dispose.
 */
namespace Redoubt.Engine;

/// <summary>Takes the place of the sound device: writes what a player would hear to a WAV file, by the frame's time.</summary>
internal sealed class AudioRecorder : IDisposable
{
    private const int HeaderSize = 44;
    private const int BytesPerFrame = 4;
    private readonly AudioMixer mixer;
    private readonly BinaryWriter file;
    private readonly float[] buffer = new float[AudioMixer.BlockFrames * 2];
    /// <summary>
    /// Carries the fraction over to the next call: at 48000 frames a second, 1/144 second writes
    /// 333 and keeps a third.
    /// </summary>
    private double unwrittenFrames;

    public AudioRecorder(AudioMixer mixer, string path)
    {
        this.mixer = mixer;
        file = new BinaryWriter(File.Create(path));
        file.Seek(HeaderSize, SeekOrigin.Begin);
        (mixer.IsHeard, mixer.WaitsForClips) = (true, true);
    }

    public void write(double seconds)
    {
        unwrittenFrames += seconds * AudioClip.SampleRate;
        while (unwrittenFrames >= 1)
        {
            var part = buffer.AsSpan(0, Math.Min((int)unwrittenFrames * 2, buffer.Length));
            mixer.mix(part);
            // Without the clamp, samples beyond full scale would not fit into 16 bits.
            foreach (var sample in part) file.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
            unwrittenFrames -= part.Length / 2;
        }
    }

    public void Dispose()
    {
        var size = (int)file.BaseStream.Length - HeaderSize;
        file.Seek(0, SeekOrigin.Begin);
        file.Write("RIFF"u8);
        // RIFF counts what follows its first eight bytes: 36 bytes of header and the samples.
        file.Write(HeaderSize - 8 + size);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        // Plain PCM, followed by channels, frame rate, bytes per second, bytes per frame and bits
        // per sample.
        file.Write((short)1);
        file.Write((short)2);
        file.Write(AudioClip.SampleRate);
        file.Write(AudioClip.SampleRate * BytesPerFrame);
        file.Write((short)BytesPerFrame);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(size);
        file.Dispose();
        (mixer.IsHeard, mixer.WaitsForClips) = (false, false);
    }
}
