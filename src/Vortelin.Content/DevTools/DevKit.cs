using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The plain elements of the developer screens. Their texts are not translated.</summary>
internal static class DevKit
{
    private const float FieldWidth = 330;
    private const float LineHeight = 68;

    public static Label Words(string text) => Caption().Showing(text);

    public static Label Explanation(string text) => Note().Showing(text);

    public static Button Command(string text, Action? action = null, Tone tone = Tone.Info)
    {
        var button = SmallButton(tone, Caption(lines: 2).Showing(text).Grow()).Wide();
        return action == null ? button : button.OnClick(action);
    }

    /// <summary>Buttons, two to a line.</summary>
    public static Node Commands(params Node[] buttons) => Grid(2, new(330, 78), 10, buttons);

    public static TextInput Field(string text = "", float width = FieldWidth)
    {
        var field = TextField().Size(width, LineHeight);
        field.Text = text;
        return field;
    }

    /// <summary>A title with its controls to the right.</summary>
    public static Node Line(Label title, params Node[] controls)
    {
        title.Alignment = Anchor.Left;
        return Row([title.Grow(), .. controls]);
    }

    public static Node Line(string title, params Node[] controls) => Line(Words(title), controls);

    /// <summary>Makes a node the page of a test scene, whose back button leads to the game.</summary>
    public static Node TestPage(Node screen, string title, params Node[] children)
    {
        Canvas(screen);
        return screen.Add(Page(Heading().Showing(title), BackButton().OnClick(DevScenes.Leave), children));
    }

    /// <summary>The same over the world: a header, and a footer with the rest.</summary>
    public static Node TestFrame(Node screen, string title, params Node[] footer)
    {
        Canvas(screen);
        return screen.Add(
            Header(Heading().Showing(title), BackButton().OnClick(DevScenes.Leave)).Across(Anchor.Top),
            Footer(Column(footer).Grow()).Across(Anchor.Bottom)
        );
    }
}
