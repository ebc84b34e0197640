namespace Vortelin.Playtest;

/// <summary>Every drawing can be read and painted, and a creature at each of its stages.</summary>
internal sealed class ArtCheck : ContentCheck
{
    private const int LastStage = 7;

    public override string Run()
    {
        List<string> paths = [.. Sprite.AllPaths];
        foreach (var path in paths)
            Log.Guard(() => Sprite.Load(path)?.Check());
        foreach (var creature in paths.Where(path => path.StartsWith("Creatures/", StringComparison.Ordinal)))
            for (var stage = 2; stage <= LastStage; stage++)
            {
                var path = $"{creature}?stage={stage}";
                Log.Guard(() => Sprite.Load(path)?.Check());
            }

        return $"{paths.Count} drawings";
    }
}
