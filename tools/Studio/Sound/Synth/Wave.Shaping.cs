namespace Redoubt.Studio.Sound;

public sealed partial class Wave
{
    /// <summary>Presses the wave against a soft ceiling: thicker and louder. Level the wave first.</summary>
    public Wave drive(float amount)
    {
        var scale = 1 / MathF.Tanh(amount);
        for (var i = 0; i < Length; i++)
            Samples[i] = MathF.Tanh(Samples[i] * amount) * scale;
        return this;
    }

    /// <summary>Adds the reflections of a place around it.</summary>
    public Wave room(Room room, float wet)
    {
        var (left, right) = room.reflect(this);
        return mix(left, wet * 0.7f).mix(right, wet * 0.7f);
    }
}
