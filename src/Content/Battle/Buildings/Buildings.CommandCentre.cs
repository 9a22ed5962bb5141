/*
 * Defines the command centre as one template that holds both of its levels as children, with the
 * second asleep at first. The menu of the first level offers a step to the second; a cover is then
 * played over the building, and its animation graph waits for a trigger before it opens again.
 * Each level is built by the same helper and described by a record of its parts, which the main
 * unit keeps. Health, sounds, selection, repair and the fall belong to the whole building and not
 * to a level.
 */
using System.Numerics;
using Redoubt.Engine;

namespace Redoubt.Content;

internal static partial class Buildings
{
    /// <summary>Of the command centre: about as many enemies as may reach it. The second level can bear more.</summary>
    private const int Health = 20, ImprovedHealth = 32;

    /// <summary>Seconds that the cover stays closed while the levels change places.</summary>
    private const float CoveredTime = 1.6f;

    /// <summary>A tower that reaches one of them guards the command centre.</summary>
    private static readonly Vector2[] sides = [new(-1.4f, 0), new(1.4f, 0), new(0, -1), new(0, 1)];

    /// <summary>
    /// Built when the class is initialised and shared by all covers.
    /// </summary>
    private static readonly AnimatorGraph coverGraph = createCoverGraph();

    /// <summary>
    /// This template and the upgrade step below refer to each other, and static fields are set from
    /// top to bottom: the step and the cover are still null when this field is set. The body must
    /// therefore run later, not during the definition.
    /// </summary>
    public static readonly Template CommandCentre = Template.define("Buildings/Command centre", centre =>
    {
        centre.Layer = GlobalLayers.playerTowerUnit;
        centre.add<BoxCollider>(box => box.Size = new(3, 1, 2));
        var first = addLevel(centre, "Level 1", Art.CommandCentre.Level1, Health);
        var second = addLevel(centre, "Level 2", Art.CommandCentre.Level2, ImprovedHealth);
        // Both levels stand in the same place, so just one may be active at a time.
        second.Parent.Active = false;
        centre.addDamage();
        centre.add<AttackableUnitBlockingObstacle>();
        centre.add<CommandCentre>(unit =>
        {
            unit.UnitClass = UnitClass.CommandCentre;
            unit.UnitInfo = TacticalDatabase.CommandCentre1;
            unit.Level1 = first;
            unit.Level2 = second;
            unit.UpgradeCoverTemplate = cover;
            // When the last blast hides them.
            unit.disableOnDeathDelay = CommandCentreFall.Struggle + 0.05f;
            // Looks two steps down, at the parts of the levels, and finds six: lamp, radar and gun
            // mount of both. It goes by name, so a part renamed where it is made would stay
            // visible after the fall. The list is made once, here, so the levels must already
            // exist.
            unit.disableOnDeath = [.. from level in centre.Children from part in level.Children where part.Name is "Lamp" or "Radar" or "Gun mount" select part];
        });
        centre.add<UpdateManager>();
        centre.add<CommandCentrePrimaryStateManager>();
        centre.addSelector(new(3.3f, 2.6f), middle: 0.45f);
        centre.add<SfxAudioSourceController>();
        centre.add<TargetOfEnemyUnit>(target =>
        {
            // The same value as the full health of the first level, with which the building
            // starts.
            target.baseHealth = Health;
            target.linkToHUDHealth = true;
            target.healthBarTemplateInstance = createBar(new(0, 2.2f, 0));
            target.ArmourClass = ArmourClass.Demon;
            // Wherever the player is looking.
            target.deathAudio = new() { audioClipList = Sounds.CommandCentreLost, audioPlayBackChannel = AudioChannel.UI };
            target.healthLevelLinkedAudio = new() { audioClipList = Sounds.LowHealthAlarm, audioPlayBackChannel = AudioChannel.UI };
        });
        centre.add<DamageSound>(sound => sound.audio = createHitAudio(Sounds.CommandCentreHit));
        centre.add<UiAudioSourceController>();
        centre.addProximity(3.4f);
        // The child starts inactive and with an empty renderer: it has nothing to show before the
        // fall.
        centre.add<CommandCentreFall>(fall => fall.Standing = centre.addChild("Still standing", old =>
        {
            old.Active = false;
            old.add<SpriteRenderer>();
        }));
        centre.addChild("Reach", reach =>
        {
            reach.add<AttackableTargetRangeHelper>();
            // As children of the centre the four points move with it. They lie 1.4 to the left and
            // right, and 1 before and behind.
            foreach (var side in sides) reach.addChild("Side", point => point.Transform.LocalPosition = BattleGround.at(side));
        });
        centre.addChild("Repair", repair =>
        {
            repair.Transform.LocalRotation = BattleGround.Rotation;
            repair.addRepairWork(1.35f);
            repair.add<ParticleSystemController>();
            repair.add<RepairWork>();
        });
    });

    private static readonly Template secondLevel = Template.define("Buildings/Command centre/Second level", step =>
        step.add<CommandCentreUpgrade>(upgrade =>
        {
            // Points back to the same template: the second level is already inside it, and the
            // level number below tells the step apart.
            upgrade.UpgradeTemplate = CommandCentre;
            upgrade.UpgradeLevel = 2;
            upgrade.TowerInfo = TacticalDatabase.CommandCentre2;
            upgrade.cost = 150;
            upgrade.showAs(Icons.Upgrade, UnitMenus.ImproveButton);
        }));

    private static readonly Template cover = Template.define("Buildings/Command centre/Cover", holder =>
    {
        // In front of the default layer, where the building is drawn, so that the change of levels
        // is hidden behind it.
        holder.add<SpriteRenderer>(body => (body.Sprite, body.SortingLayerId) = (Art.CommandCentre.Cover.First, GlobalSortingsLayers.inFrontOfDefault));
        holder.add<Animator>(animator => animator.Graph = coverGraph);
        holder.add<UnitSingleAnimationManager>();
    });

    /// <summary>
    /// The health also tells which level is being built: whoever passes the value of the first
    /// level gets its info, its upgrade step and its start button. If the two constants were ever
    /// equal, both levels would count as the first.
    /// </summary>
    private static CommandCentreSwappable addLevel(SceneObject centre, string name, SpriteSheet stages, int health)
    {
        var level = centre.addChild(name);
        level.Layer = centre.Layer;
        level.addBuilding(stages);
        var radar = level.addRadar();
        var mount = level.addChild("Gun mount", holder => holder.Transform.LocalPosition = BattleGround.offset(Art.CommandCentre.Gun, 180));
        var menu = level.addChild("Menu", holder => holder.Transform.LocalPosition = new(0, 0.45f, 0));
        menu.add<RectTransform>(area => area.Size = new(3.1f, 2.6f));
        menu.add<CommandCentreUpgradeMenuController>(controller =>
        {
            // Both levels can carry the roof gun, but the step to the second level makes sense on
            // the first alone.
            controller.StartMenuActionTemplates.Add(Towers.RoofGun.Step);
            if (health == Health) controller.StartMenuActionTemplates.Add(secondLevel);
        });
        // The second level shows it when it is complete.
        menu.addStartButton().Active = health == Health;
        return new()
        {
            Parent = level,
            FullHealthValue = health,
            Info = health == Health ? TacticalDatabase.CommandCentre1 : TacticalDatabase.CommandCentre2,
            MachineGunAttachPoint = mount.Transform,
            RadarSpriteAnimationManager = radar,
            UiParent = menu,
        };
    }

    /// <summary>Closes, stays closed until it is told that all is hidden, and opens again.</summary>
    private static AnimatorGraph createCoverGraph()
    {
        // The clip lasts exactly as long as the film, so a transition at its end comes after the
        // last picture.
        static AnimationClip show(SpriteSheet film) => new AnimationClip(film.Name, film.Duration).sprites("", film);

        var graph = new AnimatorGraph("Cover").withTrigger(nameof(AnimatorParameters.triggerEvent1));
        var closing = graph.addState("Closing", show(Art.CommandCentre.Cover), nameof(AnimatorStateTags.Activating));
        var closed = graph.addState("Closed");
        // A clip without pictures that serves as a clock: the cover stays as it is for 1.6
        // seconds.
        var working = graph.addState("Working", new AnimationClip("Work", CoveredTime), nameof(AnimatorStateTags.Deactivating));
        var opening = graph.addState("Opening", show(Art.CommandCentre.Uncover));
        var complete = graph.addState("Complete", tag: nameof(AnimatorStateTags.Complete));
        // Has to come after the last state is added, or that one would report nothing.
        foreach (var state in graph.States) state.with(UnitStateMachineEventDispatcher.Instance);
        closing.to(closed).atClipEnd();
        // The one transition that waits for a signal. Without the trigger the cover stays closed
        // for good.
        closed.to(working).when(nameof(AnimatorParameters.triggerEvent1));
        working.to(opening).atClipEnd();
        opening.to(complete).atClipEnd();
        return graph;
    }
}
