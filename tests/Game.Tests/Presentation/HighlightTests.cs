/*
 * Tests two ways to highlight units: a MaterialReplacementHighlightEffect that swaps the materials
 * of a unit's parts, and trigger volumes that add a second material to enemies inside them. Both
 * tests compare material instances, to show that a highlight goes away without a trace.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;
using Redoubt.Tests.Waves;

namespace Redoubt.Tests.Presentation;

public sealed class HighlightTests : UnitTest
{
    [Fact]
    public void eachPartHasItsOutlineAndAllFadesTogether()
    {
        var source = new Material(Shader.Highlight);
        // The effect's alpha multiplies what the source has: 0.6 at an alpha of 0.5 gives 0.3, and
        // the white outline gives 0.5.
        source.setColour("_OverLayColor", Colour.White.withAlpha(0.6f));
        source.setColour("_OutlineColor", Colour.White);
        SpriteRenderer body = null!, gun = null!;
        var unit = createUnit(configure: unit =>
        {
            body = unit.getComponent<SpriteRenderer>()!;
            gun = unit.addChild("Gun").add<SpriteRenderer>();
            unit.add<MaterialReplacementHighlightEffectController>(parts =>
            {
                parts.primaryRenderers.Add(body);
                // The outline width is set for primary renderers only, so the gun's outline has
                // size 0.
                parts.secondarySceneObjects.Add(gun.SceneObject);
                parts.primaryRenderOutlineWidth = 0.25f;
            });
        });
        var highlight = new SceneObject("Highlight").add<MaterialReplacementHighlightEffect>(effect => effect.sourceMaterial = source);
        var usual = body.SharedMaterial;
        highlight.apply(unit.SceneObject);
        highlight.setAlpha(0.5f);
        Assert.Equal((0.25f, 0), (get(body).getFloat("_OutlineSize"), get(gun).getFloat("_OutlineSize")));
        Assert.Equal((0.3f, 0.5f), (get(gun).getColour("_OverLayColor").A, get(gun).getColour("_OutlineColor").A));

        highlight.pauseEffect();
        Assert.Same(usual, body.SharedMaterial);
        // Resuming must bring back the alpha that was set before the pause.
        highlight.resumeEffect();
        Assert.Equal(0.5f, get(body).getColour("_OutlineColor").A);
        highlight.Enabled = false;
        Assert.Same(usual, body.SharedMaterial);

        static Material get(Renderer renderer) => renderer.SharedMaterial!;
    }

    [Fact]
    public void anEnemyShinesThroughUntilItHasLeftTheLastRock()
    {
        var light = new Material(Shader.Flash);
        // The rocks have a radius of 1 and cover -1 to 1 and 0 to 2, so they overlap between 0 and
        // 1.
        foreach (var x in new[] { 0, 1 })
        {
            var volume = new SceneObject("Rock", active: false) { Layer = GlobalLayers.renderEffectVolume };
            volume.Transform.Position = new(x, 0, 0);
            volume.add<SphereCollider>(sphere => (sphere.IsTrigger, sphere.Radius) = (true, 1));
            volume.add<HighlightWhenOccludedTriggerVolume>();
            volume.Active = true;
        }

        var enemy = Pool.loadInstance(TestEnemy.Standard, new Vector3(-5, 0, 0));
        enemy.add<SphereCollider>(body => body.Radius = 0.1f);
        enemy.getComponent<TestEnemy>()!.occludedHighlightMaterial = light;
        var sprite = enemy.getComponent<SpriteRenderer>()!;
        // At 1.5 the enemy has left the first rock but not the second and must stay lit. The last
        // move ends inside both, so that the release has a highlight to clear.
        foreach (var (x, isHidden) in new[] { (-0.5f, true), (0.5f, true), (1.5f, true), (5, false), (0.5f, true) }) moveTo(x, isHidden);
        Pool.release(enemy);
        runStep();
        runStep();
        Assert.Null(sprite.SecondMaterial);

        void moveTo(float x, bool isHidden)
        {
            // The move needs steps to run before the volumes have noticed it.
            enemy.Transform.Position = new(x, 0, 0);
            runStep();
            runStep();
            Assert.Same(isHidden ? light : null, sprite.SecondMaterial);
        }
    }
}
