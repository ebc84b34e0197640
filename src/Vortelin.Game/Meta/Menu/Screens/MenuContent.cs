namespace Vortelin.Game;

/// <summary>
/// What the menu scene is filled with. Content modules enter their screens here. See "The menu" in docs/content.md.
/// </summary>
public static class MenuContent
{
    private const string Folder = "Menu/";

    private static readonly Dictionary<string, Screen> Screens = [];

    static MenuContent() => GameLoop.ResetOnShutdown(Screens.Clear);

    /// <summary>Does the hub's share of opening a screen and completes its record; null when there is nothing to show.</summary>
    public delegate TData? Preparation<TData>(MainMenuScreenController hub, TData data)
        where TData : BaseUIData;

    /// <summary>Shows a screen; false when there is nothing to show, and the hub then reports the hiding itself.</summary>
    public delegate bool Opener<in TData>(MainMenuScreenController hub, TData data)
        where TData : BaseUIData;

    public static IEnumerable<ITemplate> Residents => In("Residents/");

    /// <summary>The screens that are created from a template.</summary>
    public static IEnumerable<ITemplate> ScreenTemplates => In("Screens/");

    public static ITemplate? StoryScreen => Catalog.Find<ITemplate>(Folder + "Story");

    /// <summary>A screen that is created on first use, kept with the scene, and shown by <paramref name="open"/>.</summary>
    public static void AddScreen<TScreen, TData>(
        string key,
        ITemplate<TScreen> template,
        Action<TScreen, TData> open,
        ScreenRule? rule = null,
        Preparation<TData>? prepare = null
    )
        where TScreen : Component
        where TData : BaseUIData, new()
    {
        Catalog.Register($"{Folder}Screens/{key}", template);
        AddScreen(key, Open, rule, prepare);

        bool Open(MainMenuScreenController hub, TData data)
        {
            open(hub.GetScreen<TScreen>(key), data);
            return true;
        }
    }

    /// <summary>A screen that takes a record of its own.</summary>
    public static void AddScreen<TData>(
        string key,
        ITemplate<GuiBase> template,
        ScreenRule? rule = null,
        Preparation<TData>? prepare = null
    )
        where TData : BaseUIData, new() =>
        AddScreen(
            key,
            template,
            (GuiBase screen, TData data) =>
            {
                screen.InitData(data);
                screen.Show();
            },
            rule,
            prepare
        );

    public static void AddScreen(string key, ITemplate<GuiBase> template, ScreenRule? rule = null) =>
        AddScreen<BaseUIData>(key, template, rule);

    /// <summary>A screen that its opener creates or finds by itself.</summary>
    public static void AddScreen<TData>(
        string key,
        Opener<TData> open,
        ScreenRule? rule = null,
        Preparation<TData>? prepare = null
    )
        where TData : BaseUIData, new() =>
        Screens.Add(
            key,
            new(
                rule ?? ScreenRule.Popup,
                (hub, given) =>
                {
                    if (given is not TData && given?.GetType() is { } other && other != typeof(BaseUIData))
                        Log.Exception(
                            new ArgumentException($"It takes a {typeof(TData).Name}, not a {other.Name}."),
                            key
                        );

                    // The stack keeps the caller's record for showing the screen again, so the screen gets a copy.
                    var data = given is TData record ? (TData)record.Copy() : new TData();
                    return prepare == null ? data : prepare(hub, data);
                },
                (hub, data) => open(hub, (TData)data)
            )
        );

    /// <summary>Puts a stand-in in a screen's place, for tests.</summary>
    internal static void ReplaceScreen(string key, Opener<BaseUIData> open) =>
        Screens[key] = Screens[key] with { Open = open };

    /// <summary>The page of a tab.</summary>
    public static void AddTab(TabType tab, ITemplate<PanelController> page) =>
        Catalog.Register($"{Folder}Tabs/{tab}", page);

    /// <summary>An object that is in the scene from its start, such as a manager with a static instance.</summary>
    public static void AddResident(ITemplate template) =>
        Catalog.Register($"{Folder}Residents/{template.Name}", template);

    /// <summary>What the Battle screen shows; its main component is an <see cref="IStoryScreen"/>.</summary>
    public static void AddStoryScreen(ITemplate template) => Catalog.Register(Folder + "Story", template);

    public static bool HasScreen(string key) => Screens.ContainsKey(key);

    public static ScreenRule RuleOf(string key) => Screens.GetValueOrDefault(key)?.Rule ?? ScreenRule.Popup;

    public static ITemplate<PanelController>? TabPage(TabType tab) =>
        Catalog.Find<ITemplate<PanelController>>($"{Folder}Tabs/{tab}");

    internal static ITemplate ScreenTemplate(string key) => (ITemplate)Catalog.All[$"{Folder}Screens/{key}"];

    /// <summary>The record that a screen is to be opened with, or null when there is nothing to show.</summary>
    internal static BaseUIData? Prepare(string key, MainMenuScreenController hub, IControllerData? given) =>
        Screens[key].Prepare(hub, given);

    internal static bool Open(string key, MainMenuScreenController hub, BaseUIData data) =>
        Screens[key].Open(hub, data);

    private static IEnumerable<ITemplate> In(string folder) =>
        Catalog
            .All.Where(entry => entry.Key.StartsWith(Folder + folder, StringComparison.Ordinal))
            .Select(entry => (ITemplate)entry.Value);

    private sealed record Screen(
        ScreenRule Rule,
        Func<MainMenuScreenController, IControllerData?, BaseUIData?> Prepare,
        Opener<BaseUIData> Open
    );
}
