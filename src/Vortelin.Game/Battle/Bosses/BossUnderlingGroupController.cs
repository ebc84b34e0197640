namespace Vortelin.Game;

/// <summary>An enemy that can hold others of its sort, and passes its installation and its death on to them.</summary>
public class BossUnderlingGroupController : IEnemyController
{
    public BossUnderlingGroupController? parent;

    public List<BossUnderlingGroupController> ListUnderlingEnemy { get; } = [];

    /// <summary>Nothing in the game uses it at present.</summary>
    public BossUnderlingGroupController? GetChildBossUnderlingByIndex(int index) =>
        ListUnderlingEnemy.ElementAtOrDefault(index);

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        foreach (var child in ListUnderlingEnemy)
            child.Install(hpLevel, atkLevel, index);
    }

    /// <summary>Calls a method without arguments on this group, and on all below it, in the next frame.</summary>
    public void Do(string functionName)
    {
        if (GetType().GetMethod(functionName, []) is { } function)
            After(0, () => function.Invoke(this, null));
        else
            Log.Error($"{GetType().Name} has no method {functionName}.");
        foreach (var child in ListUnderlingEnemy)
            child.Do(functionName);
    }

    public void Fire() => gunGroupController?.SetUpShot();

    public void RemoveMe()
    {
        parent?.ListUnderlingEnemy.Remove(this);
        parent = null;
    }

    public override void SetUpDie()
    {
        foreach (var child in ListUnderlingEnemy.ToArray())
            child.SetUpDie();
        base.SetUpDie();
        RemoveMe();
    }

    public override void DestroyEnemy()
    {
        base.DestroyEnemy();
        RemoveMe();
    }

    public override void ResetData()
    {
        base.ResetData();
        RemoveMe();
    }
}
