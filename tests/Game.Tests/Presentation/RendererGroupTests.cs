/*
 * Checks that sorting and material overrides on a group of renderers can be stacked, limited and
 * undone without touching the material they share. The tests work on one pooled object with a
 * sprite and a child line, both painted with the same material. Overrides come either from direct
 * calls to the group and stencil controllers or from trigger volumes the object is moved through.
 * What a test reads back is the renderers' sorting values and whether they hold the shared
 * material itself or a copy.
 */
using System.Numerics;
using Redoubt.Engine;
using Redoubt.Tests.Units;

namespace Redoubt.Tests.Presentation;

public sealed class RendererGroupTests : UnitTest
{
    /// <summary>
    /// Both renderers start on this one instance, so identity shows whether a renderer is back on
    /// it, and its values show whether an override leaked into it.
    /// </summary>
    private static readonly Material paint = new(Shader.Sprite, "Paint");

    private static readonly Template template = Template.define("Tests/Presentation/Masked", thing =>
    {
        thing.add<SpriteRenderer>(sprite => (sprite.SharedMaterial, sprite.SortingOrder) = (paint, 2));
        thing.addChild("Line", child => child.add<LineRenderer>(line => line.SharedMaterial = paint));
        thing.add<MaterialGroupStencilValueController>();
    });

    private readonly SceneObject thing;
    private readonly SpriteRenderer sprite;
    private readonly LineRenderer line;
    private readonly RendererGroupController group;
    private readonly MaterialGroupStencilValueController stencil;

    public RendererGroupTests()
    {
        thing = load();
        sprite = thing.getComponent<SpriteRenderer>()!;
        line = thing.getComponentInChildren<LineRenderer>(includeInactive: true)!;
        // The template adds no RendererGroupController by name; the tests rely on one coming along
        // with the components it does add.
        group = thing.getComponent<RendererGroupController>()!;
        stencil = thing.getComponent<MaterialGroupStencilValueController>()!;
    }

    [Fact]
    public void theLastChangeOfOrderCountsAndAReleaseUndoesAll()
    {
        group.overrideRenderLayers(new(GlobalSortingsLayers.air, 3), automaticallyRestoreLayersOnRelease: true);
        // A null layer leaves the layer alone: air stays from the first call while the order goes
        // from 3 to -1.
        group.overrideRenderLayers(new(null, -1), automaticallyRestoreLayersOnRelease: true);
        Assert.Equal((GlobalSortingsLayers.air, -1), (sprite.SortingLayerId, sprite.SortingOrder));
        Assert.Equal((GlobalSortingsLayers.air, -1), (line.SortingLayerId, line.SortingOrder));

        // Limited to sprites, so the line keeps the -1 of the call before.
        group.overrideRenderLayers(new(null, 5, RenderChangePropagation.Sprites), automaticallyRestoreLayersOnRelease: true);
        Assert.Equal((5, -1), (sprite.SortingOrder, line.SortingOrder));

        Pool.release(thing);
        Assert.Equal((GlobalSortingsLayers.Default, 2), (sprite.SortingLayerId, sprite.SortingOrder));
        Assert.Equal((GlobalSortingsLayers.Default, 0), (line.SortingLayerId, line.SortingOrder));
        Assert.Null(group.CurrentRenderDescOverride);
    }

    [Fact]
    public void volumesChangeWhatComesIntoThem()
    {
        thing.add<SphereCollider>();
        // Volumes stand at 0, 20 and 30, while 10 and 40 are empty places that show what remains
        // after leaving.
        var rock = createVolume(0);
        rock.add<RendererGroupLayerChangeTriggerVolume>(volume => volume.RenderLayerDesc = new(GlobalSortingsLayers.behindDefault, 7));
        rock.add<MaterialReplacementTriggerVolume>(volume => volume.transparentQueueReplacementMaterial = new(Shader.Desaturate));
        createVolume(20).add<RendererGroupLayerControllerResetTriggerVolume>();
        createVolume(30).add<StencilMaskGroupChangeTriggerVolume>(volume => volume.stencilValue = 9);

        moveTo(0);
        Assert.Equal((GlobalSortingsLayers.behindDefault, 7), (sprite.SortingLayerId, sprite.SortingOrder));
        Assert.Same(Shader.Desaturate, sprite.SharedMaterial!.Shader);

        // Leaving the rock gives the material back at once, but the changed order stays at 7 until
        // the reset volume at 20 is entered.
        moveTo(10);
        Assert.Same(paint, sprite.SharedMaterial);
        Assert.Equal(7, sprite.SortingOrder);

        moveTo(20);
        Assert.Equal((GlobalSortingsLayers.Default, 2), (sprite.SortingLayerId, sprite.SortingOrder));

        moveTo(30);
        Assert.Equal((9, 6), stencilOf(sprite.SharedMaterial!));
        moveTo(40);
        Assert.Same(paint, sprite.SharedMaterial);

        // Two steps pass before the checks, by which time both leaving the old place and entering
        // the new one have taken effect.
        void moveTo(float x)
        {
            thing.Transform.Position = new(x, 0, 0);
            runStep();
            runStep();
        }

        SceneObject createVolume(float x)
        {
            var volume = new SceneObject("Volume");
            volume.Transform.Position = new(x, 0, 0);
            volume.add<SphereCollider>(sphere => sphere.IsTrigger = true);
            return volume;
        }
    }

    [Fact]
    public void aMaskIsPrivateAndLeavesNoTrace()
    {
        stencil.overrideStencilValue(42);
        // The second value replaces the first without a restore between them, and each renderer
        // carries it on its own copy while the shared material stays at zero.
        stencil.overrideStencilValue(43);
        Assert.Equal((43, 6), stencilOf(sprite.SharedMaterial!));
        Assert.Equal((43, 6), stencilOf(line.SharedMaterial!));
        Assert.Equal((0, 0), stencilOf(paint));

        // Somebody else still needs the copy.
        var copy = group.requestStartUsingInstanceMaterial(sprite)!;
        // The sprite keeps its copy because a request for it is still open, though its stencil
        // values are back to zero. The line has no such request and returns to the shared
        // material.
        stencil.restoreAllStencilValues();
        Assert.Same(copy, sprite.SharedMaterial);
        Assert.Equal((0, 0), stencilOf(copy));
        Assert.Same(paint, line.SharedMaterial);
        copy.setColour(ShaderProperty.Colour, Colour.Black);
        group.requestStopUsingInstanceMaterial(sprite);
        Assert.Same(paint, sprite.SharedMaterial);
        // One stop too many is only logged and leaves the renderer as it is.
        group.requestStopUsingInstanceMaterial(sprite);
        Assert.Contains(Logged, text => text.Contains("No interest registered, cannot remove"));

        // The black was painted on the earlier copy. White here shows that a new use starts from
        // the shared material's values.
        stencil.overrideStencilValue(44);
        Assert.Equal(Colour.White, sprite.SharedMaterial!.getColour(ShaderProperty.Colour));
        Pool.release(thing);
        Assert.Same(paint, sprite.SharedMaterial);
        runStep();
        runStep();
        Assert.Same(thing, load());
        // After a release and a reload of the same object the override must work again, so no old
        // request may be left behind.
        stencil.overrideStencilValue(44);
        Assert.Equal((44, 6), stencilOf(sprite.SharedMaterial!));
    }

    [Fact]
    public void aForeignMaterialStaysOnTheRenderer()
    {
        var foreign = new Material(Shader.Dissolve);
        group.requestStartUsingInstanceMaterial(sprite);
        // The material is swapped while the group's copy is in use. Ending that use must not
        // overwrite the newcomer with the earlier material.
        sprite.SharedMaterial = foreign;
        group.requestStopUsingInstanceMaterial(sprite);
        Assert.Same(foreign, sprite.SharedMaterial);
        Assert.Same(Shader.Sprite, group.requestStartUsingInstanceMaterial(line)!.Shader);
    }

    private static (int Value, int Comparison) stencilOf(Material material) =>
        (material.getInt(ShaderProperty.StencilValue), material.getInt(ShaderProperty.StencilComparison));

    private SceneObject load() => Pool.loadInstance(template, Vector3.Zero);
}
