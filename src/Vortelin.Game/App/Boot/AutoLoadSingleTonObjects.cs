namespace Vortelin.Game;

/// <summary>Creates the objects that a scene needs and doesn't hold yet, once a run.</summary>
public sealed class AutoLoadSingleTonObjects : Singleton<AutoLoadSingleTonObjects>
{
    public required IReadOnlyList<SingletonObject> singletonObjects;

    protected override void OnRegistered()
    {
        foreach (var entry in singletonObjects)
        {
            if (entry is { createOnAwake: true, singletonObjectCreatedOnScene: null })
                Log.Guard(missing => missing.prefab.CreateNode(missing.parent), entry);
        }
    }
}

/// <summary>An object for <see cref="AutoLoadSingleTonObjects"/> to create.</summary>
public sealed class SingletonObject
{
    public required ITemplate prefab;

    /// <summary>The scene's own copy, in whose place none is created.</summary>
    public Node? singletonObjectCreatedOnScene;

    /// <summary>Where the object goes; null for the scene itself.</summary>
    public Node? parent;

    public bool createOnAwake = true;
}
