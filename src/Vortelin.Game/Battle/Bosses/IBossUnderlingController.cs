namespace Vortelin.Game;

/// <summary>A minion that a boss's script makes and steers. It counts neither as summoned nor as killed.</summary>
public abstract class IBossUnderlingController : BossUnderlingGroupController, IDespawnListener
{
    public FindTargetController? findTargetController;

    public Node? transformPlayer => findTargetController?.FindTarget();

    public static void Despawn(Component? instance)
    {
        if (instance != null)
            Pools.Bosses.Despawn(instance);
    }

    public static void Despawn<T>(List<T> instances)
        where T : Component
    {
        foreach (var instance in instances.ToArray())
            Despawn(instance);
        instances.Clear();
    }

    public override void Run()
    {
        base.Run();
        (state, canBeDamaged) = (State.attack, true);
    }

    public override void DestroyEnemy()
    {
        if (!Node.IsActive)
            return;
        base.DestroyEnemy();
        Despawn(this);
    }

    public override void PlaySoundWhenDie() =>
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.monsterDie);

    public override void CountTotalEnemiesSummoned() { }

    public override void CountTotalEnemiesKilled() { }

    /// <summary>One that goes back hidden skips <see cref="DestroyEnemy"/>, but must still leave the battle's list.</summary>
    public void OnDespawned()
    {
        if (isInstalled)
            base.DestroyEnemy();
        ResetData();
    }

    /// <summary>Passes faster at a higher attack level, and slower while the minion is slowed.</summary>
    public IEnumerator WaitForSeconds(float duration) => BossScripting.Linger(this, duration);

    /// <summary>Eases in and out.</summary>
    public IEnumerator DoActionMoveWithDuration(Vector2 toPosition, float duration, Action? onFinish = null) =>
        BossScripting.Glide(this, toPosition, duration, onFinish);

    public IEnumerator DoActionMoveWithSpeed(Vector2 toPosition, float speed, Action? onFinish = null) =>
        BossScripting.Travel(this, toPosition, speed, onFinish);

    /// <summary>A minion stays hidden until its boss shows it.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        Node.SetActive(false);
    }
}
