namespace Redoubt.Engine;

/// <summary>
/// The scenes by name, and which of them are loaded. A load or unload takes effect at the end of the frame that asks for it.
/// </summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action> builders = [];
    private static readonly List<Scene> loaded = [];
    private static readonly Queue<SceneOperation> requests = new();
    private static Scene permanent = newPermanentScene();
    private static Scene asleep = newSleepingScene();
    private static Scene? building;

    /// <summary>
    /// Where new objects go: the scene loaded last, unless set otherwise. So what a level makes while a loading screen
    /// still lies over it does not go with that screen.
    /// </summary>
    public static Scene Active { get; set; } = permanent;

    public static IReadOnlyList<Scene> Loaded => loaded;

    public static IReadOnlyCollection<string> Names => builders.Keys;

    internal static Scene ForNewObjects => building ?? Active;

    public static void define(string name, Action build)
    {
        if (!builders.TryAdd(name, build)) throw new ArgumentException($"Two scenes are named [{name}].");
    }

    public static bool isDefined(string name) => builders.ContainsKey(name);

    public static Scene? find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>Destroys all loaded scenes completely, then builds the new one. Permanent objects stay.</summary>
    public static SceneOperation load(string name) => request(SceneOperation.Kind.LoadSingle, name);

    public static SceneOperation loadAdditive(string name) => request(SceneOperation.Kind.LoadAdditive, name);

    public static SceneOperation unload(string name) => request(SceneOperation.Kind.Unload, name);

    /// <summary>The object and all below it outlive every scene load.</summary>
    public static void makePermanent(SceneObject sceneObject)
    {
        if (sceneObject.IsDestroyed) return;
        sceneObject.setParent(null);
        sceneObject.moveToScene(permanent);
    }

    /// <summary>
    /// Builds an object that belongs to no scene and never wakes, for reading the values that were set on it.
    /// It lives until the engine's next reset.
    /// </summary>
    public static SceneObject createAsleep(string name, Action<SceneObject> build)
    {
        var outer = building;
        building = asleep;
        try
        {
            var sleeper = new SceneObject(name);
            build(sleeper);
            return sleeper;
        }
        finally
        {
            building = outer;
        }
    }

    public static void findAll<T>(List<T> into, bool includeInactive) where T : class
    {
        collect(permanent, into, includeInactive);
        for (var i = 0; i < loaded.Count; i++) collect(loaded[i], into, includeInactive);
    }

    public static T? findFirst<T>(bool includeInactive) where T : class
    {
        var found = findFirst<T>(permanent, includeInactive);
        for (var i = 0; found is null && i < loaded.Count; i++) found = findFirst<T>(loaded[i], includeInactive);
        return found;
    }

    /// <summary>All active objects that carry the tag.</summary>
    public static void findWithTag(string tag, List<SceneObject> into)
    {
        collect(permanent.RootList, tag, into);
        for (var i = 0; i < loaded.Count; i++) collect(loaded[i].RootList, tag, into);
    }

    internal static void runRequests()
    {
        // What a new scene's creation hooks ask for waits for the next frame's end.
        for (var count = requests.Count; count > 0; count--) run(requests.Dequeue());
    }

    internal static void destroyEverything()
    {
        for (var i = loaded.Count - 1; i >= 0; i--) destroy(loaded[i]);
        destroy(permanent);
    }

    internal static void reset()
    {
        destroyEverything();
        requests.Clear();
        builders.Clear();
        loaded.Clear();
        building = null;
        Active = permanent = newPermanentScene();
        asleep = newSleepingScene();
    }

    private static Scene newPermanentScene() => new("Permanent") { IsLoaded = true };

    private static Scene newSleepingScene() => new("Asleep") { IsAsleep = true };

    private static SceneOperation request(SceneOperation.Kind kind, string name)
    {
        var operation = new SceneOperation(kind, name);
        requests.Enqueue(operation);
        return operation;
    }

    private static void run(SceneOperation operation)
    {
        if (operation.What == SceneOperation.Kind.Unload)
        {
            if (find(operation.SceneName) is { } old) destroy(old);
        }
        else if (!builders.TryGetValue(operation.SceneName, out var build))
        {
            Log.error($"There is no scene named [{operation.SceneName}].");
        }
        else
        {
            if (operation.What == SceneOperation.Kind.LoadSingle)
            {
                for (var i = loaded.Count - 1; i >= 0; i--) destroy(loaded[i]);
                Time.startLevel();
            }

            construct(operation.SceneName, build);
        }

        operation.IsDone = true;
    }

    private static void construct(string name, Action build)
    {
        var scene = new Scene(name)
        {
            IsAsleep = true,
            Number = PictureTextures.startScene(replacesAll: loaded.Count == 0),
            FrameOfCreation = Time.FrameCount,
        };
        loaded.Add(scene);
        Active = scene;
        building = scene;
        try
        {
            build();
        }
        catch (Exception exception)
        {
            Log.exception(exception);
        }

        building = null;
        scene.IsAsleep = false;
        var roots = scene.RootList.ToList();
        foreach (var root in roots) root.updateActivity();
        Lifecycle.activate(roots);
        foreach (var root in roots) Graphics.preparePictures(root);
        scene.IsLoaded = true;
        if (loaded.Count == 1) PictureTextures.freeOlderThan(scene.Number);
    }

    private static void destroy(Scene scene)
    {
        scene.IsAsleep = true;
        while (scene.RootList.Count > 0) Lifecycle.destroyNow(scene.RootList[^1]);
        scene.IsAsleep = false;
        scene.IsLoaded = false;
        loaded.Remove(scene);
        // Without any scene left the next one may still want some.
        if (loaded.Count > 0) PictureTextures.freeOlderThan(loaded.Min(left => left.Number));
        Physics.forgetAnswers();
        if (Active == scene) Active = loaded.Count > 0 ? loaded[^1] : permanent;
    }

    private static void collect<T>(Scene scene, List<T> into, bool includeInactive) where T : class
    {
        for (var i = 0; i < scene.RootList.Count; i++) scene.RootList[i].getComponentsInChildren(into, includeInactive);
    }

    private static T? findFirst<T>(Scene scene, bool includeInactive) where T : class
    {
        for (var i = 0; i < scene.RootList.Count; i++)
            if (scene.RootList[i].getComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    private static void collect(List<SceneObject> objects, string tag, List<SceneObject> into)
    {
        for (var i = 0; i < objects.Count; i++)
        {
            if (!objects[i].ActiveInHierarchy) continue;
            if (objects[i].Tag == tag) into.Add(objects[i]);
            collect(objects[i].ChildList, tag, into);
        }
    }
}
