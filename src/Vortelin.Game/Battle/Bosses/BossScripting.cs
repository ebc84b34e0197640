namespace Vortelin.Game;

/// <summary>The moves and waits of bosses and their underlings. All follow the enemy's level and its slows.</summary>
public static class BossScripting
{
    extension(IEnemyController enemy)
    {
        public float speedScaleAfterSlowEffect => enemy.slowFactor;

        /// <summary>The frame's time as it passes for the enemy's attacks.</summary>
        public float deltaTimeScaled => enemy.attackSpeedMulplierThisLevel * Time.Delta * enemy.slowFactor;

        public float fixedDeltaTimeScaled => enemy.attackSpeedMulplierThisLevel * Time.FixedDelta * enemy.slowFactor;

        private float MoveStep => enemy.moveSpeedMultiplierThisLevel * Time.FixedDelta * enemy.slowFactor;
    }

    /// <summary>Beyond a side or the bottom by more than a margin. Above the view doesn't count: things come back from there.</summary>
    internal static bool HasLeftView(Vector2 point, Vector2 margin)
    {
        var limit = Constant.HalfSizeOfCamera() + margin;
        return point.Y < -limit.Y || Math.Abs(point.X) > limit.X;
    }

    internal static IEnumerator Linger(IEnemyController enemy, float duration)
    {
        for (var timer = 0f; timer < duration; timer += enemy.deltaTimeScaled)
            yield return null;
    }

    /// <summary>Shows a share that rises to 1, at every physics step of some seconds of plain game time.</summary>
    internal static IEnumerator Steps(float duration, Action<float> show)
    {
        var share = 0f;
        while (share < 1)
        {
            share = Math.Min(1, share + Time.FixedDelta / duration);
            show(share);
            yield return Wait.PhysicsStep;
        }
    }

    internal static IEnumerator Glide(IEnemyController enemy, Vector2 to, float duration, Action? onFinish = null)
    {
        var from = enemy.Position;
        var progress = 0f;
        while (progress < 1)
        {
            progress += enemy.MoveStep / duration;
            enemy.Position = progress >= 1 ? to : Vector2.Lerp(from, to, Maths.SmoothStep(0, 1, progress));
            yield return Wait.PhysicsStep;
        }
        onFinish?.Invoke();
    }

    internal static IEnumerator Travel(IEnemyController enemy, Vector2 to, float speed, Action? onFinish = null)
    {
        do
        {
            yield return Wait.PhysicsStep;
            enemy.Position = Vector2.MoveTowards(enemy.Position, to, speed * enemy.MoveStep);
        } while (!Constant.V2Equal(enemy.Position, to));
        onFinish?.Invoke();
    }

    /// <summary>Takes an object from the bosses' pool, switched off so that it can be placed before it shows.</summary>
    internal static T SpawnHidden<T>(ITemplate<T> prefab)
        where T : Component
    {
        var spawned = Pools.Bosses.Spawn(prefab);
        spawned.Node.SetActive(false);
        return spawned;
    }
}
