/*
 * Names the events for which observers register and are called; a value carries no other data with
 * it.
 */
namespace Vortelin.Game;

/// <summary>What the <see cref="SimpleObserverSubject"/> carries.</summary>
public enum EObserverEvent
{
    PLAY_LOST_HP = 0,
    COMPLETE_STAGE = 1,
    SPAWN_MONSTER = 2,
    KILL_MONSTER = 3,
    SPAWN_GOLD = 4,
    COLLECT_GOLD = 5,
    SPAWN_HOSTAGE = 6,
    SAVE_HOSTAGE = 7,
    SPAWN_OBJECT = 8,
    DESTROY_OBJECT = 9,
    CHANGE_CAMERA_SIZE = 10,
    /// <summary>
    /// Fired when ItemTeamLevelUp is applied.
    /// </summary>
    COLLECT_POWER_UP_TEAM_LV_UP = 11,
    OBJECT_GROUP_BT_FINISHED = 12,
}
