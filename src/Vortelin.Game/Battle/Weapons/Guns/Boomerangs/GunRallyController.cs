namespace Vortelin.Game;

/// <summary>
/// A pet's gun that keeps one boomerang in play. Any gun of the same kind on the team can bat it out again, and the
/// thrower reloads once it is lost.
/// </summary>
public abstract class GunRallyController : GunBoomerangController
{
    /// <summary>How much more steeply than it came in an off-centre boomerang is sent out.</summary>
    public float angleMultiplier;

    private bool isLoaded;

    public RallyBoomerangController? myBoomerang { get; private set; }

    protected virtual float WidestDeflection => float.PositiveInfinity;

    public override void ResetData()
    {
        isGunOfEnemy = false;
        base.ResetData();
        orientate = false;
        myBoomerang = null;
        isLoaded = true;
    }

    /// <summary>Gives up the boomerang in play; another follows after the reload time.</summary>
    public void SetUpLoadBullet()
    {
        if (IsShooting)
            (isLoaded, myBoomerang) = (false, null);
    }

    /// <summary>Bats a boomerang out again, towards the side on which it met the gun.</summary>
    public void SetUpGetBulletBack(RallyBoomerangController boomerang, Vector2 position)
    {
        if (!IsShooting)
            return;
        var deltaZ = angleMultiplier * Maths.DeltaAngle(0, Heading.Towards(Position, position));
        boomerang.SetUpContinueMove(
            Node.Rotation + Maths.Clamp(deltaZ, -WidestDeflection, WidestDeflection),
            rangeShot
        );
    }

    /// <summary>Also heard while the gun is stopped, so that it never waits for a boomerang that is gone.</summary>
    internal void OnBoomerangLost(RallyBoomerangController boomerang)
    {
        if (myBoomerang == boomerang)
            (isLoaded, myBoomerang) = (false, null);
    }

    protected override IEnumerator Shot(Ease bulletEase)
    {
        var reloading = 0f;
        while (state == State.shot)
        {
            if (myBoomerang == null && MayFire)
            {
                reloading += Time.Delta;
                if (isLoaded || reloading >= ShotGap)
                {
                    (isLoaded, reloading) = (true, 0);
                    Throw();
                }
            }
            yield return null;
        }
    }

    private void Throw()
    {
        AnnounceShot();
        PlayShotSound();
        var boomerang = Spawn<RallyBoomerangController>(bulletPrefab, Position, Node.Rotation);
        myBoomerang = boomerang;
        Load(boomerang, Position + Heading.Ahead(Node.Rotation, rangeShot));
        boomerang.SetUpMainGun(this);
        foreach (var pet in GamePlayManager.instance.playerManager.dictPetControllers.Values)
        {
            if (pet.OrNull()?.Node.GetInChildren<GunRallyController>() is { } gun && gun.GetType() == GetType())
                boomerang.AddCatcher(gun);
        }
        boomerang.SetUpMove();
    }
}

/// <summary>Keeps a <see cref="BoomerangType02Controller"/> in play, and leaves it flying when it stops.</summary>
public sealed class GunBoomerangType02Controller : GunRallyController;

/// <summary>Keeps a <see cref="BoomerangType03Controller"/> in play, and takes it away when it stops.</summary>
public sealed class GunBoomerangType03Controller : GunRallyController
{
    protected override float WidestDeflection => 60;

    public override void ResetData()
    {
        base.ResetData();
        SLog.Log("resetData");
    }

    protected override void OnStopped()
    {
        base.OnStopped();
        myBoomerang.OrNull()?.SelfDestruction();
    }
}
