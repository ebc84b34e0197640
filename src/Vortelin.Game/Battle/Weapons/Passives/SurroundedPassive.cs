/*
 * Scales a damage bonus by the number of on-screen enemies within reach of the gun's holder. The
 * WatchEnemies routine polls for this, so there is no event to unsubscribe from. It calls SetCount
 * only when the number changes, which spares the gun needless updates.
 */
namespace Vortelin.Game;

/// <summary>Damage for each enemy close to the host.</summary>
internal sealed class SurroundedPassive : GunPassive
{
    private const float Reach = 4;

    private int lastCount;

    /// <summary>
    /// This also zeroes lastCount, so that after a resume any enemy nearby counts as a change and
    /// is written again.
    /// </summary>
    public override void OnBonusesStopped() => SetCount(0);

    public override void OnBonusesResumed() => RunAgain(WatchEnemies());

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) => bonus.percentDamageBonusWhenBeSurrounded > 0;

    protected override void Subscribe() => Run(WatchEnemies());

    protected override void Unsubscribe() { }

    private static int CountEnemiesNear(Vector2 place)
    {
        var count = 0;
        foreach (var enemy in GamePlayManager.instance.enemyContainer.listEnemies)
        {
            if (enemy != null && Vector2.Distance(place, enemy.Position) <= Reach && Targets.IsOnScreen(enemy))
                count++;
        }
        return count;
    }

    private IEnumerator WatchEnemies()
    {
        while (Gun.whoShot != null)
        {
            // The MayGrow test comes first, so while it is false no counting is done and the last
            // bonus stands.
            if (MayGrow && CountEnemiesNear(Gun.whoShot.Position) is var count && count != lastCount)
                SetCount(count);
            yield return null;
        }
        SetCount(0);
    }

    private void SetCount(int count)
    {
        lastCount = count;
        SLog.Log($"Bị bao vây: {count}"); // Surrounded.
        // With 5 percent per enemy, three enemies give 15; the value is replaced, not added to.
        Bonus._tmpTotalPercentDamageBonusWhenBeSurrounded = Bonus.percentDamageBonusWhenBeSurrounded * count;
        Gun.SetInfoAgain();
    }
}
