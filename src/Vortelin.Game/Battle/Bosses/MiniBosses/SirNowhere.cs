/*
 * Takes the spreads, the recall attack and a short rest in turn for ever. A spread is fired where
 * the boss stands, and only then does it teleport, so each attack starts with the boss visible.
 * The blades thrown in RecallAttack stay with recallGun until its Recall at the end.
 */
namespace Vortelin.Game;

/// <summary>Teleports between spreads; then throws blades from one side, and calls them back from the other.</summary>
public sealed class MiniBoss10Controller : FadingMiniBoss
{
    private const int Spreads = 3;
    private const float RestSeconds = 1;

    public required GunController spreadGun;
    public required GunNormalRecallController recallGun;
    public float delayBeforeRecall = 0.5f;
    public int recallShotCount = 3;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_10;

    protected override IEnumerator DoActionAttack() =>
        FightInTurn(SpreadAttack, RecallAttack, () => WaitForAttackByDuration(RestSeconds));

    /// <summary>It can't be hurt before its first reappearance.</summary>
    protected override IEnumerator Enter() => DoActionMoveWithDuration(Post, EntranceSeconds);

    private IEnumerator SpreadAttack()
    {
        for (var spread = 0; spread < Spreads; spread++)
        {
            yield return ShootOnce(spreadGun);
            yield return FadeOutRoutine();
            yield return FadeInRoutine(SpotOnSlant());
        }
    }

    private IEnumerator RecallAttack()
    {
        // Either -1 or 1, kept for the whole attack so that the recall can use the opposite side.
        var side = Rng.Sign;
        yield return TeleportToSide(side);
        for (var shot = 0; shot < recallShotCount; shot++)
        {
            yield return WindUp("Attack");
            recallGun.SetUpShot();
        }

        yield return TeleportToSide(-side);
        yield return Perform("Recall");
        // Recall comes after the gesture and this delay, not on an event of the clip.
        yield return WaitForAttackByDuration(delayBeforeRecall);
        recallGun.Recall();
    }

    private IEnumerator TeleportToSide(int side)
    {
        // The random part is one number added to both axes: side 1 and 0.25 give (1.25, 3.25).
        var spot = Post + new Vector2(side, 0) + new Vector2(Rng.Range(-0.5f, 0.5f));
        yield return FadeOutRoutine();
        yield return WaitForAttackByDuration(delayAfterFadeOut);
        yield return FadeInRoutine(spot);
    }
}
