using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The moment of bad reception with which a battle appears, and with which it is lost.</summary>
internal static class Interference
{
    private const float RiseTime = 0.15f;
    private const float Length = 0.85f;

    /// <summary>More would be a flash in the player's face.</summary>
    private const float Strength = 0.33f;

    private static readonly AnimatorGraph graph = createGraph();

    /// <param name="camera">Its picture is disturbed whenever its <see cref="SimpleAnimationController"/> plays.</param>
    public static void addInterference(this SceneObject camera)
    {
        camera.add<Animator>(animator => (animator.Graph, animator.IsRealTime, animator.Enabled) = (graph, true, false));
        camera.add<SimpleAnimationController>();
    }

    private static AnimatorGraph createGraph()
    {
        var clip = new AnimationClip("Noise", Length).value<Camera>("", static camera => camera.Noise, show,
            Curve.smooth((0, 0), (RiseTime, Strength), (Length, 0)));
        var graph = new AnimatorGraph("Interference").withTrigger("play");
        var clear = graph.addState("Clear");
        var noise = graph.addState("Noise", clip).with(new SimpleStateMachineEventDispatcher());
        clear.to(noise).when("play");
        noise.to(clear).atClipEnd();
        return graph;
    }

    /// <summary>Players who don't like it only wait as long.</summary>
    private static void show(Camera camera, float noise) => camera.Noise = DisplaySettings.Current.HasInterference ? noise : 0;
}
