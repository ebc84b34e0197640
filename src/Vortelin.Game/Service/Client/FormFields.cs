using System.Globalization;

namespace Vortelin.Game;

/// <summary>The named values of a form or a query, in order; a name may come twice.</summary>
public sealed class FormFields : List<KeyValuePair<string, string>>
{
    public void Add(string name, string? value) => Add(KeyValuePair.Create(name, value ?? ""));

    public void Add(string name, int value) => Add(name, value.ToString(CultureInfo.InvariantCulture));

    public void Add(FormFields more) => AddRange(more);

    /// <summary>The URL-encoded text.</summary>
    public override string ToString() =>
        string.Join('&', this.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}"));
}
