namespace Vortelin.Game;

/// <summary>A path monster that does nothing, not even fly, until an entry of its timeline tells it to.</summary>
public abstract class TimelineMonster : MonsterWithCustomPathController
{
    public required CorvaEventScheduler myEventScheduler;

    /// <summary>The guns' sounds. One is drawn for each life.</summary>
    public List<string> listRandomSfxShot = [];

    /// <summary>The guns that the kind installs itself, which must not be among the listed ones.</summary>
    protected virtual IEnumerable<GunController> OwnGuns => [];

    public void Intro()
    {
        if (state != State.retreat)
            StartMove();
    }

    public override void InstallExtras()
    {
        InstallGuns(OwnGuns, listRandomSfxShot);
        myEventScheduler.speed = attackSpeedMulplierThisLevel;
    }

    public override void Run()
    {
        base.Run();
        myEventScheduler.Run();
    }

    public override void SetUpDie()
    {
        JumpToState();
        base.SetUpDie();
    }

    public override void ResetData()
    {
        base.ResetData();
        myEventScheduler.Reset();
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        KeepPace(myEventScheduler);
    }
}
