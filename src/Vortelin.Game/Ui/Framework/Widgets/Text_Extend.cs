using System.Text.RegularExpressions;

namespace Vortelin.Game;

/// <summary>A label for texts from outside, whose link marks are shown as coloured words. Links are never followed.</summary>
public sealed partial class Text_Extend : Component
{
    public required Label label;

    /// <summary>Whether the text may hold marks such as [url]…[/url].</summary>
    public bool linkObject;

    /// <summary>The text as it was given, with its marks. Setting it shows it.</summary>
    public string OriginText
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            label.Text = linkObject ? Link().Replace(value, "<color=#7FE3FF>${text}</color>") : value;
        }
    } = "";

    [GeneratedRegex(@"\[(?<kind>url|link_player|link_item)\](?<text>.{0,200}?)\[/\k<kind>\]")]
    private static partial Regex Link();
}
