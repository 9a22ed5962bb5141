using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Towers
{
    public static readonly TowerFamily Artillery = new("Artillery", () => new()
    {
        Entry = TacticalDatabase.Artillery1,
        Price = 120,
        Health = 80,
        Damage = 34,
        Cycle = 1 / 0.45f,
        Range = new(1.6f, 6),
        Reach = 0.95f,
        TurnSpeed = 70,
        FireSounds = Sounds.ArtilleryShot,
        FiringTime = 0.45f,
        Shell = Shell,
        Muzzle = Art.Artillery1.Muzzle,
        Look = new(Art.Artillery1.Turret, Art.Artillery1.Fire, Art.Artillery1.Unpack, Art.Artillery1.Pack),
    });

    public static readonly Template Shell = Template.define("Towers/Shell", ball =>
    {
        var body = ball.addShot(Art.Effects.Glow, 0.55f, new(1, 0.8f, 0.5f), Streaks.Smoke, new(0.9f, 0.8f, 0.7f, 0.7f));
        ball.add<SfxAudioSourceController>();
        ball.add<TrialShell>(shell =>
        {
            shell.particleSystemRenderersToDisableOnImpact.Add(body);
            shell.Impact = BattleEffects.ShellExplodes;
            shell.impactAudioClipList = Sounds.ShellExplosion;
        });
    });
}
