/*
 * Tests effects that replace or cover a unit's materials, and whether the unit gets its own back
 * in whatever order they end. Dissolve and shade replace SharedMaterial, while shield and hit lie
 * in SecondMaterial and leave the first alone. The helper apply loads a bundle from the pool,
 * counts its completion in completions and doesn't release it automatically, so the tests choose
 * the moment when an effect lets go. The materials are static and shared by the tests, so effects
 * may only write to copies of them.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

public sealed class MaterialReplacementTests : UnitTest
{
    /// <summary>
    /// Both effects write this property: the dissolve runs it from 0 to 1, the shield moves it
    /// within its alphaRange.
    /// </summary>
    private static readonly int amount = ShaderProperty.idOf("_DissolveAmount");
    private static readonly Material dissolving = new(Shader.Dissolve);
    private static readonly Material shielding = new(Shader.Shield);
    private static readonly Material paint = new(Shader.Sprite);

    private static readonly Template dissolve = Template.define("Tests/Presentation/Dissolve", bundle =>
    {
        bundle.add<EffectBundle>();
        bundle.add<DissolveEffect>(effect => effect.sourceMaterial = dissolving);
    });

    private static readonly Template shield = Template.define("Tests/Presentation/Shield", bundle =>
    {
        bundle.add<EffectBundle>();
        bundle.add<ShieldEffect>(effect => (effect.sourceMaterial, effect.alphaRange) = (shielding, new(0.2f, 0.8f)));
    });

    private static readonly Template hit = Template.define("Tests/Presentation/Hit", bundle =>
    {
        bundle.add<EffectBundle>();
        bundle.add<SecondaryMaterialUnitReplacementEffect>(effect =>
            (effect.effectMaterial, effect.effectTimePeriod) = (new(Shader.Flash), 0.1f));
    });

    private static readonly Template deadly = Template.define("Tests/Presentation/Deadly", bundle =>
    {
        bundle.add<DeathEffectBundle>();
        bundle.add<DissolveEffect>(effect => effect.sourceMaterial = dissolving);
    });

    private static readonly Template mortal = Template.define("Tests/Presentation/Mortal", build);

    private readonly TestUnit unit;
    private readonly SpriteRenderer sprite;
    private int completions;

    public MaterialReplacementTests()
    {
        // The material outlives a single test, and one of them paints it black.
        paint.setColour(ShaderProperty.Colour, Colour.White);
        unit = createUnit(configure: unit => unit.getComponent<SpriteRenderer>()!.SharedMaterial = paint);
        sprite = unit.getComponent<SpriteRenderer>()!;
    }

    [Fact]
    public void aDissolvedUnitStaysGoneUntilTheBundleIsReleased()
    {
        // A colour unlike the default shows that the copy takes it from the unit's material.
        paint.setColour(ShaderProperty.Colour, Colour.Black);
        var bundle = apply(dissolve);
        var copy = sprite.SharedMaterial!;
        Assert.Equal((Shader.Dissolve, Colour.Black), (copy.Shader, copy.getColour(ShaderProperty.Colour)));
        runFrames(50);
        Assert.InRange(copy.getFloat(amount), 0.5f, 0.99f);
        Assert.Equal(0, completions);
        runFrames(30);
        Assert.Equal((1, 1), (completions, copy.getFloat(amount)));
        // The replacement stays after completion. If the paint came back now, the dissolved unit
        // would be seen again.
        Assert.Same(copy, sprite.SharedMaterial);

        Pool.release(bundle.SceneObject);
        Assert.Same(paint, sprite.SharedMaterial);
        runStep();
        runStep();
        apply(dissolve);
        // The pooled bundle uses its copy again, so the amount has to go back to 0, and the source
        // must never have been written to.
        Assert.Same(copy, sprite.SharedMaterial);
        Assert.Equal(0, copy.getFloat(amount));
        Assert.Equal(0, dissolving.getFloat(amount));
    }

    [Fact]
    public void aNewDissolveEndsTheOldOneAndTheUnitKeepsItsOwnMaterial()
    {
        var first = apply(dissolve);
        runFrames(10);
        // The second dissolve completes the first at once, before any more frames run.
        var second = apply(dissolve);
        Assert.Equal(1, completions);
        // The older bundle no longer owns the sprite, so its release mustn't take away the newer
        // material.
        Pool.release(first.SceneObject);
        Assert.Same(Shader.Dissolve, sprite.SharedMaterial!.Shader);
        // What comes back is the paint, not the copy of the first dissolve, which was on the
        // sprite when the second began.
        Pool.release(second.SceneObject);
        Assert.Same(paint, sprite.SharedMaterial);
    }

    [Fact]
    public void aMaskSurvivesWhatCoversIt()
    {
        var stencil = unit.SceneObject.add<MaterialGroupStencilValueController>();
        // Puts a masked material on the sprite. Effects that cover it have to carry the value 40
        // over to their own copies.
        stencil.overrideStencilValue(40);
        var masked = sprite.SharedMaterial;
        var skin = apply(shield);
        Assert.Equal(40, sprite.SecondMaterial!.getInt(ShaderProperty.StencilValue));
        Pool.release(skin.SceneObject);

        var bundle = apply(dissolve);
        Assert.Equal(40, sprite.SharedMaterial!.getInt(ShaderProperty.StencilValue));
        Pool.release(bundle.SceneObject);
        Assert.Same(masked, sprite.SharedMaterial);

        bundle = apply(dissolve);
        // The mask ends while the dissolve covers it. The dissolve must stay, and its release must
        // bring back the paint, not the masked material from before.
        stencil.restoreAllStencilValues();
        Assert.Same(Shader.Dissolve, sprite.SharedMaterial!.Shader);
        Pool.release(bundle.SceneObject);
        Assert.Same(paint, sprite.SharedMaterial);
    }

    [Fact]
    public void aDissolveWithoutASpriteIsDoneAtOnce()
    {
        // There is no renderer to wait for, so completion comes within apply.
        apply(dissolve, new SceneObject("Nothing"));
        Assert.Equal(1, completions);
    }

    [Fact]
    public void theDeadDontFlashUpOnceMore()
    {
        var victim = Pool.loadInstance(mortal, Vector3.Zero);
        var body = victim.getComponent<SpriteRenderer>()!;
        runFrames();
        var weapon = new SceneObject("Weapon").add<TestWeapon>();
        // The weapon brings the bundle that dissolves its victim.
        weapon.DeathEffect = Pool.loadInstance(deadly, Vector3.Zero).getComponent<DeathEffectBundle>();
        victim.getComponent<TestTarget>()!.applyDamage(100, weapon, applyCreditsIfKilled: false, doShowHealthBar: false);
        for (var frame = 0; frame < 100; frame++)
        {
            // A victim that is inactive or far below the field can't be seen, so its material
            // doesn't matter then. Until that moment it must be the dissolve, also between the end
            // of the effect and the return to the pool.
            var isOnTheField = victim.ActiveInHierarchy && victim.Transform.Position.Y > -1000;
            Assert.True(!isOnTheField || body.SharedMaterial!.Shader == Shader.Dissolve, $"Shown again in frame {frame}");
            runFrames();
        }

        Assert.False(victim.Active);
    }

    [Fact]
    public void aShieldPulsesAndLeavesTheUnitAlone()
    {
        var bundle = apply(shield);
        var skin = sprite.SecondMaterial!;
        Assert.Same(paint, sprite.SharedMaterial);
        Assert.Equal(0.2f, skin.getFloat(amount));
        // The pulse starts at the lower end of its range, 0.2, and is at the upper end, 0.8, about
        // 150 frames later.
        runFrames(151);
        Assert.Equal(0.8f, skin.getFloat(amount), 0.01f);
        var turret = new SceneObject("Turret").add<SpriteRenderer>();
        // A renderer that joins later shares the copy, so it pulses in step, and it loses its
        // cover in the same release.
        bundle.getComponent<ShieldEffect>()!.addNewRenderer(turret);
        Assert.Same(skin, turret.SecondMaterial);
        Assert.Same(Material.Default, turret.SharedMaterial);

        Pool.release(bundle.SceneObject);
        Assert.Null(sprite.SecondMaterial);
        Assert.Null(turret.SecondMaterial);
        // A shield has no end of its own, and a release doesn't count as completion.
        Assert.Equal(0, completions);
    }

    [Fact]
    public void aHitGivesBackWhatLayBelowIt()
    {
        apply(shield);
        var skin = sprite.SecondMaterial;
        apply(hit);
        Assert.Same(Shader.Flash, sprite.SecondMaterial!.Shader);
        // The second hit lands on the flash of the first. Both must complete, and the shield's
        // skin must come back instead of the older flash.
        apply(hit);
        runFrames(10);
        Assert.Equal((2, skin), (completions, sprite.SecondMaterial));
    }

    [Fact]
    public void aUnitLeavesItsShieldBehindInThePool()
    {
        var first = Pool.loadInstance(mortal, Vector3.Zero);
        runFrames();
        // The bundle hangs on the unit, as a child of its transform, when the unit is released.
        var bundle = Pool.loadInstance(shield, Vector3.Zero, first.Transform).getComponent<EffectBundle>()!;
        bundle.apply(first, automaticallyReleaseOnCompletion: true);
        Pool.release(first);
        runStep();
        runStep();
        // The bundle has to find its own way to the pool and take its material off the sprite, or
        // the next user of the unit would begin with a shield.
        Assert.True(bundle.IsInCache);
        Assert.Same(first, Pool.loadInstance(mortal, Vector3.Zero));
        Assert.Null(first.getComponent<SpriteRenderer>()!.SecondMaterial);
    }

    [Fact]
    public void theShadeEndsAtItsEdgeEvenForThoseOutOfPlay()
    {
        var solid = new Material(Shader.Sprite) { RenderQueue = 2100 };
        var shade = new Material(Shader.Desaturate);
        var volume = new SceneObject("Shade", active: false) { Layer = GlobalLayers.renderEffectVolume };
        volume.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 1));
        // Only a replacement for the transparent queue is given, so the unit with queue 2100 keeps
        // its material.
        volume.add<MaterialReplacementTriggerVolume>(v =>
            (v.mask, v.transparentQueueReplacementMaterial) = (Layers.mask(GlobalLayers.enemyUnit), shade));
        volume.Active = true;
        var solidUnit = createUnit(configure: u => u.getComponent<SpriteRenderer>()!.SharedMaterial = solid);
        runStep();
        runStep();
        Assert.Same(Shader.Desaturate, sprite.SharedMaterial!.Shader);
        Assert.Same(solid, solidUnit.getComponent<SpriteRenderer>()!.SharedMaterial);

        // The unit leaves the mask before it leaves the volume. Its exit must still be noticed, or
        // it would keep the shade for good.
        unit.SceneObject.Layer = GlobalLayers.noCollision;
        unit.Position = new(50, 0, 0);
        runStep();
        runStep();
        Assert.Same(paint, sprite.SharedMaterial);
    }

    [Fact]
    public void applyingAgainStartsAnewInPlaceOfTheOldRun()
    {
        var dissolving = apply(dissolve);
        runFrames(60);
        // One dissolve is over within 80 frames. The first run would have completed during the
        // next 60, so a count of 0 shows that it was replaced.
        dissolving.apply(unit.SceneObject, automaticallyReleaseOnCompletion: false);
        runFrames(60);
        Assert.Equal(0, completions);

        var shielding = apply(shield);
        var skin = sprite.SecondMaterial!;
        runFrames(100);
        shielding.apply(unit.SceneObject, automaticallyReleaseOnCompletion: false);
        Pool.release(shielding.SceneObject);
        var amountAtRelease = skin.getFloat(amount);
        // A pulse that survived from either run would go on changing the amount here.
        runFrames(200);
        Assert.Equal(amountAtRelease, skin.getFloat(amount));
    }

    [Fact]
    public void effectsCostNoGarbage()
    {
        Assert.Equal(0, bytesAllocatedBy(live));

        void live()
        {
            var bundles = (Pool.loadInstance(dissolve, Vector3.Zero), Pool.loadInstance(shield, Vector3.Zero));
            bundles.Item1.getComponent<EffectBundle>()!.apply(unit.SceneObject, automaticallyReleaseOnCompletion: false);
            bundles.Item2.getComponent<EffectBundle>()!.apply(unit.SceneObject, automaticallyReleaseOnCompletion: false);
            // Covers a whole dissolve, so that the measure takes in loading, running, completion
            // and release.
            runFrames(80);
            Pool.release(bundles.Item1);
            Pool.release(bundles.Item2);
            runFrames(2);
        }
    }

    /// <summary>
    /// Without a target it uses the test's unit. The callback has to be added before the bundle is
    /// applied, as completion can come within that call.
    /// </summary>
    private EffectBundle apply(Template template, SceneObject? target = null)
    {
        var bundle = Pool.loadInstance(template, Vector3.Zero).getComponent<EffectBundle>()!;
        bundle.OnAllEffectsCompleteOneTimeCallback.add(_ => completions++);
        bundle.apply(target ?? unit.SceneObject, automaticallyReleaseOnCompletion: false);
        return bundle;
    }
}
