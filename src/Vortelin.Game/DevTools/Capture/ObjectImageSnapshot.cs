namespace Vortelin.Game;

/// <summary>Photographs one object on a clear ground. A picture is the bytes of a PNG file.</summary>
public sealed class ObjectImageSnapshot : Component
{
    /// <summary>Kept disabled, or it would become the main camera.</summary>
    public required Camera objectImageCamera;
    public int snapshotTextureWidth = 128;
    public int snapshotTextureHeight = 128;
    public Vector2 defaultPosition;
    public float defaultRotation = 14.28433f;
    public Vector2 defaultScale = Vector2.One;

    public byte[] TakePrefabSnapshot(
        ITemplate prefab,
        Vector2? position = null,
        float? rotation = null,
        Vector2? scale = null
    )
    {
        var instance = prefab.CreateNode(position: position ?? defaultPosition);
        (instance.Rotation, instance.Scale) = (rotation ?? defaultRotation, scale ?? defaultScale);
        var picture = TakeObjectSnapshot(instance);
        instance.Destroy();
        return picture;
    }

    public byte[] TakeObjectSnapshot(Node obj)
    {
        objectImageCamera.Aspect = (float)snapshotTextureWidth / snapshotTextureHeight;
        return Screenshot.PngOf(obj, objectImageCamera, snapshotTextureWidth, snapshotTextureHeight);
    }
}
