/*
 * Grants critical chance after the mount has stayed still for a run of checks and removes it once
 * the mount moves. The move callback only raises mountMoved; the WatchMount routine reads and
 * clears that flag at its next check, so the bonus itself changes there.
 */
namespace Vortelin.Game;

/// <summary>Critical chance once the mount has held still for a moment.</summary>
internal sealed class SteadyAimPassive : GunPassive
{
    private const float CheckInterval = 0.1f;
    private const int ChecksToSettle = 7;

    private bool mountMoved;

    public override void OnBonusesStopped() => Set(0);

    public override void OnBonusesResumed() => RunAgain(WatchMount());

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) => bonus.criticalBonusWhenMountStandStill > 0;

    protected override void Subscribe()
    {
        Hub.callbackMountMoved += Guarded<Vector2>(
            DoActionCheckDecreaseWhenMountMove,
            "DoActionCheckDecreaseWhenMountStandStill"
        );
        Run(WatchMount());
    }

    protected override void Unsubscribe() =>
        Hub.callbackMountMoved -= Guarded<Vector2>(DoActionCheckDecreaseWhenMountMove);

    /// <summary>
    /// The |= keeps a move that is still waiting to be seen, even if MayGrow is false by the next
    /// callback.
    /// </summary>
    private void DoActionCheckDecreaseWhenMountMove(Vector2 move) => mountMoved |= MayGrow;

    private IEnumerator WatchMount()
    {
        var stillChecks = 0;
        while (true)
        {
            yield return Wait.Seconds(CheckInterval);
            if (mountMoved)
            {
                (mountMoved, stillChecks) = (false, 0);
                // Moving at 0.25 s is seen at about 0.3 s; seven still checks then bring the bonus
                // at about 1.0 s.
                Set(0);
            }
            else if (++stillChecks == ChecksToSettle)
            {
                // Counting starts over even if MayGrow is false, so the next try comes seven
                // checks later. While the mount rests the bonus is set again each round, which is
                // harmless because Set assigns and does not add.
                stillChecks = 0;
                if (MayGrow)
                    Set(Bonus.criticalBonusWhenMountStandStill);
            }
        }
    }

    private void Set(float chance)
    {
        SLog.Log($">>>>>>> {(chance > 0 ? "" : "Reset ")}Steady Aim {chance}");
        Bonus._tmpTotalCriticalBonusWhenMountStandStill = chance;
        Gun.SetInfoAgain();
    }
}
