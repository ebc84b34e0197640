namespace Vortelin.Game;

/// <summary>The arena tab: a banner for each of the modes beside the story.</summary>
public sealed class RankingPanelController : PanelController
{
    public required ModeBanner btnEndLess;
    public required ModeBanner btnBossRaid;
    public required ModeBanner btnTrials;

    public void CheckAndShowDungeonButton()
    {
        btnEndLess.Refresh(BattleController.Tab.Arcade);
        btnTrials.Refresh(BattleController.Tab.Trial);
        btnBossRaid.Refresh(BattleController.Tab.BossRaid);
    }

    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        CheckAndShowDungeonButton();
    }

    public void OnClickButtonEndlessMode() => Open<LeagueLeaderboardUIData>(UIKeys.LeaderboardLeague);

    public void OnClickButtonBossRaidMode() => Open<BossRaidUIData>(UIKeys.BossRaidPanel);

    public void OnClickButtonTowerMode() => Open<TowerOfTrialsUIData>(UIKeys.TowerTrialPanel);

    /// <summary>The page is seen in passing, on the way to another tab, before it appears itself.</summary>
    protected override void OnStart() => CheckAndShowDungeonButton();

    private static void Open<T>(string key)
        where T : GameplayModeUIData, new() =>
        MainMenuScreenController.instance.TriggerShowUI(key, new T { source = ModeSource.Ranking });
}
