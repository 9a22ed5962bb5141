namespace Redoubt.Studio.Packing;

/// <summary>Places rectangles into one page, each as low as it fits on the skyline of those before it.</summary>
public sealed class Shelf(int width, int height)
{
    private readonly List<(int X, int Y, int Width)> skyline = [(0, 0, width)];

    public int UsedHeight { get; private set; }

    public bool place(int w, int h, out int x, out int y)
    {
        var best = -1;
        x = y = 0;
        int lowest = int.MaxValue, waste = int.MaxValue;
        for (var i = 0; i < skyline.Count; i++)
        {
            if (!fits(i, w, h, out var top, out var lost)) continue;
            if (top + h > lowest || (top + h == lowest && lost >= waste)) continue;
            (best, lowest, waste) = (i, top + h, lost);
            (x, y) = (skyline[i].X, top);
        }
        if (best < 0) return false;
        raise(best, x, y + h, w);
        UsedHeight = Math.Max(UsedHeight, y + h);
        return true;
    }

    private bool fits(int index, int w, int h, out int top, out int lost)
    {
        top = lost = 0;
        if (skyline[index].X + w > width) return false;
        var left = w;
        for (var i = index; left > 0; i++)
        {
            top = Math.Max(top, skyline[i].Y);
            left -= skyline[i].Width;
        }
        left = w;
        for (var i = index; left > 0; i++)
        {
            lost += (top - skyline[i].Y) * Math.Min(left, skyline[i].Width);
            left -= skyline[i].Width;
        }
        return top + h <= height;
    }

    private void raise(int index, int x, int y, int w)
    {
        skyline.Insert(index, (x, y, w));
        int end = x + w, next = index + 1;
        while (next < skyline.Count && skyline[next].X < end)
        {
            var step = skyline[next];
            var covered = end - step.X;
            if (covered < step.Width)
            {
                skyline[next] = (end, step.Y, step.Width - covered);
                break;
            }
            skyline.RemoveAt(next);
        }
        for (var i = skyline.Count - 2; i >= 0; i--)
            if (skyline[i].Y == skyline[i + 1].Y)
            {
                skyline[i] = (skyline[i].X, skyline[i].Y, skyline[i].Width + skyline[i + 1].Width);
                skyline.RemoveAt(i + 1);
            }
    }
}
