/*
 * Draws lines over a running battle for one chosen view at a time. The button changes the view,
 * and after each frame the component searches the scene again and draws what that view needs.
 * Lines are added anew in every frame, while the status texts are objects that stay and are moved
 * along. They are held in a list that showStates grows and shrinks to the number of units, down to
 * none in other views.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>Shows a level's designer by lines what steers a running battle. Its button in the corner goes from view to view.</summary>
internal sealed class DesignerView : CompRefEnhancedBehaviour
{
    private const float StatusHeight = 1;
    private const float AimSize = 0.06f;

    /// <summary>For each tower that a free platform offers, in the order of the build menu.</summary>
    private static readonly Colour[] towerColours = [Palette.Amber, Palette.Cyan, Palette.Red, Palette.Pink, Palette.Bone];

    /// <summary>
    /// One text in the world for one unit. The canvas is scaled down so that PointsPerUnit points
    /// of lettering take up one unit of the world.
    /// </summary>
    private static readonly Template statusText = Template.define("Development/Status", status =>
    {
        var screen = status.addChild("Canvas");
        screen.Layer = GlobalLayers.UI;
        screen.Transform.LocalScale = new(1 / FloatingTexts.PointsPerUnit);
        screen.add<Canvas>(canvas => (canvas.Mode, canvas.SortingLayerId) = (CanvasMode.InWorld, GlobalSortingsLayers.UI));
        screen.add<RectTransform>();
        screen.addText("", Lettering.Label with { Shadow = Palette.Ink }, 0, 0, 0, 0, Palette.Bone, TextAlign.Centre).at(Place.Middle);
        status.add<StatusText>();
    });

    /// <summary>Made once, as each unit shows one in each frame.</summary>
    private static readonly Dictionary<(Type?, Type?), string> stateTexts = [];

    /// <summary>
    /// These lists are cleared and filled again by find, so that a search in each frame needn't
    /// make new ones. What they hold is good for the current frame only.
    /// </summary>
    private readonly List<UnitPath> roads = [];
    private readonly List<BoxCollider> boxes = [];
    private readonly List<Collider> colliders = [];
    private readonly List<TowerPlatform> platforms = [];
    private readonly List<OffensiveUnit> units = [];
    /// <summary>
    /// Unlike the lists above, this one lasts from frame to frame and owns its objects: whatever
    /// leaves it has to be released.
    /// </summary>
    private readonly List<StatusText> statusTexts = [];
    private View view;

    private enum View
    {
        Off,

        /// <summary>Roads, and the borders of the ground that can be walked on.</summary>
        Ground,

        /// <summary>What the towers reach, what blocks their shots, and who attacks whom.</summary>
        Aims,

        /// <summary>What each tower would reach from each free platform.</summary>
        Sites,

        /// <summary>How units are cut out, where weapons aim, and what a finger finds.</summary>
        Bodies,

        /// <summary>What each unit is about.</summary>
        States,
    }

    /// <summary>
    /// The component goes on the row, not on the button, and the button's handler keeps hold of it.
    /// The view starts as Off, the first value of the enum.
    /// </summary>
    public static void addButton(SceneObject row, float height)
    {
        var button = row.addTextButton("LINES", 110, height).withSound(Sounds.Click);
        var text = button.SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!;
        var lines = row.add<DesignerView>();
        button.Clicked += () =>
        {
            // Goes around by the number of values: with six views, 5 + 1 gives 0, which is Off. A
            // view added to the enum joins the round by itself, but needs its own case below to
            // draw anything.
            lines.view = (View)(((int)lines.view + 1) % Enum.GetValues<View>().Length);
            text.Text = lines.view == View.Off ? "LINES" : lines.view.ToString().ToUpperInvariant();
        };
    }

    protected override void onAfterFrame()
    {
        // Being off isn't enough to stop here. In the first frame after the states were shown,
        // texts are still left, and showStates has to release them.
        if (view == View.Off && statusTexts.Count == 0) return;
        // Comes before the rest, as the aims, the bodies and the states all read this list.
        find(units);
        showStates(view == View.States ? units.Count : 0);
        switch (view)
        {
            case View.Ground:
                drawGround();
                break;
            case View.Aims:
                drawAims();
                break;
            case View.Sites:
                drawSites();
                break;
            case View.Bodies:
                drawBodies();
                break;
        }
    }

    /// <summary>
    /// Only active objects are found, so whatever is switched off gets no lines.
    /// </summary>
    private static void find<T>(List<T> all) where T : class
    {
        all.Clear();
        Scenes.findAll(all, includeInactive: false);
    }

    private void drawGround()
    {
        var mesh = Scenes.findFirst<NavigationSurface>(includeInactive: false)?.Data?.meshOf(NavigationManager.Instance.DefaultAgentType);
        // If there is no surface, no data or no mesh, the count is null, the comparison is false
        // and no wall is drawn.
        for (var i = 0; i < mesh?.WallCount; i++)
        {
            var (start, end) = mesh.getWall(i);
            DebugLines.add(start, end, Palette.Cyan);
        }

        find(roads);
        foreach (var road in roads) DebugDraw.drawPath(road, Palette.Amber);
    }

    private void drawAims()
    {
        find(boxes);
        foreach (var box in boxes)
            if (box.SceneObject.Layer == GlobalLayers.obstruction) DebugDraw.drawOBB(box.Transform, box.Centre, box.Size, Palette.Grey);
        // A line runs from each unit to its target, amber from towers and red from others. The
        // inner circle is left out for a tower without a minimum range.
        foreach (var unit in units)
        {
            if (unit is TowerUnit tower)
            {
                drawReach(tower.Position, tower.MaxRange, Palette.Cyan);
                if (tower.MinRange > 0) drawReach(tower.Position, tower.MinRange, Palette.Grey);
            }

            if (unit.CurrentPrimaryTarget is { } target)
                DebugLines.add(unit.Position, target.Position, unit is TowerUnit ? Palette.Amber : Palette.Red);
        }
    }

    private void drawSites()
    {
        find(platforms);
        foreach (var platform in platforms)
        {
            // A platform with a tower offers no site.
            if (platform.CurrentTower is not null) continue;
            var offers = platform.TowerMenuController!.StartMenuActionTemplates;
            // An offer that doesn't lead to a tower is skipped but still counts, so a colour keeps
            // its place in the menu. A sixth offer would get the first colour again.
            for (var i = 0; i < offers.Count; i++)
                if (offers[i].read<UnitUpgrade>()?.UpgradeTemplate?.read<TowerUnit>() is { } tower)
                    drawReach(platform.Position, tower.MaxRange, towerColours[i % towerColours.Length]);
        }
    }

    private void drawBodies()
    {
        find(colliders);
        foreach (var collider in colliders)
            if (collider.SceneObject.Layer == GlobalLayers.selector || collider.SceneObject.Layer == GlobalLayers.enemyUnit)
                DebugDraw.drawBounds(collider.WorldBounds, Palette.Amber);
        foreach (var unit in units)
        {
            // Skips units without a target as well as those that can't be attacked at the moment.
            if (unit.AttackableTarget is not { CanBeAttacked: true } target) continue;
            if (target.SpriteRenderer is { } picture) DebugDraw.drawSpriteVertices(picture, Palette.Cyan);
            unit.getComponent<SpriteGeometryHelper>()?.drawClip(Palette.Bone);
            DebugDraw.drawCircle(target.AttackPosition, AimSize, Quaternion.CreateFromYawPitchRoll(0, MathF.PI / 2, 0), Palette.Red);
        }
    }

    /// <summary>
    /// The centre is first moved to the ground, so that the circle lies there even if the tower or
    /// platform stands higher.
    /// </summary>
    private void drawReach(Vector3 centre, float range, Colour colour) =>
        DebugDraw.drawCircle(SceneManager.Instance.getClosestPointOnGround(centre), range, SceneManager.Instance.BaseRotation, colour);

    private void showStates(int count)
    {
        // Surplus texts go from the end, which leaves the places of the others as they are. With a
        // count of zero this releases them all.
        for (; statusTexts.Count > count; statusTexts.RemoveAt(statusTexts.Count - 1)) ResourceManager.Instance.release(statusTexts[^1].SceneObject);
        for (var i = 0; i < count; i++)
        {
            var place = units[i].Position + SceneManager.Instance.BaseUpVector * StatusHeight;
            // The index is at most one past the end, so one new text closes the gap. Texts belong
            // to places in the list and not to units: when a unit is gone, the next ones move up,
            // which is why place and words are set in each frame.
            if (i == statusTexts.Count) statusTexts.Add(ResourceManager.Instance.loadInstance(statusText, place).getComponent<StatusText>()!);
            statusTexts[i].show(place, describe(units[i].UnitPrimaryStateManager?.CurrentState, units[i].UnitSecondaryStateManager?.CurrentState));
        }
    }

    /// <param name="second">Of a second weapon.</param>
    private static string describe(State? first, State? second)
    {
        // The pair of types is the key, and either may be null. Two units in the same states share
        // one string, so the names are put together only the first time a pair turns up.
        var states = (first?.GetType(), second?.GetType());
        // Without a second state there is one line. With one, it follows on a line of its own
        // after a plus sign.
        if (!stateTexts.TryGetValue(states, out var text))
            stateTexts[states] = text = second is null ? name(first) : $"{name(first)}\n+ {name(second)}";
        return text;

        // A type called WalkState would be shown as "Walk", and a missing state as "None".
        static string name(State? state) => state is null ? "None" : state.GetType().Name.Replace("State", "").splitFromCamelCase();
    }
}
