using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

/// <summary>Pays for a dungeon event's battles and keys, which the device grants by itself.</summary>
public static class DungeonRun
{
    private static DataManager Data => DataManager.Instance;

    public static GamePlayMode ModeOf(IEventData.Type type) =>
        type switch
        {
            IEventData.Type.DungeonEvent_00 => GamePlayMode.SurvivalDodging,
            IEventData.Type.DungeonEvent_01 => GamePlayMode.InterChange,
            IEventData.Type.DungeonEvent_02 => GamePlayMode.ElementalLand,
            IEventData.Type.DungeonEvent_03 => GamePlayMode.TourDeSky,
            _ => GamePlayMode.Endless,
        };

    /// <summary>False, with a message whose button does <paramref name="leave"/>, once the event has ended.</summary>
    public static bool IsStillOn(DungeonEventData dungeon, Action leave)
    {
        if (dungeon.isStillActive)
            return true;
        PopupManager.ShowError(Loc.Get("Error/EventExpired"), leave);
        return false;
    }

    /// <summary>A routine that takes a key and the stamina, and loads the event's battle.</summary>
    public static IEnumerator LoadGamePlay(DungeonEventData dungeon) =>
        ScreenOverlayCanvasManager.During(Load(dungeon));

    /// <summary>Buys back every key. With none missing it takes nothing.</summary>
    public static void RefillKeys(DungeonEventData dungeon)
    {
        dungeon.RecalculateEventKey();
        if (dungeon.currentKey >= dungeon.maxCurrentKey)
            return;
        Data.playerData.Diamond -= dungeon.diamondNeedToRestoreFullKey;
        dungeon.currentKey = dungeon.maxCurrentKey;
        dungeon.RecalculateEventKey();
        DataManager.Save();
    }

    private static IEnumerator Load(DungeonEventData dungeon)
    {
        var mode = ModeOf(dungeon.myType);
        dungeon.currentKey--;
        dungeon.RecalculateEventKey();
        Data.playerData.ConsumeStamina(dungeon.staminaCost);
        Data.currentDungeonEventData = dungeon;
        Data.InitEventInGameData();
        yield return null;
        BattleStart.Load(mode);
    }
}
