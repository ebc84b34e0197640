namespace Vortelin.Game;

/// <summary>A label with a copy behind it for a glow; the two always say the same.</summary>
public sealed class GlowText : Component
{
    public required Label target;
    public required Label source;

    public void SetText(string text) => target.Text = source.Text = text;

    public void BindSize() =>
        source.Style = source.Style with { Size = target.Style.Size, MinSize = target.Style.MinSize };
}
