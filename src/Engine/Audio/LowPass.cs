namespace Redoubt.Engine;

/// <summary>A low-pass of 12 dB an octave whose frequency may change while it runs.</summary>
internal struct LowPass
{
    private float first;
    private float second;

    public float filter(float input, in Setting setting)
    {
        var band = (input - second) * setting.A2 + first * setting.A1;
        var low = second + first * setting.A2 + (input - second) * setting.A3;
        first = 2 * band - first;
        second = 2 * low - second;
        return low;
    }

    /// <summary>The filter's factors for one frequency.</summary>
    public readonly struct Setting
    {
        public readonly float A1;
        public readonly float A2;
        public readonly float A3;

        public Setting(float cutOff)
        {
            var g = MathF.Tan(MathF.PI * Math.Min(cutOff, AudioClip.SampleRate * 0.45f) / AudioClip.SampleRate);
            A1 = 1 / (1 + g * (g + MathF.Sqrt(2)));
            A2 = g * A1;
            A3 = g * A2;
        }
    }
}
