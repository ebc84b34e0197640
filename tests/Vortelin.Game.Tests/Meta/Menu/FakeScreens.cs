namespace Vortelin.Tests;

/// <summary>Stands in for the screens of some keys, and remembers what each was opened with.</summary>
internal sealed class FakeScreens
{
    public FakeScreens(params string[] keys)
    {
        foreach (var key in keys)
        {
            MenuContent.ReplaceScreen(
                key,
                (_, data) =>
                {
                    Opened.Add(data);
                    return true;
                }
            );
        }
    }

    public List<BaseUIData> Opened { get; } = [];

    public BaseUIData Last => Opened[^1];

    public IEnumerable<string> Keys => Opened.Select(data => data.UIKey);
}
