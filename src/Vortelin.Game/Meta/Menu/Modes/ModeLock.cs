namespace Vortelin.Game;

/// <summary>When each battle mode, and each other screen that opens late, can be entered.</summary>
public static class ModeLock
{
    private const int EndlessStamina = 3;

    /// <summary>What the player must do to unlock a mode; null once it is open.</summary>
    public static string? MessageFor(BattleController.Tab mode) =>
        mode switch
        {
            BattleController.Tab.Arcade when !DataManager.Instance.IsUnlockLeagueMode() => EndlessHint(),
            BattleController.Tab.Trial => LevelMessage(GameInformation.instance.towerOfTrialUnlockLevel),
            BattleController.Tab.BossRaid => LevelMessage(GameInformation.instance.bossRaidUnlockLevel),
            _ => null,
        };

    /// <summary>The same for a screen of the menu, whose opener asks here whichever way the player came.</summary>
    public static string? MessageForScreen(string key) =>
        key switch
        {
            UIKeys.LeaderboardLeague => MessageFor(BattleController.Tab.Arcade),
            UIKeys.TowerTrialPanel => MessageFor(BattleController.Tab.Trial),
            UIKeys.BossRaidPanel => MessageFor(BattleController.Tab.BossRaid),
            UIKeys.LuckyWheel => LevelMessage(GameInformation.instance.luckyWheelUnlockLevel),
            UIKeys.EggPanel
                when DataManager.Instance.storyModeData.currentMap < GameInformation.instance.eggDropUnlock => MapHint(
                GameInformation.instance.eggDropUnlock
            ),
            _ => null,
        };

    /// <summary>Whether an open mode still waits for its first visit.</summary>
    public static bool IsNew(BattleController.Tab mode)
    {
        var data = DataManager.Instance;
        return mode switch
        {
            BattleController.Tab.Arcade => data.needShowEndlessModeTutorial
                && data.playerData.staminaInfo.stamina >= EndlessStamina,
            BattleController.Tab.Trial => !data.didOpenDungeon,
            BattleController.Tab.BossRaid => !BossRaidStorage.Instance.Data.DidOpen,
            _ => false,
        };
    }

    public static string EndlessHint() => MapHint(DataManager.Instance.endlessUnlockStage);

    public static string LevelHint(int level) => Loc.Format("TreasureHunt/Feature will unlock at level", level);

    /// <param name="mapsToWin">Counted from the first map of the story.</param>
    private static string MapHint(int mapsToWin)
    {
        var (story, map) = (DataManager.Instance.storyModeData, mapsToWin - 1);
        return Loc.Format(
            "Tutorial/ClearStage15",
            $"{story.GetStageIndexByMapIndex(map) + 1}-{story.GetSubMapIndexByMapIndex(map) + 1}"
        );
    }

    private static string? LevelMessage(int level) =>
        DataManager.Instance.playerData.level >= level ? null : LevelHint(level);
}
