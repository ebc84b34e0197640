namespace Vortelin.Game;

// What a boss's script is written with.
public abstract partial class IBossController
{
    /// <summary>Out of sight, for the group that only holds the others.</summary>
    private static readonly Vector2 Nowhere = new(999, 999);

    /// <summary>How much of the view's top the health bar takes.</summary>
    private const float HealthBarDepth = 0.85f;

    /// <summary>Of a boss's width, so that only the tips of its wings leave at the sides.</summary>
    private const float ShareKeptInView = 0.75f;

    public BossUnderlingGroupController? underlingGroupController;

    private float HighestPost =>
        CameraController.CameraPosition.Y
        + Constant.HalfSizeOfCamera().Y
        - HealthBarDepth
        - bodyCharInfo.centerPos.Y
        - HeightInView / 2;

    protected virtual float HeightInView => bodyCharInfo.sizeOnCamera.Y;

    public static T Spawn<T>(ITemplate<T> prefab)
        where T : Component => BossScripting.SpawnHidden(prefab);

    public static T SpawnGun<T>(ITemplate<T> prefab)
        where T : Component => Pools.Bosses.Spawn(prefab);

    public static T Despawn<T>(T instance)
        where T : IEnemyController
    {
        Pools.Bosses.Despawn(instance);
        instance.DestroyEnemy();
        instance.ResetData();
        instance.Node.SetActive(false);
        return instance;
    }

    public static BossUnderlingGroupController DespawnUnderlingMonster(BossUnderlingGroupController prefab)
    {
        Despawn(prefab);
        foreach (var child in prefab.ListUnderlingEnemy.ToArray())
            Despawn(child);
        return prefab;
    }

    public BossUnderlingGroupController SpawnUnderlingMonster(
        ITemplate<BossUnderlingGroupController> prefab,
        Vector2 position,
        BossUnderlingGroupController? parent = null
    )
    {
        var underling = Spawn(prefab);
        (underling.Position, underling.Node.Scale) = (position, Vector2.One);
        underling.Node.SetActive(true);
        underling.Install(hpLevel, atkLevel, index);
        underling.baseLevel = baseLevel;
        underling.parent = parent ?? (underlingGroupController ??= SpawnRootGroup(prefab));
        underling.parent.ListUnderlingEnemy.Add(underling);
        underling.Run();
        return underling;
    }

    /// <summary>Takes away all that <see cref="SpawnUnderlingMonster"/> has made without a parent.</summary>
    public void DismissUnderlingMonsters()
    {
        if (underlingGroupController != null)
            DespawnUnderlingMonster(underlingGroupController);
        underlingGroupController = null;
    }

    /// <summary>Passes faster at a higher attack level, and slower while the boss is slowed.</summary>
    public IEnumerator WaitForSeconds(float duration) => BossScripting.Linger(this, duration);

    public IEnumerator WaitForAttackByDuration(float duration) => WaitForSeconds(duration);

    public IEnumerator WaitForAttackByAttackSpeed(float speed) => WaitForSeconds(1 / speed);

    /// <summary>The place itself, or the one below it at which the health bar no longer hides the boss's head.</summary>
    public Vector2 ClearOfHealthBar(Vector2 place) => place.SetY(Math.Min(place.Y, HighestPost));

    /// <summary>The nearest place at which the health bar hides nothing of the boss, and a side of the view little.</summary>
    public Vector2 InSight(Vector2 place)
    {
        var middle = CameraController.CameraPosition.X - bodyCharInfo.centerPos.X;
        var width = Math.Max(bodyCharInfo.bodySize.X, bodyCharInfo.sizeOnCamera.X * ShareKeptInView);
        var room = Math.Max(Constant.HalfSizeOfCamera().X - width / 2, 0);
        return ClearOfHealthBar(place.SetX(Maths.Clamp(place.X, middle - room, middle + room)));
    }

    /// <summary>Eases in and out.</summary>
    public IEnumerator DoActionMoveWithDuration(Vector2 toPosition, float duration) =>
        BossScripting.Glide(this, InSight(toPosition), duration);

    public IEnumerator DoActionMoveWithSpeed(Vector2 toPosition, float speed) =>
        BossScripting.Travel(this, InSight(toPosition), speed);

    /// <summary>Shows the view far above the field, and brings it down the middle to a height.</summary>
    protected IEnumerator Descend(Node view, float height, float duration)
    {
        yield return Wait.PhysicsStep;
        Position = new(0, 10);
        view.SetActive(true);
        yield return DoActionMoveWithDuration(new(0, height), duration);
    }

    /// <summary>An underling in its place and at the boss's levels, hidden until it is run.</summary>
    protected T SpawnInstalled<T>(ITemplate<T> prefab, Vector2 position, int index = 0)
        where T : IEnemyController
    {
        var underling = Spawn(prefab);
        underling.Position = position;
        underling.Install(hpLevel, atkLevel, index);
        return underling;
    }

    private static BossUnderlingGroupController SpawnRootGroup(ITemplate<BossUnderlingGroupController> prefab)
    {
        var root = Spawn(prefab);
        (root.Position, root.Node.Scale) = (Nowhere, Vector2.Zero);
        return root;
    }
}
