using Redoubt.Engine;

namespace Redoubt;

/// <summary>The command centre's health in percent, with pictures that empty and change their colour with it.</summary>
public sealed class HUDHealth : HUDHealthVisualisation
{
    private TextLabel? percentageText;

    public Colour FullHealthColour { get; set; } = Colour.White;

    public Colour HalfHealthColour { get; set; } = Colour.White;

    public Colour ZeroHealthColour { get; set; } = Colour.White;

    /// <summary>Each is filled as far as there is health.</summary>
    public Image[] Gauges { get; set; } = [];

    /// <summary>Shows what has been lost.</summary>
    public Image? Loss { get; set; }

    public override void setHealthFraction(float health)
    {
        health = Math.Clamp(health, 0, 1);
        var colour = health > 0.5f
            ? Colour.lerp(HalfHealthColour, FullHealthColour, (health - 0.5f) * 2)
            : Colour.lerp(ZeroHealthColour, HalfHealthColour, health * 2);
        foreach (var gauge in Gauges) (gauge.Colour, gauge.FillAmount) = (colour, health);
        Loss?.FillAmount = 1 - health;
        percentageText ??= SceneObject.getComponentInChildren<TextLabel>(includeInactive: true);
        percentageText?.set($"{(int)MathF.Round(health * 100)}%");
    }
}
