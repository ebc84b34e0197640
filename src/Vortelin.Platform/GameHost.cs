using Vortelin.Content;

namespace Vortelin.Platform;

/// <summary>Puts the game together, the same way for the window, the playtest tool and the tests.</summary>
public static class GameHost
{
    private static SingleCopyLock? folderLock;
    private static ServiceSet? services;

    static GameHost()
    {
        Log.Written += ReportTrouble;
        GameLoop.ResetOnShutdown(() =>
        {
            folderLock?.Dispose();
            services?.Http.Dispose();
            (folderLock, services) = (null, null);
        });
    }

    /// <summary>Starts a game at its boot scene. Play it with <see cref="GameLoop.Step"/>; end it with <see cref="GameLoop.Quit"/>.</summary>
    /// <param name="settings">Used in place of the data folder's settings file.</param>
    /// <param name="adjustServices">Lets a test put its own form in the place of a service.</param>
    /// <exception cref="AlreadyRunningException">Another copy of the game uses the data folder.</exception>
    public static void Start(
        HostSettings host,
        DesktopSettings? settings = null,
        Func<ServiceSet, ServiceSet>? adjustServices = null
    )
    {
        GameLoop.Start(host);
        folderLock = new SingleCopyLock(host.DataFolder);
        var desktop = DesktopServices.Create(host.DataFolder, settings ?? DesktopSettings.Load(host.DataFolder));
        Services.Current = services = adjustServices?.Invoke(desktop) ?? desktop;
        LanguageChoice.Restore();
        Loc.Load();
        Catalog.RegisterModules(typeof(BootScene).Assembly);
        Scenes.Load(SceneNames.Boot);
    }

    private static void ReportTrouble(LogEntry entry)
    {
        if (entry.Level < LogLevel.Warning)
            return;
        if (services is not null)
            services.CrashReporter.Log(entry.ToString());
        else if (folderLock is not null)
            // The game is still starting, and may be about to fail at that.
            CappedLog.In(GameLoop.Host.DataFolder, "crash", Availability.Available).Write(entry.ToString());
    }
}
