namespace Vortelin.Game;

/// <summary>
/// Moves freely, bounces off the sides, and splits when it dies. Its wave hears of its end only when the last of its
/// children is gone too.
/// </summary>
public abstract class SplittingMonster<TSelf> : IMonsterController
    where TSelf : SplittingMonster<TSelf>
{
    /// <summary>None for a monster that doesn't split.</summary>
    public ITemplate<TSelf>? childPrefab;

    /// <summary>The least and the greatest number, both included.</summary>
    public Vector2Int numberOfChildSpawnedWhenDie;
    public Vector2 scaleRange = new(0.7f, 1.3f);
    public Vector2 moveSpeedMultiplierRange = new(0.7f, 1.3f);
    public float moveSpeed;

    private readonly List<IWaveController> spawnedChildren = [];
    private float scale = 1;
    private bool isHeld;

    /// <summary>The factor on speed that this life has drawn.</summary>
    protected float SpeedFactor { get; private set; } = 1;

    /// <summary>The body's box at its drawn size.</summary>
    protected Rect Box => Rect.FromCenter(BodyCenter, bodyCharInfo.sizeOnCamera * scale);

    protected static Rect Field => Rect.FromCenter(Vector2.Zero, Constant.SizeOfCamera());

    public override void InstallExtras()
    {
        SpeedFactor = Rng.Range(moveSpeedMultiplierRange.X, moveSpeedMultiplierRange.Y);
        scale = Rng.Range(scaleRange.X, scaleRange.Y);
        Node.Scale = new(scale);
        isHeld = false;
    }

    public override void PauseMoving() => isHeld = true;

    public override void ResumeMoving() => isHeld = false;

    public override void SetUpDie()
    {
        if (CanStartDying && childPrefab != null)
            Split(childPrefab);
        base.SetUpDie();
    }

    public override void DestroyEnemy()
    {
        if (spawnedChildren.Count == 0)
        {
            base.DestroyEnemy();
            return;
        }
        Node.SetActive(false);
        ReleaseMarkers();
        Battle.enemyContainer.RemoveEnemy(this);
    }

    public override void ResetData()
    {
        base.ResetData();
        spawnedChildren.Clear();
    }

    protected override void OnUpdate()
    {
        if (state is State.none or State.die || isHeld || isKnockBack)
            return;
        Advance(Time.Delta * Pace);
        if (Box.Top < Field.Bottom)
            LeaveField();
    }

    protected abstract void Advance(float seconds);

    /// <summary>Installs a child with its first motion.</summary>
    protected abstract void Launch(TSelf child, int childIndex);

    /// <summary>A sideways speed, turned inwards when the body is over an edge.</summary>
    protected float OffTheSides(float sideways)
    {
        if (Box.Left < Field.Left)
            return Math.Abs(sideways);
        return Box.Right > Field.Right ? -Math.Abs(sideways) : sideways;
    }

    private void Split(ITemplate<TSelf> prefab)
    {
        var count = Rng.Range(numberOfChildSpawnedWhenDie.x, numberOfChildSpawnedWhenDie.y + 1);
        for (var i = 0; i < count; i++)
        {
            var child = Pools.Monsters.Spawn(prefab, Position, rotation: Node.Rotation);
            Launch(child, i);
            child.Position = Position;
            child.Run();
            child.OnFinished = OnChildFinished;
            spawnedChildren.Add(child);
        }
    }

    /// <summary>While the parent is still showing, the end of its death is yet to come and removes it.</summary>
    private void OnChildFinished(IWaveController child)
    {
        spawnedChildren.Remove(child);
        if (spawnedChildren.Count == 0 && !Node.IsActive)
            DestroyEnemy();
    }
}
