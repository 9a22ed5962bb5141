/*
 * Shows a card at the bottom of the screen with the portrait, name, health, state and target of
 * the selected unit. The static build lays the card out on its own canvas and leaves the plate
 * hidden. From then on onFrame reads the selection, calls show when it is another unit or another
 * generation of the same one, and then rewrites the three rows. show sets what stays fixed while a
 * unit is selected, so it runs before the rows are filled.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Tells what the selected unit is doing.</summary>
internal sealed class UnitCard : CompRefEnhancedBehaviour
{
    private const float Width = 480;
    private const float Height = 196;
    private const float Padding = 14;
    /// <summary>
    /// 196 - 2 * 14 = 168, so the square portrait fills the height between the paddings.
    /// </summary>
    private const float PortraitSize = Height - Padding * 2;
    private const float RowPitch = 36;

    /// <summary>
    /// Looked up by the exact runtime type, so a class derived from one of these needs an entry of
    /// its own; onFrame shows "Standing" for whatever is absent.
    /// </summary>
    private static readonly Dictionary<Type, string> stateNames = new()
    {
        [typeof(TowerDeactivatedState)] = "Folded",
        [typeof(TowerActivatingState)] = "Unfolding",
        [typeof(TowerIdleState)] = "Watching",
        [typeof(TowerTurningToAttackTargetState)] = "Turning",
        [typeof(TowerGunAttackingState)] = "Firing",
        [typeof(TowerShellAttackingState)] = "Firing",
        [typeof(TowerTurningToAngleState)] = "Turning back",
        [typeof(TowerDeactivatingState)] = "Folding",
        [typeof(EnemyMovingAlongPathState)] = "Advancing",
        [typeof(MovingToAttackPositionState)] = "Closing in",
        [typeof(MovingToPositionState)] = "Closing in",
        [typeof(WaitingForPlaceState)] = "Waiting",
        [typeof(EnemyMeleeAttackingState)] = "Attacking",
        [typeof(EnemyProjectileAttackingState)] = "Attacking",
    };

    private bool showsOwnUnits;
    private SceneObject plate = null!;
    private UnitPortrait portrait = null!;
    private TextLabel title = null!;
    private TextLabel health = null!;
    private TextLabel state = null!;
    private TextLabel target = null!;
    private Unit? shown;
    /// <summary>
    /// Kept beside shown because the same Unit object can carry another Generation later, which
    /// comparing the units alone would miss.
    /// </summary>
    private int? generation;

    /// <param name="showsOwnUnits">For developers; players have a card for them.</param>
    public static void build(bool showsOwnUnits)
    {
        var canvas = BattleInterface.addCanvas("Unit card", GlobalLayers.UI, 0);
        canvas.add<UnitCard>(card =>
        {
            // left is 28 + 168 = 196, which leaves 480 - 196 - 14 = 270 for the rows.
            const float left = Padding * 2 + PortraitSize, rowWidth = Width - left - Padding;
            var image = canvas.addPlate(0, 0, Width, Height, cut: 18);
            // Corners belong to the player's own interface.
            image.at(Place.Bottom, marginY: Style.ScreenMargin);
            card.plate = image.SceneObject;
            card.portrait = UnitPortrait.build(card.plate, Padding, Padding, PortraitSize);
            card.title = card.plate.addText("", Lettering.Name, left, 24, rowWidth, 30);
            // 196 - 14 - 108 + 4 = 78, so the rows start at 78, 114 and 150.
            const float firstRow = Height - Padding - RowPitch * 3 + 4;
            card.health = card.plate.addStat(Icons.Health, "HEALTH", "", left, firstRow, rowWidth);
            card.state = card.plate.addStat(Icons.Information, "STATE", "", left, firstRow + RowPitch, rowWidth);
            card.target = card.plate.addStat(Icons.TargetNearest, "TARGET", "", left, firstRow + RowPitch * 2, rowWidth);
            card.state.Style = card.target.Style = Lettering.Sentence;
            card.plate.Active = false;
            card.showsOwnUnits = showsOwnUnits;
        });
    }

    protected override void onFrame()
    {
        var selected = InputManager.CurrentSelection?.Unit;
        if (!showsOwnUnits && selected is not EnemyUnit) selected = null;
        // Of a platform its tower is what matters.
        selected = selected?.UnitForSpecialAbility ?? selected;
        // With nothing selected both generations are null, so show isn't called again on every
        // frame.
        if (shown != selected || selected?.Generation != generation) show(selected);
        if (shown is null) return;
        if (shown.AttackableTarget is { } owner) health.set($"{owner.Health:0} / {owner.FullHealthValue:0}");
        else health.set("–");
        var current = shown.UnitPrimaryStateManager?.CurrentState;
        state.set(current is null ? "–" : stateNames.GetValueOrDefault(current.GetType(), "Standing"));
        // A unit that is no OffensiveUnit and one without a target both end in the dash.
        target.set((shown as OffensiveUnit)?.CurrentPrimaryTarget?.SceneObject.Name ?? "–");
    }

    private void show(Unit? unit)
    {
        shown = unit;
        plate.Active = unit is not null;
        portrait.show(unit);
        // Stored before the return below, so that an empty selection counts as shown too.
        generation = unit?.Generation;
        if (unit is null) return;
        title.Text = unit.SceneObject.Name.ToUpperInvariant();
        title.Colour = unit is EnemyUnit ? Palette.Pink : Palette.Bone;
    }
}
