namespace Vortelin.Engine;

/// <summary>The current scene, the objects that outlive it, and the change from one scene to the next.</summary>
public static class Scenes
{
    private static readonly Dictionary<string, Action<Node>> Builders = [];
    private static SceneLoad? pendingLoad;

    /// <summary>The current scene has been destroyed, and the next is not built yet.</summary>
    public static event Action? Unloaded;

    /// <summary>A scene is built and active; its start hooks are still to come.</summary>
    public static event Action? Loaded;

    /// <summary>Everything below this node goes when the scene changes.</summary>
    public static Node Root { get; private set; } = Node.CreateRoot("", active: true);

    public static Node PersistentRoot { get; private set; } = Node.CreateRoot("Persistent", active: true);

    public static string CurrentName => Root.Name;

    public static IReadOnlyCollection<string> Names => Builders.Keys;

    /// <summary>Names a scene. Its function adds the scene's objects below the inactive root that it is given.</summary>
    public static void Register(string name, Action<Node> build) => Builders[name] = build;

    public static bool Exists(string name) => Builders.ContainsKey(name);

    /// <summary>Builds a scene's objects without waking them, to check that it can be done.</summary>
    public static Node BuildLoose(string name)
    {
        var root = new Node(name);
        Builders[name](root);
        return root;
    }

    /// <summary>Changes the scene at the start of the next frame, or once the load's activation is allowed.</summary>
    public static SceneLoad Load(string name, bool allowActivation = true)
    {
        if (!Exists(name))
            throw new ArgumentException($"There is no scene \"{name}\".", nameof(name));
        return pendingLoad = new SceneLoad(name) { AllowActivation = allowActivation };
    }

    /// <summary>The first such component among the persistent objects or in the scene. Slow: keep the answer.</summary>
    public static T? Find<T>(bool includeInactive = false)
        where T : class => PersistentRoot.GetInChildren<T>(includeInactive) ?? Root.GetInChildren<T>(includeInactive);

    public static List<T> FindAll<T>()
        where T : class
    {
        var found = PersistentRoot.GetAllInChildren<T>();
        Root.CollectInChildren(found, includeInactive: false);
        return found;
    }

    internal static void ContinueLoading()
    {
        if (pendingLoad is not { } load)
            return;
        load.Progress = SceneLoad.ReadyProgress;
        if (load.AllowActivation)
            Enter(load);
    }

    private static void Enter(SceneLoad load)
    {
        pendingLoad = null;
        Root.Destroy();
        Scheduler.StopShared();
        Root = Node.CreateRoot(load.Name, active: false);
        Log.Guard(Unloaded);
        ProcessMemory.ForgetScene();
        Log.Guard(() => Builders[load.Name](Root));
        Root.SetActive(true);
        load.Progress = 1;
        Log.Guard(() => Loaded?.Invoke());
    }

    internal static void Clear()
    {
        Root.Destroy();
        PersistentRoot.Destroy();
        Root = Node.CreateRoot("", active: true);
        PersistentRoot = Node.CreateRoot("Persistent", active: true);
        Builders.Clear();
        pendingLoad = null;
        Unloaded = null;
        Loaded = null;
    }
}
