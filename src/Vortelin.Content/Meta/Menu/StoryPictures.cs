namespace Vortelin.Content;

/// <summary>Cuts each picture of the story book into its four pieces, in reading order.</summary>
public sealed class StoryPictures : IContentModule
{
    public void Register() =>
        Sprite.AliasFamily("Sprites/Story/Page_", name => $"Sprites/StoryBook/page{name.Replace("_", "?view=piece")}");
}
