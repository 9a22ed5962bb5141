/*
 * Runs the dissolve and tint tweens for effects that swap a target's materials. apply stops what
 * is running, stores the target and hands over to begin, where a subclass replaces the materials,
 * sets the starting amount and starts the tweens. Release stops both tweens and forgets the
 * target.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Shows a target with a material of which a changing part is dissolved.</summary>
public abstract class DissolvingSkinEffect : MaterialReplacementEffect<MaterialReplacementEffectController>
{
    private static readonly int dissolveAmountID = ShaderProperty.idOf("_DissolveAmount");

    private Tween dissolveTween;
    private Tween colourTween;
    private ColourChanger? colourChanger;
    private float dissolveAmount;

    /// <summary>The colour of the material over the time that one change takes.</summary>
    public Gradient? baseColorTint;

    protected SceneObject? Target { get; private set; }

    protected float DissolveAmount
    {
        get => dissolveAmount;
        set
        {
            // The field is the tween's source for reading; the materials only receive the value.
            dissolveAmount = value;
            setValue(dissolveAmountID, value);
        }
    }

    public override void apply(SceneObject target)
    {
        stop();
        Target = target;
        begin();
    }

    public override void onRelease()
    {
        base.onRelease();
        stop();
        Target = null;
    }

    protected abstract void begin();

    /// <summary>
    /// Calls the base's apply, since this class's own would only lead back to begin. Target must be
    /// set.
    /// </summary>
    protected void replaceMaterials() => base.apply(Target!);

    /// <summary>
    /// The lambdas are static and get the effect passed in, so they capture nothing.
    /// </summary>
    protected void dissolveTo(float amount, float seconds, Action onComplete) =>
        dissolveTween = Tweens
            .to(this, static effect => effect.DissolveAmount, static (effect, value) => effect.DissolveAmount = value, amount, seconds)
            .onComplete(onComplete);

    protected void tint(float seconds)
    {
        if (baseColorTint is null) return;
        colourChanger ??= new() { colorGradient = baseColorTint, transitionTime = seconds };
        // Reads the first replacement, so replaceMaterials must have run and found a renderer.
        // Only that material is tinted.
        colourTween = colourChanger.apply(MaterialReplacements[0].ReplacementMaterial!, null);
    }

    protected void stop()
    {
        dissolveTween.kill();
        colourTween.kill();
    }
}
