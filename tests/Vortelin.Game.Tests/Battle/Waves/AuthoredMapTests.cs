using static Vortelin.Game.EObserverEvent;

namespace Vortelin.Tests;

public sealed class AuthoredMapTests : GameTest
{
    [Theory]
    [InlineData(EStarTarget.COMPLETE_STAGE, false)]
    [InlineData(EStarTarget.COMPLETE_STAGE, true, COMPLETE_STAGE)]
    [InlineData(EStarTarget.DONT_LOST_HP, true, COMPLETE_STAGE)]
    [InlineData(EStarTarget.DONT_LOST_HP, false, PLAY_LOST_HP, COMPLETE_STAGE)]
    [InlineData(EStarTarget.CLEAR_ALL_MONSTER, false, SPAWN_MONSTER, SPAWN_MONSTER, KILL_MONSTER)]
    [InlineData(EStarTarget.CLEAR_ALL_MONSTER, true, SPAWN_MONSTER, KILL_MONSTER, KILL_MONSTER)]
    [InlineData(EStarTarget.COLLECT_ALL_GOLD, true, SPAWN_MONSTER)]
    [InlineData(EStarTarget.SAVE_ALL_HOSTAGES, false, SPAWN_HOSTAGE, SPAWN_HOSTAGE, SAVE_HOSTAGE)]
    [InlineData(EStarTarget.DESTROY_ALL_OBJECT, true, SPAWN_OBJECT, DESTROY_OBJECT)]
    public void Star_goals_follow_the_bus(EStarTarget kind, bool isMet, params EObserverEvent[] events)
    {
        var goal = MapController.GetInstanceStarTarget(kind);
        foreach (var happened in events)
            SimpleObserverSubject.Instance.FireEvent(happened);

        Assert.Equal(isMet, goal.IsComplete());
        Assert.DoesNotContain("NewStoryLevel", goal.GetDescription());
    }

    [Fact]
    public void The_bus_calls_an_observer_once_and_never_a_destroyed_one()
    {
        var (bus, listener) = (SimpleObserverSubject.Instance, Node.Create("Listener").Attach(new Listener()));
        bus.RegisterEvent(KILL_MONSTER, listener);
        bus.RegisterEvent(KILL_MONSTER, listener);
        bus.FireEvent(KILL_MONSTER);
        listener.Node.Destroy();
        bus.FireEvent(KILL_MONSTER);

        Assert.Equal(1, listener.Calls);
    }

    [Theory]
    [InlineData(EnemyType.Monster05, "Monsters/Monster05/Monster05_Grade2")]
    [InlineData(EnemyType.Monster53, "Monsters/Monster53/Monster53")]
    [InlineData(EnemyType.MagicChest_New, "Monsters/MagicChest_New/MagicChest_New")]
    [InlineData(EnemyType.MiniBossMonster49, "MiniBosses/MiniBossMonster49")]
    [InlineData(EnemyType.Boss08, "Bosses/Boss08/Boss08_Controller")]
    public void Each_enemy_is_looked_up_in_its_own_folder(EnemyType type, string path) =>
        Assert.EndsWith("/Enemies/" + path, EnemyEditor.PathOf(type, GradeType.Grade2));

    [Fact]
    public void A_tween_step_that_waits_plays_after_the_one_before()
    {
        RunUntil(() => Scenes.CurrentName == SceneNames.Login && !SceneLoader.isLoading);
        var node = Node.Create("Group");
        var mover = node.Attach(new EnemyTweenController());
        mover._listTween =
        [
            new() { _tween = () => node.TweenY(1, 1) },
            new()
            {
                _tween = () => node.TweenX(1, 0.2f),
                _waitForPrevious = true,
                _countLoop = 3,
                _actionOnCompleteOneLoop = ActionEnemyBehaviour.ATTACK,
                _actionOnComplete = ActionEnemyBehaviour.ATTACK,
            },
        ];
        var (attacks, ends) = (0, 0);
        mover.OnNeedAttack += () => attacks++;
        mover.OnCompleted += () => ends++;

        mover.Run();
        RunSeconds(0.9f);
        Assert.Equal(0, node.Position.X);
        RunSeconds(1);
        Assert.Equal((Vector2.One, 3, 1), (node.Position, attacks, ends));

        node.Position = Vector2.Zero;
        mover.Run();
        RunSeconds(0.5f);
        mover.ForceStop();
        var halted = node.Position;
        RunSeconds(1);
        Assert.Equal(halted, node.Position);
    }

    [Fact]
    public void An_item_of_a_map_is_given_up_once()
    {
        var holder = Node.Create("Item").Attach(new LE_ItemHolder { _prefab = Items.Gem });
        var removals = 0;
        holder.onItemRemove += _ => removals++;

        holder.OnItemCollected();
        holder.SetUpRemoveItem();

        Assert.Equal((1, true, LE_ItemHolder.Status.Removed), (removals, holder.IsFinished, holder.ItemStatus));
    }

    [Fact]
    public void A_spline_step_is_flown_once_more_than_its_loop_count()
    {
        RunUntil(() => Scenes.CurrentName == SceneNames.Login && !SceneLoader.isLoading);
        var node = Node.Create("Group");
        var step = new CustomPathSpline
        {
            _path = WaypointPath.Create(Scenes.Root, "Path", Vector2.Zero, Vector2.UnitX),
            _loopType = PathLoop.PingPong,
            _countLoop = 2,
            _actionOnCompleteOneLoop = ActionEnemyBehaviour.ATTACK,
        };
        var mover = node.Attach(
            new EnemySWPController { _splineMove = node.Attach(new SplineMover()), _listPath = [step] }
        );
        var (attacks, ends) = (0, 0);
        mover.OnNeedAttack += () => attacks++;
        mover.OnCompleted += () => ends++;

        mover.Run();
        RunSeconds(0.1f);
        mover.ForceStop();
        RunSeconds(2);

        // A flight can't be stopped half-way.
        Assert.Equal((3, 1), (attacks, ends));
    }

    private sealed class Listener : Component, ISimpleObserver
    {
        public int Calls { get; private set; }

        public void ReceiveEvent(EObserverEvent eventName) => Calls++;
    }
}
