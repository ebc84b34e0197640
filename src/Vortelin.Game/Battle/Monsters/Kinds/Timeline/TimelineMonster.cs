namespace Vortelin.Game;

/// <summary>A path monster that does nothing, not even fly, until an entry of its timeline tells it to.</summary>
public abstract class TimelineMonster : MonsterWithCustomPathController
{
    /// <summary>The template attaches it beside the monster.</summary>
    public readonly CorvaEventScheduler myEventScheduler = new();

    /// <summary>The guns' sounds. One is drawn for each life.</summary>
    public List<string> listRandomSfxShot = [];

    private bool hasSetOff;

    /// <summary>The guns that the kind installs itself, which must not be among the listed ones.</summary>
    protected virtual IEnumerable<GunController> OwnGuns => [];

    /// <summary>Starts the flight. A timeline that repeats calls this again, to no effect.</summary>
    public void Intro()
    {
        if (hasSetOff || state == State.retreat)
            return;
        hasSetOff = true;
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
        hasSetOff = false;
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        KeepPace(myEventScheduler);
    }
}
