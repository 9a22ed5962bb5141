/*
 * Checks who shares a material's values and who has its own, and how colours are packed. Copies
 * and renderers' own materials must not change what others see.
 */
using Redoubt.Engine;

namespace Redoubt.Engine.Tests;

public sealed class MaterialTests : EngineTest
{
    [Fact]
    public void copiesGoTheirOwnWayAndUnknownNamesAreLeftAlone()
    {
        var source = new Material(Shader.Dissolve);
        source.setFloat("_DissolveAmount", 0.5f);
        source.setInt("StencilMaskValue", 200);
        // Neither throws nor stores anything, as the check with hasValue shows.
        source.setFloat("_NoSuchThing", 1);
        source.setTextureOffset(ShaderProperty.MainTexture, new(0.25f, 0.5f));
        var copy = new Material(source);
        copy.setFloat("_DissolveAmount", 1);

        Assert.Equal((0.5f, 1f), (source.getFloat("_DissolveAmount"), copy.getFloat("_DissolveAmount")));
        Assert.Equal(200, copy.getInt("StencilMaskValue"));
        Assert.False(source.hasValue("_NoSuchThing"));
        // Names that were not set here count too if the shader has them.
        Assert.True(source.hasValue("StencilCompOp") && source.hasValue("_Color") && !source.hasValue("_TintColor"));
        // Scale comes first and offset last, in one vector.
        Assert.Equal(new(1, 1, 0.25f, 0.5f), copy.getVector(ShaderProperty.MainTexture));
    }

    [Fact]
    public void aRendererOwnsItsMaterialOnlyAfterAsking()
    {
        var shared = new Material(Shader.Flash);
        var renderer = new SceneObject("Sprite").add<SpriteRenderer>(r => r.SharedMaterial = shared);
        Assert.Same(shared, renderer.SharedMaterial);
        var own = renderer.ownMaterial();
        Assert.NotSame(shared, own);
        Assert.Same(own, renderer.ownMaterial());
        Assert.Same(own, renderer.SharedMaterial);
        renderer.SharedMaterial = shared;
        // Assigning a shared material drops the renderer's own one, so the next request makes
        // another.
        Assert.NotSame(own, renderer.ownMaterial());
    }

    [Fact]
    public void coloursArePremultipliedAndLightHasNoAlpha()
    {
        // Red is 1 * 0.5 = 0x80 in the lowest byte, green 0.5 * 0.5 = 0x40, blue 0, and alpha 0x80
        // on top.
        Assert.Equal(0x80004080u, ((Colour32)new Colour(1, 0.5f, 0, 0.5f)).Bits);
        Assert.Equal(0xFFFFFFFFu, ((Colour32)new Colour(3, 3, 3, 3)).Bits);
    }
}
