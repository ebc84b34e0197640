namespace Vortelin.Playtest;

/// <summary>The templates under "Showcase/" in the catalog: pages that exist only to show widgets side by side.</summary>
internal sealed class ShowcaseGallery : IGallerySection
{
    private const string Folder = "Showcase/";

    public bool IsPlayable => false;

    public IEnumerable<GalleryPicture> Pictures
    {
        get
        {
            using var session = new Session(new Arguments()).StartGame();
            return [.. Catalog.All.Keys.Where(path => path.StartsWith(Folder)).Select(PictureOf)];
        }
    }

    private static GalleryPicture PictureOf(string path) =>
        new(
            $"showcase-{path[Folder.Length..]}",
            session =>
            {
                session.OpenEmptyScene();
                Catalog.Load<ITemplate>(path)?.CreateNode();
            }
        );
}
