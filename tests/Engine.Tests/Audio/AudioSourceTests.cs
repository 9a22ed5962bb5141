/*
 * Checks how AudioSource components steer the shared AudioSystem.Mixer: loudness and direction as
 * heard by a listener, playing while game time stands still, and stopping when switched off. The
 * tests change the scene, run frames where the change has to reach the mixer, and read the end of
 * a mixed block.
 */
using System.Numerics;

namespace Redoubt.Engine.Tests;

public sealed class AudioSourceTests : EngineTest
{
    [Fact]
    public void distanceAndDirectionShapeASpatialSound()
    {
        var mixer = AudioSystem.Mixer;
        (mixer.IsHeard, mixer.WaitsForClips) = (true, true);
        var ear = new SceneObject("ear");
        ear.add<AudioListener>();
        var source = createSource();
        source.SpatialBlend = 1;
        source.VolumeByDistance = Curve.linear((4, 1), (6, 0.5f));
        source.Loop = true;
        source.Transform.Position = new Vector3(0, 0, 2);
        source.play();
        var (near, other) = mix();
        // At distance 2 the curve still holds its first value, 1, and a source straight ahead
        // reaches both ears alike.
        Assert.Equal(0.5f, near, 3);
        Assert.Equal(near, other, 3);

        source.pause();
        runFrames();
        source.resume();
        source.Transform.Position = new Vector3(10, 0, 0);
        runFrames();
        var (left, right) = mix();
        // Beyond distance 6 the curve stays at 0.5, which makes 0.25 of the clip's 0.5; the
        // direction then favours the right ear.
        Assert.InRange(right, 0.25f, 0.36f);
        Assert.InRange(left, 0.01f, 0.1f);

        ear.Active = false;
        runFrames();
        // Without an active listener neither distance nor direction counts.
        Assert.Equal(0.5f, mix().Left, 3);
        ear.Active = true;

        source.SpatialBlend = 0;
        runFrames();
        Assert.Equal(0.5f, mix().Left, 3);
    }

    [Fact]
    public void framesKeepTheTimeAndSwitchingOffStops()
    {
        var source = createSource();
        source.play();
        Time.TimeScale = 0;
        runFrames(25);
        // Sound keeps real time: 25 frames make half a second although the game's time stands
        // still.
        Assert.Equal(0.5f, source.PlayPosition, 2);
        source.Enabled = false;
        Assert.False(source.IsPlaying);
        source.play();
        Assert.False(source.IsPlaying);

        source.Enabled = true;
        source.play();
        source.SceneObject.Active = false;
        Assert.False(source.IsPlaying);
    }

    private static AudioSource createSource()
    {
        var source = new SceneObject("source").add<AudioSource>();
        source.Clip = AudioClip.fromSamples("constant", Enumerable.Repeat(0.5f, AudioClip.SampleRate).ToArray());
        return source;
    }

    private static (float Left, float Right) mix()
    {
        var output = new float[2048];
        AudioSystem.Mixer.mix(output);
        // The last frame is taken, when changes of volume within the block have run their course.
        return (output[^2], output[^1]);
    }
}
