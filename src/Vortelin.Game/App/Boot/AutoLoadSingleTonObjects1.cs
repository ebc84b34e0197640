namespace Vortelin.Game;

/// <summary>Creates the persistent service objects in order, pausing now and then so that the boot screen is drawn.</summary>
public sealed class AutoLoadSingleTonObjects1 : Component
{
    private const int ObjectsPerFrame = 10;

    public required IReadOnlyList<ITemplate> singletonObjects;

    /// <summary>Created last, and only in the development environment.</summary>
    public ITemplate? developerTools;

    public bool isLoadFinished { get; private set; }

    /// <param name="onProgress">Told the index of each object, the number of objects and the object's name.</param>
    public void StartLoad(Action<int, int, string>? onProgress) => StartRoutine(Load(onProgress));

    private IEnumerator Load(Action<int, int, string>? onProgress)
    {
        isLoadFinished = false;
        for (var i = 0; i < singletonObjects.Count; i++)
        {
            onProgress?.Invoke(i, singletonObjects.Count, singletonObjects[i].Name);
            Log.Guard(template => template.CreateNode(), singletonObjects[i]);
            if ((i + 1) % ObjectsPerFrame == 0)
                yield return null;
        }
        if (GamePlayManager.Enviroment == GamePlayManager.EEnviroment.DEVELOPMENT)
            developerTools?.CreateNode();
        yield return null;
        isLoadFinished = true;
    }
}
