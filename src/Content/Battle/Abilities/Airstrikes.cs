/*
 * Sets up the airstrike: a bomber with its bombs, and the circle that shows where a bomb would
 * hurt. addTo gives both templates, the box around the flight paths and the height to a
 * BomberManager. The bomber hands its launcher to BomberUnit, and one animation graph drives body
 * and shadow together. StrikeAim loads Mark, and StrikeMark sizes it with getBlastRadius, so the
 * circle and the bomb have to follow the same base radius and research.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The bomber that the command centre can call for, its bomb, and the mark on the ground.</summary>
internal static class Airstrikes
{
    private const float Damage = 600;
    private const float BlastRadius = 2.2f;

    /// <summary>World units above the ground.</summary>
    private const float Height = 6;

    private static readonly AnimatorGraph flying = createGraph();

    /// <summary>
    /// Fill, rim, inner ring and cross are joined by max, so overlaps don't add up. Dividing by
    /// pixel, the change of distance from one screen pixel to the next, keeps edges and thin lines
    /// equally sharp at each zoom. The rim has 16 dashes, each filling 62% of its share, and turns
    /// by 0.08 of a circle per unit of time. The colour is already multiplied by alpha, and only
    /// the alpha of the tint counts.
    /// </summary>
    private static readonly Shader danger = new("Danger",
        """
        // Covers the middle of its texture's space out to a distance of 1.
        vec4 surface(vec4 texel, vec4 tint)
        {
            float far = length(texturePlace);
            float pixel = fwidth(far);
            float inside = clamp((1.0 - far) / pixel + 0.5, 0.0, 1.0);
            float turned = atan(texturePlace.x, texturePlace.y) / 6.2831853 + time * 0.08;
            float dash = step(fract(turned * 16.0), 0.62);
            float rim = smoothstep(0.93 - pixel, 0.93, far);
            float inner = clamp(1.6 - abs(far - 0.5) / pixel, 0.0, 1.0) * 0.5;
            vec2 away = abs(texturePlace);
            float cross = clamp(1.3 - min(away.x, away.y) / pixel, 0.0, 1.0) * step(max(away.x, away.y), 0.2);
            float alpha = max(0.10 + 0.22 * far * far, max(rim * (0.35 + 0.6 * dash), max(inner, cross * 0.9))) * inside;
            return vec4(vec3(1.0, 0.71, 0.28) * alpha, alpha) * tint.a;
        }
        """);

    private static readonly Material dangerMaterial = new(danger) { RenderQueue = 7 };

    private static readonly Template bomb = Template.define("Units/Bomber/Bomb", shot =>
    {
        // Starts from the base radius and lets the range upgrade act on it. getBlastRadius works
        // this out again for the mark, so change both together.
        var bomb = shot.addShell(Art.Munitions.Bomb, BlastRadius, BattleEffects.BombExplodes);
        bomb.doesRangeUpgradeApplyToBlastRadius = true;
    });

    public static readonly Template Bomber = Template.define("Units/Bomber", bomber =>
    {
        bomber.Layer = GlobalLayers.airSpace;
        bomber.add<SphereCollider>(body => body.IsTrigger = true);
        bomber.add<UpdateManager>();
        // createGraph addresses this child and Shadow by name; rename them in both places.
        bomber.addChild("Body").add<SpriteRenderer>(body =>
        {
            body.Sprite = Art.Bomber.Fly.First;
            body.SortingLayerId = GlobalSortingsLayers.air;
            // Over the drones, which share this layer and whose lamps have order 1.
            body.SortingOrder = 3;
        });
        bomber.addChild("Shadow", shadow =>
        {
            shadow.Transform.LocalPosition = findShadow();
            shadow.add<SpriteRenderer>(renderer => renderer.SortingLayerId = GlobalSortingsLayers.inFrontOfDefault);
        });
        var bombs = bomber.addChild("Bombs");
        bombs.add<SfxAudioSourceController>();
        var launcher = bombs.add<BallisticProjectileLauncher>(launcher =>
        {
            launcher.ProjectileTemplate = bomb;
            launcher.timeBetweenFiring = 1;
            // One value for each armour percentage: 50 gives 300.
            launcher.damageByArmourClass = [.. Towers.ShellPenetration.Select(percent => Damage * percent / 100)];
            launcher.fireAudioClips = Sounds.BombFalling;
        });
        bomber.add<Animator>(animator => animator.Graph = flying);
        bomber.add<UnitSingleAnimationManager>();
        bomber.add<SfxAudioSourceController>(sound => sound.SpatialBlend = 0.5f);
        bomber.add<DelayResourceRecyclingUntilAudioComplete>();
        bomber.add<BomberUnit>(unit => (unit.weapon, unit.bomberEngineSfx) = (launcher, Sounds.BomberEngine));
        bomber.add<BomberPrimaryStateManager>();
    });

    /// <summary>The circle on the ground in which a bomb hurts.</summary>
    public static readonly Template Mark = Template.define("Interface/Airstrike mark", mark =>
    {
        // The shader's circle has radius 1, so StrikeMark can use the blast radius itself as the
        // scale: 2.2 while the research multiplier is 1.
        mark.addChild("Circle", circle => RangeDisplay.addFlat(circle, dangerMaterial, RangeDisplay.createSquare()));
        mark.add<StrikeMark>();
    });

    public static void addTo(SceneObject managers, Collider airSpace) => managers.add<BomberManager>(manager =>
    {
        (manager.bomberTemplate, manager.targetMarkTemplate) = (Bomber, Mark);
        (manager.bomberPathBoundingBox, manager.height) = (airSpace, Height);
    });

    /// <summary>With research, as the bomb that falls there.</summary>
    public static float getBlastRadius() =>
        BlastRadius * PurchasedUpgradeManager.Instance.getWeaponRangeMultiplier(UnitClass.Bomber);

    /// <summary>On the ground, and as much farther from the sun as the bomber flies higher than its shadow was baked for.</summary>
    private static Vector3 findShadow()
    {
        var shadow = Art.Bomber.Fly.First.Shadow!;
        // The middle of the shadow's bounds is its offset at the baked altitude, and this offset
        // grows in step with height. The picture already holds one share of it, so only the rest
        // is added: with a baked altitude of 4, 6 / 4 - 1 = 0.5, half the offset again.
        var aside = (shadow.BoundsMin + shadow.BoundsMax) / 2 * (Height / Art.Bomber.Altitude.Y - 1);
        return new Vector3(aside, 0) - BattleGround.at(default, Height);
    }

    private static AnimatorGraph createGraph()
    {
        var fly = Art.Bomber.Fly;
        // Gathers the shadow of each facing's first frame into a sheet with the same facings, so
        // that one clip can turn both pictures alike. Each of these frames needs a shadow.
        var shadows = new SpriteSheet("Bomber's shadow", fly.Facings, 1, 1, false,
            [.. Enumerable.Range(0, fly.Facings).Select(facing => fly[facing, 0].Shadow!)]);
        var graph = new AnimatorGraph("Bomber");
        graph.addState("Flying", new AnimationClip("Fly", 1, loops: true).sprites("Body", fly).sprites("Shadow", shadows));
        return graph;
    }
}
