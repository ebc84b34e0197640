/*
 * Photographs one object through an ObjectImageSnapshot and writes the PNG under the data folder,
 * replacing a file of the same name.
 */
namespace Vortelin.Game;

/// <summary>Writes an object's snapshot into the data folder.</summary>
public sealed class ObjectImageSnapshotSaver : Component
{
    private const string DefaultName = "Object Snapshot";

    public required ObjectImageSnapshot objectSnapshot;
    public required Node objectToTakeSnapshot;
    public string fileName = DefaultName;
    public string filePath = "";

    public static void SaveAsPng(byte[] texture, string fileName, string path)
    {
        // An empty path means the data folder itself. Path.Join keeps a rooted path below that
        // folder, where Path.Combine would let it replace the folder.
        var folder = Directory.CreateDirectory(Path.Join(Services.DataFolder, path)).FullName;
        var file = Path.Join(folder, (fileName == "" ? DefaultName : fileName) + ".png");
        File.WriteAllBytes(file, texture);
        Log.Info("Object Snapshot saved to " + file);
    }

    public void Save() => SaveAsPng(objectSnapshot.TakeObjectSnapshot(objectToTakeSnapshot), fileName, filePath);
}
