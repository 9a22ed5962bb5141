/*
 * Builds three hidden boxes for the lower right corner, for a tower, the command centre and an
 * enemy, and stores them in the manager. Each comes from addBox as a fixed holder with a plate in
 * it and a body on the plate; addTowerBox and addEnemyBox then put a portrait at the left of the
 * body and values at the right. The texts start empty and are handed to the box component, which
 * also gets a delegate for choosing its corner. Tower and command centre share one kind of box and
 * differ here in the portrait.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>The boxes about the selected unit: its picture, its name, and three of its values.</summary>
internal static class InfoBoxes
{
    private const float Width = 468;
    private const float Padding = 14;
    private const float PortraitWidth = 144;
    private const float ValuesLeft = PortraitWidth + Padding;
    /// <summary>
    /// What the portrait, the gap and the padding on both sides leave: 468 - 28 - 158 = 282.
    /// </summary>
    private const float ValuesWidth = Width - Padding * 2 - ValuesLeft;
    private const float RowPitch = 36;
    private const float FirstRow = 62;
    /// <summary>
    /// Three rows below the two lines of heading: 62 + 108 - 4 = 166. The portrait has the same
    /// height, so another row makes it taller too.
    /// </summary>
    private const float BodyHeight = FirstRow + RowPitch * 3 - 4;
    private const float FooterHeight = 46;

    /// <summary>At its highest.</summary>
    private const float NoveltyHeight = 90;

    /// <summary>The longest ones just fit.</summary>
    private static readonly TextStyle description = Lettering.Sentence with { FontSize = 19 };

    /// <summary>What slides: the plate at its highest, and the margin around it.</summary>
    private static readonly Vector2 area = new(
        Width + Style.ScreenMargin * 2, BodyHeight + NoveltyHeight + (FooterHeight + Padding) * 2 + Padding * 2 + Style.ScreenMargin);

    public static void addTo(InGameUIManager manager, SceneObject parent, RectTransform abilities)
    {
        manager.TowerInfoBox = addTowerBox(parent, "Tower information", hasPlatform: true, abilities);
        manager.CommandCentreInfoBox = addTowerBox(parent, "Command centre information", hasPlatform: false, abilities);
        manager.EnemyInfoBox = addEnemyBox(parent, abilities);
        // Signs make room for them.
        var canvas = parent.getComponentInParents<Canvas>(includeSelf: true)!;
        // The first child of a holder is its plate. The holder itself is larger, since it has room
        // for the plate at its highest and for the margins, and would keep too much of the screen
        // clear. Nothing may therefore be added to a holder ahead of the plate.
        foreach (var box in new SceneObject[] { manager.TowerInfoBox.SceneObject, manager.CommandCentreInfoBox.SceneObject, manager.EnemyInfoBox.SceneObject })
            manager.RectTransformDescsToAvoid.Add(new(box.Children[0].getComponent<RectTransform>()!, canvas));
        manager.enemyInfoBoxToggleAudio = new() { audioClipList = Sounds.Click, audioPlayBackChannel = AudioChannel.UI };
    }

    private static TowerInfoBox addTowerBox(SceneObject parent, string name, bool hasPlatform, RectTransform abilities)
    {
        var (holder, plate, body) = addBox(parent, name);
        return holder.add<TowerInfoBox>(box =>
        {
            box.standAside = addStandAside(holder, abilities);
            box.image = addPortrait(body, hasPlatform);
            box.nameText = body.addText("", Lettering.Name, ValuesLeft, 2, ValuesWidth, 30);
            box.weaponLevelText = body.addText("", Lettering.Label with { IsInCapitals = true }, ValuesLeft, 34, ValuesWidth, 20, Palette.Grey);
            box.descriptionText = body.addParagraph("", ValuesLeft, FirstRow, ValuesWidth, description);
            // Starts at the same spot as the description, so the two would overlap if both were
            // shown: a unit has either the three values or the text.
            var weapon = box.weaponParent = body.addBox("Weapon", ValuesLeft, FirstRow, ValuesWidth, RowPitch * 3);
            box.damageText = weapon.addStat(Icons.Damage, "DAMAGE", "", 0, 0, ValuesWidth);
            box.rateOfFireText = weapon.addStat(Icons.FireRate, "RATE", "", 0, RowPitch, ValuesWidth);
            box.rangeText = weapon.addStat(Icons.Range, "RANGE", "", 0, RowPitch * 2, ValuesWidth);
            // This and the footer are placed in the plate's column, not in the body, so the plate
            // grows and shrinks with them while the body keeps its height.
            box.noveltyText = plate.addParagraph("", 0, 0, Width - Padding * 2, description);
            var footer = box.costParent = plate.addGlass(0, 0, 0, FooterHeight).SceneObject;
            box.stepText = footer.addText("", Lettering.Button, 14, 0, Width, FooterHeight, Palette.CyanLight);
            // The number's box is 60 wide and 14 from the edge, so at 74 the icon ends just where
            // that box begins.
            footer.addIcon(Icons.Credits, 0, 0, 24, Palette.Amber).at(Place.Right, 74);
            box.costText = footer.addText("", Lettering.LargeNumber, 0, 0, 60, FooterHeight, align: TextAlign.Right).at(Place.Right, 14);
            (box.defaultTextColour, box.upgradedStatsHighlightColour) = (Palette.Bone, Palette.Cyan);
            (box.defaultCostColour, box.differentCostColour) = (Palette.Amber, Palette.Red);
            plate.add<RefusalLine>();
        });
    }

    /// <summary>
    /// The component stays on the holder, and the box receives only its method, which it can call
    /// with the selected unit or with null.
    /// </summary>
    private static Action<Unit?> addStandAside(SceneObject holder, RectTransform abilities) =>
        holder.add<StandAside>(place => place.Abilities = abilities).chooseCorner;

    private static EnemyInfoBox addEnemyBox(SceneObject parent, RectTransform abilities)
    {
        // The plate is not needed here: an enemy has neither novelty nor cost, so the body is all
        // it holds.
        var (holder, _, body) = addBox(parent, "Enemy information");
        return holder.add<EnemyInfoBox>(box =>
        {
            box.standAside = addStandAside(holder, abilities);
            box.image = addPortrait(body, hasPlatform: false);
            box.nameText = body.addText("", Lettering.Name, ValuesLeft, 2, ValuesWidth, 30, Palette.Pink);
            box.toughnessText = body.addText("", Lettering.Label with { IsInCapitals = true }, ValuesLeft, 34, ValuesWidth, 20, Palette.Amber);
            box.healthPointsText = body.addStat(Icons.Health, "HEALTH", "", ValuesLeft, FirstRow, ValuesWidth);
            box.armourText = body.addStat(Icons.Armoured, "ARMOUR", "", ValuesLeft, FirstRow + RowPitch, ValuesWidth);
            box.speedText = body.addStat(Icons.Speed, "SPEED", "", ValuesLeft, FirstRow + RowPitch * 2, ValuesWidth);
            // Some have long names.
            box.armourText.Style = Lettering.Label with { FontSize = 18, LetterSpacing = 0 };
        });
    }

    /// <summary>The plate is as high as what it shows, and stands on the lower margin.</summary>
    private static (SceneObject Holder, SceneObject Plate, SceneObject Body) addBox(SceneObject parent, string name)
    {
        // The holder is wider than the plate by a margin on either side, so a plate centred at its
        // bottom stands one margin from the screen's edge.
        var holder = parent.addBox(name, 0, 0, area.X, area.Y).at(Place.LowerRight);
        var plate = holder.addColumn(new PlatePainting(new(18), Seed: 5), Width, Padding, Padding)
            .at(Place.Bottom, 0, Style.ScreenMargin);
        holder.Active = false;
        return (holder, plate, plate.addBox("Body", 0, 0, 0, BodyHeight));
    }

    private static Image addPortrait(SceneObject body, bool hasPlatform)
    {
        const float frame = 3, brackets = 9, air = 12;
        var glass = body.addGlass(0, 0, PortraitWidth, BodyHeight).SceneObject;
        var window = glass.addBox("Window", frame, frame, PortraitWidth - frame * 2, BodyHeight - frame * 2);
        window.add<ViewWindow>();
        // Towers get a portrait of their own making; others a plain picture that keeps its
        // proportions. The window measures 138 by 160, so 12 of air on each side leaves the
        // picture 114 by 136.
        var image = hasPlatform ? TowerPortrait.build(window) : window.addBox("Picture", 0, 0, 0, 0).add<Image>(picture =>
        {
            picture.KeepsShape = true;
            picture.Rectangle.stretch(air, air, air, air);
        });
        // Added after the window, so that the brackets are drawn over the picture and not hidden
        // by it.
        glass.addPainting(new BracketsPainting(), brackets, brackets, PortraitWidth - brackets * 2, BodyHeight - brackets * 2)
            .Colour = Palette.Cyan.withAlpha(0.7f);
        return image;
    }
}
