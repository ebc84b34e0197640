namespace Vortelin.Game;

/// <summary>Plays its shot animation at its gun's rate; the animation fires all round.</summary>
public class Monster05Controller : TimelineMonster
{
    public required GunController gun;

    /// <summary>A second animator, for a part that keeps moving through the shots.</summary>
    public Animator? animatorOfBody;

    private Routine? actionShot;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_05;
    protected override IEnumerable<GunController> OwnGuns => [gun];

    public void StartShot()
    {
        actionShot?.Stop();
        actionShot = StartRoutine(DoActionShot());
    }

    public virtual void ShotAround() => gun.SetUpShot();

    public override void Retreat()
    {
        base.Retreat();
        actionShot?.Stop();
    }

    public override void SetUpDie()
    {
        animatorOfBody?.Speed = 0;
        actionShot?.Stop();
        base.SetUpDie();
    }

    public override void ResetData()
    {
        base.ResetData();
        animatorOfBody?.Speed = 1;
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        animatorOfBody?.Speed = Pace;
        HoldGunsWhileFrozen();
    }

    private IEnumerator DoActionShot()
    {
        while (true)
        {
            Trigger(AnimatorConstants.Shot);
            // A gun without a delay still leaves the frame its end.
            var waited = 0f;
            do
            {
                yield return null;
                waited += Time.Delta * Pace;
            } while (waited < gun.timeDelayToShot);
        }
    }
}

/// <summary>Adds a pursuing shot to each ring.</summary>
public sealed class MiniBossMonster05Controller : Monster05Controller
{
    public required GunController gunPursue;

    public override void InstallExtras()
    {
        base.InstallExtras();
        InstallGun(gunPursue);
    }

    public override void ShotAround()
    {
        base.ShotAround();
        gunPursue.SetUpShot();
    }
}
