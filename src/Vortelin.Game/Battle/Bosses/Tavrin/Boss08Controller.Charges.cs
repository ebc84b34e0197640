/*
 * Runs the ox boss's charge attack, one of the choices in NextAttack. ChargeAttackAll repeats a
 * cycle of flying to a side, building up, charging and resting, then brings the boss back to the
 * middle. BuildUp and ChargeAttack are waited for in turn, while their sounds run in routines
 * beside them. The body collider must be on again at the end, because the other patterns do not
 * touch it.
 */
namespace Vortelin.Game;

// The run of charges, each quicker than the last.
public sealed partial class Boss08Controller
{
    private const float ChargeRange = 10;
    private const float TurnSeconds = 0.4f;
    private const float SnortInterval = 0.08f;

    public float maxChargeAttackDuration = 2;
    public float minChargeAttackDuration = 1;
    public int maxChargeAttackCount = 6;

    private static IEnumerator PlaySFXCharge()
    {
        while (true)
        {
            AudioManager.PlaySound(Sounds.bossHeat);
            yield return Wait.Seconds(SnortInterval);
        }
    }

    /// <summary>The body is harmless while it flies back for the next charge.</summary>
    private IEnumerator ChargeAttackAll()
    {
        for (var i = 0; i < maxChargeAttackCount; i++)
        {
            yield return MoveTo(EitherSide(1, 2.5f), 1.5f + Rng.Range(-0.5f, 1));
            viewObject.bodyCollider.Enabled = true;
            yield return WaitForSeconds(0.2f);
            yield return BuildUp();

            viewObject.particleDash.Play();
            var share = (float)i / maxChargeAttackCount;
            // The share stops short of 1, so six charges last 2, 1.83, 1.67, 1.5, 1.33 and 1.17
            // seconds before the level's multiplier divides them.
            yield return ChargeAttack(Maths.Lerp(maxChargeAttackDuration, minChargeAttackDuration, share));
            viewObject.particleDash.Stop();
            viewObject.StartIdle();
            yield return WaitForSeconds(Beat);
            viewObject.bodyCollider.Enabled = false;
        }
        yield return MoveTo(0, 2.5f);
        viewObject.bodyCollider.Enabled = true;
        yield return WaitForSeconds(0.8f);
    }

    private IEnumerator BuildUp()
    {
        // The snorting loops without end, so its routine is kept here and stopped by hand.
        var snorting = StartRoutine(PlaySFXCharge());
        viewObject.particleCharge.Play();
        yield return viewObject.StartReadyChargeAttack();
        yield return WaitForSeconds(0.6f);
        viewObject.particleCharge.Stop();
        snorting.Stop();
    }

    private IEnumerator ChargeAttack(float chargeDuration)
    {
        chargeDuration /= moveSpeedMultiplierThisLevel;
        // The aim is taken once, before the turn, so a player who moves after that is not
        // followed.
        var (start, direction) = (Position, AimFrom(Position) ?? Vector2.Down);
        var angle = Vector2.SignedAngle(Vector2.Down, direction);
        viewObject.warningLane.SetActive(true);
        yield return BossScripting.Steps(
            TurnSeconds / moveSpeedMultiplierThisLevel,
            share => Node.Rotation = Maths.SmoothStep(0, angle, share)
        );

        StartRoutine(PlaySFXDash(chargeDuration / 2));
        // InQuad squares the share: at half the time, when the dash sound plays, the boss has
        // covered 2.5 of its 10 units.
        yield return BossScripting.Steps(
            chargeDuration,
            share => Position = start + direction * ChargeRange * Ease.InQuad.Evaluate(share)
        );
        viewObject.warningLane.SetActive(false);
        Node.Rotation = 0;
    }

    private IEnumerator PlaySFXDash(float delay)
    {
        yield return WaitForSeconds(delay);
        AudioManager.PlaySound(Sounds.bossFire);
    }
}
