namespace Redoubt.Engine;

/// <summary>
/// Packets one behind the other in one array: a piece of music has ten thousand, and as objects of their own they would hold the
/// game up at the next collection.
/// </summary>
internal sealed class OggPackets(int mostBytes)
{
    private readonly byte[] bytes = new byte[mostBytes];
    private readonly List<int> ends = [];
    private int written;

    public int Count => ends.Count;

    public ReadOnlySpan<byte> this[int index] => bytes.AsSpan((index == 0 ? 0 : ends[index - 1])..ends[index]);

    public void write(ReadOnlySpan<byte> part)
    {
        part.CopyTo(bytes.AsSpan(written));
        written += part.Length;
    }

    /// <summary>What comes next belongs to the next packet.</summary>
    public void endPacket() => ends.Add(written);
}
