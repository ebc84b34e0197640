/*
 * Passes orders down a tree of guns, whose leaves do the shooting. Installing, resetting, aiming,
 * starting and stopping each act on the group itself and then on the listed children, which repeat
 * this for their own. A leaf runs the inherited shot cycle: PrepareShot may turn it once, then
 * FireWave finds a destination for each bullet, places it in the row, spawns it, loads it and sets
 * it moving.
 */
namespace Vortelin.Game;

/// <summary>
/// A tree of guns for scripted enemies. A group with child objects passes its orders on; one without fires.
/// </summary>
public sealed class GunGroupController : GunController
{
    /// <summary>
    /// Orders follow this list, while CanShoot counts child nodes, so the two have to agree: a
    /// child node that is not listed gets no orders, yet still keeps its parent from firing.
    /// </summary>
    public List<GunGroupController> _gunControllers = [];
    public bool onlyOrientateOncePerShott;
    public bool hasArrangeBySizeOfBullett = true;
    public float dxPoss;

    /// <summary>What <see cref="NC_Shoot.TargetType.Nearest"/> looks for.</summary>
    public FindTargetController.TargetType targetNearest;

    public override StyleShot styleShot => StyleShot.oddosGunNormal;
    public bool CanShoot => Node.ChildCount == 0;

    /// <summary>Nothing in the game uses it at present.</summary>
    public IReadOnlyList<GunGroupController> GunGroupControllers => _gunControllers;

    /// <summary>Nothing in the game uses it at present.</summary>
    public GunGroupController? GetChildGunGroupByIndex(int index) => _gunControllers.ElementAtOrDefault(index);

    public override void Install(ICharacterController? whoShot, int levelOfBullet, GunInfo? gunInfo = null)
    {
        base.Install(whoShot, levelOfBullet, gunInfo);
        foreach (var child in _gunControllers)
        {
            // No gun info is handed down, so each child keeps its own table of values.
            child.Install(whoShot, levelOfBullet);
            // A child that is already installed returns early from Install, so its level is set
            // here as well. Basic values that it has read before stay cached.
            child.currentLevelOfBullet = currentLevelOfBullet;
        }
    }

    public override void ResetData()
    {
        base.ResetData();
        foreach (var child in _gunControllers)
            child.ResetData();
    }

    public override void SetAttackSpeedMultiplier(float ratio)
    {
        if (!isInstalled)
            return;
        attackSpeedMultiplier = ratio;
        foreach (var child in _gunControllers)
            child.SetAttackSpeedMultiplier(ratio);
    }

    public override void SetUpGun(NC_Shoot.TargetType targetType, NC_Shoot.SpaceType spaceType)
    {
        base.SetUpGun(targetType, spaceType);
        foreach (var child in _gunControllers)
            child.SetUpGun(targetType, spaceType);
    }

    public override void SetUpGun(
        int numberOfBullet,
        float delayPerBullet,
        NC_Shoot.TargetType targetType,
        NC_Shoot.SpaceType spaceType,
        Vector2 desPosition,
        float angle,
        Node? target,
        FindTargetController.TargetType targetNearest
    )
    {
        base.SetUpGun(numberOfBullet, delayPerBullet, targetType, spaceType, desPosition, angle, target, targetNearest);
        foreach (var child in _gunControllers)
        {
            child.SetUpGun(
                numberOfBullet,
                delayPerBullet,
                targetType,
                spaceType,
                desPosition,
                angle,
                target,
                targetNearest
            );
        }
    }

    public override void SetUpShot()
    {
        // An inactive group also holds back its whole branch, since the children are started from
        // here.
        if (!Node.IsActive)
            return;
        if (CanShoot)
            base.SetUpShot();
        foreach (var child in _gunControllers)
            child.SetUpShot();
    }

    public override void SetUpStopShot()
    {
        // This does nothing for a group that is not shooting, but the children are still stopped
        // and the saved bullets still ended. The shot cycle calls this method too when the limit
        // is reached, so saved bullets end with the last shot.
        base.SetUpStopShot();
        foreach (var child in _gunControllers)
            child.SetUpStopShot();
        RemoveAllBulletFromSaveList();
    }

    /// <summary>Ends the bullets of the guns in the tree that fire.</summary>
    public override void RemoveAllBulletFromSaveList()
    {
        if (!canAddBulletToSaveList)
            return;
        if (CanShoot)
            base.RemoveAllBulletFromSaveList();
        foreach (var child in _gunControllers)
            child.RemoveAllBulletFromSaveList();
    }

    protected override bool PrepareShot()
    {
        if (onlyOrientateOncePerShott)
            SetUpOrientate();
        return true;
    }

    protected override void FireWave(int wave, Ease bulletEase)
    {
        for (var i = 0; i < numerOfBulletPerWave; i++)
        {
            // The turn comes before the destination and the place in the row, as both can depend
            // on the gun's rotation.
            if (!onlyOrientateOncePerShott)
                SetUpOrientate();
            // The wave's sound and effect have already played by now, and the shot counts towards
            // the limit even if no bullet leaves.
            if (Destination() is not { } destination)
                continue;
            var position = PlaceInRow(i, hasArrangeBySizeOfBullett, dxPoss);
            // The heading is taken from the bullet's own place, so the bullets of a row converge
            // on one destination instead of flying side by side. With 4 bullets spaced 10 apart,
            // the places across are -15, -5, 5 and 15.
            var bullet = Spawn<BulletController>(bulletPrefab, position, Heading.Towards(position, destination));
            // Numbers run on through the waves of a shot: with 3 bullets per wave, bullet 1 of
            // wave 2 gets 1 + 2 * 3 = 7.
            bullet.indexOfBullet = i + wave * numerOfBulletPerWave;
            Load(bullet, destination).SetUpMove();
        }
    }

    /// <summary>Null when there is nothing to aim at.</summary>
    private Vector2? Destination()
    {
        switch (_targetType)
        {
            case NC_Shoot.TargetType.Position:
                return Through(_desPosition);
            case NC_Shoot.TargetType.Direction:
                // An unturned gun faces along 90 degrees, hence the offset. A local angle of 0 on
                // a gun turned by 30 sends the bullet along 120; in any other space the angle is
                // used as given.
                var turn = _spaceType == NC_Shoot.SpaceType.Local ? Node.Rotation + 90 : 0;
                return Position + Vector2.FromAngle(_targetAngle + turn) * rangeShot;
            case NC_Shoot.TargetType.Specific:
                return Through(_targetTf.OrNull()?.Position);
            case NC_Shoot.TargetType.Nearest:
                var finder = Node.GetOrAttach<FindTargetController>();
                finder.targetType = targetNearest;
                return Through(finder.FindTarget()?.Position);
            default:
                SLog.LogError("targetType switch case need defined");
                return Position + Vector2.FromAngle(Node.Rotation + 90) * currentRangeShot;
        }
    }

    /// <summary>
    /// The point gives only the direction, and the bullet is sent the full range. From (0, 0), with
    /// a range of 10, an aim at (3, 4) leads to (6, 8).
    /// </summary>
    private Vector2? Through(Vector2? point) =>
        point is { } aim ? Position + (aim - Position).Normalized * currentRangeShot : null;
}
