namespace Redoubt.Engine;

/// <summary>A named thing in the world: a transform, components, children.</summary>
public sealed class SceneObject : IDestroyable
{
    private static int lastId;

    private readonly List<Component> components = [];
    private readonly List<SceneObject> children = [];
    private bool active;
    private bool isBeingBuilt;
    private int layer;
    private Scene? scene;

    /// <summary>Without a parent the object joins the scene under construction, else the active scene.</summary>
    public SceneObject(string name, SceneObject? parent = null, bool active = true)
    {
        Id = ++lastId;
        Name = name;
        Transform = new Transform(this);
        this.active = active;
        if (parent.exists()) joinParent(parent);
        else joinScene(Scenes.ForNewObjects);
        GroupAlpha = Parent?.GroupAlpha ?? 1;
        ActiveInHierarchy = shouldBeActive();
    }

    public int Id { get; }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>One of 32 layers, for physics pairs and camera culling. Children keep their own.</summary>
    public int Layer
    {
        get => layer;
        set
        {
            if (layer == value) return;
            layer = value;
            markCollidersMoved();
        }
    }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public Scene? Scene => Parent is null ? scene : Parent.Scene;

    public bool IsDestroyed { get; private set; }

    /// <summary>It is being destroyed: whatever its hooks do, it doesn't come back.</summary>
    internal bool IsEnding { get; private set; }

    /// <summary>The object's own flag; whether it takes part also depends on its ancestors.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            refreshActivity();
        }
    }

    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The product of all canvas groups on the object and above it; 0 means invisible.</summary>
    public float GroupAlpha { get; private set; } = 1;

    internal List<Component> ComponentList => components;

    /// <summary>A component wants to know when the object is seen.</summary>
    internal bool HearsVisibility { get; private set; }

    internal RectTransform? Rectangle { get; private set; }

    internal List<SceneObject> ChildList => children;

    /// <summary>The colliders on this object that take part in physics.</summary>
    internal Collider? FirstCollider { get; set; }

    /// <summary>
    /// Adds a component. <paramref name="configure"/> runs before any of its hooks, so authored values are there from the start.
    /// </summary>
    public T add<T>(Action<T>? configure = null) where T : Component, new()
    {
        var component = new T { SceneObject = this };
        components.Add(component);
        if (component.Hooks.Visibility && !HearsVisibility)
        {
            HearsVisibility = true;
            foreach (var other in components) (other as Renderer)?.watch();
        }

        if (component is RectTransform rectangle)
        {
            Rectangle = rectangle;
            rectangle.attach();
        }

        configure?.Invoke(component);
        if (ActiveInHierarchy)
        {
            Lifecycle.create(component);
            Lifecycle.enable(component);
        }

        return component;
    }

    /// <summary>Adds a child; its hooks run when <paramref name="build"/> has finished, unless that leaves it inactive.</summary>
    public SceneObject addChild(string name, Action<SceneObject>? build = null)
    {
        var child = new SceneObject(name, this, active: false) { Layer = Layer, isBeingBuilt = true };
        child.active = true;
        build?.Invoke(child);
        child.isBeingBuilt = false;
        child.refreshActivity();
        return child;
    }

    public T? getComponent<T>() where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found) return found;
        return null;
    }

    public void getComponents<T>(List<T> into) where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T found) into.Add(found);
    }

    /// <summary>First in self and descendants, depth first in child order.</summary>
    public T? getComponentInChildren<T>(bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return null;
        var found = getComponent<T>();
        for (var i = 0; found is null && i < children.Count; i++)
            found = children[i].getComponentInChildren<T>(includeInactive);
        return found;
    }

    /// <summary>All in self and descendants, depth first in child order.</summary>
    public void getComponentsInChildren<T>(List<T> into, bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return;
        getComponents(into);
        for (var i = 0; i < children.Count; i++) children[i].getComponentsInChildren(into, includeInactive);
    }

    public T? getComponentInParents<T>(bool includeSelf) where T : class
    {
        for (var at = includeSelf ? this : Parent; at is not null; at = at.Parent)
            if (at.getComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>A child by name, or a descendant by a path of names with slashes.</summary>
    public SceneObject? findChild(string path)
    {
        var at = this;
        foreach (var part in path.Split('/'))
        {
            at = at.children.Find(child => child.Name == part);
            if (at is null) return null;
        }

        return at;
    }

    /// <summary>With <paramref name="keepWorldPlace"/> the object stays where it is seen; else its local values stay.</summary>
    public void setParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (!parent.exists()) parent = null;
        if (Parent == parent || IsDestroyed) return;
        if (parent is not null && (parent == this || parent.isBelow(this)))
            throw new InvalidOperationException($"{this} can't become a child of its own descendant {parent}.");
        var (position, rotation, scale) = (Transform.Position, Transform.Rotation, Transform.Scale);
        var home = parent is null ? Scene ?? Scenes.ForNewObjects : null;
        leave();
        if (parent is null) joinScene(home!);
        else joinParent(parent);
        Transform.parentChanged();
        Rectangle?.parentChanged();
        getComponent<Canvas>()?.parentChanged();
        refreshGroupAlpha();
        if (keepWorldPlace) Transform.place(position, rotation, scale);
        refreshActivity();
    }

    public bool isBelow(SceneObject ancestor)
    {
        for (var at = Parent; at is not null; at = at.Parent)
            if (at == ancestor) return true;
        return false;
    }

    /// <summary>Takes effect at the frame's end.</summary>
    public void destroy()
    {
        if (!IsDestroyed) Lifecycle.destroyLater(this);
    }

    /// <summary>For creation hooks that must not leave their object behind for the rest of the frame.</summary>
    public void destroyImmediately() => Lifecycle.destroyNow(this);

    public override string ToString() => $"{Name}[{Id}]";

    internal void refreshActivity()
    {
        if (ActiveInHierarchy == shouldBeActive()) return;
        updateActivity();
        if (ActiveInHierarchy) Lifecycle.activate(this);
        else Lifecycle.deactivate(this);
    }

    /// <summary>Brings the flags of the subtree up to date without running hooks.</summary>
    internal void updateActivity()
    {
        ActiveInHierarchy = shouldBeActive();
        for (var i = 0; i < children.Count; i++) children[i].updateActivity();
    }

    internal void markCollidersMoved()
    {
        for (var collider = FirstCollider; collider is not null; collider = collider.NextOnObject) ColliderIndex.markMoved(collider);
    }

    internal void refreshGroupAlpha()
    {
        var alpha = Parent?.GroupAlpha ?? 1;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is CanvasGroup { Enabled: true } group) alpha *= group.Alpha;
        if (alpha == GroupAlpha) return;
        GroupAlpha = alpha;
        for (var i = 0; i < children.Count; i++) children[i].refreshGroupAlpha();
    }

    internal void endActivity()
    {
        IsEnding = true;
        refreshActivity();
    }

    internal void detachDestroyed()
    {
        leave();
        markDestroyed();
    }

    internal void moveToScene(Scene target)
    {
        leave();
        joinScene(target);
        refreshActivity();
    }

    private void markDestroyed()
    {
        IsDestroyed = true;
        for (var i = 0; i < children.Count; i++) children[i].markDestroyed();
    }

    private bool shouldBeActive() =>
        active && !isBeingBuilt && !IsEnding && (Parent is null ? scene is { IsAsleep: false } : Parent.ActiveInHierarchy);

    private void joinParent(SceneObject parent)
    {
        Parent = parent;
        parent.children.Add(this);
    }

    private void joinScene(Scene target)
    {
        scene = target;
        target.RootList.Add(this);
    }

    private void leave()
    {
        Parent?.children.Remove(this);
        scene?.RootList.Remove(this);
        Parent = null;
        scene = null;
    }
}
