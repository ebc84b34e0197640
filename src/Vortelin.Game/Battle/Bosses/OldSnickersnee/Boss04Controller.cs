namespace Vortelin.Game;

/// <summary>The crab boss. It crosses the field dropping big blades, or spins in its shell and sprays small ones.</summary>
public sealed class Boss04Controller : StoryBossController
{
    private const float PostY = 3;
    private const float VolleyPause = 0.8f;
    private const float SweepSpeed = 2;

    /// <summary>Each phase takes so many degrees off the turn between two blades of a sweep.</summary>
    private const float TurnPerPhase = 10;

    public required Boss04Object viewObject;
    public required List<Boss04ArmController> listArmController;
    public required ITemplate<Boss04GunController> prefabGunController;

    /// <summary>Degrees a second.</summary>
    public float maxAngularVelocity = 180;

    /// <summary>What each physics step adds to the spin.</summary>
    public float rotateSpeed = 10;
    public float ShootBulletDelay = 0.3f;
    public float shootBulletAngleRange = 20;
    public float delayBetweenBehaviors = 2;

    private bool isSpinning;

    public Boss04GunController? myGunController { get; private set; }

    public override TypeEnemy typeEnemy => TypeEnemy.Boss04;

    /// <summary>On its side the crab reaches as high as it is wide.</summary>
    protected override float HeightInView => isSpinning ? bodyCharInfo.sizeOnCamera.X : base.HeightInView;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        viewObject.Node.SetActive(false);
        isSpinning = false;
        listArmController.ForEach(arm => arm.Install(hpLevel, atkLevel, index));
        myGunController = CreateGunController(prefabGunController);
    }

    public void OnShoot() => ReadyGun()?.ShootBigBlade(Vector2.Down);

    protected override IEnumerator Appear()
    {
        listArmController.ForEach(arm => arm.Run());
        return DropIn(viewObject);
    }

    protected override IEnumerator NextAttack()
    {
        yield return Rng.Value > 0.5f ? MoveAndShoot() : MoveRotateShootHead();
        yield return WaitForSeconds(delayBetweenBehaviors);
    }

    /// <summary>The arms belong to the boss's object, so no pool resets them.</summary>
    protected override void DestroyAll() => listArmController.ForEach(arm => arm.OnDespawned());

    private IEnumerator MoveAndShoot()
    {
        // The phase is 0 after a hit that took nothing.
        var move = StartCrossing(reach: 3, speed: Math.Max(1, phase));
        while (move.IsRunning)
        {
            yield return Wait.PhysicsStep;
            yield return viewObject.Shoot();
            yield return WaitForSeconds(VolleyPause);
        }
    }

    private IEnumerator MoveRotateShootHead()
    {
        yield return Rotate();
        var move = StartCrossing(reach: 2, SweepSpeed);
        var aim = Vector2.Down;
        while (move.IsRunning)
        {
            ReadyGun()?.ShootRotatingBlade(aim);
            yield return WaitForSeconds(ShootBulletDelay);
            aim = aim.Rotated(shootBulletAngleRange - TurnPerPhase * phase);
        }
        yield return FinishRotate();
    }

    private IEnumerator Rotate()
    {
        isSpinning = true;
        StartRoutine(DoActionMoveWithSpeed(Position, SweepSpeed));
        yield return viewObject.Hide();
        while (body?.AngularVelocity < maxAngularVelocity)
        {
            yield return Wait.PhysicsStep;
            body.AngularVelocity += rotateSpeed;
        }
    }

    private IEnumerator FinishRotate()
    {
        yield return Wait.PhysicsStep;
        body?.AngularVelocity = 0;
        Node.Rotation = 0;
        isSpinning = false;
        yield return viewObject.Unhide();
    }

    /// <summary>To a random point in the other half of the field.</summary>
    private Routine StartCrossing(float reach, float speed)
    {
        var x = Rng.Range(0.5f, reach) * (Position.X < 0 ? 1 : -1);
        return StartRoutine(DoActionMoveWithSpeed(new(x, PostY + Rng.Range(-2f, 2f)), speed));
    }

    private Boss04GunController? ReadyGun()
    {
        AudioManager.PlaySound(Sounds.bossAtk);
        myGunController?.Position = viewObject.Position;
        return myGunController;
    }
}
