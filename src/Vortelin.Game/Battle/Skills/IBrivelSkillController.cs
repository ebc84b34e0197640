namespace Vortelin.Game;

/// <summary>A skill of a mount that is an object in the battle: the one fired by the button, or a passive that acts by itself.</summary>
public abstract class IBrivelSkillController : Component
{
    public List<PrefabNeedToCreateInPool> listPrefabNeedToCreateInPool = [];

    /// <summary>Set by the mount before it fires the skill; called once, when the skill ends.</summary>
    public Action? onFinished;

    /// <summary>What the skill button shows.</summary>
    public Sprite? icon;

    public bool isInstalled { get; protected set; }

    protected static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    public virtual void SetUpShot() { }

    /// <summary>Fills the pools with what the skill will spawn, one object a frame.</summary>
    public Routine? CreatePrefabInPoolFirst() =>
        listPrefabNeedToCreateInPool.Count == 0 ? null : StartRoutine(DoActionCreatePrefabInPoolFirst());

    private IEnumerator DoActionCreatePrefabInPoolFirst()
    {
        foreach (var entry in listPrefabNeedToCreateInPool)
        {
            if (entry is { prefab: { } prefab, PlayerPool: { } pool })
                yield return pool.For(prefab).PreloadOverTime(pool.For(prefab).Count + entry.quantity);
        }
    }
}
