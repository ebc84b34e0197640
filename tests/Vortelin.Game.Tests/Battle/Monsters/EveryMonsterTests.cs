/*
 * Runs the game's own waves and checks that a monster kind behaves alike in each life out of the
 * pool. TrickOf picks what a kind must show, Send starts its wave, and Fight takes that wave from
 * arrival to its end: it waits for the trick, applies and outlasts status effects, kills the first
 * monster and clears the rest. Fight returns traits that two lives must share. A third wave, at a
 * far higher level, is then left to itself.
 */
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

    /// <summary>Any other kind shoots if it has a gun, and else flies.</summary>
    private static readonly Dictionary<Trick, string> Tricksters = new()
    {
        [Trick.ShootsWhenHit] = "Monster27 EventMonster01",
        [Trick.ShootsAtDeath] = "Monster16 Monster43",
        [Trick.Explodes] = "Monster22 Monster54",
        [Trick.LeavesEnemies] = "Monster21 Monster50 Monster51",
        [Trick.LeavesFog] = "Monster30",
        [Trick.Trails] = "Monster09 Monster29",
        [Trick.Heals] = "Monster24",
        [Trick.ShedsGold] = "Monster17",
        [Trick.Steals] = "Monster25",
        [Trick.Lunges] = "Monster20",
        [Trick.ComesAtTheMount] = "Monster06 Monster07 Monster48 MiniBossMonster01",
        [Trick.Warns] = "Monster58",
    };

    /// <summary>
    /// Kinds without a formation have no wave to send and are left out.
    /// </summary>
    public static IEnumerable<object[]> Kinds =>
        Monsters.Rows.Where(row => row.Formations.Length > 0).Select(row => new object[] { row.Kind });

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_kind_does_its_trick_and_ends_its_wave_in_every_life(string kind)
    {
        var trick = TrickOf(kind);
        // The second fight meets what the first put back into the pools, so a value that was not
        // reset makes the strings differ.
        Assert.Equal(Fight(kind, trick), Fight(kind, trick));

        var wave = Send(kind, LevelOfTopGrade);
        RunUntil(() => Enemies.Exists(enemy => enemy.canBeDamaged));
        // The wave must end without a kill, by its monsters leaving. MonsterCS06Controller is
        // exempt from this wait.
        if (Enemies[0] is not MonsterCS06Controller)
            RunUntil(() => !wave.Node.IsActive, timeLimit: 60);
    }

    /// <summary>
    /// The names are split and compared whole. A kind that is not listed falls to the default,
    /// which depends on whether its table row has guns.
    /// </summary>
    private static Trick TrickOf(string kind) =>
        Tricksters.Keys.FirstOrDefault(
            trick => Tricksters[trick].Split(' ').Contains(kind),
            MonsterTable.Instance.kinds.Find(row => row.id == kind)?.guns.Count > 0 ? Trick.Shoots : Trick.Flies
        );

    private static WaveController Send(string kind, int hpLevel = 10)
    {
        // Leftover bullets or items would satisfy the later counts at once, and the fixed seed
        // gives both fights the same random numbers.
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
        // Monster09, say, is looked up as Monster_09. Kinds whose name yields no enum value skip
        // the check.
        if (Enum.TryParse(kind.Replace("Monster", "Monster_"), out IEnemyController.TypeEnemy numbered))
            Assert.Equal(numbered, monster.typeEnemy);
        var guns = monster.Node.GetAllInChildren<GunController>(includeInactive: true);
        // Read before the fight, while no status effect has touched the values yet.
        var traits =
            $"{monster.maxHp} {monster.score} {monster.animatorSpeed} {monster.moveSpeedMultiplierThisLevel} "
            + string.Join(' ', guns.Select(gun => (gun.basicAttackSpeed, gun.timeDelayForEachWave)));

        // A warning shows before its monster can be damaged, so waiting for the latter could miss
        // it.
        RunUntil(() => trick == Trick.Warns ? Pools.FloatingText.SpawnedCount > 0 : monster.canBeDamaged);
        WatchTrick(monster, trick);
        RunUntil(() => monster.canBeDamaged);
        AfflictAndCure(monster);
        WatchDeath(monster, trick);

        // This repeats because a dying monster can leave others behind. FindAll makes a list of
        // its own, so deaths do not disturb the loop over it.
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
        // A neighbour with one hit point left makes any healing visible.
        if (trick == Trick.Heals)
            Enemies[1].hp = 1;
        var coin =
            trick == Trick.Steals ? Battle.itemManager.CreateItem(Items.Gold01, new(0, 4), new(0, 4), 1, 1) : null;

        RunUntil(HasShownTrick, timeLimit: 8);

        bool HasShownTrick()
        {
            // These two tricks answer to hits, so the monster is struck again at each check until
            // it shows.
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

        // Once the flash is over, pace and animator must be back to normal, which shows that the
        // slow and the freeze have left nothing behind.
        RunUntil(() => monster.currentflashAmount == 0, timeLimit: 1);
        Assert.Equal((1, monster.animatorSpeed), (monster.Pace, monster.myAnimator?.Speed));
    }

    private static void WatchDeath(IEnemyController monster, Trick trick)
    {
        // A defending Monster18 is waited out, so that the shot below can kill.
        RunUntil(() =>
            monster.canBeDamaged
            && monster is not Monster18Controller { monster18State: Monster18Controller.Monster18State.Defend }
        );
        // A copy, since Enemies changes with the kill and the newcomers are found by comparing
        // with it.
        var (kills, others) = (Tally.numEnemiesKilled, Enemies.ToArray());
        Kill(monster);

        Assert.True(Tally.numEnemiesKilled > kills);
        // Read right after the kill without running a frame here, before bullets or explosions can
        // expire. Tricks shown earlier need no second proof.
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
