/*
 * Takes shooting, a rest and diving in turn for ever. Each shot and each dive begins by fading in
 * at a new spot, so the entrance and each shot end faded out. The raid form runs the same list
 * through RaidInTurn, and takes its breaks at the perch.
 */
namespace Vortelin.Game;

/// <summary>Appears three times to shoot, and then three times above the mount to dive through the field.</summary>
public class MiniBoss11Controller : FadingMiniBoss
{
    private const int Passes = 3;
    private const float RestSeconds = 2;
    private const float DiveDepth = 12;

    public required GunController gun;
    public required float moveSpeedOfChargeAttack;

    /// <summary>The rest after a shot is one over this.</summary>
    public required float attackSpeedOfShootAttack;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_11;

    protected override float EntranceSeconds => 0.75f;

    protected Func<IEnumerator>[] Attacks =>
        [ShootAttackRoutine, () => WaitForAttackByDuration(RestSeconds), ChargeAttackRoutine];

    protected override IEnumerator DoActionAttack() => FightInTurn(Attacks);

    /// <summary>
    /// It has to be faded out before the first attack, which opens with a fade-in. Ready comes
    /// last, once the entrance and the fade are over.
    /// </summary>
    protected override IEnumerator Enter()
    {
        yield return DoActionMoveWithDuration(Post, EntranceSeconds);
        yield return FadeOutRoutine();
        Ready();
    }

    private IEnumerator ShootAttackRoutine()
    {
        for (var pass = 0; pass < Passes; pass++)
        {
            yield return FadeInRoutine(SpotOnSlant());
            yield return ShootOnce(gun);
            yield return FadeOutRoutine();
            yield return WaitForAttackByAttackSpeed(attackSpeedOfShootAttack);
        }
    }

    private IEnumerator ChargeAttackRoutine()
    {
        for (var dive = 0; dive < Passes; dive++)
        {
            yield return WaitForAttackByDuration(delayAfterFadeOut);
            // The height is still random, from 2.5 to 3.5, but x is the mount's at this moment, or
            // 0 without a mount. It isn't followed after that.
            yield return FadeInRoutine(SpotOnSlant().SetX(Battle.Mount?.Position.X ?? 0));
            yield return Perform("ChargeAttack");
            // The time comes from the distance: at a speed of 8 and a multiplier of 1.5, 12 / 12
            // gives 1 second.
            var seconds = DiveDepth / (moveSpeedOfChargeAttack * moveSpeedMultiplierThisLevel);
            yield return Node.TweenY(Position.Y - DiveDepth, seconds).Eased(Ease.InBack).WaitForEnd();
        }
    }
}

/// <summary>The raid form, which appears at the top for its breaks and gestures without firing.</summary>
public sealed class MiniBoss11BossRaidController : MiniBoss11Controller
{
    protected override IEnumerator DoActionAttack() => RaidInTurn(TakeBreak, Attacks);

    private IEnumerator TakeBreak()
    {
        yield return CallWavesAfter(FadeInRoutine(Perch));
        while (IsOnBreak)
        {
            // Nothing starts the gun at the clip's shooting moment. The break is checked only
            // between gestures, so the last one and its rest run out first.
            yield return WindUp("Attack");
            yield return WaitForAttackByAttackSpeed(attackSpeedOfShootAttack);
        }
    }
}
