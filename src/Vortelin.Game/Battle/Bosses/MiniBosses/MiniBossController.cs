namespace Vortelin.Game;

/// <summary>A mini-boss: it flies in, runs one attack routine beside the usual run, and takes its bullets with it.</summary>
public abstract class MiniBossController : IBossController
{
    private const float EntranceSeconds = 1;
    private const float RaidRetreatSpeed = 1;

    protected static readonly Vector2 Post = new(0, 3);

    public required BossAnimationEvent animationEvent;

    /// <summary>In place of the kind's shot sounds.</summary>
    public List<string> listRandomSfxShot = [];

    private Routine? actionAttack;

    /// <summary>True while a raid's boss lets monster waves fight for it.</summary>
    protected bool IsOnBreak { get; private set; }

    public override void InstallGuns()
    {
        if (listRandomSfxShot.Count > 0)
            InstallGuns(_listGuns, listRandomSfxShot);
        base.InstallGuns();
        foreach (var gun in _listGuns)
            gun.canAddBulletToSaveList = true;
    }

    public override void Run()
    {
        base.Run();
        actionAttack = StartRoutine(DoActionAttack());
    }

    public override void ResetData()
    {
        actionAttack?.Stop();
        IsOnBreak = false;
        animationEvent.ResetState();
        base.ResetData();
    }

    public override void SetUpDie()
    {
        foreach (var gun in _listGuns)
        {
            gun.SetUpStopShot();
            gun.RemoveAllBulletFromSaveList();
        }
        base.SetUpDie();
    }

    /// <summary>The whole fight, from the entrance on.</summary>
    protected abstract IEnumerator DoActionAttack();

    protected IEnumerator Enter()
    {
        yield return DoActionMoveWithDuration(Post, EntranceSeconds);
        Ready();
    }

    /// <summary>Enters, and then takes the attacks in turn for ever.</summary>
    protected IEnumerator FightInTurn(params Func<IEnumerator>[] attacks)
    {
        yield return Enter();
        for (var turn = 0; ; turn++)
            yield return attacks[turn % attacks.Length]();
    }

    /// <summary>As <see cref="FightInTurn"/>, with a break whenever the raid stage's combo time has been spent.</summary>
    protected IEnumerator RaidInTurn(Func<IEnumerator> takeBreak, params Func<IEnumerator>[] attacks)
    {
        yield return Enter();
        var comboTime = 0.0;
        for (var turn = 0; ; turn++)
        {
            var start = Time.Now;
            yield return attacks[turn % attacks.Length]();
            comboTime += Time.Now - start;
            if (comboTime < BossRaidStorage.Instance.Data.CurrentStageDetailInfo.MaximumComboTime)
                continue;
            comboTime = 0;
            yield return takeBreak();
        }
    }

    /// <summary>Withdraws to a spot and calls two waves, one after the other. The level rises three times.</summary>
    protected IEnumerator BeginBreak(Vector2 spot)
    {
        var waves = Battle.waveManager;
        IsOnBreak = true;
        waves.WaveLevelUp();
        Trigger("Move");
        yield return DoActionMoveWithSpeed(spot, RaidRetreatSpeed);
        waves.ForceCreateWaveMonster(() =>
        {
            waves.WaveLevelUp();
            waves.ForceCreateWaveMonster(() =>
            {
                waves.WaveLevelUp();
                IsOnBreak = false;
            });
        });
    }

    /// <summary>Plays a clip up to the moment at which it shoots.</summary>
    protected IEnumerator WindUp(string trigger)
    {
        animationEvent.ResetState();
        Trigger(trigger);
        yield return animationEvent.WaitUntilActivate();
        animationEvent.ResetState();
    }
}
