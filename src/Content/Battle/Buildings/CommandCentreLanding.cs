/*
 * Lets a picture of the command centre sink from the sky at the start of the level and then swaps
 * it for the real building. add assembles everything on a sleeping object and wakes it; waking
 * registers land with the level start, and land moves the picture, fades in the shadow, raises
 * dust and makes the swap. The real building waits under the inactive site, so its components
 * don't take part before the landing is over.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The command centre comes down when the battle begins, and only takes part in it when it stands.</summary>
internal sealed class CommandCentreLanding : EnhancedBehaviour
{
    private const float FallTime = 2;
    /// <summary>
    /// Where the fall begins, in units above the site; the camera's upper limit is set to the same
    /// height.
    /// </summary>
    private const float Height = 11;

    /// <summary>So much of the time is left when the engines reach the ground.</summary>
    private const float DustBegins = 0.25f;

    private SceneObject site = null!;
    private Transform body = null!;
    private SpriteRenderer shadow = null!;
    private SceneObject dust = null!;

    public static void add(Vector2 place)
    {
        // Created inactive so that build has filled all the fields before onFirstActivated can
        // run.
        var landing = new SceneObject("Landing", active: false);
        landing.Transform.Position = BattleGround.at(place);
        landing.add<SfxAudioSourceController>();
        landing.add<DropSequenceCameraController>(view => view.cameraMaxYTarget = landing.Transform.Position.Y + Height);
        landing.add<CommandCentreLanding>(drop => drop.build(landing));
        landing.Active = true;
    }

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        SceneManager.Instance.OnLevelStartCallback.add(() => startRoutine(land()));
    }

    private void build(SceneObject landing)
    {
        // The holder has to be inactive before the building is placed in it, or the building would
        // wake at once.
        site = landing.addChild("Site", holder => holder.Active = false);
        Buildings.CommandCentre.place(site);
        // Lies on the site from the beginning but with alpha 0, and darkens as the body comes
        // nearer.
        shadow = landing.addChild("Shadow").add<SpriteRenderer>(renderer =>
            (renderer.Sprite, renderer.SortingLayerId, renderer.Alpha) = (Art.CommandCentre.Level1.First.Shadow, GlobalSortingsLayers.behindDefault, 0));
        body = landing.addChild("Body", holder =>
        {
            holder.Active = false;
            holder.add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingLayerId) = (Art.CommandCentre.Level1.First, GlobalSortingsLayers.inFrontOfDefault));
            foreach (var side in new[] { -0.9f, 0.9f })
                holder.addChild("Engine", engine =>
                {
                    engine.Transform.LocalPosition = new(side, -0.5f, 0.1f);
                    engine.addBrakingJet(1.6f);
                });
        }).Transform;
        dust = landing.addChild("Dust", holder =>
        {
            holder.Active = false;
            holder.Transform.LocalRotation = BattleGround.Rotation;
            holder.addDust(4, new Colour(0.72f, 0.67f, 0.57f, 0.8f)).getComponent<ParticleRenderer>()!.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault;
        });
    }

    /// <summary>
    /// Runs as a routine, one step a frame, and adds up scaled frame times, so the fall keeps pace
    /// with the game's clock.
    /// </summary>
    private IEnumerator<Wait?> land()
    {
        getRequiredComponent<DropSequenceCameraController>().resize();
        body.SceneObject.Active = true;
        for (var time = 0f; time < FallTime; time += TimeManager.DeltaTime)
        {
            // Its engines brake it all the way down.
            var left = 1 - time / FallTime;
            // Squaring the time left makes the fall fast at first and gentle at the end: 11 units
            // up at the start, 2.75 after 1 second, about 0.69 after 1.5 seconds, when the dust
            // begins.
            body.LocalPosition = new(0, Height * left * left, 0);
            shadow.Alpha = 1 - left;
            if (left < DustBegins) dust.Active = true;
            yield return null;
        }

        // No yield stands between hiding the picture and waking the site, so there is no frame
        // without a command centre. The dust is left on and isn't cut off by the swap.
        body.SceneObject.Active = shadow.SceneObject.Active = false;
        site.Active = true;
        new Audio { audioClipList = Sounds.WallLocked, audioPlayBackChannel = AudioChannel.SoundFx }.playRandom(SceneObject);
    }
}
