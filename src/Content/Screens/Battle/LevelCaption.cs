/*
 * Prepares the opening of a level as a Sequencer that is returned inactive, for the caller to
 * extend and start. Its steps give the player the camera and then, in a mission, switch on a
 * caption that types the level's name and the mission's number and mode. The caption's canvas is
 * built in either case and stays hidden until that step.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>How a mission begins: the player gets the view, and reads for a moment where he is.</summary>
internal static class LevelCaption
{
    /// <summary>Below menus, and below the button for the first wave.</summary>
    private const int Order = -2;

    /// <summary>
    /// Per character, so a line of 20 takes about one second.
    /// </summary>
    private const float TypingTime = 0.05f;
    private const float TypingVolume = 0.4f;

    public static Sequencer build(Level level, CameraManager camera)
    {
        var canvas = BattleInterface.addCanvas("Caption", GlobalLayers.UI, Order);
        canvas.Active = false;
        // Bright roads may lie behind it.
        var ground = canvas.addPainting(PanelPainting.translucent(12), 0, 0, 620, 64).at(Place.Bottom, 0, 150);
        // Touches go through to the battle, as the player already controls the camera while the
        // caption is up.
        ground.WantsTouches = false;
        var text = ground.SceneObject.addText("", Lettering.Title, 0, 0, 0, 0, Palette.Bone, TextAlign.Centre);
        text.Rectangle.stretch();
        ground.SceneObject.add<UiAudioSourceController>(sound => sound.Volume = TypingVolume);
        ground.SceneObject.add<TextSequence>(caption =>
        {
            caption.typingAudio = new() { audioClipList = Sounds.Typing, audioPlayBackChannel = AudioChannel.UI };
            (caption.uIText, caption.initialDelay, caption.delayInSecondsBetweenAutomaticText) = (text, 0.6f, 1.6f);
            caption.disableOnComplete = true;
            // The second line gets its values as functions, so they can be read when the line is
            // needed and not while the level is being built.
            caption.textSequence =
            [
                new(level.Name) { typeTimePerCharacter = TypingTime },
                new("Mission {0}  |  {1}", () => $"{level.Number}", () => $"{DifficultyManager.Instance.MissionMode}")
                {
                    typeTimePerCharacter = TypingTime,
                },
            ];
        });

        var intro = new SceneObject("Intro", active: false).add<Sequencer>();
        intro.then(() => camera.enableCameraControls(true));
        if (level.IsMission) intro.then(() => canvas.Active = true);
        return intro;
    }
}
