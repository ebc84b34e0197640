namespace Vortelin.Game;

/// <summary>The owl boss, a trickster: fans of curling feathers, a shell game with three hats, and rows of apples.</summary>
public sealed partial class Boss02_Controller : StoryBossController
{
    public const string SummonTrigger = "Summon";
    public const string ShootTrigger = "ShootDagger";

    private const float FeatherStep = 15;

    public required Node transformWing;
    public required ITemplate<Boss02Hat_Controller> prefabHat;
    public required ITemplate<Boss02Bullet_Controller> prefabFeather;
    public required ITemplate<Boss02Apple_Controller> prefabApple;
    public required Commands commands;

    // What the next event of a clip does. The action that sets one waits until it is cleared.
    private Action? callbackOnSummonApples;
    private Action? callbackOnShoot;
    private int action;

    public List<Boss02Bullet_Controller> listFeathers { get; } = [];

    public override TypeEnemy typeEnemy => TypeEnemy.Boss02;

    private static float PerchY => Constant.HalfSizeOfCamera().Y - 1;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        Position = new(0, 8);
        (callbackOnShoot, callbackOnSummonApples, action) = (null, null, 0);
    }

    public void OnShoot() => OneShot.Raise(ref callbackOnShoot);

    public void OnSummon() => OneShot.Raise(ref callbackOnSummonApples);

    protected override IEnumerator Appear()
    {
        Trigger("Idle");
        yield return Wait.PhysicsStep;
        yield return DoActionMoveWithDuration(Position.SetY(commands.appear.toPositionY), commands.appear.duration);
        yield return Wait.Seconds(1);
    }

    protected override IEnumerator NextAttack()
    {
        Func<IEnumerator>[] actions = [DoAtionShotFeatherAll, DoActionAttackWithHats, AttackWithApples];
        yield return actions[action]();
        action = Rng.OtherThan(action, actions.Length);
        yield return null;
    }

    protected override void DestroyAll()
    {
        // It may die under its hat, where it is tiny and in no list. The hats go before the feathers, since a wrong one
        // throws daggers as it goes.
        Node.Scale = Vector2.One;
        if (!Battle.enemyContainer.listEnemies.Contains(this))
            Battle.enemyContainer.AddEnemy(this);
        foreach (var hat in listHats.ToArray())
            hat.DestroyEnemy();
        foreach (var apple in listApples.ToArray())
            apple.DestroyEnemy();
        foreach (var feather in listFeathers.ToArray())
            feather.SelfDestruction();
    }

    private IEnumerator DoAtionShotFeatherAll()
    {
        var command = commands.shootFeatherAll;
        var side = Rng.Sign;
        for (var i = 0; i < command.times; i++, side = -side)
        {
            var x = Rng.Range(0.2f, 0.8f) * Constant.HalfSizeOfCamera().X * side;
            yield return DoActionMoveWithDuration(new(x, PerchY), command.moveDuration);
            yield return Throw(OnShotFeatherAll, pause: 0.4f);
        }
        yield return null;
        yield return WaitForSeconds(1);
    }

    /// <summary>Swings the wing, and lasts for the pause or until the swing has done its work, if that is longer.</summary>
    private IEnumerator Throw(Action work, float pause)
    {
        callbackOnShoot = work;
        Trigger(ShootTrigger);
        yield return WaitForSeconds(pause);
        while (callbackOnShoot != null)
            yield return null;
    }

    private void OnShotFeatherAll()
    {
        AudioManager.PlaySound(Sounds.bossAtk);
        var command = commands.shootFeatherAll;
        var amount = (int)(((1 - ratioCurrentHp) * 0.5f + 1) * command.amount);
        ThrowFan(transformWing.Position, amount, FeatherStep, command.speed, command.rotSpeed);
    }

    /// <summary>The fan lies half a step clockwise of the target. Without a target nothing is thrown.</summary>
    private void ThrowFan(Vector2 from, int amount, float step, float speed, float rotSpeed)
    {
        if (AimFrom(from) is not { } aim)
        {
            SLog.Log("Player is null");
            return;
        }
        if (aim == Vector2.Zero)
            aim = Vector2.Down;
        var pace = bulletSpeedMultiplierThisLevel;
        for (var i = 0; i < amount; i++)
            CreateFeatherController(from)
                .SetUpMove(aim.Rotated((i - amount / 2f) * step), speed * pace, rotSpeed * pace);
    }

    private Boss02Bullet_Controller CreateFeatherController(Vector2 position)
    {
        var feather = Pools.Bosses.Spawn(prefabFeather, position);
        feather.Install(this);
        return feather;
    }

    /// <summary>Runs a hat or an apple, which stays in the list for as long as it lasts.</summary>
    private T Conjure<T>(ITemplate<T> prefab, Vector2 position, List<T> list)
        where T : FragileUnderling<T>
    {
        var prop = SpawnInstalled(prefab, position);
        list.Add(prop);
        prop.callbackOnDestroy = gone => list.Remove(gone);
        prop.Run();
        return prop;
    }
}
