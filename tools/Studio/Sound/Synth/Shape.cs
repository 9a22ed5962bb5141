namespace Redoubt.Studio.Sound;

/// <summary>A value that changes over time: a pitch, a loudness, a filter's frequency.</summary>
public delegate float Shape(float seconds);

public static class Shapes
{
    public static Shape constant(float value) => _ => value;

    /// <summary>Straight lines through points of time and value.</summary>
    public static Shape line(params (float Time, float Value)[] points) => seconds =>
    {
        if (seconds <= points[0].Time)
            return points[0].Value;
        for (var i = 1; i < points.Length; i++)
        {
            if (seconds >= points[i].Time)
                continue;
            var share = (seconds - points[i - 1].Time) / (points[i].Time - points[i - 1].Time);
            return float.Lerp(points[i - 1].Value, points[i].Value, share);
        }
        return points[^1].Value;
    };

    /// <summary>Like <see cref="line"/>, but even in octaves or decibels; values must be above 0.</summary>
    public static Shape glide(params (float Time, float Value)[] points)
    {
        var logarithm = line([.. points.Select(point => (point.Time, MathF.Log(point.Value)))]);
        return seconds => MathF.Exp(logarithm(seconds));
    }

    /// <summary>From one value toward another, fast at first: the way struck and blown things settle.</summary>
    public static Shape settle(float from, float to, float time) => seconds => to + (from - to) * MathF.Exp(-seconds / time);

    /// <summary>Rises within the attack, then dies away; <paramref name="decay"/> is the time to a third.</summary>
    public static Shape hit(float attack, float decay) => seconds =>
        seconds < attack ? seconds / attack : MathF.Exp(-(seconds - attack) / decay);

    /// <summary>Swells and fades like a hill over the given time.</summary>
    public static Shape swell(float length, float peakAt = 0.5f) => seconds =>
    {
        var share = Math.Clamp(seconds / length, 0, 1);
        var bent = share < peakAt ? share / peakAt : (1 - share) / (1 - peakAt);
        return bent * bent * (3 - 2 * bent);
    };

    public static Shape times(this Shape shape, Shape other) => seconds => shape(seconds) * other(seconds);

    public static Shape times(this Shape shape, float factor) => seconds => shape(seconds) * factor;

    /// <summary>Trembles around the shape's value; depth 0.1 = up to a tenth.</summary>
    public static Shape tremble(this Shape shape, float rate, float depth, float phase = 0) => seconds =>
        shape(seconds) * (1 + depth * MathF.Sin((seconds * rate + phase) * MathF.Tau));

    /// <summary>Wanders around the shape's value without a pattern.</summary>
    public static Shape wander(this Shape shape, float rate, float depth, Dice dice)
    {
        float[] steps = [.. Enumerable.Range(0, 256).Select(_ => dice.between(-1, 1))];
        return seconds =>
        {
            var at = seconds * rate;
            var step = (int)at;
            var share = at - step;
            share = share * share * (3 - 2 * share);
            return shape(seconds) * (1 + depth * float.Lerp(steps[step % 256], steps[(step + 1) % 256], share));
        };
    }
}
