using Redoubt.Engine;

namespace Redoubt;

/// <summary>Fades its image out once and switches the object off: a curtain that opens.</summary>
public sealed class FadeOutImageOnStart : EnhancedBehaviour
{
    public Colour startColour = Colour.Black;
    public float fadeTime = 0.2f;
    public float fadeDelay = 1;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        var image = getComponent<Image>()!;
        image.Colour = startColour;
        image.fadeTo(0, fadeTime).withDelay(fadeDelay).onComplete(() => SceneObject.Active = false);
    }
}
