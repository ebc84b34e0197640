namespace Vortelin.Playtest;

/// <summary>
/// Turns a running battle into a firing range for pets. Rows of targets that never die drift down while the mount
/// weaves with its own gun stopped; a kill is reported and the finger taps once a second, for the pets that need that.
/// </summary>
public sealed class PetRange : Component
{
    private const float RowInterval = 2;
    private const float FallSpeed = 2.5f;
    private const float TargetRadius = 0.35f;
    private const int TargetsInRow = 5;

    private readonly List<Target> targets = [];
    private float elapsed;

    /// <summary>All that the targets have taken; set it to start counting afresh.</summary>
    public float Damage { get; set; }

    private static GamePlayManager Battle => GamePlayManager.instance;

    /// <summary>Every kind that fights.</summary>
    public static IEnumerable<IPetInfo> Kinds =>
        GameInformation.instance.petInfos.Where(info => !IPetInfo.IsFood(info.petType));

    public static PetRange Open()
    {
        Battle.StopAllRoutines();
        Battle.Mount?.gunController.SetUpStopShot();
        return Node.Create("PetRange").Attach(new PetRange());
    }

    protected override void OnStart() => StartRoutine(Run());

    protected override void OnUpdate()
    {
        elapsed += Time.Delta;
        if (Battle.Mount is { currentState: IMountController.State.fly } mount)
        {
            mount.immortal = true;
            mount.gunController.PauseShot();

            // Weaves in bursts, as a player does, and so also holds still at times.
            var sway = Maths.Clamp(2.4f * MathF.Sin(elapsed * 1.3f), -1.2f, 1.2f);
            mount.Position = new(sway + 0.5f, -3 + 0.4f * sway);
        }

        foreach (var target in targets)
            target.Node.Move(target.IsHeld ? Vector2.Zero : Vector2.Down * FallSpeed * Time.Delta);
        while (targets is [{ Position.Y: < -6 } oldest, ..])
        {
            Battle.enemyContainer.RemoveEnemy(oldest);
            oldest.Node.SetActive(false);
            targets.RemoveAt(0);
        }
    }

    private IEnumerator Run()
    {
        for (var height = -1.5f; height < 5; height += RowInterval * FallSpeed)
            AddRow(height);
        for (var second = 1; ; second++)
        {
            Battle.callbackManager.callbackEnemyDie?.Invoke();
            Input.SendPress(Screen.Size / 2);
            Input.SendRelease(Screen.Size / 2);
            yield return Wait.Seconds(1);
            if (second % RowInterval == 1)
                AddRow(6);
        }
    }

    private void AddRow(float height)
    {
        for (var column = 0; column < TargetsInRow; column++)
        {
            var node = new Node("Target") { LocalPosition = new(1.1f * (column - TargetsInRow / 2), height) };
            Creature.Foe(node, "Creatures/Monsters/Bat");
            Guards.AddBody(node, Layers.Enemy, TargetRadius, Tags.Enemy);
            var target = node.Attach(new Target(this) { monsterData = new() });
            Node.Add(node);
            (target.hp, target.maxHp, target.isInstalled, target.canBeDamaged) = (1e6f, 1e6f, true, true);
            target.state = IEnemyController.State.attack;
            Battle.enemyContainer.AddEnemy(target);
            targets.Add(target);
        }
    }

    private sealed class Target(PetRange range) : IEnemyController
    {
        private GravityInfo? pull;

        /// <summary>A whirlpool keeps the target for its blast.</summary>
        public bool IsHeld => pull is { canMagnet: true, hasDraggedOn: false };

        public override void SetUpGravitated(GravityInfo gravityInfo) => pull = gravityInfo;

        public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost) => range.Damage += hpLost;
    }
}
