namespace Vortelin.Game;

/// <summary>The plan for one event monster: whether it comes, when, and in which pattern.</summary>
public class WaveEventInfo
{
    public ITemplate<WaveController>? currentWaveController;

    /// <summary>Seconds of battle time before it comes.</summary>
    public float timeSummon;
    public bool canSummon;

    /// <param name="summonRate">The chance in percent.</param>
    public void Install(EventSummonSpecialMonsterManager manager, IEnemyController.TypeEnemy typeEnemy, int summonRate)
    {
        canSummon = Rng.Range(0, 100) <= summonRate && typeEnemy == IEnemyController.TypeEnemy.EventMonster_01;
        currentWaveController = canSummon ? AnyPatternOf(manager.eventMonsterType_01) : null;
        timeSummon = canSummon ? manager.timeSummonSetting.Random() : 0;
    }

    private static ITemplate<WaveController> AnyPatternOf(MonsterTypeInfo type) =>
        type.GetMonsterWavePatternAtIndex(Rng.Range(0, type.numMonsterWavePattern));
}
