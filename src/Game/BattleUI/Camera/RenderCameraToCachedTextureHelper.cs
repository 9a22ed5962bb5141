/*
 * Takes a still by rendering a disabled copy of the main camera into a texture, then shows it in
 * the caller's image through a material whose saturation value is tweened.
 * renderScreenshotToImageAndDesaturate begins the showing and release ends it; in between, image
 * is set and onAfterFrame renders again when the wanted size no longer fits the texture. Camera,
 * material and texture outlive release, so the next still can reuse them.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>Makes a still of what the main camera sees, half as fine as the screen, and lets its colours fade.</summary>
public sealed class RenderCameraToCachedTextureHelper : CompRefEnhancedBehaviour
{
    private static readonly int colorSaturationID = ShaderProperty.idOf("_ColorSaturation");

    private readonly Material material = new(Shader.Desaturate, "Still");
    private RenderTexture? cachedRenderTexture;
    private Camera? cameraCopy;
    private RawImage? image;
    private Tween desaturateTween;

    /// <summary>Its picture is on the screen.</summary>
    public bool IsRenderTextureBeingUsed => image is not null;

    /// <summary>
    /// A screen of 1921 by 1080 gives 960 by 540, since the division drops the remainder; the lower
    /// limit keeps each side at 1 even if the screen reports 0.
    /// </summary>
    private static (int Width, int Height) WantedSize => (Math.Max(Screen.Width / 2, 1), Math.Max(Screen.Height / 2, 1));

    public void renderScreenshotToImageAndDesaturate(
        RawImage outputImage, bool ignoreTimeScale, float endSaturation, float transitionTime, Action? onComplete)
    {
        // Must be set before render, which puts the texture into it.
        image = outputImage;
        render(CameraManager.Instance.MainCamera.CullingMask);
        image.Material = material;
        image.SceneObject.Active = true;
        material.setFloat(colorSaturationID, 0);
        desaturateTween.kill();
        desaturateTween = material.valueTo(colorSaturationID, endSaturation, transitionTime).inRealTime(ignoreTimeScale).onComplete(onComplete);
    }

    public void release()
    {
        if (image is null) return;
        desaturateTween.kill();
        image.SceneObject.Active = false;
        image.Texture = null;
        image = null;
    }

    /// <summary>
    /// Renders with the copy's own mask, so the layers picked when the still was taken stay, even
    /// if the main camera's mask has changed since.
    /// </summary>
    protected override void onAfterFrame()
    {
        // The window has another shape now.
        if (image is not null && (cachedRenderTexture!.Width, cachedRenderTexture.Height) != WantedSize) render(cameraCopy!.CullingMask);
    }

    protected override void onDestroyed()
    {
        base.onDestroyed();
        cachedRenderTexture?.Dispose();
    }

    private void render(int cullingMask)
    {
        if (cameraCopy is null)
        {
            cameraCopy = new SceneObject("Still camera").add<Camera>();
            cameraCopy.Enabled = false;
        }

        cameraCopy.copySettings(CameraManager.Instance.MainCamera);
        cameraCopy.CullingMask = cullingMask;
        var (width, height) = WantedSize;
        if (cachedRenderTexture is null || (cachedRenderTexture.Width, cachedRenderTexture.Height) != (width, height))
        {
            cachedRenderTexture?.Dispose();
            cachedRenderTexture = new("Still", width, height);
        }

        cameraCopy.renderTo(cachedRenderTexture);
        image!.Texture = cachedRenderTexture;
    }
}
