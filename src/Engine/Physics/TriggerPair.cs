namespace Redoubt.Engine;

/// <summary>Two colliders that touch or are near it, at least one of them a trigger. The first is the older one.</summary>
internal sealed class TriggerPair
{
    private int firstLife;
    private int secondLife;
    private int firstIndex;
    private int secondIndex;

    public Collider First { get; private set; } = null!;

    public Collider Second { get; private set; } = null!;

    /// <summary>Who has been told of the other's entry, and so is owed its exit.</summary>
    public bool IsFirstTold { get; set; }

    public bool IsSecondTold { get; set; }

    /// <summary>Whether the two are known to touch.</summary>
    public bool IsTold => IsFirstTold || IsSecondTold;

    public int LastTest { get; set; }

    /// <summary>How far apart, or how deep in each other, the two were at the last test.</summary>
    public float Gap { get; set; }

    public bool IsFirstPresent => First.Life == firstLife;

    public bool IsSecondPresent => Second.Life == secondLife;

    public static int compare(TriggerPair a, TriggerPair b)
    {
        var byFirst = a.First.Id.CompareTo(b.First.Id);
        return byFirst != 0 ? byFirst : a.Second.Id.CompareTo(b.Second.Id);
    }

    public void join(Collider a, Collider b)
    {
        (First, Second) = a.Id < b.Id ? (a, b) : (b, a);
        (firstLife, secondLife) = (First.Life, Second.Life);
        (firstIndex, secondIndex) = (First.Pairs.Count, Second.Pairs.Count);
        First.Pairs.Add(this);
        Second.Pairs.Add(this);
        IsFirstTold = IsSecondTold = false;
        LastTest = 0;
    }

    public void part()
    {
        takeOut(First, firstIndex);
        takeOut(Second, secondIndex);
    }

    public void clear() => First = Second = null!;

    public Collider partnerOf(Collider collider) => collider == First ? Second : First;

    private static void takeOut(Collider collider, int index)
    {
        var pairs = collider.Pairs;
        var last = pairs[^1];
        pairs[index] = last;
        if (last.First == collider) last.firstIndex = index;
        else last.secondIndex = index;
        pairs.RemoveAt(pairs.Count - 1);
    }
}
