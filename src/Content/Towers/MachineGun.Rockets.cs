/*
 * Builds the rocket half of the rocket gun: the missile template, the tower unit and the rack that
 * is its second weapon. MachineGun.cs refers to both builders in its value sets.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

public static partial class Towers
{
    private static readonly Template rocket = Template.define("Towers/Rocket", shot =>
        shot.addMissile<TowerMissile>(Art.Munitions.Rocket, blastRadius: 0.8f, BattleEffects.RocketExplodes, rocket =>
        {
            (rocket.Speed, rocket.ScatterDistance) = (6.5f, 0.35f);
            rocket.flightAudioClip = Sounds.RocketFlight;
        }));

    /// <summary>
    /// The secondary state manager is added before the unit, for a tower with two weapons.
    /// </summary>
    private static TowerUnit addRocketTower(SceneObject tower, TowerLook look)
    {
        look.addTo(tower);
        tower.add<TowerUnitSecondaryStateManager>();
        return tower.add<MachineGunWithRocketsTowerUnit>();
    }

    /// <summary>The rockets leave as a fan.</summary>
    private static Weapon addRocketRack(SceneObject holder, TowerValues values)
    {
        var rack = holder.addChild("Rack", rack =>
        {
            rack.Transform.LocalPosition = BattleGround.at(default, -values.Muzzle.Y);
            rack.Transform.LocalRotation = BattleGround.Rotation;
            // Not one side after the other.
            foreach (var (column, row) in new[] { (-1, 1), (1, 1), (0, 1), (1, 0), (-1, 0), (0, 0) })
                rack.addChild("Place", place =>
                {
                    // The two rows lie evenly about the muzzle, at 0.09 below and 0.09 above it.
                    place.Transform.LocalPosition = new(column * 0.2f, values.Muzzle.Y - 0.09f + row * 0.18f, values.Muzzle.Z);
                    // Angles are in radians: the outer columns turn 0.85 to either side, the lower
                    // row pitches by -0.4 and the upper by -0.9.
                    place.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(column * 0.85f, -0.4f - row * 0.5f, 0);
                });
        });
        return holder.add<TowerMissileLauncher>(launcher =>
        {
            launcher.missileLaunchParent = rack.Transform;
            launcher.Projectile = rocket;
            // Cycle counts from volley to volley, so the time spent launching is taken off the
            // pause. It must stay shorter than Cycle.
            launcher.timeBetweenFiring = values.Cycle - TowerMissileLauncher.NumberOfMissilesToFire * TowerMissileLauncher.TimeBetweenMissiles;
        });
    }
}
