/*
 * Two things run side by side: the physics step slides the monster towards the mount's x, and a
 * timeline started by Run goes on beside it. monster18State decides what a hit does. While
 * guarding, hits fill hitReceived, and damage, status effects, pulls and poison are turned away;
 * while attacking, they pass to the base and the count stands still. The count sets the size of
 * the bag and of the bullets, and only a new install empties it.
 */
namespace Vortelin.Game;

/// <summary>Slides along above the mount. While it guards, it soaks up hits, and each makes its own bullets bigger.</summary>
public sealed class Monster18Controller : IMonsterController
{
    public enum Monster18State
    {
        Defend = 0,
        Attack = 1,
    }

    private const float EntryX = 3;
    private const float FullBagGrowth = 0.4f;

    public required GunController gun;
    public required Node bulletBag;
    public required CorvaEventScheduler myEventScheduler;
    public string? sfxShot;
    public ITemplate? powerUpEffect;
    public float speed;

    /// <summary>X is the least height to enter at and Y the greatest.</summary>
    public Vector2 yPositionRange = new(1, 3);
    public float BulletSizePrecentIncreasePerHit = 0.07f;
    public int maxHitReceived = 20;

    private Node? targetLocked;
    private bool isHeld;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_18;
    public Monster18State monster18State { get; private set; }

    public int hitReceived
    {
        get;
        private set
        {
            field = value;
            // With room for 20 hits, 10 scale the bag to 1.2 and 20 to 1.4. Multiplying by the
            // float first keeps the division from being done in whole numbers.
            bulletBag.Scale = new(1 + FullBagGrowth * value / maxHitReceived);
        }
    }

    private bool IsOpen => monster18State == Monster18State.Attack;

    public override void InstallExtras()
    {
        (hitReceived, monster18State, isHeld) = (0, Monster18State.Defend, false);
        InstallGun(gun, sfxShot);
        // Taken once per install. When this mount is no longer live the monster leaves; it does
        // not look for another.
        targetLocked = Battle.playerManager.GetMount();
        Position = new(Rng.Value > 0.5f ? EntryX : -EntryX, Rng.Range(yPositionRange.X, yPositionRange.Y));
    }

    public override void Run()
    {
        base.Run();
        myEventScheduler.Run();
    }

    public void Intro() => Defend();

    public void Defend()
    {
        Trigger(AnimatorConstants.Defend);
        monster18State = Monster18State.Defend;
    }

    public override void Attack()
    {
        Trigger(AnimatorConstants.Attack);
        monster18State = Monster18State.Attack;
    }

    public void OnAnimationShotEventTriggered()
    {
        // At 0.07 a hit, 10 stored hits make the bullets 1.7 times their size and 20 make them 2.4
        // times. Firing does not use the hits up.
        gun.bulletScale = 1 + BulletSizePrecentIncreasePerHit * hitReceived;
        gun.SetUpShot();
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        // Hits in the intro or beyond the limit are not stored and show no effect, but the base
        // still gets them below.
        if (state != State.intro && !IsOpen && hitReceived < maxHitReceived)
        {
            hitReceived++;
            Battle.effectManager.CreateEffectPoolOfEnemy(powerUpEffect, Position);
        }
        base.SetUpHit(bulletInfo, posOfHit);
    }

    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        // A guarded hit still goes through the base's SetUpHit, so the guard has to be enforced
        // here and in the three overrides that follow.
        if (IsOpen)
            base.TakeDamage(bulletInfo, hpLost);
    }

    public override void SetStatusEffect(IBulletInfo bulletInfo, Vector2 posOfHit)
    {
        if (IsOpen)
            base.SetStatusEffect(bulletInfo, posOfHit);
    }

    public override void SetUpGravitated(GravityInfo gravityInfo)
    {
        if (IsOpen)
            base.SetUpGravitated(gravityInfo);
    }

    public override void SetUpPoison(PoisonGasController toxicSmoke, float timePoison, float damagePoison)
    {
        if (IsOpen)
            base.SetUpPoison(toxicSmoke, timePoison, damagePoison);
    }

    public override void PauseMoving() => isHeld = true;

    public override void ResumeMoving() => isHeld = false;

    public override void Retreat()
    {
        base.Retreat();
        StopGuns();
        // With no target left, the physics step turns to SlideAway, which takes the monster off
        // the field.
        targetLocked = null;
    }

    public override void SetUpDie()
    {
        JumpToState();
        base.SetUpDie();
    }

    public override void ResetData()
    {
        base.ResetData();
        // The object is pooled, so the timeline must not carry over into its next life.
        myEventScheduler.Reset();
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        SlowGuns();
        // The timeline needs the new pace as well as the guns, or its events would drift from the
        // slowed monster.
        KeepPace(myEventScheduler);
    }

    protected override void OnPhysicsStep()
    {
        // A hold stops the slide alone; the timeline and the state go on.
        if (isHeld || state is State.none or State.die)
            return;
        var step = speed * moveSpeedMultiplierThisLevel * Pace * Time.FixedDelta;
        if (Targets.IsLive(targetLocked))
            SlideTowards(targetLocked.Position.X, step);
        else
            SlideAway(step);
    }

    private void SlideTowards(float x, float step)
    {
        // Within one step of the target it stays put, since a full step would overshoot and make
        // it jitter from side to side: with a step of 0.05, a gap of 0.03 is left alone.
        if (Math.Abs(x - Position.X) > step)
            Node.Move(new(Math.Sign(x - Position.X) * step, 0));
    }

    private void SlideAway(float step)
    {
        // Makes the departure final, even if the old mount should become live again.
        targetLocked = null;
        Node.Move(new(step, 0));
        // Measured from the camera, with 1 unit to spare: at a half width of 3 it leaves once it
        // is more than 4 away.
        if (Math.Abs(Position.X - Camera.Main.Position.X) > Constant.HalfSizeOfCamera().X + 1)
            LeaveField();
    }
}
