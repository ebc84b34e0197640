namespace Vortelin.Game;

/// <summary>The health bar of the modes in which life burns away by itself. It does the draining too.</summary>
public sealed class BurningLifeBarController : HealthBarOfPlayerController
{
    private const float AlertBelow = 0.2f;
    private const float EaseTime = 0.1f;

    /// <summary>Glows while little life is left.</summary>
    public required Node aura;
    public required Image imgProgress;

    /// <summary>Hit points a second.</summary>
    public float speedBurningLife;

    private float maxHp;
    private Routine? actionBurningLife;

    public override void Install(float hp)
    {
        if (isInstalled || disableForever)
            return;
        (maxHp, isInstalled) = (hp, true);
        SetProgress(1, setNow: true);
    }

    public override void SetHp(float hp, bool setNow) => SetProgress(hp / maxHp, setNow);

    public void SetProgress(float percent, bool setNow)
    {
        if (!IsInUse)
            return;
        percent = Maths.Clamp01(percent);
        SetFill(imgProgress, percent, setNow, EaseTime);
        aura.SetActive(percent < AlertBelow);
    }

    public override void PlayAnimLossHp() { }

    public override Routine? BurningLife(IMountController host)
    {
        if (actionBurningLife.IsActive)
            return null;
        host.myCallbackManager.onStartSetUpDie += StopBurningLife;
        return actionBurningLife = StartRoutine(Drain(host));
    }

    public void StopBurningLife() => actionBurningLife?.Stop();

    private IEnumerator Drain(IMountController host)
    {
        while (true)
        {
            yield return null;
            if (host == null)
                yield break;
            if (CheckLogicGamePlay.CheckCanBurningLife(host))
            {
                host.hp = Math.Max(0, host.hp - speedBurningLife * Time.Delta);
                SetHp(host.hp, setNow: true);
            }

            // A mount can't die while it blinks, so a life that runs out then ends with the blink.
            if (host.hp <= 0 && CheckLogicGamePlay.CheckCanBeCollided(host))
                break;
        }
        host.SetUpDie();
    }
}
