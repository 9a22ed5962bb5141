/*
 * Swaps the live battle for a desaturating screenshot while the pause menu is open, and back
 * again. The scene is paused before prepareForInGameModalUI runs, and the helper it keeps marks
 * that the picture is up. A second call therefore does nothing, nor does returning when no picture
 * was made. Highlight effects sign in and out here so that they can be paused for the shot.
 */
using Redoubt.Engine;

namespace Redoubt;

/// <summary>The battle as a greying picture behind menus, and what must not be seen on it.</summary>
public sealed partial class InGameUIManager
{
    private const float EndSaturation = 0.6f;
    private const float DesaturationTime = 0.2f;

    private readonly List<MaterialReplacementHighlightEffect> activeHighlightEffects = [];
    private RenderCameraToCachedTextureHelper? desaturateCameraHelper;

    /// <summary>Fills the screen behind everything modal.</summary>
    public RawImage? CameraImposterImage { get; set; }

    public void registerActiveHighlightEffects(MaterialReplacementHighlightEffect effect)
    {
        if (!activeHighlightEffects.Contains(effect)) activeHighlightEffects.Add(effect);
    }

    public void deregisterActiveHighlightEffects(MaterialReplacementHighlightEffect effect) => activeHighlightEffects.Remove(effect);

    private void prepareForInGameModalUI()
    {
        if (CameraImposterImage is null || desaturateCameraHelper is not null
            || CameraManager.IfPresent is not { } cameras) return;
        // Must precede the screenshot. pauseEffect must not change the list, or this loop throws.
        foreach (var effect in activeHighlightEffects) effect.pauseEffect();
        cameras.drawAllButUI();
        desaturateCameraHelper = cameras.renderScreenshotToImageAndDesaturate(
            CameraImposterImage, SceneManager.Instance.IsPaused, EndSaturation, DesaturationTime);
        cameras.onlyDrawModalUI();
    }

    private void returnFromInGameModalUI()
    {
        if (desaturateCameraHelper is null) return;
        CameraManager.Instance.drawAll();
        desaturateCameraHelper.release();
        desaturateCameraHelper = null;
        // Counting down keeps the index valid even if an effect removes itself while resuming.
        for (var i = activeHighlightEffects.Count - 1; i >= 0; i--) activeHighlightEffects[i].resumeEffect();
    }
}
