namespace Vortelin.Game;

/// <summary>Base of the designer records that are tables, or rows of one, in their own right.</summary>
public abstract class DataObject<T>
    where T : class
{
    /// <summary>The table at <paramref name="path"/> + <paramref name="name"/> under assets/data, or null.</summary>
    public static T? LoadAsset(string name, string path)
    {
        if (Tables.Exists(path + name))
            return Tables.Load<T>(path + name);

        Log.Info(name + " not found");
        return null;
    }
}
