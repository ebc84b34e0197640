/*
 * Runs the cat boss's fight in rounds: NextAttack first fills the field by one of two methods,
 * then spends the shadows by one of four attacks. Shadows enter both lists when they are
 * installed; a throw takes them off the waiting list, while listShadowSpawned keeps them until
 * they are destroyed. The boss and its shadows throw shurikens through one shared gun, created
 * when first needed. DestroyAll clears the shadows and halves and forgets the gun.
 */
namespace Vortelin.Game;

/// <summary>The cat boss, which fills the field with shadows of itself and then throws them at the player.</summary>
public sealed partial class Boss03_Controller : StoryBossController
{
    public const string SummonTrigger = "Summon";
    public const string ShootTrigger = "Shoot";

    private const int FewestShadows = 6;
    private const float PostY = 3;

    private static readonly float[] ShurikenAngles = [-60, -30, 0, 30, 60];

    /// <summary>Where its shurikens leave.</summary>
    public required Node handHolder;
    public required ITemplate<Boss03Shadow_Controller> prefabShadow;
    public required ITemplate<Boss03MiniShadow_Controller> prefabMiniShadow;
    public required ITemplate<Boss03Gun_Controller> prefabGun;
    public float spawnAndShootShurikenMoveDuration = 0.3f;
    public float spawnAndShootShurikenDelayAfterShoot = 1;
    public float shadowAttackMoveAcceleration = 8;

    private int actionAttack;
    private int actionSummon;

    /// <summary>Made for the first shuriken.</summary>
    public Boss03Gun_Controller? gun { get; private set; }

    /// <summary>Every live shadow.</summary>
    public List<Boss03Shadow_Controller> listShadowSpawned { get; } = [];

    /// <summary>The shadows that wait to be thrown.</summary>
    public List<Boss03Shadow_Controller> listShadowController { get; } = [];

    public List<Boss03MiniShadow_Controller> listMiniShadowController { get; } = [];

    public override TypeEnemy typeEnemy => TypeEnemy.Boss03;

    /// <summary>
    /// Grows as health falls: 6 at full health, 8 at a third and 9 as it nears zero.
    /// </summary>
    private int ShadowsPerFilling => Maths.RoundToInt(FewestShadows * (1 + 0.5f * (1 - ratioCurrentHp)));

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        Position = new(0, 10);
        // No index is -1, so the first round rules out neither a filling nor an attack.
        actionAttack = actionSummon = -1;
    }

    protected override IEnumerator Appear()
    {
        Trigger("Idle");
        yield return Wait.PhysicsStep;
        yield return DoActionMoveWithDuration(new(0, 2.5f), 0.2f);
        yield return Wait.Seconds(1);
    }

    protected override IEnumerator NextAttack()
    {
        // These are method groups, so nothing runs until the chosen one is called below.
        Func<IEnumerator>[] fillings = [SummonAllShadows, RoutineSpawnShadowAndShootShuriken];
        (Func<IEnumerator> Run, float Pause)[] attacks =
        [
            (MoveAndShootAllShadowDown, 1),
            (ShootAllShadowToPlayer, 1),
            (SplitAllShadows, 2),
            (RoutineShootAllShadowDown, 1),
        ];
        // Passing the last pick keeps the same attack, and likewise the same filling, from coming
        // twice in a row.
        actionAttack = Rng.OtherThan(actionAttack, attacks.Length);
        actionSummon = Rng.OtherThan(actionSummon, fillings.Length);
        yield return fillings[actionSummon]();
        yield return attacks[actionAttack].Run();
        yield return WaitForSeconds(attacks[actionAttack].Pause);
    }

    protected override void DestroyAll()
    {
        // Dropping the reference makes the next shuriken create a new gun.
        gun = null;
        // This list also covers shadows already thrown. Both loops walk copies, because the armed
        // callbacks take the objects out of the lists.
        foreach (var shadow in listShadowSpawned.ToArray())
            shadow.SelfDestruction();
        foreach (var mini in listMiniShadowController.ToArray())
            mini.SelfDestruction();
    }

    private static Vector2 GetNextPosition() => new(EitherSide(0.25f, 2.5f), PostY + Rng.Range(-1.5f, 1.5f));

    private Boss03Shadow_Controller CreateShadowController(Vector2 position)
    {
        var shadow = Pools.Bosses.Spawn(prefabShadow, position);
        shadow.Install(this, animatorSpeed);
        return shadow;
    }

    private IEnumerator Chant()
    {
        Trigger(SummonTrigger);
        yield return WaitForSeconds(0.5f);
        AudioManager.PlaySound(Sounds.bossChargeEnergy);
        yield return WaitForSeconds(1);
        AudioManager.PlaySound(Sounds.bossSummon);
    }

    private IEnumerator SummonAllShadows()
    {
        // Fixed before the chant, so damage dealt during it does not change the number.
        var amount = ShadowsPerFilling;
        yield return Chant();
        for (var i = 0; i < amount; i++)
        {
            var place = new Vector2(EitherSide(0.25f, 3), PostY + Rng.Range(-2f, 2f));
            // Each shadow starts at the boss and glides out without being waited for, so several
            // are under way at once. The wait after the loop gives the last one time to arrive.
            CreateShadowController(Position).StartMove(place, 0.2f / bulletSpeedMultiplierThisLevel);
            AudioManager.PlaySound(Sounds.bossAtk);
            yield return WaitForSeconds(0.1f);
        }
        yield return WaitForSeconds(0.2f);
    }

    /// <summary>Dashes about, leaving a shadow at every stop. After each dash all of them throw shurikens.</summary>
    private IEnumerator RoutineSpawnShadowAndShootShuriken()
    {
        yield return WaitForSeconds(1);
        for (var left = ShadowsPerFilling; left > 0; left--)
        {
            // Made before the dash, so the shadow stays behind at the place the boss leaves.
            CreateShadowController(Position);
            yield return DoActionMoveWithDuration(GetNextPosition(), spawnAndShootShurikenMoveDuration);
            StartRoutine(ShootOneShuriken(myAnimator, handHolder));
            // The volleys grow with each stop. At full health, starting from an empty field, the
            // first has 2 throwers and 10 shurikens, and the sixth has 7 throwers and 35.
            foreach (var shadow in listShadowController)
                StartRoutine(ShootOneShuriken(shadow.animator, shadow.transformHand));
            yield return null;
            yield return WaitForAttackByDuration(spawnAndShootShurikenDelayAfterShoot);
        }
        yield return WaitForSeconds(1);
    }

    private IEnumerator ShootOneShuriken(Animator? animatorSource, Node transformSource)
    {
        if (transformPlayer == null || animatorSource == null)
            yield break;
        animatorSource.SetTrigger(ShootTrigger);
        yield return WaitForSeconds(0.1f);

        AudioManager.PlaySound(Sounds.bossAtk);
        // Checked again after the wait, since within that 0.1 seconds the shadow may have been
        // destroyed or the player may have gone.
        if (!transformSource.IsActive || AimFrom(transformSource.Position) is not { } aim)
            yield break;
        gun ??= CreateGunController(prefabGun);
        // One shuriken flies straight along the aim and the other four spread up to 60 degrees to
        // either side.
        foreach (var angle in ShurikenAngles)
            gun.StartShoot(transformSource.Position, aim.Rotated(angle));
    }
}
