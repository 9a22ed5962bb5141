/*
 * Assembles a TrialEnemy from EnemyValues by adding components and children one after the other.
 * The look goes before the unit and the target, because it brings the sprite renderer that a flyer
 * needs at once. Corpse is a template of its own, for the body that remains.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Makes an enemy out of its values.</summary>
internal static class EnemyBuilder
{
    private const float TurnSpeed = 200;

    /// <summary>Whose body reaches higher has a wide health bar.</summary>
    private const float LargeTop = 0.8f;

    /// <summary>
    /// Body and shadow share the layer behind the units, so the body needs the higher order to be
    /// drawn over its shadow.
    /// </summary>
    public static readonly Template Corpse = Template.define("Enemies/Corpse", corpse =>
    {
        var body = corpse.addChild("Body").add<SpriteRenderer>(renderer =>
        {
            renderer.SortingLayerId = GlobalSortingsLayers.behindDefault;
            renderer.SortingOrder = 2;
        });
        var shadow = corpse.addChild("Shadow").add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.behindDefault);
        shadow.SceneObject.add<BodyShadow>(follower => follower.body = body);
        corpse.add<Corpse>(dead => (dead.Body, dead.Shadow) = (body, shadow));
        // The body stays for 3 seconds, then fades over 2.
        corpse.add<FadeOutSpriteOnEnable>(fade => (fade.fadeDelay, fade.fadeTime) = (3, 2));
    });

    public static void build(SceneObject enemy, EnemyValues values)
    {
        enemy.Layer = GlobalLayers.enemyUnit;
        enemy.add<SphereCollider>(body => body.Radius = 0.3f);
        enemy.add<UpdateManager>();
        values.Look.addTo(enemy);
        // Anything above zero makes a flyer, with the sorting layer of the air; the same number
        // lifts the picture.
        var altitude = values.Look.Altitude;
        if (altitude > 0) enemy.getComponent<SpriteRenderer>()!.SortingLayerId = GlobalSortingsLayers.air;
        enemy.add<TrialEnemy>(unit =>
        {
            unit.Flies = altitude > 0;
            unit.Speed = values.Speed;
            unit.MaxTurnSpeed = TurnSpeed;
            unit.lengthForPassingObstructions = values.Length;
            unit.renderingHeightOffset = altitude;
        });
        enemy.fitReticle();
        enemy.add<TrialEnemyTarget>(target =>
        {
            target.baseHealth = values.Health;
            target.deathAudio = values.Look.createDeathAudio();
            // The bar sits 0.08 above the top of the body. Dividing by the cosine makes up for the
            // tilt: at 60 degrees the offset would double.
            target.healthBarTemplateInstance = new(HealthBars.Alien)
            {
                // The ground's upward direction leans away from the viewer.
                PositionOffset = new(0, (values.Look.Top + 0.08f) / MathF.Cos(BattleGround.Tilt * MathF.PI / 180), 0),
                Scale = new(values.Look.Top > LargeTop ? HealthBars.Large : 1, 1, 1),
            };
            target.targetTransform = enemy.addChild("Aim", aim => aim.Transform.LocalPosition = new(0, values.Look.Middle, 0)).Transform;
        });
        enemy.add<TrialEnemyStates>();
        enemy.addChild("Bite", bite =>
        {
            // Places the bite at the mouth's height alone; the weapon gets the whole of Mouth
            // below, with the parts to the side and front.
            bite.Transform.LocalPosition = BattleGround.at(default, values.Mouth.Y);
            bite.add<EnemyAudioSourceController>();
            bite.add<TrialBite>(weapon =>
            {
                weapon.damageByArmourClass = Damage.toAll(values.Damage);
                weapon.fireAudioClips = values.AttackSounds;
                weapon.Spit = values.Spit;
                weapon.Mouth = values.Mouth;
                weapon.SecondsPerBite = values.SecondsPerAttack;
                weapon.BlowAt = values.BlowAt;
            });
        });
    }
}
