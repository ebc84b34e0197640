namespace Vortelin.Game;

/// <summary>One slot of a wave: which member comes, when, and along which paths.</summary>
public class WaveContainer : Component
{
    public const string MonsterPool = "Monsters";
    public const string BossPool = "Bosses";
    public const string WavePool = "Waves";

    /// <summary>A monster, a boss, a wave, a dialogue step or a <see cref="MonsterHolderController"/>.</summary>
    public ITemplate? defaultPrefab;

    /// <summary>Seconds after the wave starts.</summary>
    public float time;
    public WaypointPath? introPath;
    public WaypointPath? movePath;
    public WaypointPath? idlePath;
    public WaypointPath? retreatPath;
    public IdlePathLoopType idlePathLoopType;
    public bool destroyMonsterWhenFinished;
    public PathType pathType = PathType.CatmullRom;
    public float overideMonsterSpeed;
    public MovePathContainer[] movePaths = [];
    public bool isRelativeMove;

    // The launch of a monster that moves freely.
    public Vector2 initialDirection;
    public float initialMoveSpeed;
    public float gravity = -1;

    /// <summary>When 0 or more, the member's attack level.</summary>
    public int overideLevel = -1;

    /// <summary>Releasing this member stops the wave's clock until some member ends.</summary>
    public bool waitUntilThisWaveFinish;
    public float IntroPathSpeedMultiplier = 1;
    public float IntroPathSpeedUpDuration;
    public float DelayAfterIntro;

    /// <summary>The monster created last.</summary>
    public IMonsterController? monster;

    /// <summary>Empty for a member that is built afresh.</summary>
    public string prefabPoolName = MonsterPool;
    public MonsterHolderController? monsterHolderGetted;

    public bool HoldsMonster => prefabPoolName == MonsterPool;

    public ITemplate<WaveController>? NestedWave =>
        prefabPoolName == WavePool ? defaultPrefab as ITemplate<WaveController> : null;

    /// <summary>The member's template at a hit-point level.</summary>
    public ITemplate? TemplateAt(int hpLevel) =>
        monsterHolderGetted != null ? monsterHolderGetted.GetPrefabMonster(hpLevel) : defaultPrefab;

    public int AttackLevel(int levelOfWave) => overideLevel >= 0 ? overideLevel : levelOfWave;

    /// <summary>Works out the holder and the pool from <see cref="defaultPrefab"/>. Templates call it once that is set.</summary>
    public void GeneratePaths()
    {
        monsterHolderGetted = defaultPrefab?.PrototypeNode.Get<MonsterHolderController>();
        prefabPoolName = TemplateAt(1)?.PrototypeNode.Get<IWaveController>() switch
        {
            IBossController => BossPool,
            IEnemyController => MonsterPool,
            WaveController => WavePool,
            _ => "",
        };
    }

    /// <summary>Creates the member and leaves it hidden.</summary>
    public virtual Node? CreateMonster()
    {
        if (TemplateAt(GamePlayManager.instance.waveManager.waveHpLevel) is not { } template)
            return null;

        var member = prefabPoolName switch
        {
            "" => template.CreateNode(),
            MonsterPool or BossPool => Pool.Named(prefabPoolName)
                .SpawnNode(template, Position, rotation: Node.Rotation),
            _ => Pool.Named(prefabPoolName).SpawnNode(template),
        };
        member.SetActive(false);
        monster = member.Get<IMonsterController>();
        return member;
    }

    /// <summary>Hands the member its levels, and whichever of the slot's paths its way of moving needs.</summary>
    public virtual IWaveController InstallMonster(int hpLevel, int atkLevel, int index, Node node)
    {
        var level = AttackLevel(atkLevel);
        var member = node.Require<IWaveController>();
        switch (member)
        {
            case MonsterWithIntroPathController arriving:
                InstallWithIntroPath(arriving, hpLevel, level, index);
                break;
            case MonsterWithCustomPathController flying:
                InstallWithCustomPath(flying, hpLevel, level, index);
                break;
            case MonsterWithGenericMovePathController touring:
                touring.Install(hpLevel, level, index, movePaths, retreatPath);
                break;
            case Monster51Controller free:
                (free.moveSpeed, free.initialDirection, free.gravity) = (initialMoveSpeed, initialDirection, gravity);
                free.Install(hpLevel, level, index);
                break;
            default:
                member.Install(hpLevel, level, index);
                break;
        }
        return member;
    }

    private void InstallWithIntroPath(MonsterWithIntroPathController member, int hpLevel, int level, int index)
    {
        member.introPathSpeedMuliplier = IntroPathSpeedMultiplier;
        member.introPathSpeedUpDuration = IntroPathSpeedUpDuration;
        member.delayAfterIntroPath = DelayAfterIntro;
        member.Install(hpLevel, level, index, introPath, Node, pathType, overideMonsterSpeed, isRelativeMove);
    }

    private void InstallWithCustomPath(MonsterWithCustomPathController member, int hpLevel, int level, int index)
    {
        member.movePathSpeedMuliplier = IntroPathSpeedMultiplier;
        member.movePathSpeedUpDuration = IntroPathSpeedUpDuration;
        member.delayAfterMovePath = DelayAfterIntro;
        member.Install(
            hpLevel,
            level,
            index,
            movePath,
            retreatPath,
            idlePath,
            destroyMonsterWhenFinished,
            overideMonsterSpeed,
            pathType,
            idlePathLoopType,
            isRelativeMove
        );
    }
}
