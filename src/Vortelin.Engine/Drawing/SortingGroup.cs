namespace Vortelin.Engine;

/// <summary>Sorts the renderers below it among themselves, so that two creatures' pieces never mingle. Its alpha fades them.</summary>
public sealed class SortingGroup : RendererGroup
{
    internal override RenderQueue Members { get; } = new();

    public override void Draw(DrawList list)
    {
        var opacity = list.Opacity;
        list.Opacity *= Alpha;
        Members.Draw(list);
        list.Opacity = opacity;
    }
}
