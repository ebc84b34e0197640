namespace Vortelin.Game;

/// <summary>The kinds of goal for which an authored map gives a star.</summary>
public enum EStarTarget
{
    COMPLETE_STAGE = 0,
    DONT_LOST_HP = 1,
    CLEAR_ALL_MONSTER = 2,
    COLLECT_ALL_GOLD = 3,
    SAVE_ALL_HOSTAGES = 4,
    DESTROY_ALL_OBJECT = 5,
}

/// <summary>One of an authored map's three goals.</summary>
public interface IStarTarget
{
    bool IsComplete();

    string GetDescription();
}
