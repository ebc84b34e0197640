namespace Vortelin.Tests;

/// <summary>The base of tests that watch one boss, with a mount that neither fires nor gets hurt.</summary>
public abstract class BossTest : BattleTest
{
    protected static T Summon<T>(string name)
        where T : IBossController
    {
        StartEmptyBattle(BossArena.PlanFor(name));
        Mount.StopShooting();
        Mount.BecomeImmortal();
        var boss = (T)BossArena.Summon(name);
        RunUntil(() => boss.Node.IsActive);
        return boss;
    }
}
