namespace Vortelin.Game;

/// <summary>A pattern of slots whose members are released one by one. It ends when all of them have ended.</summary>
public class WaveController : Component, IWaveController, ISpawnListener
{
    /// <summary>Leaves the owner time to set <see cref="OnFinished"/> after <see cref="Run"/>.</summary>
    protected const float StartDelay = 0.1f;

    private const float LongFrame = 1 / 40f;

    /// <summary>The slots, in the order of their release.</summary>
    public List<WaveContainer> monsters = [];

    /// <summary>Chains each monster to the next one.</summary>
    public bool linkNextMonster;
    public TransformsPositionRandomizer? positionRandomizer;

    /// <summary>Seconds after which the running members retreat; 0 for never.</summary>
    public float retreatTime;
    public float monsterHpMultiplier = 1;
    public float monsterMoveSpeedMultiplier = 1;
    public float monsterAttackSpeedMultiplier = 1;
    public float monsterBulletSpeedMultiplier = 1;

    /// <summary>In a hand-made stage, the next wave waits for this one's end.</summary>
    public bool waitUntilFinish;

    /// <summary>What it costs of a wave's budget.</summary>
    public float weight;

    /// <summary>Its relative chance of being picked.</summary>
    public float appearanceRate;

    /// <summary>How often one wave may hold it.</summary>
    public int numberOfConcurrentWave = 10;

    protected readonly List<IWaveController> finishedMonsters = [];

    private readonly List<SpawnedMonster> spawnedMonsters = [];
    private readonly List<IWaveController> runningMonsters = [];
    private IMonsterController? lastLinked;
    private bool isPaused;
    private bool spawnedFromPool;

    public Action<IWaveController>? OnFinished { get; set; }

    public string bossName { get; private set; } = "";

    public ICharacterController.Element elementOfBoss { get; private set; }

    public IEnemyController.TypeEnemy kindOfBoss { get; private set; }

    public string avatarOfBoss { get; private set; } = "";

    /// <summary>Creates and installs every member at once.</summary>
    public void Install(int hpLevel, int atkLevel, int index)
    {
        ForgetMembers();
        foreach (var (i, slot) in monsters.Index())
        {
            if (slot.CreateMonster() is { } member)
                InstallMember(slot, member, hpLevel, atkLevel, DrawingOrder(slot, i, index));
        }
    }

    /// <summary>As <see cref="Install"/>, spread over frames.</summary>
    public virtual Routine InstallMe(int hpLevel, int atkLevel, int index) =>
        StartRoutine(InstallOverFrames(hpLevel, atkLevel, index));

    public virtual void Run()
    {
        Node.SetActive(true);
        positionRandomizer?.Run();
        StartRoutine(ReleaseMembers());
        if (retreatTime > 0)
            After(retreatTime, Retreat);
    }

    /// <summary>Sends the running members away. Those not yet released still come.</summary>
    public virtual void Retreat()
    {
        if (this == null)
            return;
        foreach (var member in runningMonsters.ToArray())
            member.Retreat();
    }

    public void OnSpawned() => spawnedFromPool = true;

    protected void SelfDestroy()
    {
        if (!Node.ActiveSelf)
        {
            Log.Error("SelfDestroy was called Multiple Time, Please Check This");
            return;
        }

        StopAllRoutines();
        var onFinished = OnFinished;
        OnFinished = null;
        onFinished?.Invoke(this);
        if (spawnedFromPool)
            Pool.Release(Node);
        else
            Node.SetActive(false);
    }

    /// <summary>Monsters that come earlier are drawn over those that follow.</summary>
    private static int DrawingOrder(WaveContainer slot, int slotIndex, int waveIndex) =>
        slot.HoldsMonster ? 1000 - 100 * waveIndex - 10 * slotIndex : 10 * (waveIndex + slotIndex);

    private void ForgetMembers()
    {
        spawnedMonsters.Clear();
        runningMonsters.Clear();
        finishedMonsters.Clear();
        lastLinked = null;
        isPaused = false;
        bossName = "";
        elementOfBoss = ICharacterController.Element.unknown;
    }

    private IEnumerator InstallOverFrames(int hpLevel, int atkLevel, int index)
    {
        ForgetMembers();
        foreach (var (i, slot) in monsters.Index())
        {
            if (slot.CreateMonster() is not { } member)
                continue;
            yield return null;

            var order = DrawingOrder(slot, i, index);
            if (member.Get<WaveController>() is { } nested)
            {
                member.SetActive(true);
                yield return nested.InstallMe(hpLevel, slot.AttackLevel(atkLevel), order);
                spawnedMonsters.Add(new(slot.time, nested, slot.waitUntilThisWaveFinish));
                member.SetActive(false);
            }
            else
            {
                InstallMember(slot, member, hpLevel, atkLevel, order);
                // At 30 frames a second each member has one frame, not two, or all waves would come later.
                if (Time.RealDelta < LongFrame)
                    yield return null;
            }
        }
        yield return null;
    }

    private void InstallMember(WaveContainer slot, Node node, int hpLevel, int atkLevel, int order)
    {
        if (node.Get<IEnemyController>() is { } enemy)
        {
            enemy.hpMultiplierFromWave = monsterHpMultiplier;
            enemy.moveSpeedMultiplierFromWave = monsterMoveSpeedMultiplier;
            enemy.attackSpeedMulplierFromWave = monsterAttackSpeedMultiplier;
            enemy.bulletSpeedMultiplierFromWave = monsterBulletSpeedMultiplier;
        }

        var member = slot.InstallMonster(hpLevel, atkLevel, order, node);
        spawnedMonsters.Add(new(slot.time, member, slot.waitUntilThisWaveFinish));
        if (linkNextMonster)
            Link(member as IMonsterController);
        if (slot.prefabPoolName == WaveContainer.BossPool && member is IEnemyController boss)
        {
            (bossName, elementOfBoss, kindOfBoss) = (boss.myName, boss.element, boss.typeEnemy);
            avatarOfBoss = boss.monsterData?.avatarPath ?? "";
        }
    }

    private void Link(IMonsterController? monster)
    {
        lastLinked?.SetNextMonster(monster);
        lastLinked = monster;
    }

    private IEnumerator ReleaseMembers()
    {
        yield return Wait.Seconds(StartDelay);

        var clock = 0.001f;
        for (var next = 0; next < spawnedMonsters.Count; )
        {
            if (!isPaused)
                clock += Time.Delta;
            if (spawnedMonsters[next].time < clock)
                Release(spawnedMonsters[next++]);
            else
                yield return null;
        }
    }

    private void Release(SpawnedMonster spawned)
    {
        // Listed first, since a member may end inside its Run.
        runningMonsters.Add(spawned.monster);
        isPaused |= spawned.waitUntilThisWaveFinish;
        spawned.monster.OnFinished = OnMemberFinished;
        spawned.monster.Run();
    }

    private void OnMemberFinished(IWaveController member)
    {
        if (this == null)
            return;

        isPaused = false;
        runningMonsters.Remove(member);
        finishedMonsters.Add(member);
        if (finishedMonsters.Count == spawnedMonsters.Count)
            SelfDestroy();
    }

    /// <summary>An installed member, and how many seconds into the wave it is released.</summary>
    private readonly record struct SpawnedMonster(float time, IWaveController monster, bool waitUntilThisWaveFinish);
}
