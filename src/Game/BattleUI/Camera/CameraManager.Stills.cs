using Redoubt.Engine;

namespace Redoubt;

/// <summary>Which layers are seen live, and pictures of the others.</summary>
public sealed partial class CameraManager
{
    private readonly List<RenderCameraToCachedTextureHelper> cameraHelpers = [];

    public void drawAll() => MainCamera.CullingMask = -1;

    public void drawAllButUI() =>
        MainCamera.CullingMask = ~Layers.mask(GlobalLayers.backgroundUI, GlobalLayers.UI, GlobalLayers.modalUICameraLayer);

    public void onlyDrawModalUI() =>
        MainCamera.CullingMask = Layers.mask(GlobalLayers.alwaysDraw, GlobalLayers.modalUICameraLayer);

    /// <summary>What a tutorial wants to be seen is on a layer of its own.</summary>
    public void onlyDrawMandatory() => MainCamera.CullingMask = Layers.mask(GlobalLayers.alwaysDraw);

    public void drawAllButMandatory() => MainCamera.CullingMask = ~Layers.mask(GlobalLayers.alwaysDraw);

    /// <summary>Shows what the camera sees now as a still that loses its colours. Release the result to take it down.</summary>
    /// <param name="endSaturation">0 keeps all colours, 1 takes them.</param>
    public RenderCameraToCachedTextureHelper renderScreenshotToImageAndDesaturate(
        RawImage outputImage, bool ignoreTimeScale, float endSaturation, float transitionTime, Action? onComplete = null)
    {
        var helper = cameraHelpers.FindLast(helper => !helper.IsRenderTextureBeingUsed);
        if (helper is null) cameraHelpers.Add(helper = SceneObject.add<RenderCameraToCachedTextureHelper>());
        helper.renderScreenshotToImageAndDesaturate(outputImage, ignoreTimeScale, endSaturation, transitionTime, onComplete);
        return helper;
    }
}
