namespace Vortelin.Tests;

/// <summary>The game's own patterns and encounters, with nobody shooting at them.</summary>
public sealed class PatternTests : MonsterTest
{
    [Fact]
    public void A_chest_that_is_left_alone_counts_as_spared()
    {
        var wave = Send("Waves/Patterns/MagicChest/Bow");
        RunUntil(() => !wave.Node.IsActive);

        Assert.Equal(1, Tally.numMonsterMagicChestAlived);
    }

    [Fact]
    public void A_formation_that_leaves_spares_the_monster_that_another_slot_has_reused()
    {
        var wave = Send("Waves/Patterns/MonsterCS01/Phalanx");
        var first = Enemies[0];
        RunUntil(() => first.canBeDamaged);
        Kill(first);
        Assert.Same(first, Place("MonsterCS01"));

        RunUntil(() => Enemies[0].Position.Y < 0);
        RunUntil(() => !wave.Node.IsActive);

        Assert.Same(first, Assert.Single(Enemies));
    }

    [Fact]
    public void A_formation_sways_as_widely_at_30_frames_a_second()
    {
        Assert.Equal(1, SwayAt(30) / SwayAt(60), 0.05f);

        static float SwayAt(int framesPerSecond)
        {
            var wave = Send("Waves/Patterns/MonsterCS01/Phalanx");
            var (monster, travel) = (Enemies[0], 0f);
            while (wave.Node.IsActive)
            {
                var before = monster.Position.X;
                GameLoop.Step(1f / framesPerSecond);
                travel += Math.Abs(monster.Position.X - before);
            }
            return travel;
        }
    }

    [Fact]
    public void A_set_piece_holds_its_later_waves_back_for_the_awaited_one()
    {
        var wave = Send("Waves/SetPieces/Stampede");
        var bulls = Enemies.OfType<Monster27Controller>().ToList();
        RunUntil(() => bulls[0].Node.IsActive);
        Assert.DoesNotContain(Enemies, enemy => enemy is Monster08Controller);

        RunUntil(() => !wave.Node.IsActive);
        Assert.Empty(Enemies);
    }

    [Fact]
    public void Guards_carry_their_gift_and_drop_it_when_beaten()
    {
        var guards = StartGuard(EnemyType.Monster31);
        RunUntil(() => BulletsInFlight > 0);
        RunSeconds(1);
        var gift = Assert.Single(Pools.Items.Node.GetAllInChildren<PowerUpController>());
        Assert.Equal(0, SpeedOf(gift.Node), 0.01);

        var posts = guards.Node.GetAllInChildren<LE_EnemyHolder>();
        Assert.All(posts, post => Assert.Equal(LE_EnemyHolder.Status.Active, post.MonsterStatus));
        posts.ForEach(post => post.SeftDestruction());
        RunUntil(() => guards.IsFinished);
        Assert.All(posts, post => Assert.Equal(LE_EnemyHolder.Status.Die, post.MonsterStatus));
        RunUntil(() => gift.Position.Y < 1, timeLimit: 5);
    }

    [Fact]
    public void Guards_that_break_ranks_sink_out_of_the_field()
    {
        var guards = StartGuard(EnemyType.Monster55, MapBuilder.BreakRanks);
        RunUntil(() => guards.IsFinished, timeLimit: 40);

        Assert.Equal(6, Tally.numEnemiesAlived);
    }

    [Fact]
    public void A_group_can_wait_until_its_place_comes_into_view()
    {
        var map = Node.Create("Map");
        new MapBuilder(map, "Forest", GradeType.Grade1).Guard(
            EnemyType.Monster31,
            EnemyType.Monster02,
            PowerUps.DualGun
        );
        var group = Assert.Single(map.GetAllInChildren<LE_ObjectGroupBT>());
        group.activator.type = LE_Activator.TypeOfActivator.OnVisible;
        group.Position = new(0, 20);
        group.Activate(1, BaseLevel, 0, null);
        RunSeconds(1);
        Assert.Empty(Enemies);

        group.Position = Vector2.Zero;
        RunUntil(() => Enemies.Count > 0, timeLimit: 2);

        var hasEnded = false;
        group.triggerActionOnEnd = () => hasEnded = true;
        RunUntil(() =>
        {
            Enemies.FindAll(enemy => enemy.canBeDamaged).ForEach(enemy => enemy.SetUpDie());
            return hasEnded;
        });
    }

    [Fact]
    public void An_item_of_a_map_can_be_taken_away()
    {
        var holder = Node.Create("Item").Attach(new LE_ItemHolder { _prefab = Items.Gem });
        holder.InitItemInfo();
        var item = Assert.Single(Battle.itemContainer.listItem);

        holder.SeftDestruction();

        Assert.False(item.Node.IsActive);
    }

    [Fact]
    public void A_scripted_group_attacks_on_its_movers_word()
    {
        var node = Node.Create("Group");
        var point = node.AddChild("Point", new(0, 2)).Attach(new EnemyEditor { _enemyType = EnemyType.Monster02 });
        var mover = new EnemySWPController
        {
            _splineMove = node.Attach(new SplineMover { Speed = 1 }),
            _listPath =
            [
                new() { _path = Route(default, new(1, 0)) },
                new() { _path = Route(new(1, 0), default), _actionOnStart = ActionEnemyBehaviour.ATTACK },
            ],
        };
        var group = node.Attach(
            new ObjectGroup { _listEnemy = [point], _enemyBehaviourController = node.Attach(mover) }
        );
        group.Activate(1, BaseLevel, 0, null);
        RunSeconds(0.9f);
        Assert.Equal(0, BulletsInFlight);

        RunUntil(() => BulletsInFlight > 0, timeLimit: 0.5f);
        Assert.False(group.IsFinished);

        RunUntil(() => group.IsFinished, timeLimit: 3);
        Assert.Single(Enemies);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Ice_holds_an_enemy_that_its_group_leads(bool isGuard)
    {
        var (map, kind) = (Node.Create("Map"), EnemyType.Monster31);
        var builder = new MapBuilder(map, "Forest", GradeType.Grade1);
        _ = isGuard ? builder.Guard(kind, kind, PowerUps.DualGun) : builder.Ambush(kind, Formations.Snake);
        var group = Assert.Single(map.GetAllInChildren<LE_ObjectGroupBT>());
        group.Activate(1, BaseLevel, 0, null);
        group.StartTheBehaviour();
        RunUntil(() => Enemies.Exists(enemy => enemy.canBeDamaged));
        var enemy = Enemies.Find(enemy => enemy.canBeDamaged)!;
        RunSeconds(0.5f);
        Assert.NotEqual(0, SpeedOf(enemy.Node), 0.5f);

        enemy.SetUpFreeze(1.5f);
        RunSeconds(1);
        Assert.Equal(0, SpeedOf(enemy.Node), 0.1f);

        RunSeconds(0.5f);
        Assert.NotEqual(0, SpeedOf(enemy.Node), 0.5f);
    }

    [Fact]
    public void A_nested_group_waits_for_the_one_before_it()
    {
        var outer = Node.Create("Outer").Attach(new ObjectGroup { _listEnemyGroup = [Nested(false), Nested(true)] });
        outer.Activate(1, BaseLevel, 0, null);
        RunSeconds(1);

        Kill(Assert.Single(Enemies));
        RunUntil(() => Enemies.Count == 1, timeLimit: 2);
        Assert.False(outer.IsFinished);
        Kill(Enemies[0]);
        RunUntil(() => outer.IsFinished, timeLimit: 2);

        static ObjectGroup Nested(bool waits)
        {
            var node = Node.Create("Nested");
            var point = node.AddChild("Point", new(0, 2)).Attach(new EnemyEditor { _enemyType = EnemyType.Monster02 });
            return node.Attach(new ObjectGroup { _listEnemy = [point], _waitActiveForPreviousGroup = waits });
        }
    }

    [Fact]
    public void A_frozen_drifter_holds_its_fire()
    {
        Place("Monster56").SetUpFreeze(6);
        for (var second = 0; second < 5; second++)
        {
            RunSeconds(1);
            Assert.Equal(0, BulletsInFlight);
        }
    }

    [Fact]
    public void A_pumpkins_flames_burn_out()
    {
        var gun = Place<Monster40Controller>("Monster40").gun;
        gun.speedOfBulletMultiplierByLevel = 0.1f;
        RunUntil(() => BulletsInFlight > 0);
        RunUntil(() => BulletsInFlight == 0, timeLimit: 3);
    }

    [Theory]
    [InlineData("Monster41")]
    [InlineData("Monster44")]
    public void A_living_bullet_swims_head_first_to_the_mount(string shooter)
    {
        Place(shooter);
        RunUntil(() => BulletsInFlight > 0);
        var swimmer = Enemies.OfType<MonsterBulletController>().First();
        RunUntil(() => Vector2.Distance(swimmer.Position, Mount.Position) < 1, timeLimit: 3);

        Assert.Equal(0, Maths.DeltaAngle(0, swimmer.myBodyPartRenderers[0].Node.Rotation), 30f);
    }

    private static WaveController Send(string path)
    {
        var wave = Pools.Waves.Spawn(Assert.IsType<Template<WaveController>>(Catalog.All[path]));
        var installing = wave.InstallMe(1, BaseLevel, 0);
        RunUntil(() => !installing.IsRunning);
        wave.Run();
        return wave;
    }

    private static LE_ObjectGroupBT StartGuard(EnemyType kind, Action<LE_EnemyHolder>? lastOrder = null)
    {
        var map = Node.Create("Map");
        new MapBuilder(map, "Forest", GradeType.Grade1).Guard(kind, EnemyType.Monster02, PowerUps.DualGun, lastOrder);
        var group = Assert.Single(map.GetAllInChildren<LE_ObjectGroupBT>());
        group.Activate(1, BaseLevel, 0, null);
        group.StartTheBehaviour();
        return group;
    }
}
