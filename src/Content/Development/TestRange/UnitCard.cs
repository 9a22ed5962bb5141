using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Tells what the unit that was clicked is doing, and marks it on the field.</summary>
internal sealed class UnitCard : CompRefEnhancedBehaviour
{
    private const float Width = 420;
    private const float Height = 196;
    private const float Padding = 14;
    private const float PortraitSize = Height - Padding * 2;
    private const float RowPitch = 36;
    private const float Reach = 0.7f;
    private const float ReachOfBuildings = 1.5f;

    /// <summary>A click on the body counts, not on the feet.</summary>
    private const float BodyHeight = 0.3f;

    private static readonly Dictionary<Type, string> stateNames = new()
    {
        [typeof(TrialWatchingState)] = "Watching",
        [typeof(TurningToAttackTargetState)] = "Turning",
        [typeof(TrialFiringState)] = "Firing",
        [typeof(SteeringAlongPathState)] = "Advancing",
        [typeof(MovingToAttackPositionState)] = "Closing in",
        [typeof(BitingState)] = "Attacking",
    };

    private readonly List<Unit> units = [];
    private readonly Action<Finger> onTapAction;
    private SceneObject plate = null!;
    private UnitPortrait portrait = null!;
    private SelectionMark mark = null!;
    private TextLabel title = null!;
    private TextLabel health = null!;
    private TextLabel state = null!;
    private TextLabel target = null!;
    private Unit? shown;
    private int generation;

    public UnitCard() => onTapAction = onTap;

    public static void build()
    {
        var canvas = BattleInterface.addCanvas("Unit card", GlobalLayers.UI, 0);
        var mark = SelectionMark.build(canvas);
        canvas.add<UnitCard>(card =>
        {
            const float left = Padding * 2 + PortraitSize, rowWidth = Width - left - Padding;
            var image = canvas.addPlate(0, 0, Width, Height, cut: 18);
            image.Rectangle.pin(new(1, 0), new(-Style.ScreenMargin, Style.ScreenMargin), new(Width, Height));
            card.plate = image.SceneObject;
            card.mark = mark;
            card.portrait = UnitPortrait.build(card.plate, Padding, Padding, PortraitSize);
            card.title = card.plate.addText("", Lettering.Name, left, 24, rowWidth, 30);
            const float firstRow = Height - Padding - RowPitch * 3 + 4;
            card.health = card.plate.addStat(Icons.Health, "HEALTH", "", left, firstRow, rowWidth);
            card.state = card.plate.addStat(Icons.Information, "STATE", "", left, firstRow + RowPitch, rowWidth);
            card.target = card.plate.addStat(Icons.TargetNearest, "TARGET", "", left, firstRow + RowPitch * 2, rowWidth);
            card.state.Style = card.target.Style = Lettering.Sentence;
            card.plate.Active = false;
        });
    }

    protected override void onEnabled() => Input.FingerTapped += onTapAction;

    protected override void onDisabled() => Input.FingerTapped -= onTapAction;

    protected override void onFrame()
    {
        if (shown is null) return;
        if (!shown.exists() || shown.Generation != generation || shown.AttackableTarget is { Health: 0 })
        {
            show(null);
            return;
        }

        if (shown.AttackableTarget is { } owner) health.set($"{owner.Health:0} / {owner.FullHealthValue:0}");
        else health.set("–");
        var current = shown.UnitPrimaryStateManager?.CurrentState;
        state.set(current switch
        {
            null => "–",
            BitingState { IsWaiting: true } => "Waiting",
            _ => stateNames.GetValueOrDefault(current.GetType(), "Standing"),
        });
        target.set((shown as OffensiveUnit)?.CurrentPrimaryTarget?.SceneObject.Name ?? "–");
    }

    private void onTap(Finger finger)
    {
        if (finger.BeganOverInterface || Camera.Main is not { } camera) return;
        var place = camera.screenToWorld(new(finger.Position, 0));
        units.Clear();
        Scenes.findAll(units, includeInactive: false);
        Unit? nearest = null;
        var least = 1f;
        foreach (var unit in units)
        {
            var distance = Vector2.Distance(new(place.X, place.Y),
                new(unit.Position.X, unit.Position.Y + BodyHeight)) / (unit is TrialBuilding ? ReachOfBuildings : Reach);
            if (distance < least) (nearest, least) = (unit, distance);
        }

        show(nearest);
    }

    private void show(Unit? unit)
    {
        shown = unit;
        plate.Active = unit is not null;
        mark.show(unit);
        portrait.show(unit);
        if (unit is null) return;
        generation = unit.Generation;
        title.Text = unit.SceneObject.Name.ToUpperInvariant();
        title.Colour = unit is TrialEnemy ? Palette.Pink : Palette.Bone;
    }
}
