/*
 * Runs a fight built round one boulder. A round summons a boulder if there is none, follows it
 * from side to side, and fires a salvo if it has survived. The charging clip's event OnLiberate
 * creates the boulder, and the shooting clip's event OnShoot fires the spread. When the boulder
 * bursts, OnKilledBoudler fires the ring and clears boulderController, which the coroutines check
 * to cut the chase short or skip the salvo.
 */
namespace Vortelin.Game;

/// <summary>The dragon boss, which keeps behind a rolling boulder and fires spreads from there.</summary>
public sealed class Boss05_Controller : StoryBossController
{
    private const float BoulderY = 2.5f;
    private const int RingBulletsPerPhase = 4;

    public required ITemplate<Boss05Boulder_Controller> prefabBoulderController;
    public required ITemplate<Boss05Gun_Controller> prefabGunController;
    public required ITemplate<Boss05BoulderGun_Controller> prefabBoulderGunController;
    public required Boss05_Object bossView;
    public float delayBetweenShoots = 0.2f;
    public float boulderMovementSpeed = 2;
    public float bossChasingBoulderDuration = 4;
    public float bossChasingBoulderSpeed = 4;

    public Boss05Boulder_Controller? boulderController { get; private set; }
    public Boss05Gun_Controller? myGunController { get; private set; }
    public Boss05BoulderGun_Controller? boulderGunController { get; private set; }

    public override TypeEnemy typeEnemy => TypeEnemy.Boss05;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        // Hidden until DropIn has placed the boss at the top edge.
        bossView.Node.SetActive(false);
        myGunController = CreateGunController(prefabGunController);
        boulderGunController = CreateGunController(prefabBoulderGunController);
    }

    /// <summary>The charge has peaked, and lets the boulder go.</summary>
    public void OnLiberate()
    {
        AudioManager.PlaySound(Sounds.bossAtk);
        bossView.particleCharge.Stop();
        boulderController = SpawnInstalled(prefabBoulderController, Position.SetY(BoulderY));
        // Set before Run, so that no burst can go unreported.
        boulderController.callbackOnKilled = OnKilledBoudler;
        boulderController.Run();
    }

    public void OnShoot()
    {
        var muzzle = bossView.holderGun.Position;
        // Without a target there is neither a shot nor a sound.
        if (AimFrom(muzzle) is not { } aim)
            return;
        AudioManager.PlaySound(Sounds.bossAtk);
        // The gun moves to the muzzle first, because the aim was worked out from that point.
        myGunController?.Position = muzzle;
        myGunController?.StartShoot3Bullets(aim);
    }

    protected override IEnumerator Appear() => DropIn(bossView);

    protected override IEnumerator NextAttack()
    {
        if (boulderController == null)
            yield return SummonBoulder();
        yield return FollowBoulder(bossChasingBoulderDuration);
        yield return WaitForSeconds(1);
        // Checked again, as the boulder may have burst during the chase or the pause. The round
        // then ends without a salvo and the next one summons a new boulder.
        if (boulderController != null)
            yield return ShootSalvo();
        Trigger("Idle");
        yield return null;
    }

    protected override void DestroyAll()
    {
        bossView.particleCharge.Stop();
        boulderController?.DestroyEnemy();
        // Also stops a chase still in progress, whose loop tests this field.
        boulderController = null;
    }

    private IEnumerator SummonBoulder()
    {
        yield return WaitForSeconds(1);
        AudioManager.PlaySound(Sounds.bossChargeEnergy);
        yield return bossView.Charge();
        // OnLiberate has made the boulder during the clip, but it may already be gone by the time
        // the clip finishes.
        boulderController?.StartMoveAround(boulderMovementSpeed);
    }

    private IEnumerator FollowBoulder(float duration)
    {
        // Steps with physics, like the boulder's own rolling. The default chasing speed of 4 is
        // twice the boulder's 2, so the boss can catch up.
        for (var time = 0f; time < duration && boulderController != null; time += Time.FixedDelta)
        {
            var goal = InSight(Position.SetX(boulderController.Position.X));
            Position = Vector2.MoveTowards(Position, goal, bossChasingBoulderSpeed * Time.FixedDelta);
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator ShootSalvo()
    {
        // One spread for each phase: phase 2 fires two, and the figure flips after each.
        for (var i = 0; i < phase; i++)
        {
            yield return Wait.PhysicsStep;
            yield return bossView.Shoot();
            bossView.StartFlip();
            yield return WaitForAttackByDuration(delayBetweenShoots);
        }
    }

    private void OnKilledBoudler()
    {
        if (boulderController == null)
            return;
        boulderGunController?.Position = boulderController.Position;
        // The ring grows with the phase: phase 1 gives 8 bullets, phase 2 gives 12.
        boulderGunController?.StartShoot((phase + 1) * RingBulletsPerPhase);
        boulderController = null;
    }
}
