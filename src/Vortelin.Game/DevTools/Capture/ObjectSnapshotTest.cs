namespace Vortelin.Game;

/// <summary>Shows a live snapshot of a template.</summary>
public sealed class ObjectSnapshotTest : Component
{
    public required ITemplate objectToSnapshot;
    public required ObjectImageSnapshot snapshot;
    public required Image img;

    private byte[] shown = [];

    protected override void OnStart() => snapshot.defaultScale = Vector2.One;

    protected override void OnUpdate()
    {
        var picture = snapshot.TakePrefabSnapshot(objectToSnapshot);
        // Every new sprite takes room in the atlas.
        if (!picture.AsSpan().SequenceEqual(shown))
            img.Sprite = Sprite.FromBytes(shown = picture);
    }
}
