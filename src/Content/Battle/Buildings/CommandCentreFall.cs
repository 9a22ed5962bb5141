using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// The command centre doesn't just turn into a ruin: its stores blow up one after the other, ever faster, there is a moment of
/// silence, and then it goes up as a whole. The rules know at once that it is lost; until the last blast its old picture stands
/// in front of the ruin.
/// </summary>
internal sealed class CommandCentreFall : CompRefEnhancedBehaviour
{
    /// <summary>Seconds from the loss to the last blast.</summary>
    public const float Struggle = 2.1f;

    /// <summary>Seconds from the loss until the player has seen the ruin.</summary>
    public const float Length = 5;

    /// <summary>Seconds without music before the last blast, and how long it takes to fade before that.</summary>
    private const float Silence = 0.8f, TimeToFallSilent = 0.4f;

    /// <summary>So long the last picture takes to vanish inside the fire.</summary>
    private const float TimeToGiveWay = 0.12f;

    private const float Trembling = 0.025f;

    /// <summary>To the building's right, up and front.</summary>
    private static readonly (float Second, Vector3 Place)[] stores =
    [
        (0, new(-0.9f, 0.5f, -0.6f)), (0.55f, new(1, 0.7f, 0.1f)), (0.95f, new(0.1f, 0.4f, -0.8f)), (1.2f, new(-0.7f, 1, 0.2f)),
        (1.4f, new(0.8f, 0.5f, -0.5f)), (1.55f, new(-0.2f, 1.1f, 0)),
    ];

    /// <summary>Wherever the player is looking.</summary>
    private readonly Audio blast = new() { audioClipList = Sounds.CommandCentreBlast, audioPlayBackChannel = AudioChannel.UI };

    private SpriteRenderer body = null!;

    /// <summary>Sleeps until it is needed.</summary>
    public SceneObject Standing { get; set; } = null!;

    protected override void onFirstActivated()
    {
        base.onFirstActivated();
        body = Standing.getComponent<SpriteRenderer>()!;
        getComponent<AttackableTarget>()!.registerOnTargetCanNoLongerBeAttackedCallback(_ => startRoutine(fall()));
    }

    private IEnumerator<Wait?> fall()
    {
        var stages = SceneObject.getComponentInChildren<CommandCentreSpriteDamageController>(includeInactive: false)!.spritesForDamage;
        body.Sprite = stages[^2];
        Standing.Active = true;
        this.play(Sounds.WreckTearing);
        startRoutine(silenceMusic());
        var next = 0;
        for (var time = 0f; time < Struggle; time += TimeManager.DeltaTime)
        {
            if (next < stores.Length && time >= stores[next].Second)
            {
                this.explode(BattleEffects.StoresExplode, stores[next++].Place);
                this.play(Sounds.ShellExplosion);
            }

            var random = GameRandom.Looks;
            Standing.Transform.LocalPosition = new Vector3(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f, -0.1f)
                * new Vector3(new Vector2(Trembling * next), 0.05f);
            yield return null;
        }

        this.explode(BattleEffects.CommandCentreExplodes, new(0, 0.3f, 0));
        blast.playRandom(SceneObject);
        yield return Yielders.getWaitScaled(TimeToGiveWay);
        Standing.Active = false;
    }

    private IEnumerator<Wait?> silenceMusic()
    {
        yield return Yielders.getWaitScaled(Struggle - Silence - TimeToFallSilent);
        InGameMusicManager.IfPresent?.fallSilent(TimeToFallSilent);
    }
}
