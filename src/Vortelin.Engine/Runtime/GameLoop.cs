using System.Globalization;

namespace Vortelin.Engine;

/// <summary>
/// Runs the game, one frame for each call of <see cref="Step"/>: input, the physics steps that are due,
/// updates, routines, tweens and animators, late updates. A process runs one game at a time.
/// </summary>
public static class GameLoop
{
    private const int DefaultFrameRate = 60;

    private static readonly List<Action> Resets = [];
    private static LoopSystem[] systems = [];

    public static HostSettings Host { get; private set; } = new();

    /// <summary>The frames per second that the host should aim for.</summary>
    public static int TargetFrameRate { get; set; } = DefaultFrameRate;

    public static bool IsPaused { get; private set; }

    /// <summary>True while <see cref="Step"/> runs.</summary>
    public static bool IsInFrame { get; private set; }

    /// <summary>The game has asked its host to call <see cref="Quit"/>.</summary>
    public static bool IsQuitRequested { get; private set; }

    /// <summary>Counts the games that this process has ended; caches use it to tell when they are stale.</summary>
    public static int RunNumber { get; private set; }

    /// <summary>Ends any earlier game and starts an empty one.</summary>
    public static void Start(HostSettings host)
    {
        Shutdown();
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Host = host;
        if (host.GivesMemoryBack)
            ProcessMemory.LimitHeaps();
        Rng.Seed(host.Seed);
    }

    /// <summary>Plays one frame, given the real seconds since the last.</summary>
    public static void Step(float elapsed)
    {
        IsInFrame = true;
        try
        {
            PlayFrame(elapsed);
        }
        finally
        {
            IsInFrame = false;
        }
    }

    private static void PlayFrame(float elapsed)
    {
        Time.BeginFrame(elapsed);
        Scenes.ContinueLoading();
        MainThread.RunPosted();
        FrameHookLists.StartNewcomers();

        Input.BeginFrame();
        RunSystems(static system => system.OnInput());

        while (Time.NextPhysicsStep())
        {
            RunHooks(FrameHookLists.PhysicsStep);
            RunSystems(static system => system.OnPhysicsStep());
            Scheduler.Advance(RoutinePhase.PhysicsStep);
        }

        RunHooks(FrameHookLists.Update);
        Scheduler.Advance(RoutinePhase.Frame);
        RunSystems(static system => system.OnUpdate());

        RunHooks(FrameHookLists.LateUpdate);
        RunSystems(static system => system.OnLateUpdate());
        Scheduler.Advance(RoutinePhase.EndOfFrame);
        RunSystems(static system => system.OnFrameEnd());
        ProcessMemory.KeepPausesShort();
    }

    /// <summary>Tells every active component that the player has left or come back.</summary>
    public static void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        Broadcast(paused ? Hook.Pause : Hook.Resume);
        Preferences.Flush();
    }

    public static void RequestQuit() => IsQuitRequested = true;

    /// <summary>The orderly end: pause (even when already paused), quit, shut down.</summary>
    public static void Quit()
    {
        IsPaused = true;
        Broadcast(Hook.Pause);
        Broadcast(Hook.Quit);
        Preferences.Flush();
        Shutdown();
    }

    /// <summary>Destroys everything and forgets all state, without a word to the game.</summary>
    public static void Shutdown()
    {
        Scenes.Clear();
        Scheduler.StopShared();
        systems = [];
        for (var i = 0; i < Resets.Count; i++)
            Log.Guard(Resets[i]);
        Time.Reset();
        (TargetFrameRate, IsPaused, IsQuitRequested) = (DefaultFrameRate, false, false);
        RunNumber++;
    }

    /// <summary>Clears static state at the end of every game. Call it once, from a static constructor.</summary>
    public static void ResetOnShutdown(Action reset) => Resets.Add(reset);

    /// <summary>This game's instance of a system.</summary>
    public static T System<T>()
        where T : LoopSystem, new() => Slot<T>.Instance ?? Slot<T>.Fill();

    private static void RunHooks(HookList hooks)
    {
        FrameHookLists.StartNewcomers();
        hooks.CallAll();
    }

    private static void RunSystems(Action<LoopSystem> phase)
    {
        foreach (var system in systems)
            Log.Guard(phase, system);
    }

    private static void Broadcast(Hook hook)
    {
        foreach (var component in Scenes.FindAll<Component>())
        {
            if (component != null && component.Node.IsActive)
                component.Call(hook);
        }
    }

    private static class Slot<T>
        where T : LoopSystem, new()
    {
        public static T? Instance;

        static Slot() => ResetOnShutdown(() => Instance = null);

        public static T Fill()
        {
            Instance = new T();
            systems = [.. systems.Append(Instance).OrderBy(system => system.Order)];
            return Instance;
        }
    }
}
