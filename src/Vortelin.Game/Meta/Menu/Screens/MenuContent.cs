namespace Vortelin.Game;

/// <summary>
/// What the menu scene is filled with. Content modules enter their screens here, and whatever leads to a screen that
/// nobody has entered stays hidden. See "The menu" in docs/content.md.
/// </summary>
public static class MenuContent
{
    private const string Folder = "Menu/";

    private static readonly Dictionary<string, Opener> Openers = [];

    static MenuContent() => GameLoop.ResetOnShutdown(Openers.Clear);

    /// <summary>Shows a screen; false when there is nothing to show, and the hub then reports the hiding itself.</summary>
    public delegate bool Opener(MainMenuScreenController hub, BaseUIData data);

    public static IEnumerable<ITemplate> Residents => In("Residents/");

    public static ITemplate? StoryScreen => Catalog.Find<ITemplate>(Folder + "Story");

    /// <summary>A screen that is created on first use, kept with the scene, and shown by <paramref name="open"/>.</summary>
    public static void AddScreen<TScreen, TData>(string key, ITemplate<TScreen> template, Action<TScreen, TData> open)
        where TScreen : Component
        where TData : BaseUIData
    {
        Catalog.Register($"{Folder}Screens/{key}", template);
        AddScreen(
            key,
            (hub, data) =>
            {
                open(hub.GetScreen<TScreen>(key), (TData)data);
                return true;
            }
        );
    }

    public static void AddScreen(string key, ITemplate<GuiBase> template) =>
        AddScreen(
            key,
            template,
            (GuiBase screen, BaseUIData data) =>
            {
                screen.InitData(data);
                screen.Show();
            }
        );

    /// <summary>A screen that its opener creates or finds by itself.</summary>
    public static void AddScreen(string key, Opener open) => Openers.Add(key, open);

    /// <summary>Puts a stand-in in a screen's place, for tests.</summary>
    internal static void ReplaceScreen(string key, Opener open) => Openers[key] = open;

    /// <summary>The page of a tab.</summary>
    public static void AddTab(TabType tab, ITemplate<PanelController> page) =>
        Catalog.Register($"{Folder}Tabs/{tab}", page);

    /// <summary>An object that is in the scene from its start, such as a manager with a static instance.</summary>
    public static void AddResident(ITemplate template) =>
        Catalog.Register($"{Folder}Residents/{template.Name}", template);

    /// <summary>What the Battle screen shows; its main component is an <see cref="IStoryScreen"/>.</summary>
    public static void AddStoryScreen(ITemplate template) => Catalog.Register(Folder + "Story", template);

    public static bool HasScreen(string key) =>
        Openers.ContainsKey(key) && (key != UIKeys.Battle || StoryScreen != null);

    public static ITemplate<PanelController>? TabPage(TabType tab) =>
        Catalog.Find<ITemplate<PanelController>>($"{Folder}Tabs/{tab}");

    internal static ITemplate ScreenTemplate(string key) => (ITemplate)Catalog.All[$"{Folder}Screens/{key}"];

    internal static bool Open(string key, MainMenuScreenController hub, BaseUIData data) =>
        HasScreen(key) && Openers[key](hub, data);

    private static IEnumerable<ITemplate> In(string folder) =>
        Catalog
            .All.Where(entry => entry.Key.StartsWith(Folder + folder, StringComparison.Ordinal))
            .Select(entry => (ITemplate)entry.Value);
}
