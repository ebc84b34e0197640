using static Vortelin.Game.EObserverEvent;

namespace Vortelin.Game;

/// <summary>A goal that keeps count of what is left to do: one event adds to it, and another takes from it.</summary>
public abstract class StarTarget : IStarTarget, ISimpleObserver
{
    private readonly EStarTarget kind;
    private readonly EObserverEvent? adds;

    protected StarTarget(EStarTarget kind, EObserverEvent? adds, EObserverEvent? settles, int outstanding = 0)
    {
        (this.kind, this.adds, Outstanding) = (kind, adds, outstanding);
        foreach (var heard in new[] { adds, settles }.OfType<EObserverEvent>())
            SimpleObserverSubject.Instance.RegisterEvent(heard, this);
    }

    protected int Outstanding { get; private set; }

    public virtual bool IsComplete() => Outstanding < 1;

    public string GetDescription() => StarTargetHelper.GetStarDescription(kind);

    public void ReceiveEvent(EObserverEvent eventName) => Outstanding += eventName == adds ? 1 : -1;
}

/// <summary>Win the map.</summary>
public sealed class StarTargetCompleteStage() : StarTarget(EStarTarget.COMPLETE_STAGE, null, COMPLETE_STAGE, 1);

/// <summary>Let no mount be hurt.</summary>
public sealed class StarTargetDontLostHP() : StarTarget(EStarTarget.DONT_LOST_HP, PLAY_LOST_HP, null);

/// <summary>Defeat every monster. A story map forgives one.</summary>
public sealed class StarTargetClearAllMonster() : StarTarget(EStarTarget.CLEAR_ALL_MONSTER, SPAWN_MONSTER, KILL_MONSTER)
{
    public override bool IsComplete() => Outstanding < (Constant.IsUsingCustomMap() ? 2 : 1);
}

/// <summary>Pick up all the gold that the map counts.</summary>
public sealed class StarTargetCollectAllGold() : StarTarget(EStarTarget.COLLECT_ALL_GOLD, SPAWN_GOLD, COLLECT_GOLD);

/// <summary>Free every hostage.</summary>
public sealed class StarTargetSaveAllHostages()
    : StarTarget(EStarTarget.SAVE_ALL_HOSTAGES, SPAWN_HOSTAGE, SAVE_HOSTAGE);

/// <summary>Break everything breakable.</summary>
public sealed class StarTargetDestroyAllObject()
    : StarTarget(EStarTarget.DESTROY_ALL_OBJECT, SPAWN_OBJECT, DESTROY_OBJECT);
