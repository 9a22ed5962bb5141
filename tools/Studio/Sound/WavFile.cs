/*
 * Writes one wave per channel as 16-bit PCM: a 44-byte RIFF header, then interleaved samples.
 */
namespace Redoubt.Studio.Sound;

internal static class WavFile
{
    public static void write(string path, Wave[] channels)
    {
        using var writer = new BinaryWriter(File.Create(path));
        var size = channels[0].Length * channels.Length * 2;
        writer.Write("RIFF"u8);
        // Counts what follows this field: 44 header bytes less the first 8, plus the data.
        writer.Write(36 + size);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)channels.Length);
        writer.Write(Wave.Rate);
        writer.Write(Wave.Rate * channels.Length * 2);
        writer.Write((short)(channels.Length * 2));
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(size);
        // The first channel sets the frame count, so no other may be shorter.
        for (var i = 0; i < channels[0].Length; i++)
            foreach (var channel in channels)
                writer.Write((short)MathF.Round(Math.Clamp(channel.Samples[i], -1, 1) * short.MaxValue));
    }
}
