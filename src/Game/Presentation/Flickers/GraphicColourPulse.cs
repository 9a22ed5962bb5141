using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lets graphics light up in another colour now and then. Switched off, they have their own colour again.</summary>
public sealed class GraphicColourPulse : Flicker
{
    /// <summary>Otherwise only what is on the object itself.</summary>
    public bool includeChildGraphics = true;

    public Colour pulseColour = Colour.White;

    private readonly List<Graphic> graphics = [];
    private Colour originalColour;

    protected override bool IsEmpty => graphics.Count == 0;

    public override void initialise()
    {
        graphics.Clear();
        if (includeChildGraphics) SceneObject.getComponentsInChildren(graphics, includeInactive: false);
        else SceneObject.getComponents(graphics);
        if (graphics.Count > 0) originalColour = graphics[0].Colour;
        else logError("No graphics found");
    }

    protected override void startTweens(bool isAway, float duration)
    {
        foreach (var graphic in graphics)
            if (graphic.exists()) add(graphic.colourTo(isAway ? pulseColour : originalColour, duration));
    }

    protected override void stop()
    {
        base.stop();
        forgetChange();
        foreach (var graphic in graphics)
            if (graphic.exists()) graphic.Colour = originalColour;
    }
}
