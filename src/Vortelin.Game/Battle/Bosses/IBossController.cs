namespace Vortelin.Game;

/// <summary>The base of every boss. A kind supplies its entrance and its attack, and says when it can be hurt.</summary>
public abstract partial class IBossController : IEnemyController, IDespawnListener
{
    private const int Phases = 3;

    public Body? body;
    public Template? prefabSmallExplosion;
    public Template? prefabSmallExplosionOld;
    public FindTargetController? findTargetController;

    /// <summary>A script, which takes the place of <see cref="SetUpAttack"/>.</summary>
    public BossBehaviorController? bossBehaviorController;

    /// <summary>Rises from 1 to 3 with each third of its hit points that the boss loses.</summary>
    public int phase = 1;

    /// <summary>Raised once, when the boss starts to die. Its guns and parts add their removal when it is installed.</summary>
    public Action? callbackDestroyAll;

    /// <summary>In a raid, the damage that hasn't made a full point of score yet.</summary>
    private float _damageReceived;

    public override bool isBoss => true;

    public Node? transformPlayer
    {
        get
        {
            if (findTargetController == null)
                Log.Error("Chưa kéo FindTargetController vào"); // No FindTargetController is linked.
            return findTargetController?.FindTarget();
        }
    }

    protected virtual bool OwnsHealthBar => true;

    private static bool IsRaid => GameSetting.gamePlayMode == GameSetting.GamePlayMode.BossRaid;
    private static SOBossRaidInfo Raid => GameInformation.instance.bossRaidInfo;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        Node.SetActive(false);
        myAnimator?.Enabled = true;
        (phase, _damageReceived) = (1, 0);
        base.Install(hpLevel, atkLevel, index);
        if (IsRaid)
            FillRaidHealth();

        bossBehaviorController?.Install();
        bossBehaviorController?.Position = Position;
        callbackDestroyAll += StopFighting;
        if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.Endless)
            CreatePrefabInPoolFirst();
    }

    public override void Run()
    {
        base.Run();
        if (Battle.playerManager.GetMount() != null)
            StartRoutine(DoActionRun());
    }

    public virtual void Ready() => canBeDamaged = true;

    public void ShowHealthBar()
    {
        var bar = Battle.bossHealthBar;
        bar.Node.SetActive(true);
        bar.ResetData();
        bar.Install(hp);
        bar.Show(false);
    }

    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        var wasStanding = hp > 0;
        hpLost = bossBehaviorController?.LimitToSegment(hpLost) ?? hpLost;
        base.TakeDamage(bulletInfo, hpLost);
        phase = Maths.CeilToInt((1 - hp / maxHp) * Phases);
        if (OwnsHealthBar)
            Battle.bossHealthBar.SetCurrentHp(hp, true);
        if (IsRaid)
            ScoreRaidDamage(hpLost);
        else if (bulletInfo != null && wasStanding && hp <= 0)
            CountFinishingBlow(bulletInfo);
    }

    public void OnDespawned() => ResetData();

    protected virtual IEnumerator DoActionRun()
    {
        yield return SetUpIntro();
        ShowHealthBar();
        state = State.attack;

        if (bossBehaviorController != null)
            bossBehaviorController.StartBehavior();
        else
            yield return SetUpAttack();
    }

    /// <summary>Starts the entrance, if the boss has one.</summary>
    protected virtual Routine? SetUpIntro() => null;

    protected virtual Routine? SetUpAttack() => null;

    protected virtual void CountFinishingBlow(IBulletInfo bulletInfo)
    {
        if (bulletInfo.style == IBulletInfo.BulletStyle.skill)
            Tally.numBossKilledUsingSpecialSkill++;
        if (bulletInfo.whoShot is IPetController)
            Tally.numBossKilledUsingPet++;
    }

    private void FillRaidHealth() =>
        hp = maxHp =
            (float)Raid.DamagePerScore * Raid.ScorePerHealthBar * (Raid.BaseCoefficient + Tally.BossRaidMultiplier);

    /// <summary>A raid boss never falls: each bar that is emptied brings a longer one.</summary>
    private void ScoreRaidDamage(float damage)
    {
        _damageReceived += damage;
        Tally.BossRaidScore += Maths.FloorToInt(_damageReceived / Raid.DamagePerScore);
        _damageReceived %= Raid.DamagePerScore;
        if (hp > 0)
            return;
        Tally.BossRaidMultiplier++;
        FillRaidHealth();
        Battle.bossHealthBar.ResetData();
        Battle.bossHealthBar.Install(maxHp);
    }
}
