/*
 * Splits an Ogg file into its packets and builds Ogg pages out of packets, both for OpusFile.
 * Reading goes page by page, checks each page's bounds and checksum before using its body, and
 * joins the segments into packets in one OggPackets. Writing lays out a page in memory and fills
 * in the checksum last, as it covers all other bytes. Both directions share one checksum table,
 * built once.
 */
using System.Buffers.Binary;

namespace Redoubt.Engine;

/// <summary>Reads and writes the Ogg container: packets cut into checked pages, one stream a file.</summary>
internal static class OggPages
{
    /// <summary>
    /// 27 + 255 + 255 × 255 = 65307 bytes. OpusFile.readLength takes this much from the file's end,
    /// so that a whole last page fits in.
    /// </summary>
    public const int LargestPage = HeaderSize + MaxSegments + MaxSegments * MaxSegments;
    private const int HeaderSize = 27;
    private const int MaxSegments = 255;
    private static readonly uint[] checksums = buildChecksums();

    /// <summary>All packets of the file in order, and the position (granule) that its last page names.</summary>
    public static OggPackets readPackets(ReadOnlySpan<byte> file, out long lastGranule)
    {
        var packets = new OggPackets(file.Length);
        lastGranule = 0;
        var at = 0;
        while (at < file.Length)
        {
            if (file.Length - at < HeaderSize || !file.Slice(at, 4).SequenceEqual("OggS"u8))
                throw new InvalidDataException($"no Ogg page at byte {at}");
            int segments = file[at + 26];
            var bodyStart = at + HeaderSize + segments;
            var bodySize = 0;
            // A segment table that runs past the end can't be sliced; the body then counts as
            // empty, and the check below reports the file as cut off.
            if (bodyStart <= file.Length)
                foreach (var size in file.Slice(at + HeaderSize, segments))
                    bodySize += size;
            var end = bodyStart + bodySize;
            if (end > file.Length)
                throw new InvalidDataException("the file is cut off");
            if (checksum(file[at..end]) != BinaryPrimitives.ReadUInt32LittleEndian(file[(at + 22)..]))
                throw new InvalidDataException($"damaged Ogg page at byte {at}");

            var granule = BinaryPrimitives.ReadInt64LittleEndian(file[(at + 6)..]);
            // A granule of −1 marks a page on which no packet ends, so the position before it
            // stays.
            if (granule >= 0)
                lastGranule = granule;
            var from = bodyStart;
            foreach (var size in file.Slice(at + HeaderSize, segments))
            {
                packets.write(file.Slice(from, size));
                from += size;
                // A segment of 255 bytes goes on in the next one, even across pages; a shorter
                // one, 0 included, ends the packet.
                if (size < MaxSegments) packets.endPacket();
            }
            at = end;
        }
        return packets;
    }

    /// <summary>Writes one page of whole packets.</summary>
    public static void writePage(Stream file, IReadOnlyList<byte[]> packets, long granule, int number, bool isFirst, bool isLast)
    {
        var page = new List<byte>();
        page.AddRange("OggS"u8);
        page.Add(0);
        page.Add((byte)((isFirst ? 2 : 0) | (isLast ? 4 : 0)));
        addNumber(page, (ulong)granule, 8);
        addNumber(page, 1, 4);
        addNumber(page, (ulong)number, 4);
        addNumber(page, 0, 4);
        // The count has one byte, so a sum above 255 would wrap; OpusFile.write asks fits before
        // it adds another sound packet.
        page.Add((byte)packets.Sum(segmentCount));
        foreach (var packet in packets)
        {
            // 600 bytes give 255, 255, 90, and 510 give 255, 255, 0: without the closing 0 the
            // reader would run on into the next packet.
            page.AddRange(Enumerable.Repeat((byte)255, packet.Length / 255));
            page.Add((byte)(packet.Length % 255));
        }
        foreach (var packet in packets)
            page.AddRange(packet);
        var bytes = page.ToArray();
        BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(22), checksum(bytes));
        file.Write(bytes);
    }

    /// <summary>How many of a page's 255 segments a packet takes.</summary>
    public static int segmentCount(byte[] packet) => packet.Length / 255 + 1;

    public static bool fits(int segments) => segments <= MaxSegments;

    private static void addNumber(List<byte> page, ulong value, int size)
    {
        for (var i = 0; i < size; i++)
            page.Add((byte)(value >> (8 * i)));
    }

    /// <summary>The page's checksum, with its own field counted as zero.</summary>
    private static uint checksum(ReadOnlySpan<byte> page)
    {
        uint sum = 0;
        for (var i = 0; i < page.Length; i++)
        {
            var value = i is >= 22 and < 26 ? 0u : page[i];
            sum = (sum << 8) ^ checksums[(sum >> 24) ^ value];
        }
        return sum;
    }

    /// <summary>
    /// Each entry holds what eight single-bit steps make of one top byte, so checksum needs one
    /// lookup a byte.
    /// </summary>
    private static uint[] buildChecksums()
    {
        var table = new uint[256];
        for (uint i = 0; i < table.Length; i++)
        {
            var value = i << 24;
            for (var bit = 0; bit < 8; bit++)
                value = (value << 1) ^ ((value & 0x80000000) != 0 ? 0x04c11db7u : 0);
            table[i] = value;
        }
        return table;
    }
}
