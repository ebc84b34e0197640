namespace Vortelin.Game;

/// <summary>
/// A boomerang that comes back down the screen, to be batted out again by a <see cref="GunRallyController"/>.
/// </summary>
public abstract class RallyBoomerangController : BoomerangController
{
    private readonly List<GunRallyController> listGunBoomerangOnScene = [];

    /// <summary>The gun that threw it, which reloads when it is lost.</summary>
    public GunRallyController? mainGun { get; private set; }

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        mainGun = null;
        listGunBoomerangOnScene.Clear();
    }

    public void SetUpMainGun(GunRallyController gun) => mainGun = gun;

    public void AddCatcher(GunRallyController gun) => listGunBoomerangOnScene.Add(gun);

    /// <summary>Sets off again from where it is, on a new heading.</summary>
    public void SetUpContinueMove(float deltaZ, float rangeShot)
    {
        StopAllRoutines();
        StopFlight();
        currentSubState = SubState.none;
        myCompass.Rotation = deltaZ;
        destination = Position + Heading.Ahead(deltaZ, rangeShot);
        SetUpMove();
    }

    public override void SelfDestruction()
    {
        mainGun?.OnBoomerangLost(this);
        base.SelfDestruction();
    }

    protected virtual void OnCaught() { }

    /// <summary>One step of the fall.</summary>
    protected override void StepFlight()
    {
        StepForward(speed);
        if (Targets.IsWellOutOfView(Position))
            SelfDestruction();
        else if (FindCatcher() is { } catcher)
        {
            OnCaught();
            catcher.SetUpGetBulletBack(this, Position);
        }
    }

    private GunRallyController? FindCatcher()
    {
        foreach (var gun in listGunBoomerangOnScene)
        {
            if (gun.Node.IsActive && gun.IsShooting && myCollider.IsOverLap(gun.myCollider))
                return gun;
        }
        return null;
    }
}

/// <summary>Coasts to a stop and falls straight down.</summary>
public sealed class BoomerangType02Controller : RallyBoomerangController
{
    protected override float HeadingHome() => 180;

    /// <summary>A rally can last the whole battle, so each catch takes the values that the gun has by then.</summary>
    protected override void OnCaught()
    {
        if (mainGun is { isInstalled: true } gun)
            bulletInfo.Init(gun, true);
    }
}
