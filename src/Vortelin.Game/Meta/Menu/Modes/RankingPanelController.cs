namespace Vortelin.Game;

/// <summary>The arena tab: a banner for each of the modes beside the story.</summary>
public sealed class RankingPanelController : PanelController
{
    private const int EndlessStamina = 3;

    public required ModeBanner btnEndLess;
    public required ModeBanner btnBossRaid;
    public required ModeBanner btnTrials;

    public void CheckAndShowDungeonButton()
    {
        var data = DataManager.Instance;
        btnEndLess.Refresh(
            BattleController.Tab.Arcade,
            isNew: data.needShowEndlessModeTutorial && data.playerData.staminaInfo.stamina >= EndlessStamina
        );
        btnTrials.Refresh(BattleController.Tab.Trial, isNew: !data.didOpenDungeon);
        btnBossRaid.Refresh(BattleController.Tab.BossRaid, isNew: !BossRaidStorage.Instance.Data.DidOpen);
    }

    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        CheckAndShowDungeonButton();
    }

    public void OnClickButtonEndlessMode() => Open<LeagueLeaderboardUIData>(UIKeys.LeaderboardLeague);

    public void OnClickButtonBossRaidMode() => Open<BossRaidUIData>(UIKeys.BossRaidPanel);

    public void OnClickButtonTowerMode() => Open<TowerOfTrialsUIData>(UIKeys.TowerTrialPanel);

    private static void Open<T>(string key)
        where T : GameplayModeUIData, new() =>
        MainMenuScreenController.instance.TriggerShowUI(key, new T { source = ModeSource.Ranking });
}
