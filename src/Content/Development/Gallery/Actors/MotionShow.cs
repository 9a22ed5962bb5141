/*
 * Builds two exhibits on a given spot. The turret's Animator runs a graph whose clips set the
 * parameters that its own transitions wait for, so it cycles without outside input, while a Moving
 * component turns it. A StateLabel hook on each state writes the state's name and sets off the
 * muzzle flash. The dots need no component of their own, since a tween moves each one.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>A turning turret run by a state machine, and dots moved by tweens.</summary>
internal static class MotionShow
{
    private static readonly Ease[] eases = [Ease.Linear, Ease.OutQuad, Ease.InOutCubic, Ease.OutBack, Ease.OutElastic, Ease.OutBounce];

    /// <summary>
    /// One graph serves all turrets, so nothing that belongs to a single turret may be kept in it.
    /// </summary>
    private static readonly AnimatorGraph turretGraph = createTurretGraph();

    public static void addAnimator(SceneObject spot) => spot.addChild("Turret", turret =>
    {
        face(turret);
        turret.add<SpriteRenderer>();
        // Added before Side, because StateLabel takes the first TextRenderer it finds below the
        // turret.
        turret.addChild("State", state =>
        {
            state.Transform.LocalPosition = new(0, 1.1f, 0);
            state.add<TextRenderer>(text => (text.Style, text.Colour) = (Lettering.Sentence with { FontSize = 0.2f }, Palette.Amber));
        });
        turret.addMuzzleFlash(0.5f);
        var animator = turret.add<Animator>(player => player.Graph = turretGraph);
        // A full turn takes 18 seconds.
        turret.add<Moving>(moving => moving.Step = time => animator.Angle = time * 20 % 360);
        var side = turret.addChild("Side", child => child.Transform.LocalPosition = new(0.9f, 1.1f, 0)).add<TextRenderer>(text =>
            (text.Style, text.Colour) = (Lettering.Sentence with { FontSize = 0.2f }, Palette.LightGrey));
        turret.add<AnimatorDrivenAttributes>(shown =>
        {
            shown.directions = Art.MachineGun1.Turret.Facings;
            shown.OnAnimationRotationChangeCallback.add(angle => side.Text = $"{angle}°");
        });
    });

    public static void addTweens(SceneObject spot)
    {
        for (var i = 0; i < eases.Length; i++)
        {
            var ease = eases[i];
            spot.addChild(ease.ToString(), dot =>
            {
                face(dot);
                // Six rows from 0.9 down to -0.9; a seventh ease would land at -1.26.
                dot.Transform.LocalPosition = new(-1, 0, 0.9f - i * 0.36f);
                dot.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.Colour) = (Art.Effects.Drop, Palette.Amber));
                dot.Transform.moveLocalXTo(1, 1.2f).withEase(ease).withLoops(0, turnsBack: true);
            });
        }
    }

    /// <summary>
    /// Sets the world rotation, not the local one, which cancels any turn of the spot.
    /// </summary>
    private static void face(SceneObject child) => child.Transform.Rotation = Quaternion.Identity;

    private static AnimatorGraph createTurretGraph()
    {
        // With deployed true from the start, Packed can be left at once the first time; later it
        // waits for its own call at 0.7.
        var graph = new AnimatorGraph("Turret").withBool("deployed", true).withTrigger("fire");
        var packed = graph.addState("Packed", hold(Art.MachineGun1.Unpack, 0.8f).call(0.7f, a => a.setBool("deployed", true)));
        var unpacking = graph.addState("Unpacking", play(Art.MachineGun1.Unpack));
        var ready = graph.addState("Ready", play(Art.MachineGun1.Turret, 0.6f).call(0.5f, a => a.setTrigger("fire")));
        var firing = graph.addState("Firing", play(Art.MachineGun1.Fire, 1.2f).call(1, a => a.setBool("deployed", false)));
        var packing = graph.addState("Packing", play(Art.MachineGun1.Pack));
        packed.to(unpacking).when("deployed");
        unpacking.to(ready).atClipEnd();
        ready.to(firing).when("fire");
        // The clip clears deployed before its end, and the second condition lets it play out
        // before packing starts.
        firing.to(packing).whenNot("deployed").atClipEnd();
        packing.to(packed).atClipEnd();
        // The hook has no fields, so all states can share it.
        var label = new StateLabel();
        foreach (var state in graph.States) state.with(label);
        return graph;
    }

    /// <summary>
    /// Zero seconds means the sheet's own duration.
    /// </summary>
    private static AnimationClip play(SpriteSheet sheet, float seconds = 0) =>
        new AnimationClip(sheet.Name, seconds > 0 ? seconds : sheet.Duration).sprites("", sheet);

    /// <summary>
    /// One key with the first sprite, so the picture stands still for the whole clip.
    /// </summary>
    private static AnimationClip hold(SpriteSheet sheet, float seconds) =>
        new AnimationClip("Hold", seconds).sprites("", (0, sheet.First));

    private sealed class StateLabel : AnimatorStateHook
    {
        public override void onEnter(Animator animator, AnimatorState state)
        {
            animator.SceneObject.getComponentInChildren<TextRenderer>(includeInactive: false)!.Text = state.Name;
            // The name must match the one given in createTurretGraph, as must the child's name
            // below that of the flash.
            if (state.Name != "Firing") return;
            foreach (var child in animator.SceneObject.Children)
                if (child.Name == "Muzzle flash") playAll(child);
        }

        private static void playAll(SceneObject flash)
        {
            // Placed anew at each shot, before the parts play; parts without a particle system are
            // skipped.
            flash.Transform.LocalPosition = new(0.1f, -0.32f, 0);
            flash.Transform.LocalRotation = Rotations.look(-Vector3.UnitY, Vector3.UnitZ);
            foreach (var part in flash.Children) part.getComponent<ParticleSystem>()?.play();
        }
    }
}
