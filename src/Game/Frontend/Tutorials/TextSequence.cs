using Redoubt.Engine;

namespace Redoubt;

/// <summary>Types its texts on one label, one after the other, whenever it is switched on.</summary>
public sealed class TextSequence : EnhancedBehaviour
{
    public TextLabel uIText = null!;
    public List<TextSequenceDesc> textSequence = [];

    /// <summary>Heard with each letter.</summary>
    public Audio? typingAudio;

    public float initialDelay = 2;
    public float delayInSecondsBetweenAutomaticText;

    /// <summary>Goes away when the last text has had its time.</summary>
    public bool disableOnComplete;

    protected override void onEnabled()
    {
        base.onEnabled();
        startRoutine(displayTextSequence());
    }

    protected override void onDisabled()
    {
        base.onDisabled();
        stopAllRoutines();
    }

    private IEnumerator<Wait?> displayTextSequence()
    {
        uIText.Text = "";
        if (initialDelay > 0) yield return Yielders.getWaitScaled(initialDelay);
        foreach (var text in textSequence)
        {
            uIText.Text = text.Text;
            for (var visible = 1; visible <= uIText.CharacterCount; visible++)
            {
                uIText.VisibleCharacters = visible;
                typingAudio?.playRandom(SceneObject);
                yield return Yielders.getWaitScaled(text.typeTimePerCharacter);
            }

            yield return Yielders.getWaitScaled(delayInSecondsBetweenAutomaticText);
        }

        if (disableOnComplete) SceneObject.Active = false;
    }
}
