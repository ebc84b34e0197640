/*
 * Searches the current battle for the nearest enemy, decoy or mount, gold or power-up in view. The
 * static finders filter their candidates and pass them to a Nearest, which holds the best so far;
 * FindTarget chooses a finder by targetType and searches from this component's position. With the
 * lock on, a routine keeps TargetLocked filled, and LockedOrNearest returns that instead of
 * searching. Without a battle the finders return null.
 */
namespace Vortelin.Game;

/// <summary>Picks the nearest thing of one kind on the screen, and can keep such a target locked.</summary>
public sealed class FindTargetController : Component
{
    public enum TargetType
    {
        player = 0,
        enemy = 1,
        gold = 2,
        powerUp = 3,
    }

    public TargetType targetType;
    public bool lockTargetOnAwake;

    /// <summary>
    /// Non-null means that the lock is on, so it must be cleared whenever the routine is stopped.
    /// </summary>
    private Routine? lockTargetAction;

    /// <summary>
    /// Stopping the lock leaves the last target here; LockedOrNearest ignores it from then on.
    /// </summary>
    public Node? TargetLocked { get; private set; }

    /// <summary>The lock is switched on; its target may still be missing.</summary>
    public bool HasLockedTarget => lockTargetAction != null;

    private static GamePlayManager? Battle => GamePlayManager.Current;

    /// <summary>Of two enemies equally far, the later one in the list.</summary>
    public static Node? FindEnemy(Vector2 fromPosition)
    {
        if (LiveEnemies() is not { } enemies)
            return null;
        var nearest = new Nearest(fromPosition);
        // Walking backwards is what lets the later enemy win a tie, as Nearest keeps the first it
        // is shown. FindEnemyInArea walks forwards, so there the earlier one wins.
        for (var i = enemies.Count - 1; i >= 0; i--)
        {
            if (CanBeAimedAt(enemies[i]))
                nearest.Consider(enemies[i]);
        }
        return nearest.Found;
    }

    /// <summary>The nearest decoy on the screen, or else the mount.</summary>
    public static Node? FindPlayer(Vector2 fromPos)
    {
        if (Battle?.playerManager is not { } team)
            return null;
        var nearest = new Nearest(fromPos);
        foreach (var decoy in team.listPuppet)
        {
            if (IsInView(decoy, decoy.size))
                nearest.Consider(decoy);
        }
        // Any decoy in view comes before the mount, even when the mount is closer.
        return nearest.Found ?? team.GetMount();
    }

    public static Node? FindGold(Vector2 fromPos) => FindItem(Battle?.itemGoldContainer.listGold, fromPos);

    public static Node? FindPowerUp(Vector2 fromPos) => FindItem(Battle?.powerUpContainer.listPowerUp, fromPos);

    public Node? FindTarget()
    {
        if (IsDestroyed)
            return null;
        return targetType switch
        {
            TargetType.player => FindPlayer(Position),
            TargetType.enemy => FindEnemy(Position),
            TargetType.gold => FindGold(Position),
            TargetType.powerUp => FindPowerUp(Position),
            _ => null,
        };
    }

    /// <summary>The locked target while the lock is on, else the nearest one.</summary>
    public Node? LockedOrNearest() => HasLockedTarget ? TargetLocked : FindTarget();

    public Node? FindEnemyInArea(Vector2 _position, float _radius, List<Node>? _enemyExcept = null)
    {
        if (LiveEnemies() is not { } enemies)
            return null;
        var nearest = new Nearest(_position);
        foreach (var enemy in enemies)
        {
            // Squares are compared to avoid a root: with radius 3, an enemy offset by (2, 2) is in
            // reach, as 8 <= 9.
            var isInReach = Vector2.DistanceSquared(_position, enemy.Position) <= _radius * _radius;
            if (isInReach && CanBeAimedAt(enemy) && _enemyExcept?.Contains(enemy.Node) != true)
                nearest.Consider(enemy);
        }
        return nearest.Found;
    }

    /// <summary>
    /// A chain of enemies, each the nearest to the one before. They are added to the exclusion list too.
    /// </summary>
    public List<Node> FindListEnemiesInArea(
        Vector2 _startPosition,
        int _num,
        float _radius,
        List<Node>? _enemyExcept = null
    )
    {
        List<Node> chain = [];
        // The search needs this list even if the caller gave none; otherwise it would find the
        // same enemy again.
        _enemyExcept ??= [];
        while (chain.Count < _num && FindEnemyInArea(_startPosition, _radius, _enemyExcept) is { } next)
        {
            chain.Add(next);
            _enemyExcept.Add(next);
            // The radius is measured from the last link, so a chain can outgrow it: from 0 with
            // radius 3, enemies at 2, 4 and 6 can all be linked. It ends early when no one is in
            // reach.
            _startPosition = next.Position;
        }
        return chain;
    }

    public void SetUpAutoLockTarget() => lockTargetAction ??= StartRoutine(KeepTargetLocked());

    public void StopAutoLockTarget()
    {
        lockTargetAction?.Stop();
        lockTargetAction = null;
    }

    protected override void OnEnable()
    {
        if (!lockTargetOnAwake)
            return;
        // A handle left from an earlier run would make the ??= in SetUpAutoLockTarget skip the
        // start.
        StopAutoLockTarget();
        SetUpAutoLockTarget();
    }

    /// <summary>The battle's enemies, rid of destroyed entries.</summary>
    private static List<IEnemyController>? LiveEnemies()
    {
        var enemies = Battle?.enemyContainer.listEnemies;
        // This edits the battle's own list, so don't call an enemy search inside a foreach over
        // it: a removal would break the loop.
        enemies?.RemoveAll(static enemy => enemy == null);
        return enemies;
    }

    private static bool CanBeAimedAt(IEnemyController enemy) =>
        enemy.Node.IsActive && enemy.DrawsAim && Targets.IsOnScreen(enemy);

    private static bool IsInView(Node node, Vector2 size) =>
        node.IsActive && !Constant.IsOutOfSceneGamePlay(node.Position, size);

    private static Node? FindItem(IReadOnlyList<Component>? items, Vector2 from)
    {
        var nearest = new Nearest(from);
        // With null items the comparison is false, so the loop is skipped and the result is null.
        for (var i = 0; i < items?.Count; i++)
        {
            if (IsInView(items[i], Vector2.One))
                nearest.Consider(items[i]);
        }
        return nearest.Found;
    }

    private IEnumerator KeepTargetLocked()
    {
        while (true)
        {
            yield return null;
            // A target is kept while it stays active and in view, even if another comes closer. If
            // the search finds nothing, it is tried again on the next pass.
            if (TargetLocked == null || !IsInView(TargetLocked, Vector2.One))
                TargetLocked = FindTarget();
        }
    }

    /// <summary>Keeps the first of the nearest candidates that it is shown.</summary>
    private struct Nearest(Vector2 from)
    {
        private float distanceSquared = float.MaxValue;

        public Node? Found { get; private set; }

        public void Consider(Node candidate)
        {
            var candidateDistance = Vector2.DistanceSquared(from, candidate.Position);
            // The strict comparison keeps the earlier candidate on a tie, which the order of the
            // callers' loops relies on.
            if (candidateDistance < distanceSquared)
                (Found, distanceSquared) = (candidate, candidateDistance);
        }
    }
}
