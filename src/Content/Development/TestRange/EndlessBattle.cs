using System.Numerics;
using Redoubt.Content.Grounds;
using Redoubt.Engine;

namespace Redoubt.Content;

/// <summary>An endless battle with a developer's controls.</summary>
internal static class EndlessBattle
{
    /// <summary>The road is full of towers: they would leave nobody for its end.</summary>
    private const float EnemyHealth = 4;

    /// <summary>The command centre never quite falls, so that the trial goes on.</summary>
    private const float LeastHealth = 2;

    /// <param name="level">Its roads and air lines are used.</param>
    /// <param name="roads">By their indices, the busier ones more than once; all alike if not given.</param>
    public static void build(Level level, int[]? roads = null)
    {
        var plan = level.Ground;
        roads ??= [.. Enumerable.Range(0, plan.Paths.Length)];
        var battle = new SceneObject("Battle");
        battle.add<SpeedKeys>();
        battle.add<BattleScore>();
        addControls();
        battle.add<WallKeeper>();
        Scenes.findFirst<DifficultyManager>(includeInactive: true)!.enemyDifficultySettings = new(EnemyHealth, EnemyHealth, EnemyHealth);
        Scenes.findFirst<CommandCentre>(includeInactive: true)!.SceneObject
            .add<ScoredBuilding>(building => building.LeastHealth = LeastHealth);
        battle.add<EnemyStream>(stream =>
        {
            stream.Paths = [.. roads.Select(road => new VectorPath(BattleGround.along(plan.Paths[road])))];
            stream.AirPaths = [.. plan.AirLines.Select(line => new VectorPath(BattleGround.along(line)))];
            stream.Kinds = [(Enemies.Ripper.Template, 5), (Enemies.Spitter.Template, 2)];
            if (plan.AirLines.Length > 0) stream.Kinds = [.. stream.Kinds, (Enemies.Shrike.Template, 2)];
        });
    }

    private static void addControls()
    {
        const float size = 90, gap = 6;
        const int credits = 500;
        var controls = Style.addCanvas("Trial").SceneObject;
        var toggle = add("", 0).SceneObject.add<ToggleInstantCharge>();
        toggle.getComponent<Button>()!.Clicked += toggle.onClick;
        add($"+{credits}\nCredits", -(size + gap)).Clicked += () => ScoreManager.Instance.Credits += credits;

        Button add(string text, float height)
        {
            var button = controls.addTextButton(text, size, size).at(Place.Right, Style.ScreenMargin, height);
            button.Target!.SceneObject.getComponentInChildren<TextLabel>(includeInactive: true)!.Style = Lettering.Label;
            return button;
        }
    }
}
