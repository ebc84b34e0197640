namespace Vortelin.Engine;

/// <summary>While enabled, draws a rim round the shape of its node's image.</summary>
public sealed class Outline : UiComponent
{
    public Color Color { get; set; } = Color.White;

    protected override void OnEnable() => Node.Require<Image>().Outline = this;

    protected override void OnDisable() => Node.Get<Image>()?.Outline = null;
}
