/*
 * Drives the ox boss's fight: NextAttack picks a pattern at random, and the pattern runs as a
 * coroutine that moves the boss, plays a pose on viewObject and then fires. The bullets come from
 * one shared gun, which Install creates and which is moved to the right muzzle before a shot.
 * Horns are separate objects that enter themselves in listBoomerangs, so that DestroyAll can reach
 * those still in flight. Install has to run before any pattern, since reading the gun earlier
 * throws.
 */
namespace Vortelin.Game;

/// <summary>The ox boss, last of the story: six patterns of bullets and a run of charges, in any order.</summary>
public sealed partial class Boss08Controller : StoryBossController
{
    private const float MoveSeconds = 0.4f;

    /// <summary>The breath before and after most shots.</summary>
    private const float Beat = 0.4f;

    /// <summary>The height of the points at which its unaimed patterns are fired.</summary>
    private const float AimY = -3;
    private const float BlindThrow = -4;

    public required Boss08Object viewObject;
    public required ITemplate<Boss08BoomerangController> prefabBoomerangController;
    public required ITemplate<Boss08GunController> prefabGunController;

    /// <summary>Of the entrance.</summary>
    public float moveDuration = 0.4f;
    public float interleavedBulletMinSpeed = 2.5f;
    public float interleavedBulletMaxSpeed = 5;
    public int interleavedBulletAmount = 16;
    public float interleavedBulletDelay = 0.5f;

    public Boss08GunController myGunController
    {
        get => field ?? throw new InvalidOperationException("The boss has not been installed.");
        private set;
    }

    public List<Boss08BoomerangController> listBoomerangs { get; } = [];

    public override TypeEnemy typeEnemy => TypeEnemy.Boss08;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        viewObject.Node.SetActive(false);
        viewObject.warningLane.SetActive(false);

        // Its last life may have ended between two charges.
        viewObject.bodyCollider.Enabled = true;
        myGunController = CreateGunController(prefabGunController);
    }

    protected override IEnumerator Appear() => Descend(viewObject.Node, height: 2, moveDuration);

    /// <summary>
    /// Only the chosen coroutine is created. The last arm takes whatever the numbered ones leave,
    /// which is the run of charges.
    /// </summary>
    protected override IEnumerator NextAttack() =>
        Rng.Range(0, 7) switch
        {
            0 => ShootInterleavedBulletAll(),
            1 => ShootBoomerangAll(),
            2 => ShootZigzagBulletAll(),
            3 => ShootTrippleBulletAll(),
            4 => ShootVortexBulletAll(),
            5 => ShootSweepBulletAll(),
            _ => ChargeAttackAll(),
        };

    protected override void DestroyAll()
    {
        // A charge turns these off in its later steps, which a routine that is cut short does not
        // reach.
        viewObject.particleCharge.Stop();
        viewObject.particleDash.Stop();
        viewObject.warningLane.SetActive(false);
        // A horn's Install arms a callback that takes it out of listBoomerangs. The loop walks a
        // copy, because changing a List during a foreach makes it throw.
        foreach (var boomerang in listBoomerangs.ToArray())
            boomerang.SelfDestruction();
    }

    private IEnumerator MoveTo(float x, float y) => DoActionMoveWithDuration(new(x, y), MoveSeconds);

    private IEnumerator MoveNearMiddle() => MoveTo(EitherSide(0.25f, 1), 2 + Rng.Range(-1f, 1f));

    /// <summary>
    /// There is one gun for all muzzles, so the position set here holds until the next call or
    /// until the gun moves itself, as it does in a sweep.
    /// </summary>
    private Boss08GunController GunAt(Node muzzle)
    {
        myGunController.Position = muzzle.Position;
        return myGunController;
    }

    /// <summary>A slow ring, then a fast one through its gaps.</summary>
    private IEnumerator ShootInterleavedBulletAll()
    {
        for (var pass = 0; pass < 2; pass++)
        {
            yield return MoveNearMiddle();
            yield return viewObject.StartChargeShoot();
            // Both rings leave from the place where the gun is put now. With 16 bullets they stand
            // 22.5 degrees apart, and the second ring is turned by 11.25. At twice the speed and
            // 0.5 seconds behind, it draws level with the first 0.5 seconds after it leaves.
            var gun = GunAt(viewObject.transformCharge);
            gun.StartShootSpeadBullets(false, interleavedBulletAmount, interleavedBulletMinSpeed);
            yield return WaitForSeconds(interleavedBulletDelay);
            gun.StartShootSpeadBullets(true, interleavedBulletAmount, interleavedBulletMaxSpeed);
            yield return WaitForSeconds(Beat);
            viewObject.StartIdle();
        }
    }

    private IEnumerator ShootBoomerangAll()
    {
        for (var pass = 0; pass < 2; pass++)
        {
            yield return MoveTo(EitherSide(1, 2.5f), 2.5f + Rng.Range(-1f, 1f));
            viewObject.SetFlip(Position.X < 0);
            // The horn is thrown from the callback, at the moment when the animation calls OnCast,
            // and not when the pose starts or ends.
            yield return viewObject.StartHeadAttackAnimation(OnShootBoomerang);
            FaceFront();
        }
    }

    private void OnShootBoomerang()
    {
        var head = viewObject.transformHead.Position;
        var boomerang = Pools.Bosses.Spawn(prefabBoomerangController, head);
        boomerang.Install(this);
        // The subtraction binds tighter than the ??, so a missing player makes the whole
        // difference null and BlindThrow is used. With the player at -3 and the head at 2, the
        // reach is -5.
        boomerang.StartShoot(Position.X > 0 ? 1 : -1, transformPlayer?.Position.Y - head.Y ?? BlindThrow);
    }

    private IEnumerator ShootZigzagBulletAll()
    {
        for (var pass = 0; pass < 2; pass++)
        {
            yield return MoveTo(EitherSide(1, 2.5f), 2 + Rng.Range(-1f, 1f));
            // The shot runs beside this loop, so the next pass begins after the 1 second below and
            // does not wait for the shot to finish.
            StartRoutine(ShootZigzagBullets());
            yield return WaitForSeconds(1);
        }
    }

    private IEnumerator ShootZigzagBullets()
    {
        viewObject.SetFlip(Position.X > 0);
        yield return viewObject.StartSingleShoot();
        yield return WaitForSeconds(Beat);
        var gun = GunAt(viewObject.transformHandB);
        StartRoutine(Recoil(1));
        // Subtracting the gun's position turns the random point at height AimY into a direction
        // from the muzzle.
        gun.StartShootZigzagBullet(new Vector2(Rng.Range(-1.5f, 1.5f), AimY) - gun.Position);
        yield return WaitForSeconds(Beat);
        FaceFront();
    }

    private IEnumerator Recoil(float recoilDistance)
    {
        const float seconds = 0.2f;
        var (start, progress) = (Position.Y, 0f);
        while (progress < 1)
        {
            progress += this.fixedDeltaTimeScaled / seconds;
            // The height is worked out from the stored start, while x is read afresh at each step,
            // so the kick changes the height alone. ClearOfHealthBar has the last word on the
            // position.
            Position = ClearOfHealthBar(Position.SetY(Maths.SmoothStep(start, start + recoilDistance, progress)));
            yield return Wait.PhysicsStep;
        }
    }

    /// <summary>A fan from each hand, sweeping in opposite senses.</summary>
    private IEnumerator ShootTrippleBulletAll()
    {
        yield return MoveTo(EitherSide(1, 2), 2.5f + Rng.Range(-0.5f, 0.5f));
        for (var hand = 0; hand < 2; hand++)
        {
            viewObject.SetFlip(hand == 1);
            // The second pass is flipped, so the same muzzle, transformHandB, serves for both
            // hands. OnShootTrippleBullet reads the flip to reverse the sweep, so FaceFront must
            // come after the cast.
            yield return viewObject.StartSwingHand(OnShootTrippleBullet);
            FaceFront();
        }
        yield return WaitForSeconds(Beat);
    }

    private void OnShootTrippleBullet()
    {
        var gun = GunAt(viewObject.transformHandB);
        gun.StartShootTrippleBullet(AimFrom(gun.Position) ?? Vector2.Down, viewObject.IsFlip() ? -1 : 1);
    }

    private IEnumerator ShootVortexBulletAll()
    {
        yield return MoveNearMiddle();
        yield return viewObject.StartChargeShoot();
        // Yielding the routine holds the second vortex back until the first has ended. The
        // negative angle then turns the rings the other way.
        yield return GunAt(viewObject.transformCharge).StartShootVortexBullets(90, duration: 2);
        yield return GunAt(viewObject.transformCharge).StartShootVortexBullets(-90, duration: 2);
        yield return WaitForSeconds(Beat);
        viewObject.StartIdle();
    }

    private IEnumerator ShootSweepBulletAll()
    {
        for (var pass = 0; pass < 2; pass++)
        {
            yield return MoveNearMiddle();
            var aim = new Vector2(Rng.Range(-2, 2), AimY);
            yield return viewObject.StartDoubleShoot();
            yield return WaitForSeconds(Beat);
            // Taken before the shaking starts, so that the jitter does not tilt the line of fire.
            var direction = aim - Position;
            var shaking = StartRoutine(ShakeAndRecoil());
            yield return myGunController.StartShootSweepBullet(
                direction,
                viewObject.transformHandA,
                viewObject.transformHandB
            );
            // ShakeAndRecoil has no end of its own and would go on moving the boss into the next
            // pattern.
            shaking.Stop();
            viewObject.StartIdle();
        }
    }

    private IEnumerator ShakeAndRecoil()
    {
        var anchor = Position;
        while (true)
        {
            anchor = ClearOfHealthBar(anchor + new Vector2(0, 0.01f));
            // The jitter is added to the anchor and not to the last position, so it does not build
            // up. What remains is the anchor's slow rise of 0.01 a step, or 0.5 after 50 steps.
            Position = anchor + Rng.InsideUnitCircle * 0.1f;
            yield return Wait.PhysicsStep;
        }
    }

    private void FaceFront()
    {
        viewObject.SetFlip(false);
        viewObject.StartIdle();
    }
}
