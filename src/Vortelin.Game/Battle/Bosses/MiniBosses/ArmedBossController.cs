namespace Vortelin.Game;

/// <summary>A boss that fights with its listed guns and takes their bullets with it. In a raid it takes breaks.</summary>
public abstract class ArmedBossController : IBossController
{
    protected const float RaidRetreatSpeed = 1;

    /// <summary>Where most bosses sit out a raid's break.</summary>
    protected static readonly Vector2 Perch = new(0, 3.5f);

    /// <summary>In place of the kind's shot sounds.</summary>
    public List<string> listRandomSfxShot = [];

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

    public override void ResetData()
    {
        IsOnBreak = false;
        base.ResetData();
    }

    public override void SetUpDie()
    {
        Node.KillTweens();
        foreach (var gun in _listGuns)
        {
            gun.SetUpStopShot();
            gun.RemoveAllBulletFromSaveList();
        }
        base.SetUpDie();
    }

    /// <summary>Attacks for ever, with a break whenever whole attacks have used up the raid stage's combo time.</summary>
    protected static IEnumerator RaidCombos(Func<IEnumerator> nextAttack, Func<IEnumerator> takeBreak)
    {
        while (true)
        {
            var start = Time.Now;
            while (Time.Now - start < BossRaidStorage.Instance.Data.CurrentStageDetailInfo.MaximumComboTime)
                yield return nextAttack();
            yield return takeBreak();
        }
    }

    /// <summary>Withdraws and calls two waves, one after the other. The level rises three times.</summary>
    protected IEnumerator CallWavesAfter(IEnumerator withdrawal)
    {
        var waves = Battle.waveManager;
        IsOnBreak = true;
        waves.WaveLevelUp();
        yield return withdrawal;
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
}
