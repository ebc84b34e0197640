namespace Vortelin.Game;

/// <summary>An enemy that can hold others of its sort, and passes its installation and its death on to them.</summary>
public class BossUnderlingGroupController : IEnemyController
{
    public BossUnderlingGroupController? parent;

    public List<BossUnderlingGroupController> ListUnderlingEnemy { get; } = [];

    public BossUnderlingGroupController? GetChildBossUnderlingByIndex(int index) =>
        ListUnderlingEnemy.ElementAtOrDefault(index);

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        foreach (var child in ListUnderlingEnemy)
            child.Install(hpLevel, atkLevel, index);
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
