namespace Vortelin.Game;

/// <summary>A row of one of the launcher's lists.</summary>
public sealed class TestGamePlay_Option : Component
{
    public required Label title;
    public required Image icon;
    public required Button button;
}

/// <summary>A list of the launcher, whatever it offers.</summary>
public abstract class TestGamePlay_List : Component
{
    public void OnButtonBackClicked() => Node.SetActive(false);
}

/// <summary>The launcher's lists, which are filled when first shown and hide once a row is chosen.</summary>
public abstract class TestGamePlay_List<T>(Node container, ITemplate<TestGamePlay_Option> rowTemplate)
    : TestGamePlay_List
{
    private Action<T>? onFinished;

    protected static GameInformation Info => GameInformation.instance;

    public void Show(Action<T> onFinished)
    {
        this.onFinished = onFinished;
        Node.SetActive(true);
        if (container.ChildCount == 0)
            AddRows();
    }

    protected abstract void AddRows();

    protected void AddRow(string title, Sprite? picture, Func<T> choose)
    {
        var row = rowTemplate.Create(container);
        (row.title.Text, row.icon.Sprite) = (title, picture);
        row.icon.Node.SetActive(picture != null);
        row.button.Clicked += () =>
        {
            Node.SetActive(false);
            onFinished?.Invoke(choose());
        };
    }

    protected static string StoryTitle(int stage, int map) => $"Map Story Mode {stage + 1:00}_{map + 1:00}";
}
