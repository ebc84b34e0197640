namespace Vortelin.Game;

/// <summary>When each battle mode opens.</summary>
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

    public static string EndlessHint()
    {
        var data = DataManager.Instance;
        var (story, map) = (data.storyModeData, data.endlessUnlockStage - 1);
        return Loc.Format(
            "Tutorial/ClearStage15",
            $"{story.GetStageIndexByMapIndex(map) + 1} - {story.GetSubMapIndexByMapIndex(map) + 1}"
        );
    }

    public static string LevelHint(int level) => Loc.Format("TreasureHunt/Feature will unlock at level", level);

    private static string? LevelMessage(int level) =>
        DataManager.Instance.playerData.level >= level ? null : LevelHint(level);
}
