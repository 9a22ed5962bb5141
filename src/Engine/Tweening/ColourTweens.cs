/*
 * Starts tweens of colour, opacity and material values through Tweens.to, which reads the start
 * value once the delay is over. The target handed over also becomes the owner whose destruction
 * ends the tween, if it can be destroyed. valueTo hands over closures instead, so its tween has no
 * owner until boundTo sets one.
 */
namespace Redoubt.Engine;

public static class ColourTweens
{
    public static Tween fadeTo(this SpriteRenderer renderer, float alpha, float duration) =>
        Tweens.to(renderer, static r => r.Alpha, static (r, value) => r.Alpha = value, alpha, duration);

    public static Tween colourTo(this Graphic graphic, Colour colour, float duration) =>
        Tweens.to(graphic, static g => g.Colour, static (g, value) => g.Colour = value, colour, duration);

    /// <summary>
    /// Each write takes the graphic's present colour and replaces only the alpha, so changes that
    /// others make to the hue meanwhile survive.
    /// </summary>
    public static Tween fadeTo(this Graphic graphic, float alpha, float duration) => Tweens.to(graphic,
        static g => g.Colour.A, static (g, value) => g.Colour = g.Colour.withAlpha(value), alpha, duration);

    public static Tween fadeTo(this CanvasGroup group, float alpha, float duration) =>
        Tweens.to(group, static g => g.Alpha, static (g, value) => g.Alpha = value, alpha, duration);

    public static Tween fadeTo(this Material material, float alpha, float duration) => Tweens.to(material,
        static m => m.getColour(ShaderProperty.Colour).A,
        static (m, value) => m.setColour(ShaderProperty.Colour, m.getColour(ShaderProperty.Colour).withAlpha(value)), alpha, duration);

    /// <summary>A named value of a material; ask <see cref="ShaderProperty"/> for the id.</summary>
    public static Tween valueTo(this Material material, int property, float value, float duration) =>
        Tweens.to(() => material.getFloat(property), now => material.setFloat(property, now), value, duration);
}
