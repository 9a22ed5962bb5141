using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Explosions that no projectile brings.</summary>
internal static class Blasts
{
    /// <summary>In front of the unit's picture.</summary>
    /// <param name="blast">Carries an <see cref="ImpactEffect"/>.</param>
    /// <param name="place">To the unit's right, up and front.</param>
    public static void explode(this CompRefEnhancedBehaviour unit, Template blast, Vector3 place)
    {
        var pool = ResourceManager.Instance;
        var instance = pool.loadInstance(blast, unit.Position + BattleGround.offset(place, 0) - Vector3.UnitZ, SceneManager.Instance.BaseRotation);
        var impact = instance.getComponent<ImpactEffect>()!;
        impact.onImpact();
        pool.release(instance, impact.Duration);
    }

    public static void play(this CompRefEnhancedBehaviour unit, params AudioClip[] clips) =>
        new Audio { audioClipList = clips, audioPlayBackChannel = AudioChannel.SoundFx }.playRandom(unit.SceneObject);
}
