/*
 * Defines the templates from which the round menus are made. A menu template holds only settings;
 * an entry template, such as Sell, names the button template and the pictures with which it
 * appears, and showAs does the same for build and upgrade steps. The button templates share
 * addRoundButton, over which fillings and a tag are laid before the component that drives them is
 * added and given references to them. At the end addTo hands the four menus to the
 * InGameUIManager.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The round menus of platforms and buildings: their buttons, and the entries that towers have in common.</summary>
internal static class UnitMenus
{
    /// <summary>
    /// Buttons and fillings are 66 by 66. In the middle of buttonArea (78 by 90) that leaves 6 on
    /// the left and right and 12 above and below.
    /// </summary>
    private const float Radius = 33;
    private const float TagWidth = 66;
    /// <summary>
    /// Half of it, 10.5, hangs below the button and fits into the 12 that buttonArea leaves there.
    /// Whoever raises this height or Radius has to enlarge buttonArea too.
    /// </summary>
    private const float TagHeight = 21;

    /// <summary>Seconds that a menu takes to open and to close.</summary>
    private const float TransitionTime = 0.16f;

    /// <summary>With its tag, and some air to the next one.</summary>
    private static readonly Vector2 buttonArea = new(78, 90);

    /// <summary>For an empty platform.</summary>
    public static readonly Template BuildButton = defineButton<BuildTowerButton>("Build");

    /// <summary>For what stands there already.</summary>
    public static readonly Template ImproveButton = defineButton<ImmediateUpgradeButton>("Upgrade");

    /// <summary>For steps that are paid with time: it lights up from below.</summary>
    public static readonly Template RaiseButton = defineChargedButton("Raise", Icons.Wall);

    public static readonly Template TargetingButton = defineButton<ChangeTowerTargetingModeButton>("Targeting", Palette.Bone);

    public static readonly Template SellButton = defineButton<SellUnitButton>("Sell");

    /// <summary>
    /// Reads SellButton, which has to stay declared above: static fields are filled from top to
    /// bottom, and a template read too early would be null.
    /// </summary>
    public static readonly Template Sell = Template.define("Menu entries/Sell", entry => entry.add<SellUnit>(sale =>
    {
        sale.UIButtonTemplate = SellButton;
        sale.ButtonImage = new RoundIconPainting(Icons.Sell);
        sale.SellSelectedImage = new RoundIconPainting(Icons.Sell, RoundButtonState.Preview);
        sale.ConfirmedImage = new RoundIconPainting(Icons.Sell, RoundButtonState.Confirmed);
    }));

    /// <summary>
    /// Like Sell, it depends on a button template declared above it. Each mapping joins a mode to
    /// its tag text and its picture, so a further mode needs a line of its own here.
    /// </summary>
    public static readonly Template Targeting = Template.define("Menu entries/Targeting", entry =>
        entry.add<ChangeTowerTargetingMode>(choice =>
        {
            choice.UIButtonTemplate = TargetingButton;
            choice.targetingModeToButtonSpriteMappings =
            [
                new(TargetingMode.Default, "FIRST", new RoundIconPainting(Icons.TargetFirst)),
                new(TargetingMode.Weakest, "WEAK", new RoundIconPainting(Icons.TargetWeakest)),
                new(TargetingMode.Strongest, "STRONG", new RoundIconPainting(Icons.TargetStrongest)),
            ];
        }));

    /// <summary>Fires at once.</summary>
    public static readonly Template SpecialAttack = defineSpecialAttack<TowerSpecialAutomaticAttackButton>("Special attack");

    /// <summary>Goes on for a time.</summary>
    public static readonly Template TimedSpecialAttack = defineSpecialAttack<TimedTowerSpecialAutomaticAttackButton>("Timed special attack");

    /// <summary>Asks for a place on the road.</summary>
    public static readonly Template SpecialAttackAtPlace = defineSpecialAttack<TowerSpecialManualAttackButton>("Special attack at a place");

    /// <summary>Asks for a place on the road or for an enemy, who may also fly.</summary>
    public static readonly Template SpecialAttackAtEnemy =
        defineSpecialAttack<TowerSpecialManualAttackButton>("Special attack at an enemy", button => button.canSelectEnemy = true);

    /// <summary>
    /// The count is handed over as a function, so that Towers.Buildable is read while the menu's
    /// settings are filled in and not while this field's arguments are evaluated. The other menus
    /// give none and get 0 as their least number of places.
    /// </summary>
    private static readonly Template towerBuildMenu = defineMenu<TowerMenu>("Tower build menu", () => Towers.Buildable.Count);
    private static readonly Template towerUpgradeMenu = defineMenu<TowerMenu>("Tower upgrade menu");
    private static readonly Template commandCentreMenu = defineMenu<CommandCentreMenu>("Command centre menu");
    private static readonly Template upgradeMenu = defineMenu<UnitMenu>("Upgrade menu");

    public static void addTo(InGameUIManager manager)
    {
        manager.towerBuildMenuTemplate = towerBuildMenu;
        manager.towerUpgradeMenuTemplate = towerUpgradeMenu;
        manager.commandCentreUpgradeMenuTemplate = commandCentreMenu;
        manager.upgradeMenuTemplate = upgradeMenu;
    }

    /// <summary>How a step to build or improve something looks in a menu.</summary>
    public static void showAs(this UnitUpgrade step, Icon icon, Template button)
    {
        // One icon is enough for a step: the three pictures differ only in the state in which they
        // are painted, for the plain, the previewed and the confirmed button.
        step.UIButtonTemplate = button;
        step.ButtonImage = new RoundIconPainting(icon);
        step.PreviewButtonImage = new RoundIconPainting(icon, RoundButtonState.Preview);
        step.ActionedButtonImage = new RoundIconPainting(icon, RoundButtonState.Confirmed);
    }

    /// <summary>
    /// Makes two templates from one name: "Interface/… button" for the button and "Menu entries/…"
    /// for the entry, which is returned. T decides how the ability is fired, and configure reaches
    /// the button's component, not the entry.
    /// </summary>
    private static Template defineSpecialAttack<T>(string name, Action<T>? configure = null) where T : TowerSpecialAbilityButton, new()
    {
        var button = defineButton(name, configure: configure);
        return Template.define($"Menu entries/{name}", entry => entry.add<TowerSpecialAttackMenuAction>(action =>
        {
            action.UIButtonTemplate = button;
            // Painted as charging, because the button's own filling in the Ready state is laid
            // over this picture and covers it as the charge grows.
            action.ButtonImage = new RoundIconPainting(Icons.SpecialAttack, RoundButtonState.Charging);
        }));
    }

    /// <summary>Lies over the button and is seen as far as it is filled.</summary>
    private static Image addFilling(Button button, Icon icon, RoundButtonState state)
    {
        // As large as the button itself, so that the partly filled picture matches the one beneath
        // it. It takes no touches, or it would catch the taps meant for the button. How far it is
        // filled is left to the component that receives the image.
        var filling = button.Target!.SceneObject.addPainting(new RoundIconPainting(icon, state), 0, 0, Radius * 2, Radius * 2);
        (filling.WantsTouches, filling.Fill) = (false, FillKind.FromBelow);
        return filling;
    }

    /// <summary>
    /// The menu template has no buttons in it, only the settings for opening and placing them. T
    /// picks the kind of menu.
    /// </summary>
    private static Template defineMenu<T>(string name, Func<int>? places = null) where T : UnitMenu, new() => Template.define($"Interface/{name}", menu =>
    {
        menu.Layer = GlobalLayers.UI;
        menu.add<RectTransform>();
        menu.add<CanvasGroup>();
        menu.add<T>(settings =>
        {
            // One time serves both the whole menu and each icon; addRoundButton also reckons with
            // it for the start of its flicker.
            settings.totalTimeToExpandMenu = settings.iconAppearTime = TransitionTime;
            settings.delayBetweenIcons = 0.02f;
            settings.iconMovementEase = Ease.OutCubic;
            settings.upperMargin = BattleCounters.LowerEdge;
            settings.leastNumberOfPlaces = places?.Invoke() ?? 0;
        });
    });

    /// <summary>
    /// T decides what is laid over the button. A plain action gets only the tag, a special ability
    /// also a filling for its charge, and the timed one a second filling for the time that remains.
    /// They are made before the component, whose setup below needs them.
    /// </summary>
    private static Template defineButton<T>(string name, Colour? tagColour = null, Action<T>? configure = null) where T : ActionButton, new() =>
        Template.define($"Interface/{name} button", holder =>
        {
            var button = addRoundButton(holder);
            // Tests T itself, since no component exists yet. The same condition guards the use of
            // charge below, which is why it can't be null there.
            var charge = typeof(T).IsAssignableTo(typeof(TowerSpecialAbilityButton)) ? addFilling(button, Icons.SpecialAttack, RoundButtonState.Ready) : null;
            var timeLeft = typeof(T) == typeof(TimedTowerSpecialAutomaticAttackButton) ? addFilling(button, Icons.SpecialAttack, RoundButtonState.Confirmed) : null;
            var label = addTag(button, tagColour ?? Palette.Amber);
            holder.add<T>(action =>
            {
                action.tag = label;
                // Only purchases switch between two price colours. Amber is also the tag's usual
                // colour, so a price that can be paid looks like any other amber tag.
                if (action is UpgradeButton purchase)
                    (purchase.affordablePriceColour, purchase.tooHighPriceColour) = (Palette.Amber, Palette.Red);
                if (action is TowerSpecialAbilityButton special) special.chargeImage = charge!;
                if (action is TimedTowerSpecialAutomaticAttackButton timed) timed.abilityTimeRemainingVisualisation = timeLeft!;
                (action.successfulAudio, action.invalidAudio, action.toggleAudio) = (Sounds.Click, Sounds.Refusal, Sounds.Click);
                // Runs last, so that a caller can override the common settings. The attack at an
                // enemy uses it to set canSelectEnemy.
                configure?.Invoke(action);
            });
        });

    private static TextLabel addTag(Button button, Colour colour)
    {
        // The negative margin of half its height moves the tag down across the button's lower
        // edge, so that it covers little of the icon.
        var tag = button.Target!.SceneObject.addPainting(new PanelPainting(new(4), Palette.Ink.withAlpha(0.92f), Palette.Ink.withAlpha(0.92f),
            Palette.Rim.withAlpha(0.5f)), 0, 0, TagWidth, TagHeight).at(Place.Bottom, marginY: -TagHeight / 2);
        // The tag overlaps the button, and a tap on it should still reach what lies beneath.
        tag.WantsTouches = false;
        // Starts empty: the label is returned so that the button's component can write into it.
        return tag.SceneObject.addText("", Lettering.Tag, 0, 0, TagWidth, TagHeight, colour, TextAlign.Centre);
    }

    /// <summary>Has nothing to show first, so that one click is enough.</summary>
    private static Template defineChargedButton(string name, Icon icon) => Template.define($"Interface/{name} button", holder =>
    {
        // The same layers as in defineButton, but the filling shows the step's own icon, and the
        // label becomes the charge text instead of the action's tag.
        var button = addRoundButton(holder);
        var charge = addFilling(button, icon, RoundButtonState.Ready);
        var label = addTag(button, Palette.Cyan);
        holder.add<RechargeableImmediateUpgradeButton>(action =>
        {
            (action.chargeImage, action.chargeText, action.isFirstClickPreview) = (charge, label, false);
            (action.successfulAudio, action.invalidAudio) = (Sounds.Click, Sounds.Refusal);
        });
    });

    /// <summary>
    /// The common base of the buttons. It fits out the holder and returns the Button, whose Target
    /// is the painted face on which callers lay fillings and tag.
    /// </summary>
    private static Button addRoundButton(SceneObject holder)
    {
        holder.Layer = GlobalLayers.UI;
        holder.add<RectTransform>(area => area.Size = buttonArea);
        holder.add<CanvasGroup>();
        holder.add<UiAudioSourceController>();
        // Only this square is the button; the rest of buttonArea is spacing. The flicker below
        // starts after 2 * 0.16 = 0.32 seconds, twice the time a menu takes to open, and leaves
        // the face's children alone, tag and fillings among them.
        var button = holder.addButton(new RoundButtonPainting(RoundButtonState.Normal), 0, 0, Radius * 2, Radius * 2).at(Place.Middle);
        // Faintly, once it is in its place. The tag stays clear.
        button.Target!.SceneObject.add<GraphicFlicker>(flicker =>
        {
            (flicker.flickerChildGraphics, flicker.canFlickerWhenPaused) = (false, true);
            (flicker.initialDelaySeconds, flicker.alphaMinRange) = (2 * TransitionTime, new(0.82f, 0.95f));
        });
        return button;
    }
}
