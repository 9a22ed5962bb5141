/*
 * Builds the row of ability buttons in a battle, with the key that opens and closes it as a
 * drawer. The build method creates the row asleep, fills it with one slot for each ability through
 * addAbility, adds the key and the manager, and only then wakes it. Every slot stacks a round
 * button, a name and a tag for the seconds, and addFilling lays the pictures that show charge or
 * time over the button. An AbilityDisplay in each slot keeps tag and halo up to date.
 */
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>
/// What the command centre can call for, in a lower corner: a drawer that shows the names only while it is open. The
/// buttons work all the time.
/// </summary>
internal static class AbilityPanel
{
    private const float Diameter = 76;
    private const float SlotWidth = 92;
    private const float Spacing = 4;
    private const float NameHeight = 18;
    private const float NameGap = 16;
    private const float TagWidth = 60;
    private const float TagHeight = 21;

    /// <summary>The closed drawer leaves the buttons and their tags on the screen.</summary>
    private const float DrawerDepth = Style.ScreenMargin + 32;

    private static readonly TextStyle name = Lettering.Label with { FontSize = 18, LetterSpacing = 0 };

    private static readonly RechargeableAbilityButtonColours colours = new(Palette.Cyan, Palette.AmberLight, Palette.Amber);

    public static RectTransform build(SceneObject hud, Level level)
    {
        // Moves to the right corner on maps whose road runs through the left one.
        var plate = hud.addRow(new PlatePainting(new(14), Seed: 5), spacing: Spacing).at(level.HasRoadAtLowerLeft ? Place.LowerRight : Place.LowerLeft, Style.ScreenMargin, Style.ScreenMargin);
        // Asleep until all of it is there.
        plate.Active = false;
        plate.add<BackgroundClickProcessor>();
        plate.add<CanvasGroup>();
        plate.add<UiAudioSourceController>();
        // While a tutorial explains the panel.
        plate.add<GraphicColourPulse>(pulse =>
        {
            (pulse.Enabled, pulse.includeChildGraphics, pulse.ignoreTimeScale) = (false, false, true);
            (pulse.pulseColour, pulse.flickerPeriod, pulse.ease) = (Palette.Amber, new(1, 1), Ease.InOutQuad);
        });
        // The width of three slots with the spacing after each, 3 * 96 = 288, and of the drawer
        // key. Change the 3 if the number of abilities in the row changes.
        AirDroneCommands.addTo(plate, (SlotWidth + Spacing) * 3 + Style.SmallestTarget, level.HasRoadAtLowerLeft);
        addAbility<BombingRunButton>(plate, Icons.Bomber, "AIRSTRIKE").SceneObject.add<StrikeAim>();
        var repair = addAbility<CommandCentreQuickRepairButton>(plate, Icons.QuickRepair, "REPAIR");
        // A second filling over the same button, for the time that a repair still runs. It stays
        // hidden at first.
        repair.abilityTimeRemainingVisualisation = addFilling(repair, new RoundIconPainting(Icons.QuickRepair, RoundButtonState.Confirmed));
        repair.abilityTimeRemainingVisualisation.SceneObject.Active = false;
        addDrawerKey(plate);
        plate.add<SpecialAbilityManager>(abilities =>
        {
            abilities.lockedSpecialAbilities = level.LockedAbilities;
            abilities.lockedSpecialAbilityImage = new RoundIconPainting(Icons.Lock, RoundButtonState.Disabled);
            abilities.abilityChargedAudio = new() { audioClipList = Sounds.AbilityCharged, audioPlayBackChannel = AudioChannel.UI };
        });
        // Waking must come last: the repair button, for one, gets its picture for the remaining
        // time only after it has been added.
        plate.Active = true;
        return plate.getComponent<RectTransform>()!;
    }

    /// <summary>
    /// The order matters. The button comes before the ability, because addFilling reaches for the
    /// ability's button while the ability is still being set up. The halo needs the finished
    /// ability, and the display comes last because it takes all of them.
    /// </summary>
    internal static T addAbility<T>(SceneObject plate, Icon icon, string label) where T : RechargeableSpecialAbilityButton, new()
    {
        // 76 for the button, 16 for the gap and 18 for the name make a slot 110 high.
        var slot = plate.addBox(label, 0, 0, SlotWidth, Diameter + NameGap + NameHeight);
        slot.add<CanvasGroup>();
        slot.add<UiAudioSourceController>();
        slot.addButton(new RoundIconPainting(icon, RoundButtonState.Charging), 0, 0, Diameter, Diameter).at(Place.Top);
        var text = slot.addText(label, name, 0, 0, SlotWidth, NameHeight, align: TextAlign.Centre).at(Place.Bottom);
        var ability = slot.add<T>(ability =>
        {
            ability.details = text.SceneObject;
            ability.chargeImage = addFilling(ability, new ChargedAbilityPainting(icon));
            ability.rechargeableAbilityButtonColours = colours;
            (ability.successfulAudio, ability.invalidAudio, ability.toggleAudio) = (Sounds.Click, Sounds.Refusal, Sounds.Click);
        });
        // Centred on the lower edge of the button: it runs from 65.5 to 86.5, and the name starts
        // at 92.
        var tag = slot.addPainting(new PanelPainting(new(4), Palette.Ink.withAlpha(0.92f), Palette.Ink.withAlpha(0.92f), Palette.Rim.withAlpha(0.5f)),
            0, 0, TagWidth, TagHeight).at(Place.Top, marginY: Diameter - TagHeight / 2);
        // Its upper half covers the button, which must still get the touches there.
        tag.WantsTouches = false;
        var seconds = tag.SceneObject.addText("", Lettering.Tag, 0, 0, TagWidth, TagHeight, Palette.Cyan, TextAlign.Centre);
        var halo = addFilling(ability, new HaloPainting());
        // Must sit in the same slot as the ability, which it looks up on its own object.
        slot.add<AbilityDisplay>(display => (display.Tag, display.Seconds, display.Halo) = (tag.SceneObject, seconds, halo));
        return ability;
    }

    /// <summary>Lies over the button and is seen as far as it is filled.</summary>
    internal static Image addFilling(BaseButton ability, IPainting painting, float diameter = Diameter)
    {
        // Becomes a child of the button's picture, so it moves with it. It lets touches through to
        // the button and fills from below, as a charge rises.
        var filling = ability.Button.Target!.SceneObject.addPainting(painting, 0, 0, diameter, diameter);
        (filling.WantsTouches, filling.Fill) = (false, FillKind.FromBelow);
        return filling;
    }

    private static void addDrawerKey(SceneObject plate)
    {
        // As high as an ability's slot, so that the margin of the key centres it beside the round
        // buttons and not beside their names.
        var slot = plate.addBox("Drawer", 0, 0, Style.SmallestTarget, Diameter + NameGap + NameHeight);
        slot.add<UiAudioSourceController>();
        var key = slot.addIconButton(Icons.Upgrade, Style.SmallestTarget).at(Place.Top, marginY: (Diameter - Style.SmallestTarget) / 2);
        slot.add<SpecialAbilityPanelButton>(drawer =>
        {
            (drawer.panel, drawer.drawerDepth) = (plate.getComponent<RectTransform>()!, DrawerDepth);
            // Relies on the icon being the first child of the key's picture. Anything put before
            // it would be taken for the arrow.
            drawer.arrow = key.Target!.SceneObject.Children[0].Transform;
            drawer.successfulAudio = Sounds.Click;
        });
    }
}
