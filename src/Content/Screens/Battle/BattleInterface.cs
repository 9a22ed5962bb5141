/*
 * Assembles the screen of a battle and stores its parts in the InGameUIManager, which is how other
 * code reaches them. build first fills the HUD canvas, then lists its areas to avoid, adds a
 * foreground for boxes and prompts, and at last makes a second canvas for the still, the pause
 * menu and the debrief. addCanvas and addCover are the shared building blocks, used by other
 * screens of the battle as well.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// The interface of a battle: one canvas that goes dark with the battle, and one for what lies over it, which stays.
/// </summary>
internal static class BattleInterface
{
    private const int ModalOrder = 10;

    public static void build(InGameUIManager manager, Level level)
    {
        var hud = addCanvas("HUD", GlobalLayers.UI, 0);
        manager.HUD = hud.add<CanvasGroup>();
        BattleCounters.build(hud, manager);
        if (level.Waves.Length > 0) BattleCounters.addWave(hud);
        LevelControls.build(hud, manager);
        var abilities = AbilityPanel.build(hud, level);
        // Takes the children the HUD has at this moment, so whatever is to be avoided must be
        // built above. The foreground comes later on purpose of order: it is stretched over the
        // whole canvas and would make all of it an area to avoid.
        foreach (var corner in hud.Children)
            manager.RectTransformDescsToAvoid.Add(new(corner.getComponent<RectTransform>()!, hud.getComponent<Canvas>()!));
        // The button may be inactive, hence the wider search; the panel must contain one. Its
        // command menu opens beside the panel, outside the rectangle listed above, and so needs an
        // entry of its own.
        var drone = abilities.SceneObject.getComponentInChildren<AirDroneButton>(includeInactive: true)!;
        manager.RectTransformDescsToAvoid.Add(new(drone.commandMenuParent.getComponent<RectTransform>()!, hud.getComponent<Canvas>()!));
        var foreground = hud.addBox("Foreground", 0, 0, 0, 0);
        foreground.getComponent<RectTransform>()!.stretch();
        manager.ForegroundUIParentObject = foreground;
        InfoBoxes.addTo(manager, foreground, abilities);
        Notifications.addToBattle(foreground, manager.showTacticalDatabase);
        UnitMenus.addTo(manager);
        PickingPrompt.addTo(foreground);

        manager.enemySelectionReticleTemplateInstance = SelectionReticles.Enemy;
        manager.playUnitSelectionReticleTemplateInstance = SelectionReticles.PlayerUnit;

        var modal = addCanvas("Over the battle", GlobalLayers.modalUICameraLayer, ModalOrder);
        manager.CameraImposterImage = addStill(modal);
        manager.InGameMenu = PauseMenu.build(modal, manager);
        manager.PauseSound = manager.SceneObject.addSound(Sounds.Pause);
        manager.ResumeSound = manager.SceneObject.addSound(Sounds.Resume);
        manager.MissionDebrief = Debrief.build(modal, level);
    }

    private static RawImage addStill(SceneObject canvas)
    {
        var still = new SceneObject("Still", canvas, active: false) { Layer = canvas.Layer }.add<RawImage>();
        still.Rectangle.stretch();
        return still;
    }

    /// <summary>Dims what is behind it, and takes its touches.</summary>
    public static SceneObject addCover(this SceneObject canvas, string name)
    {
        // Starts hidden, and takes the layer of its canvas because the modal canvas is not on the
        // layer of the HUD.
        var cover = new SceneObject(name, canvas, active: false) { Layer = canvas.Layer };
        cover.add<Image>(image => image.Colour = Palette.Ink.withAlpha(0.6f)).Rectangle.stretch();
        // The debrief's Fader looks this group up on the cover and relies on finding it.
        cover.add<CanvasGroup>();
        return cover;
    }

    /// <summary>A picture of the camera, so that covers and fades of the battle lie over it.</summary>
    public static SceneObject addCanvas(string name, int layer, int order)
    {
        var holder = new SceneObject(name) { Layer = layer };
        holder.add<Canvas>(canvas =>
        {
            canvas.Mode = CanvasMode.InFrontOfCamera;
            canvas.SortingLayerId = GlobalSortingsLayers.UI;
            canvas.SortingOrder = order;
        });
        return holder;
    }
}
