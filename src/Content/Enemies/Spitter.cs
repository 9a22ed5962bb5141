using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Enemies
{
    public static readonly EnemyKind Spitter = new("Spitter", () => new()
    {
        Code = "P",
        Text = "Spits acid over a wall. Stay out of the way and keep something between you.",
        DatabaseEntry = 2003,
        Health = 420,
        Credits = 11,
        Speed = 0.75f,
        Gap = 1.6f,
        Length = 3,
        Damage = 26,
        SecondsPerAttack = 1.7f,
        AttackSounds = Sounds.AcidSpit,
        Spit = Acid,
        Mouth = Art.Spitter.Mouth,
        Look = new(Art.Spitter.Walk, Art.Spitter.Attack, Art.Spitter.Death)
        {
            DeathCries = Sounds.AlienDeathLarge,
            WalkingSpeed = 0.618f,
        },
    });

    public static readonly Template Acid = Template.define("Enemies/Acid", ball =>
    {
        var body = ball.addShot(Art.Effects.Drop, 0.24f, new(0.62f, 1, 0.3f), Streaks.Slime, new(0.45f, 0.8f, 0.2f, 0.85f));
        ball.add<SfxAudioSourceController>();
        ball.add<TrialShell>(shell =>
        {
            shell.particleSystemRenderersToDisableOnImpact.Add(body);
            shell.Radius = 0.5f;
            shell.VictimLayer = GlobalLayers.playerTowerUnit;
            shell.Impact = BattleEffects.AcidSplashes;
            shell.Splash = BattleEffects.BulletHitsFlesh;
            shell.impactAudioClipList = Sounds.AcidHit;
        });
    });
}
