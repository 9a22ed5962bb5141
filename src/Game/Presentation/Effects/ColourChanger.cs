using Redoubt.Engine;

namespace Redoubt;

/// <summary>Runs a colour of a material through a gradient. Each effect needs one of its own.</summary>
public sealed class ColourChanger
{
    private Material? material;

    public Gradient colorGradient = new(Colour.White, Colour.White);

    public float transitionTime = 1;

    public Tween apply(Material material, Action? onComplete)
    {
        this.material = material;
        show(0);
        return Tweens.to(this, static _ => 0f, static (changer, fraction) => changer.show(fraction), 1, transitionTime)
            .withEase(Ease.Linear)
            .onComplete(onComplete);
    }

    private void show(float fraction) => material!.setColour(ShaderProperty.Colour, colorGradient.evaluate(fraction));
}
