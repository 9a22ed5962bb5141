using System.Buffers;
using System.Buffers.Binary;
using System.Text;
using Concentus;
using Concentus.Enums;

namespace Redoubt.Engine;

/// <summary>
/// A compressed sound in the usual `.opus` form (Opus packets in Ogg pages), which ordinary players open too.
/// Its length is exact to the frame, so a loop closes without a gap.
/// </summary>
public sealed class OpusFile
{
    public const int SampleRate = 48000;
    private const int HeadSize = 19;
    // The first page holds nothing but the head.
    private const int HeadPageSize = 28 + HeadSize;
    private const int PacketFrames = 960;
    private const int LongestPacketFrames = 5760;
    // The encoder hears so much of the loop's end first that it treats the start like what follows the end. Less would click.
    private const int LoopPreRoll = 19200;

    private readonly OggPackets packets;
    private readonly int preSkip;
    private readonly short gain;

    static OpusFile()
    {
        // A codec library that happens to be installed would write other bytes.
        OpusCodecFactory.AttemptToUseNativeLibrary = false;
    }

    /// <summary>Reads the container. Throws <see cref="InvalidDataException"/> with the reason when it is no sound file.</summary>
    public OpusFile(ReadOnlySpan<byte> file)
    {
        packets = OggPages.readPackets(file, out var lastGranule);
        if (packets.Count < 3) throw new InvalidDataException("not an Opus sound");
        (Channels, Frames) = readHead(packets[0], lastGranule);
        preSkip = BinaryPrimitives.ReadUInt16LittleEndian(packets[0][10..]);
        gain = BinaryPrimitives.ReadInt16LittleEndian(packets[0][16..]);
    }

    public int Channels { get; }

    /// <summary>The length in samples of one channel.</summary>
    public int Frames { get; }

    /// <summary>Reads no more of the file than its first and its last page.</summary>
    public static (int Channels, int Frames) readLength(string path)
    {
        using var file = File.OpenHandle(path);
        var size = RandomAccess.GetLength(file);
        Span<byte> head = stackalloc byte[HeadPageSize];
        head = head[..RandomAccess.Read(file, head, 0)];
        var buffer = ArrayPool<byte>.Shared.Rent(OggPages.LargestPage);
        try
        {
            ReadOnlySpan<byte> tail = buffer.AsSpan(0, RandomAccess.Read(file, buffer, Math.Max(0, size - buffer.Length)));
            var lastPage = tail.LastIndexOf("OggS"u8);
            if (lastPage < 0 || OggPages.readPackets(head, out _) is not { Count: > 0 } first) throw new InvalidDataException("not an Opus sound");
            OggPages.readPackets(tail[lastPage..], out var lastGranule);
            return readHead(first[0], lastGranule);
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    /// <summary>The comment that the writer stored under a key, or none.</summary>
    public string? readComment(string key)
    {
        var tags = packets[1];
        var at = 8;
        at += 4 + BinaryPrimitives.ReadInt32LittleEndian(tags[at..]);
        var count = BinaryPrimitives.ReadInt32LittleEndian(tags[at..]);
        at += 4;
        for (var i = 0; i < count; i++)
        {
            var size = BinaryPrimitives.ReadInt32LittleEndian(tags[at..]);
            var comment = Encoding.UTF8.GetString(tags.Slice(at + 4, size));
            if (comment.StartsWith(key + "=", StringComparison.Ordinal)) return comment[(key.Length + 1)..];
            at += 4 + size;
        }
        return null;
    }

    /// <summary>
    /// Decodes everything into interleaved samples; <paramref name="onProgress"/> hears after each packet
    /// how many frames are ready.
    /// </summary>
    public void decode(short[] samples, Action<int>? onProgress = null)
    {
        var decoder = OpusCodecFactory.CreateDecoder(SampleRate, Channels);
        decoder.Gain = gain;
        var packetSamples = new short[LongestPacketFrames * Channels];
        var skip = preSkip;
        var done = 0;
        for (var i = 2; i < packets.Count && done < Frames; i++)
        {
            var frames = decoder.Decode(packets[i], packetSamples, LongestPacketFrames, false);
            var skipped = Math.Min(skip, frames);
            skip -= skipped;
            var used = Math.Min(frames - skipped, Frames - done);
            Array.Copy(packetSamples, skipped * Channels, samples, done * Channels, used * Channels);
            done += used;
            onProgress?.Invoke(done);
        }
    }

    /// <summary>Compresses interleaved samples of one or two channels. A loop closes seamlessly when played in a circle.</summary>
    public static byte[] encode(ReadOnlySpan<float> samples, int channels, int bitrate, bool loop, string comment)
    {
        var length = samples.Length / channels;
        var encoder = OpusCodecFactory.CreateEncoder(SampleRate, channels, OpusApplication.OPUS_APPLICATION_AUDIO);
        encoder.Bitrate = bitrate;
        encoder.Complexity = 10;
        encoder.UseVBR = true;
        encoder.SignalType = OpusSignal.OPUS_SIGNAL_MUSIC;
        // One mode throughout: switching between them is audible in short sounds.
        encoder.ForceMode = OpusMode.MODE_CELT_ONLY;

        var preRoll = loop ? LoopPreRoll : 0;
        var skip = preRoll + encoder.Lookahead;
        var packetCount = (skip + length + PacketFrames - 1) / PacketFrames;
        var input = new float[PacketFrames * channels];
        var output = new byte[4000];
        var packets = new List<byte[]>(packetCount);
        for (var packet = 0; packet < packetCount; packet++)
        {
            for (var i = 0; i < PacketFrames; i++)
            {
                var frame = packet * PacketFrames + i - preRoll;
                if (loop)
                    frame = (frame % length + length) % length;
                for (var channel = 0; channel < channels; channel++)
                    input[i * channels + channel] = frame < length ? samples[frame * channels + channel] : 0;
            }
            var size = encoder.Encode(input, PacketFrames, output, output.Length);
            packets.Add(output[..size]);
        }
        return write(packets, channels, skip, length, comment);
    }

    private static (int Channels, int Frames) readHead(ReadOnlySpan<byte> head, long lastGranule)
    {
        if (head.Length < HeadSize || !head.StartsWith("OpusHead"u8)) throw new InvalidDataException("not an Opus sound");
        if (head[9] is not (1 or 2) and var channels)
            throw new InvalidDataException($"{channels} channels, only one or two can be played");
        var frames = lastGranule - BinaryPrimitives.ReadUInt16LittleEndian(head[10..]);
        if (frames is <= 0 or > int.MaxValue / 2) throw new InvalidDataException($"a length of {frames} frames");
        return (head[9], (int)frames);
    }

    private static byte[] write(List<byte[]> packets, int channels, int skip, int length, string comment)
    {
        var file = new MemoryStream();
        OggPages.writePage(file, [buildHead(channels, skip)], 0, 0, true, false);
        OggPages.writePage(file, [buildTags(comment)], 0, 1, false, false);
        var page = new List<byte[]>();
        var segments = 0;
        var number = 2;
        for (var i = 0; i < packets.Count; i++)
        {
            page.Add(packets[i]);
            segments += OggPages.segmentCount(packets[i]);
            var isLast = i == packets.Count - 1;
            if (!isLast && page.Count < 50 && OggPages.fits(segments + OggPages.segmentCount(packets[i + 1])))
                continue;
            var granule = isLast ? skip + length : (i + 1L) * PacketFrames;
            OggPages.writePage(file, page, granule, number++, false, isLast);
            page.Clear();
            segments = 0;
        }
        return file.ToArray();
    }

    private static byte[] buildHead(int channels, int skip)
    {
        var head = new byte[19];
        "OpusHead"u8.CopyTo(head);
        head[8] = 1;
        head[9] = (byte)channels;
        BinaryPrimitives.WriteUInt16LittleEndian(head.AsSpan(10), (ushort)skip);
        BinaryPrimitives.WriteInt32LittleEndian(head.AsSpan(12), SampleRate);
        return head;
    }

    private static byte[] buildTags(string comment)
    {
        var tags = new MemoryStream();
        using var writer = new BinaryWriter(tags);
        writer.Write("OpusTags"u8);
        writer.Write(7);
        writer.Write("Redoubt"u8);
        writer.Write(comment.Length > 0 ? 1 : 0);
        if (comment.Length > 0)
        {
            var text = Encoding.UTF8.GetBytes(comment);
            writer.Write(text.Length);
            writer.Write(text);
        }
        return tags.ToArray();
    }
}
