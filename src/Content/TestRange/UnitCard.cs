/*
 * Shows the name, health, state and target of the unit last tapped. build lays out the card and
 * hides its plate; onTap looks for the nearest unit and hands it to show, which also takes null to
 * hide the card. While a unit is shown, onFrame refreshes the lines and closes the card when that
 * unit is gone.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Tells what the unit that was clicked is doing.</summary>
internal sealed class UnitCard : CompRefEnhancedBehaviour
{
    private const float Width = 330;
    private const float Height = 150;
    private const float Padding = 18;
    private const float Reach = 0.7f;

    /// <summary>A click on the body counts, not on the feet.</summary>
    private const float BodyHeight = 0.3f;

    private readonly List<Unit> units = [];
    private readonly Action<Finger> onTapAction;
    private SceneObject plate = null!;
    private TextLabel title = null!;
    private TextLabel health = null!;
    private TextLabel state = null!;
    private TextLabel target = null!;
    private Unit? shown;
    private int generation;

    public UnitCard() => onTapAction = onTap;

    public static void build()
    {
        var canvas = Style.addCanvas("Unit card").SceneObject;
        canvas.add<UnitCard>(card =>
        {
            var image = canvas.addPlate(0, 0, Width, Height);
            image.Rectangle.pin(Vector2.Zero, new(Style.ScreenMargin), new(Width, Height));
            card.plate = image.SceneObject;
            card.title = card.plate.addText("", Lettering.Name, Padding, 14, Width, 30);
            card.health = addLine("HEALTH", 52);
            card.state = addLine("STATE", 80);
            card.target = addLine("TARGET", 108);
            // Only the plate is switched off: the card itself sits on the canvas and must stay
            // enabled to hear taps.
            card.plate.Active = false;

            TextLabel addLine(string name, float y)
            {
                card.plate.addText(name, Lettering.Label, Padding, y, 80, 24, Palette.Grey);
                return card.plate.addText("", Lettering.SmallSentence, Padding + 78, y, Width, 24);
            }
        });
    }

    protected override void onEnabled() => Input.FingerTapped += onTapAction;

    protected override void onDisabled() => Input.FingerTapped -= onTapAction;

    protected override void onFrame()
    {
        if (shown is null) return;
        // Three ways to lose the unit: it no longer exists, its object now serves another
        // generation, or its health is 0.
        if (!shown.exists() || shown.Generation != generation || shown.AttackableTarget is { Health: 0 })
        {
            show(null);
            return;
        }

        var owner = shown.AttackableTarget;
        if (owner is null) health.set("invulnerable");
        else health.set($"{owner.Health:0} / {owner.FullHealthValue:0}");
        state.set(shown.UnitPrimaryStateManager?.CurrentState?.GetType().Name ?? "none");
        target.set((shown as OffensiveUnit)?.CurrentPrimaryTarget?.SceneObject.Name ?? "none");
    }

    private void onTap(Finger finger)
    {
        if (finger.BeganOverInterface || Camera.Main is not { } camera) return;
        var place = camera.screenToWorld(new(finger.Position, 0));
        units.Clear();
        Scenes.findAll(units, includeInactive: false);
        Unit? nearest = null;
        // Starting from Reach makes it the limit: a unit 0.7 or more away is never chosen, and a
        // tap on empty ground ends in show(null).
        var least = Reach;
        foreach (var unit in units)
        {
            // Measured on the plane of X and Y alone. A unit at (2, 1) is compared from (2, 1.3).
            var distance = Vector2.Distance(new(place.X, place.Y), new(unit.Position.X, unit.Position.Y + BodyHeight));
            if (distance < least) (nearest, least) = (unit, distance);
        }

        show(nearest);
    }

    private void show(Unit? unit)
    {
        shown = unit;
        plate.Active = unit is not null;
        if (unit is null) return;
        // Remembered so that onFrame can notice when the object is used for another unit.
        generation = unit.Generation;
        title.Text = unit.SceneObject.Name.ToUpperInvariant();
    }
}
