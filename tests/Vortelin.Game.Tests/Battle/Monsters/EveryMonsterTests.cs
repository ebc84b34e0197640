namespace Vortelin.Tests;

/// <summary>Each kind in a wave of the game's own: once fought, once more out of the pool, and once left alone.</summary>
public sealed class EveryMonsterTests : MonsterTest
{
    public enum Trick
    {
        Flies,
        Shoots,
        ShootsWhenHit,
        ShootsAtDeath,
        Explodes,
        LeavesEnemies,
        LeavesFog,
        Trails,
        Heals,
        ShedsGold,
        Steals,
        Lunges,
        ComesAtTheMount,
        Warns,
    }

    private const int AttackLevel = 120;
    private const int LevelOfTopGrade = 1000;

    private static readonly Dictionary<Trick, string> Kinds = new()
    {
        [Trick.Flies] = "01 08 26 31 32 33 52 53 CS01 CS04 MagicChest",
        [Trick.Shoots] =
            "02 03 04 05 10 11 12 13 14 15 18 19 23 28 34 35 36 37 38 39 40 41 42 44 45 46 47 49 55 56 CS02 CS03 CS03b CS05 CS06 MiniBossMonster05",
        [Trick.ShootsWhenHit] = "27 EventMonster01",
        [Trick.ShootsAtDeath] = "16 43",
        [Trick.Explodes] = "22 54",
        [Trick.LeavesEnemies] = "21 50 51",
        [Trick.LeavesFog] = "30",
        [Trick.Trails] = "09 29",
        [Trick.Heals] = "24",
        [Trick.ShedsGold] = "17",
        [Trick.Steals] = "25",
        [Trick.Lunges] = "20",
        [Trick.ComesAtTheMount] = "06 07 48 MiniBossMonster01",
        [Trick.Warns] = "58",
    };

    public static IEnumerable<object[]> Rows =>
        from row in Kinds
        from kind in row.Value.Split(' ')
        select new object[] { kind.Length > 5 ? kind : "Monster" + kind, row.Key };

    [Theory]
    [MemberData(nameof(Rows))]
    public void A_kind_does_its_trick_and_ends_its_wave_in_every_life(string kind, Trick trick)
    {
        Assert.Equal(Fight(kind, trick), Fight(kind, trick));

        var wave = Send(kind, LevelOfTopGrade);
        RunUntil(() => Enemies.Exists(enemy => enemy.canBeDamaged));
        if (Enemies[0] is not MonsterCS06Controller)
            RunUntil(() => !wave.Node.IsActive, timeLimit: 60);
    }

    [Fact]
    public void Every_kind_with_waves_is_fought()
    {
        var withWaves = Catalog
            .All.Keys.Where(path => path.StartsWith(MonsterTypeInfo.Folder))
            .Select(Path.GetFileName);
        Assert.Empty(withWaves.Except(Rows.Select(row => (string)row[0])));
    }

    private static WaveController Send(string kind, int hpLevel = 10)
    {
        Pools.BulletsOfEnemy.DespawnAll();
        Pools.Items.DespawnAll();
        Rng.Seed(7);
        var pattern = MonsterTypeInfo.FromTable(kind).GetMonsterWavePatternAtIndex(0);
        var wave = Pools.Waves.SpawnNode(pattern).Require<WaveController>();
        Battle.waveManager.waveHpLevel = hpLevel;
        wave.Install(hpLevel, AttackLevel, 0);
        wave.Run();
        return wave;
    }

    /// <returns>What must be the same in every life.</returns>
    private static string Fight(string kind, Trick trick)
    {
        var wave = Send(kind);
        var monster = Enemies[0];
        if (Enum.TryParse(kind.Replace("Monster", "Monster_"), out IEnemyController.TypeEnemy numbered))
            Assert.Equal(numbered, monster.typeEnemy);
        var guns = monster.Node.GetAllInChildren<GunController>(includeInactive: true);
        var traits =
            $"{monster.maxHp} {monster.score} {monster.animatorSpeed} {monster.moveSpeedMultiplierThisLevel} "
            + string.Join(' ', guns.Select(gun => (gun.basicAttackSpeed, gun.timeDelayForEachWave)));

        RunUntil(() => trick == Trick.Warns ? Pools.FloatingText.SpawnedCount > 0 : monster.canBeDamaged);
        WatchTrick(monster, trick);
        RunUntil(() => monster.canBeDamaged);
        AfflictAndCure(monster);
        WatchDeath(monster, trick);

        RunUntil(() =>
        {
            Enemies.FindAll(enemy => enemy.canBeDamaged).ForEach(enemy => enemy.SetUpDie());
            return !wave.Node.IsActive && Enemies.Count == 0;
        });
        return traits;
    }

    private static void WatchTrick(IEnemyController monster, Trick trick)
    {
        var start = monster.Position;
        var hitArea = monster.Node.GetInChildren<BoxCollider>()?.Node;
        if (trick == Trick.Heals)
            Enemies[1].hp = 1;
        var coin =
            trick == Trick.Steals ? Battle.itemManager.CreateItem(Items.Gold01, new(0, 4), new(0, 4), 1, 1) : null;

        RunUntil(HasShownTrick, timeLimit: 8);

        bool HasShownTrick()
        {
            if (trick is Trick.ShootsWhenHit or Trick.ShedsGold)
                Hit(monster);
            return trick switch
            {
                Trick.Shoots or Trick.ShootsWhenHit => BulletsInFlight > 0,
                Trick.Trails => monster is TrailingMonster { trailController.ps.Count: > 0 },
                Trick.Heals => Enemies[1].hp > 1,
                Trick.ShedsGold => Pools.Items.SpawnedCount > 0,
                Trick.Steals => coin?.Node is { IsActive: false, Position.Y: > -3 },
                Trick.Lunges => hitArea?.LocalPosition.Y < -1,
                Trick.ComesAtTheMount => Vector2.Distance(monster.Position, Mount.Position) < 2,
                _ => Vector2.Distance(start, monster.Position) > 0.5f,
            };
        }
    }

    private static void AfflictAndCure(IEnemyController monster)
    {
        const float seconds = 0.1f;
        monster.SetUpSlow(seconds, 50);
        monster.SetUpBurned(seconds, 10);
        monster.SetUpPoison(Shot(0), seconds, 0.2f);
        monster.SetUpFreeze(seconds);
        Assert.True(monster is { isSlow: true, isBurned: true, isPoisoned: true, isFreeze: true, myAnimator.Speed: 0 });

        RunUntil(() => monster.currentflashAmount == 0, timeLimit: 1);
        Assert.Equal((1, monster.animatorSpeed), (monster.Pace, monster.myAnimator?.Speed));
    }

    private static void WatchDeath(IEnemyController monster, Trick trick)
    {
        RunUntil(() =>
            monster.canBeDamaged
            && monster is not Monster18Controller { monster18State: Monster18Controller.Monster18State.Defend }
        );
        var (kills, others) = (Tally.numEnemiesKilled, Enemies.ToArray());
        Kill(monster);

        Assert.True(Tally.numEnemiesKilled > kills);
        Assert.True(
            trick switch
            {
                Trick.ShootsAtDeath => BulletsInFlight > 1,
                Trick.Explodes => Pools.Explosions.SpawnedCount > 0,
                Trick.LeavesEnemies => Enemies.Except(others).Any(),
                Trick.LeavesFog => Pools.EffectsOfEnemy.SpawnedCount > 0,
                _ => true,
            }
        );
    }
}
