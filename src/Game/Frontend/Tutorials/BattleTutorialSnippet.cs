using System.Numerics;
using Redoubt.Engine;

namespace Redoubt;

/// <summary>A tutorial that stops the battle and leaves the player nothing but what it is about.</summary>
public abstract class BattleTutorialSnippet : TutorialSnippet
{
    private const float CameraTime = 1;

    private const float ReturnTime = 0.5f;

    /// <summary>In parts of the view's size.</summary>
    private const float ViewMargin = 0.06f;

    /// <summary>So many questions, four a second, go by while a menu is open.</summary>
    private const int Patience = 32;

    /// <summary>World units around what a lesson is about: whoever is further away needs some seconds to come.</summary>
    private const float QuietRadius = 8;

    /// <summary>Scaled seconds in which the player sees what his airstrike does.</summary>
    private const float TimeToWatch = 5;

    private readonly List<SceneObject> enemies = [];

    /// <summary>Where the player had his view before the lesson moved it.</summary>
    private Vector2? viewOfPlayer;

    /// <summary>He picks a place or a unit, or has just done so and looks there.</summary>
    protected static bool IsPlayerAiming => InputManager.Instance.InputMode != InputMode.Standard
        || Time.Scaled - InputManager.Instance.LastPickingTime < TimeToWatch;

    private static SpecialAbilityManager? Abilities => SpecialAbilityManager.IfPresent;

    public override void onTutorialSnippetComplete()
    {
        resumeGame();
        // He knows by heart where his towers are.
        if (viewOfPlayer is { } place)
            CameraManager.Instance.PlayerOrthographicCameraController?.tweenCameraPositionUsingUnscaledTime(ReturnTime, place);
        viewOfPlayer = null;
        base.onTutorialSnippetComplete();
    }

    /// <summary>In colour again, and the battle goes on. A sequence may do it before its end.</summary>
    public void resumeGame()
    {
        TutorialScreen.resaturateAllInstantly();
        InputManager.Instance.AreInGameButtonsEnabled = true;
        Abilities?.enableInput();
        CameraManager.Instance.enableCameraControls(true);
        InGameUIManager.Instance.DoAllowTowerSelectionWhenPaused = false;
        SceneManager.Instance.unPause(PauseOwner.Tutorial);
    }

    protected override void onFirstActivated()
    {
        SceneManager.Instance.OnBattleEndCallback.add(stop);
        base.onFirstActivated();
    }

    /// <summary>He isn't torn away from what he is about to build, unless he has forgotten that menu.</summary>
    protected void startWhenPlayerIsFree(Func<bool> isGoodMoment, Action start)
    {
        var questionsWithMenu = 0;
        startWhenPossible(() =>
        {
            questionsWithMenu = InGameUIManager.Instance.IsUnitMenuOpen ? questionsWithMenu + 1 : 0;
            return !InGameUIManager.Instance.IsInGameMenuOpen && !IsPlayerAiming
                && questionsWithMenu is 0 or > Patience && isGoodMoment();
        }, start);
    }

    /// <summary>No enemy is there or will be in a moment, so the player can listen, and build.</summary>
    protected bool isQuietAt(Vector3 place)
    {
        enemies.Clear();
        Scenes.findWithTag(GlobalTags.IN_PRIMARY_WAVE, enemies);
        foreach (var enemy in enemies)
            if (enemy.ActiveInHierarchy && Vector3.Distance(enemy.Transform.Position, place) < QuietRadius) return false;
        return true;
    }

    protected bool isQuietAtCommandCentre() =>
        CommandCentreManager.IfPresent?.CommandCentre is { } centre && isQuietAt(centre.Position);

    protected void pauseAndDisableInputs()
    {
        InputManager.Instance.tryCancelPicking();
        Abilities?.toggleOffAllSpecialAbilities();
        InGameUIManager.Instance.closeAllInGameMenusAndDeselectUnits(closeInstantly: true);
        holdGame();
    }

    /// <summary>Menus stay open, and a place that is being picked stays wanted.</summary>
    protected void holdGame()
    {
        SceneManager.Instance.pause(PauseOwner.Tutorial);
        // What the player may use moves on.
        InGameUIManager.Instance.DoAllowTowerSelectionWhenPaused = true;
        InputManager.Instance.AreInGameButtonsEnabled = false;
        Abilities?.disableInput();
        CameraManager.Instance.enableCameraControls(false);
    }

    /// <summary>The battle may stand still. Nothing moves under the player's hand that can be seen already.</summary>
    protected void moveCameraTo(Vector3 place, Action onThere)
    {
        var seen = CameraManager.Instance.MainCamera.worldToViewport(place).asVector2();
        var toEdge = Vector2.Min(seen, Vector2.One - seen);
        if (MathF.Min(toEdge.X, toEdge.Y) > ViewMargin) startRoutine(callInNextFrame(onThere));
        else if (CameraManager.Instance.PlayerOrthographicCameraController is { } view)
        {
            viewOfPlayer = view.Position2D;
            view.tweenCameraPositionUsingUnscaledTime(CameraTime, place.asVector2(), () =>
            {
                if (SceneObject.Active) onThere();
            });
        }
        else onThere();
    }

    /// <summary>As if the player had tapped it, so that he can go on with its menu as with any other. All else loses its colour.</summary>
    protected void selectAlone(Unit unit, params ReadOnlySpan<SceneObject> menuParts)
    {
        findSelector(unit)?.select(forceSelect: true);
        SceneObject[] marks = InGameUIManager.Instance.PlayerUnitSelectionReticle is { } reticle ? [reticle.SceneObject] : [];
        TutorialScreen.desaturateAllBut([unit.SceneObject, .. menuParts, .. marks]);
    }

    protected static void deselect(Unit unit) => findSelector(unit)?.deselect(forceDeselect: true, hideGraphicsInstantly: false);

    /// <summary>For a player who goes on there, instead of leading him back at the end.</summary>
    protected void stayThere() => viewOfPlayer = null;

    private static UnitSelector? findSelector(Unit unit) => unit.SceneObject.getComponentInChildren<UnitSelector>(includeInactive: true);

    /// <summary>The player may have done it in this very moment.</summary>
    private static IEnumerator<Wait?> callInNextFrame(Action onThere)
    {
        yield return null;
        onThere();
    }

    /// <summary>Nobody learns after the battle, and nothing holds its results back.</summary>
    private void stop()
    {
        if (!SceneObject.Active) return;
        resumeGame();
        SceneObject.Active = false;
    }
}
