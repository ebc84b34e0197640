namespace Vortelin.Playtest;

/// <summary>Every drawing can be read and painted.</summary>
internal sealed class ArtCheck : ContentCheck
{
    public override string Run()
    {
        List<string> paths = [.. Sprite.AllPaths];
        foreach (var path in paths)
            Log.Guard(() => Sprite.Load(path)?.Check());
        return $"{paths.Count} drawings";
    }
}
