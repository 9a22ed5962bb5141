using Redoubt.Engine;

namespace Redoubt;

/// <summary>A button of a unit's menu. It carries out the entry that it stands for.</summary>
public abstract class ActionButton : BaseButton
{
    /// <summary>A price or a mode, below the icon.</summary>
    public TextLabel? tag;

    /// <summary>The menu that shows the button.</summary>
    public UnitMenu UnitMenu { protected get; set; } = null!;

    public CanvasGroup CanvasGroup => field ??= SceneObject.getOrCreateComponent<CanvasGroup>();

    public abstract void setSubject(ISubjectOfMenuAction? subject);

    public abstract void setMenuAction(UnitMenuAction menuAction);

    /// <summary>Back to the look of the entry at rest.</summary>
    public abstract void reset();

    /// <summary>Shakes, and lets the interface say why.</summary>
    protected void refuse(RefusalReason reason)
    {
        onInvalidButtonClick();
        InGameUIManager.IfPresent?.OnMenuActionRefusedCallback.invoke(reason);
    }
}

/// <typeparam name="T">The kind of unit that the action is for.</typeparam>
/// <typeparam name="V">The kind of entry that the button stands for.</typeparam>
public abstract class ActionButton<T, V> : ActionButton
    where T : class, ISubjectOfMenuAction
    where V : UnitMenuAction
{
    public V? MenuAction { get; private set; }

    protected T? SubjectOfAction { get; private set; }

    public override void setSubject(ISubjectOfMenuAction? subject) => SubjectOfAction = (T?)subject;

    public override void setMenuAction(UnitMenuAction menuAction) => MenuAction = (V)menuAction;

    public override void reset()
    {
        if (MenuAction is not null) ButtonImage?.Painting = MenuAction.ButtonImage;
    }

    public override void onRelease()
    {
        base.onRelease();
        (MenuAction, SubjectOfAction) = (null, null);
    }

    /// <returns>Whether the action was accepted.</returns>
    protected abstract bool applyAction();

    protected override void onClick()
    {
        applyAction();
        onValidButtonClick();
    }
}
