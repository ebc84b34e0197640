namespace Vortelin.Game;

/// <summary>The developer panel: pages of options by category, and of the records that they lead to.</summary>
public sealed class DevPanel : Singleton<DevPanel>
{
    private const float RefreshSeconds = 0.5f;

    public required Node handle;
    public required Node sheet;
    public required Label title;
    public required Node backButton;
    public required Node savingOffNote;
    public required ScrollView list;
    public required Node valueRows;
    public required Node buttonGrid;
    public required ITemplate<OptionRow> rowTemplate;
    public required ITemplate buttonTemplate;

    private readonly object[] registered = [new DevScenes(), DebugOptions.Current, new DevUtils()];
    private readonly Stack<Page> pages = [];
    private readonly List<OptionRow> rows = [];
    private double nextRefresh;

    public bool IsOpen => sheet.ActiveSelf;

    /// <summary>Every option on offer in the current scene.</summary>
    public List<OptionEntry> Options =>
        [.. registered.Concat(Scenes.FindAll<IHasOptions>()).SelectMany(OptionEntry.OptionsOf)];

    public void Open()
    {
        DataManagerUI.Create();
        sheet.SetActive(true);
        pages.Clear();
        Push(new("Developer tools", Categories));
    }

    public void Close() => sheet.SetActive(false);

    public void GoBack()
    {
        pages.Pop();
        ShowTopPage();
    }

    /// <summary>Opens the choices of an enumeration, or the contents of a record.</summary>
    public void OpenValue(OptionEntry entry)
    {
        if (entry.Type.IsEnum)
            Push(
                new(entry.Name, () => Enum.GetValues(entry.Type).Cast<object>().Select(value => Choice(entry, value)))
            );
        else if (entry.Get() is { } record)
            Push(new(entry.Name, () => OptionEntry.ContentsOf(record)));
    }

    protected override void OnRegistered() => Scenes.Unloaded += Close;

    protected override void OnUpdate()
    {
        handle.SetActive(!IsOpen && DataManager.isInited && Scenes.CurrentName != SceneNames.Boot);
        if (IsOpen && Time.RealNow >= nextRefresh)
            Refresh();
    }

    private IEnumerable<OptionEntry> Categories() =>
        Options
            .GroupBy(option => option.Category)
            .OrderBy(group => group.Key != DevScenes.Category)
            .ThenBy(group => group.Key)
            .Select(group => new OptionEntry(group.Key) { Run = () => Push(new(group.Key, () => group)) });

    private OptionEntry Choice(OptionEntry entry, object value) =>
        new($"{value}")
        {
            Run = () =>
            {
                entry.Set?.Invoke(value);
                GoBack();
            },
        };

    private void Push(Page page)
    {
        pages.Push(page);
        ShowTopPage();
    }

    private void ShowTopPage()
    {
        valueRows.ClearChildren();
        buttonGrid.ClearChildren();
        rows.Clear();
        title.Text = pages.Peek().Title;
        backButton.SetActive(pages.Count > 1);
        foreach (var entry in pages.Peek().Entries())
        {
            if (entry.Run is { } run)
                AddButton(entry.Name, run);
            else
            {
                rows.Add(rowTemplate.Create(valueRows));
                rows[^1].Show(entry, this);
            }
        }
        list.VerticalPosition = 1;
        Refresh();
    }

    private void AddButton(string name, Action run)
    {
        var button = buttonTemplate.CreateNode(buttonGrid).GetAllInChildren<Button>()[0];
        button.Node.Name = button.Label.Text = name;
        button.Clicked += () =>
        {
            run();
            MainMenuScreenController.Current?.UpdateCashValue();
            Refresh();
        };
    }

    private void Refresh()
    {
        nextRefresh = Time.RealNow + RefreshSeconds;
        savingOffNote.SetActive(TestGamePlay.TestFlag);
        rows.ForEach(row => row.Refresh());
    }

    private sealed record Page(string Title, Func<IEnumerable<OptionEntry>> Entries);
}
