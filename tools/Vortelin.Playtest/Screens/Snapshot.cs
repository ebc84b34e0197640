using System.Text.Json;

namespace Vortelin.Playtest;

/// <summary>What a player could notice at one moment, as the state of each thing that shows.</summary>
internal sealed class Snapshot
{
    private readonly Dictionary<object, object?> states = [];

    /// <param name="pressed">A control whose own springing back is not worth noticing.</param>
    public Snapshot(Node? pressed = null)
    {
        states["scene"] = (Scenes.CurrentName, SceneLoader.isLoading, GameLoop.IsQuitRequested, Time.Scale);
        states["battle"] = GamePlayManager.Current?.IsPlaying;
        states["audio"] = (AudioManager.Current?.isEnableMusic, AudioManager.Current?.isEnableSound);
        states["clipboard"] = Clipboard.Text;
        // A toggle changes its own look, and that of its group, whether or not anybody listens.
        Toggle[] toggles = pressed?.Get<Toggle>() is { } toggle ? [.. toggle.Group?.Toggles ?? [toggle]] : [];
        var ownLooks = toggles.SelectMany(member => member.Node.SelfAndDescendants()).ToHashSet();
        foreach (var component in Scenes.FindAll<Component>())
        {
            if (!ownLooks.Contains(component.Node) && StateOf(component, pressed) is { } state)
                states[component] = state;
        }
        if (toggles is not [] && DataManager.isInited)
            AddSavedRecords();
    }

    /// <summary>The things that have come, gone or changed since an earlier moment.</summary>
    public IEnumerable<object> ChangesSince(Snapshot earlier) =>
        states
            .Keys.Union(earlier.states.Keys)
            .Where(thing => !Equals(states.GetValueOrDefault(thing), earlier.states.GetValueOrDefault(thing)));

    private void AddSavedRecords()
    {
        using var save = JsonDocument.Parse(DataManager.GenerateDataJsonString());
        foreach (var record in save.RootElement.EnumerateObject())
            states[$"save.{record.Name}"] = record.Value.GetRawText();
    }

    private static object? StateOf(Component component, Node? pressed) =>
        component switch
        {
            { Enabled: false } => null,
            Label label => label.Text,
            Image image => image.Sprite,
            Toggle toggle => toggle.IsOn,
            Button button => button.Interactable,
            Slider slider => slider.Value,
            TextInput input => input.IsFocused,
            ScrollView list => Vector2.Round(list.Content.AnchoredPosition),
            PagedView pages => pages.Page,
            Animator animator when animator.Node != pressed => animator.CurrentState,
            _ => null,
        };
}
