using Redoubt.Engine;

namespace Redoubt;

/// <summary>Runs a colour of a material through a gradient. Each effect needs one of its own.</summary>
public sealed class ColourChanger
{
    private int? colorID;
    private Material? material;

    public string shaderColorPropertyName = "_Color";

    /// <summary>The first colour shows at once and stays for so long.</summary>
    public float initialDelay;

    public Gradient colorGradient = new(Colour.White, Colour.White);

    public float transitionTime = 1;

    private int ColorID => colorID ??= ShaderProperty.idOf(shaderColorPropertyName);

    public Tween apply(Material material, Action? onComplete)
    {
        this.material = material;
        show(0);
        return Tweens.to(this, static _ => 0f, static (changer, fraction) => changer.show(fraction), 1, transitionTime)
            .withEase(Ease.Linear)
            .withDelay(initialDelay)
            .onComplete(onComplete);
    }

    private void show(float fraction) => material!.setColour(ColorID, colorGradient.evaluate(fraction));
}
