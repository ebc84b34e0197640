/*
 * Gives the bunny boss its clips, gun, bunnies and hit reaction. An attack plays a clip through
 * PlayUntilShoot or PlayUntilComplete, both of which set isUseSkill; the attack has to clear it
 * afterwards, or hits stay without a reaction. Bunnies are listed by SummonOneBunny and leave the
 * list through their destroy callback. At the boss's death callbackDestroyAll runs DestroyParts,
 * which removes the gun and the listed bunnies.
 */
namespace Vortelin.Game;

/// <summary>What the bunny boss shares with its tutorial form: the body, the gun, the bunnies and the answer to hits.</summary>
public abstract class BunnyBossController : IBossController
{
    public const string TriggerIdle = "TriggerIdle";
    public const string TriggerSummonBalls = "TriggerSummonBalls";
    public const string TriggerShootLaserBegin = "TriggerShootLaserBegin";
    public const string TriggerShootLaserCast = "TriggerShootLaserCast";
    public const string TriggerShootLaserEnd = "TriggerShootLaserEnd";
    public const string TriggerSummonBunny1Side = "TriggerSummonBunny1Side";
    public const string TriggerSummonBunny2Sides = "TriggerSummonBunny2Sides";
    public const string TriggerShootBunny = "TriggerShootBunny";
    public const string TriggerBossHited = "TriggerBossHited";

    private const float DepthPerBunny = -0.05f;

    public required Boss07_Object viewObject;
    public required BossAnimationEvent animationEvent;
    public required ITemplate<Boss07Gun_Controller> prefabGunController;
    public required ITemplate<Boss07MiniBunny_Controller> prefabMiniBunnyController;

    /// <summary>The bunnies that have been called to stand in the field, in the order of their coming.</summary>
    public readonly List<Boss07MiniBunny_Controller> listMiniBunnyController = [];

    /// <summary>While it is set, hits get no reaction.</summary>
    protected bool isUseSkill;
    /// <summary>
    /// Null before Install and again after DestroyParts, so routines that outlast a wait must check
    /// it.
    /// </summary>
    protected Boss07Gun_Controller? myGunController;

    public override TypeEnemy typeEnemy => TypeEnemy.Boss07;

    protected static float HalfWidth => Constant.HalfSizeOfCamera().X;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        // Only the view is hidden here; Descend shows it once the boss has been placed above the
        // field.
        viewObject.Node.SetActive(false);
        viewObject.StartSetFlip(false);
        isUseSkill = false;
        myGunController = CreateGunController(Vector2.Zero);
        // The base has already added StopFighting, so that runs first at death. DestroyParts is
        // virtual, so the delegate calls the subclass's override.
        callbackDestroyAll += DestroyParts;
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        base.SetUpHit(bulletInfo, posOfHit);
        if (!isUseSkill && IsAlive)
        {
            Trigger(TriggerBossHited);
            // Set so that further hits don't restart the reaction while it plays; it holds until
            // other code clears the flag.
            isUseSkill = true;
        }
        if (bulletInfo?.style == IBulletInfo.BulletStyle.skill)
            StartHitBySkill(bulletInfo.mainCollider?.Node.Parent);
    }

    public override void CountTotalEnemiesKilled()
    {
        base.CountTotalEnemiesKilled();
        Tally.KillsOfBoss(7)++;
    }

    protected virtual void DestroyParts()
    {
        myGunController?.SelfDestruction();
        myGunController = null;
        foreach (var bunny in listMiniBunnyController.ToArray())
            bunny.DestroyEnemy();
    }

    /// <summary>
    /// The clip begins at the call itself, not when the returned wait is yielded, because this is a
    /// plain method and not a coroutine.
    /// </summary>
    protected Wait PlayUntilShoot(string trigger)
    {
        BeginClip(trigger);
        return animationEvent.WaitUntilActivate();
    }

    protected Wait PlayUntilComplete(string trigger)
    {
        BeginClip(trigger);
        return animationEvent.WaitUntilComplete();
    }

    /// <summary>A running bunny that is not on the list yet.</summary>
    protected Boss07MiniBunny_Controller CreateMiniBunnyController(Vector2 position)
    {
        // Counted before the new bunny is listed: with three on the list it gets index 3 and depth
        // -0.15. One that is never listed leaves the count alone, so the next bunny gets the same
        // index and depth.
        var count = listMiniBunnyController.Count;
        var bunny = SpawnInstalled(prefabMiniBunnyController, position, count);
        (bunny.Node.Depth, bunny.callbackOnDestroy) = (DepthPerBunny * count, OnDestroyedBunny);
        bunny.Run();
        return bunny;
    }

    /// <summary>Brings a bunny to a place by sliding it in half a view's width from one side.</summary>
    protected void SummonOneBunny(Vector2 place, int side, float slideSeconds)
    {
        var bunny = CreateMiniBunnyController(place + new Vector2(HalfWidth * side, 0));
        listMiniBunnyController.Add(bunny);
        AudioManager.PlaySound(Sounds.bossSummon);
        bunny.StartMoveToPosition(place, slideSeconds);
    }

    protected static void Hurl(Boss07MiniBunny_Controller bunny, Vector2 direction, float speed)
    {
        AudioManager.PlaySound(Sounds.bossAtk);
        bunny.StartShoot(direction, speed);
    }

    private void BeginClip(string trigger)
    {
        isUseSkill = true;
        // Reset before the trigger, so that the coming wait isn't met by what the previous clip
        // left behind.
        animationEvent.ResetState();
        Trigger(trigger);
    }

    private Boss07Gun_Controller CreateGunController(Vector2 position)
    {
        var gun = SpawnGun(prefabGunController);
        gun.Position = position;
        gun.Install(bulletSpeedMultiplierThisLevel);
        return gun;
    }

    private void OnDestroyedBunny(Boss07MiniBunny_Controller bunny) => listMiniBunnyController.Remove(bunny);

    private void StartHitBySkill(Node? skill) => myGunController?.YieldTo(skill);
}
