using Redoubt.Engine;

namespace Redoubt;

/// <summary>Lays a pulsing skin over a target, for as long as the effect isn't released or ended by its owner.</summary>
public sealed class ShieldEffect : MaterialReplacementEffect<MaterialReplacementEffectController>
{
    private static readonly int dissolveAmountID = ShaderProperty.idOf("_DissolveAmount");

    private readonly Action beginAction;
    private readonly Action executeFadeAction;
    private SceneObject? target;
    private Tween delayTween;
    private Tween pulseTween;
    private Tween colourTween;
    private ColourChanger? colourChanger;
    private float dissolveAmount;
    private float lastTargetAlpha;

    /// <summary>Seconds from one end of the range to the other.</summary>
    public float alphaChangeTime = 1.5f;

    /// <summary>How much of the skin is dissolved at the two ends of the pulse.</summary>
    public Range alphaRange;

    public float delay;

    /// <summary>The skin's colour over the first half pulse.</summary>
    public Gradient? baseColorTint;

    public ShieldEffect()
    {
        beginAction = begin;
        executeFadeAction = executeFade;
    }

    public override void apply(SceneObject target)
    {
        stop();
        this.target = target;
        if (delay > 0) delayTween = Tweens.after(delay, beginAction).boundTo(this);
        else begin();
    }

    public override void addNewRenderer(Renderer renderer)
    {
        base.addNewRenderer(renderer);
        if (IsApplied) setDissolveAmount(dissolveAmount);
    }

    public override void endEffect()
    {
        stop();
        base.endEffect();
    }

    public override void onRelease()
    {
        base.onRelease();
        target = null;
    }

    protected override void applyReplacementMaterial()
    {
        base.applyReplacementMaterial();
        setDissolveAmount(alphaRange.Min);
        executeFade();
    }

    // The unit's own material stays as it is: others share it.
    protected override void cover(Renderer renderer, Material? original, Material replacement)
    {
        if (renderer is SpriteRenderer sprite)
        {
            sprite.Enabled = true;
            if (sprite.Alpha == 0) sprite.Alpha = 1;
        }

        if (createCopyOfSourceMaterial) replacement.takeMaskOf(renderer.SharedMaterial);
        renderer.SecondMaterial = replacement;
    }

    protected override void uncover(Renderer renderer, Material? original, Material replacement)
    {
        if (renderer.SecondMaterial == replacement) renderer.SecondMaterial = null;
    }

    private void begin()
    {
        if (!target.exists()) return;
        base.apply(target);
        if (MaterialReplacements.IsEmpty)
        {
            logError("No materials specified - cannot apply effect");
            return;
        }

        if (baseColorTint is null) return;
        colourChanger ??= new() { colorGradient = baseColorTint, transitionTime = alphaChangeTime };
        colourTween = colourChanger.apply(MaterialReplacements[0].ReplacementMaterial!, null);
    }

    private void executeFade()
    {
        lastTargetAlpha = lastTargetAlpha == alphaRange.Min ? alphaRange.Max : alphaRange.Min;
        pulseTween = Tweens
            .to(this, static effect => effect.dissolveAmount, static (effect, amount) => effect.setDissolveAmount(amount),
                lastTargetAlpha, alphaChangeTime)
            .onComplete(executeFadeAction);
    }

    private void setDissolveAmount(float amount)
    {
        dissolveAmount = amount;
        setValue(dissolveAmountID, amount);
    }

    private void stop()
    {
        delayTween.kill();
        pulseTween.kill();
        colourTween.kill();
    }
}
