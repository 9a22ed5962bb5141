/*
 * Builds a page for trying out the mixer: a plate of buttons that each play a short clip, and a
 * plate with one looping piece of music whose source follows buttons and sliders. Each button has
 * an AudioSource of its own, so its pan and playing state stay apart from the others. The sliders
 * write straight to the music source, its position or the master group. The listener sits on the
 * camera, which is never moved here, so distance and direction come from moving the music source.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>What the mixer can do, to be heard and changed.</summary>
internal static class SoundSection
{
    /// <summary>
    /// The slider for distance and both distance curves end here, so a change stretches them
    /// together.
    /// </summary>
    private const float Farthest = 20;
    private const float LabelWidth = 250;
    private const float Row = 64;

    public static void build()
    {
        var camera = new SceneObject("Camera");
        camera.add<Camera>(view => view.Background = Colour.parse("#141A1F"));
        camera.add<AudioListener>();
        var canvas = Style.addCanvas("Sound").SceneObject;
        addShortSounds(canvas.addPlate(24, 6, 620, 520, 18).SceneObject);
        addMusic(canvas.addPlate(660, 6, 1236, 520, 18).SceneObject);
    }

    private static void addShortSounds(SceneObject plate)
    {
        plate.addText("Sounds", Lettering.Heading, 20, 14, 400, 40);
        var y = 74f;
        // Rows appear in the order of the calls, as each call moves y on by 64: 74, 138, 202 and
        // so on. The source is returned so that the caller can set or watch it.
        AudioSource addRow(string name, Action<AudioSource> play)
        {
            var source = new SceneObject(name).add<AudioSource>();
            plate.addTextButton(name, 20, y, 280, 54, () => play(source));
            y += Row;
            return source;
        }

        addRow("Button", source => playOne(source, [Sounds.Click]));
        addRow("Shot, one of four", source => playOne(source, Sounds.MachineGunShot));
        addRow("Explosion", source => playOne(source, Sounds.ShellExplosion));
        // Set once is enough: playOne changes only the clip, so the pan stays for every press.
        addRow("From the left", source => playOne(source, Sounds.AlienDeathLarge)).StereoPan = -1;
        addRow("From the right", source => playOne(source, Sounds.AlienDeathLarge)).StereoPan = 1;
        var late = addRow("In a second", source => playOne(source, [Sounds.Notification], delay: 1));
        // By now y is already one row further, so a row is taken off to stand beside the last
        // button: 458 - 64 = 394.
        var state = plate.addText("", Lettering.Sentence, 320, y - Row, 280, 54, Palette.Amber);
        state.SceneObject.add<Moving>(moving => moving.Step = _ => state.Text = late.IsPlaying ? "Asked for or playing" : "");
    }

    private static void addMusic(SceneObject plate)
    {
        plate.addText("A loop, near or far", Lettering.Heading, 20, 14, 600, 40);
        var source = new SceneObject("Music").add<AudioSource>(music =>
        {
            music.Clip = Sounds.BattleMusic[0];
            music.Loop = true;
            music.SpatialBlend = 1;
            // Halfway, at a distance of 10, the volume is 0.55. It ends at 0.1, so the music can
            // still be heard at the far end.
            music.VolumeByDistance = Curve.linear((0, 1), (Farthest, 0.1f));
        });
        // Falls mostly in the first half, to 0.1 at a distance of 10, and then only to 0.02 at 20.
        source.SceneObject.add<AudioLowPassFilter>(filter =>
            filter.CutOffByDistance = Curve.linear((0, 1), (Farthest / 2, 0.1f), (Farthest, 0.02f)));

        plate.addTextButton("Play", 20, 74, 150, 54, () => source.play());
        plate.addTextButton("Pause", 182, 74, 150, 54, source.pause);
        plate.addTextButton("Resume", 344, 74, 150, 54, source.resume);
        plate.addTextButton("Stop", 506, 74, 150, 54, source.stop);
        var place = plate.addText("", Lettering.LargeNumber, 680, 74, 300, 54, Palette.Amber);
        place.SceneObject.add<Moving>(moving => moving.Step = _ => place.set($"{source.PlayPosition:0.0} s"));

        var y = 74f + Row * 1.25f;
        void addRow(string name, float value, Action<float> change)
        {
            plate.addText(name, Lettering.Sentence, 20, y, LabelWidth, 46);
            plate.addSlider(LabelWidth + 20, y, 600, value, change);
            y += Row;
        }

        addRow("Volume", 1, value => source.Volume = value);
        // Equal ways on the slider are equal musical steps: 0 gives half the pitch, 0.5 the normal
        // one, 1 the double.
        addRow("Pitch", 0.5f, value => source.Pitch = MathF.Pow(4, value - 0.5f));
        // Only Z changes here and only X in the next row, so neither slider undoes the other.
        addRow("Distance, dulls the sound", 0, value =>
            source.Transform.Position = source.Transform.Position with { Z = value * Farthest });
        addRow("Left to right", 0.5f, value => source.Transform.Position = source.Transform.Position with { X = (value - 0.5f) * 10 });
        // At 1 the master is at 0 decibels. At 0 it is at half of SilentDecibels, not all the way
        // down.
        addRow("All sounds, in decibels", 1, value => AudioSystem.Mixer.Master.Volume = AudioGroup.SilentDecibels * (1 - value) / 2);
    }

    private static void playOne(AudioSource source, AudioClip[] clips, float delay = 0)
    {
        // The upper bound is exclusive, so each clip can be drawn. The array must not be empty, or
        // the index fails.
        source.Clip = clips[Random.Shared.Next(clips.Length)];
        source.play(delay);
    }
}
