/*
 * Plays a feed whose result the mount already holds, so the caller passes the level and experience
 * from before it. ShowFeed fills the bar and, after a level-up, ShowGain counts the attack up
 * while the gain beside it counts down to 0. The fields outlive a feed that is cut off, and the
 * next one carries on from them.
 */
namespace Vortelin.Game;

// After a feed the bar fills, the gain pops up beside the attack, and then flows into it.
public sealed partial class UIMountDetailStatusStats_Controller
{
    private const float FillSeconds = 0.2f;
    private const float PopSeconds = 0.1f;
    private const float PopScale = 1.2f;
    private const float GainRestSeconds = 0.3f;
    private const float CountSeconds = 1;

    public required ParticleEmitter particleBullet;

    private Routine? behaviorFeed;
    private bool isLevelup;
    private int attackPowerPlus;
    /// <summary>
    /// The attack on display, which lags behind the mount's real one until the count is done.
    /// </summary>
    private int currentAttackPower;

    /// <summary>Takes over from a feed that is still being shown, whose gain is added to this one's.</summary>
    public Routine Feed(int levelBefore, int expBefore, int expLimitBefore)
    {
        StopFeeding();
        return behaviorFeed = StartRoutine(ShowFeed(levelBefore, expBefore, expLimitBefore));
    }

    public void PlayParticleBulletLevelUp()
    {
        AudioManager.PlaySound(Sounds.sfxMountLevelUp);
        particleBullet.Play();
    }

    private void StopFeeding()
    {
        behaviorFeed?.Stop();
        Tween.KillAll(this);
    }

    private IEnumerator ShowFeed(int levelBefore, int expBefore, int expLimitBefore)
    {
        RefreshAffordable();
        // The attack text keeps its old number, as ShowGain is to count up from it.
        RefreshStats(refreshTextDamage: false);
        // Still true only if the last feed was cut off before its gain was shown, so its level-up
        // effect is played now.
        if (isLevelup)
            PlayParticleBulletLevelUp();
        isLevelup = levelBefore < Mount.level;

        var bar = progressLeveling.imageValue;
        // Read after RefreshStats and before the tween, as the fill to end on. From 30 of 120 the
        // bar starts at 0.25; after a level-up it runs to 1 and then jumps to the resting fill.
        var (from, resting) = ((float)expBefore / expLimitBefore, bar.fillAmount);
        yield return Tween
            .Value(from, isLevelup ? 1 : resting, FillSeconds, fill => bar.fillAmount = fill)
            .Eased(Ease.InOutSine)
            .For(this)
            .WaitForEnd();
        bar.fillAmount = resting;
        if (isLevelup)
            yield return ShowGain();
    }

    private IEnumerator ShowGain()
    {
        isLevelup = false;
        var nextAttackPower = (int)Mount.currentAtkPower;
        // Measured from the number on display: if a count from 100 to 150 is cut off at 120 and
        // the next goal is 180, the gain is 60.
        ShowAttackPlus(nextAttackPower - currentAttackPower);
        PlayParticleBulletLevelUp();
        textDamagePlus.Node.TweenScale(1, PopSeconds).From(new Vector2(PopScale));
        yield return Wait.Seconds(GainRestSeconds);

        Tween.Count(attackPowerPlus, 0, CountSeconds, ShowAttackPlus).For(this);
        yield return Tween.Count(currentAttackPower, nextAttackPower, CountSeconds, ShowAttack).For(this).WaitForEnd();
        // The count ends on "+0", which is removed here.
        textDamagePlus.Text = "";
    }

    /// <summary>
    /// Sets the field along with the text, so the two agree at each step of a count.
    /// </summary>
    private void ShowAttack(int power) => textDamage.Text = $"{currentAttackPower = power:N0}";

    private void ShowAttackPlus(int gain) => textDamagePlus.Text = $"+{attackPowerPlus = gain:N0}";
}
