namespace Vortelin.Game;

/// <summary>Where the bar of currencies goes while a screen is up.</summary>
internal enum TopBarPlace
{
    Below,
    Above,
    Unchanged,
}

/// <summary>How the hub treats the screen of a key.</summary>
/// <param name="CoversHub">The tabs behind it are told that they have disappeared.</param>
/// <param name="PlaysOnce">It is not opened again when a screen over it closes.</param>
internal sealed record ScreenRule(bool CoversHub, TopBarPlace TopBar, bool PlaysOnce = false)
{
    public static ScreenRule Of(string key) =>
        key switch
        {
            UIKeys.CashShop
            or UIKeys.PetList
            or UIKeys.PetDetail
            or UIKeys.MountDetail
            or UIKeys.Vudidodu
            or UIKeys.Mailbox
            or UIKeys.EventList
            or UIKeys.BossRaidPanel
            or UIKeys.DungeonEvent
            or UIKeys.LeaderboardLeague
            or LeagueLeaderboardPanelController.ScreenKey
            or UIKeys.TowerTrialPanel => new(CoversHub: true, TopBarPlace.Above),
            UIKeys.Achievement
            or UIKeys.VipPanel
            or UIKeys.SpecialOffer
            or UIKeys.PiggyBank
            or UIKeys.LuckyWheel
            or UIKeys.Setting
            or UIKeys.Battle => new(CoversHub: true, TopBarPlace.Below),
            UIKeys.FeatureUnlock => new(CoversHub: true, TopBarPlace.Below, PlaysOnce: true),
            UIKeys.ChapterPack => new(CoversHub: true, TopBarPlace.Unchanged),
            UIKeys.EggPanel or UIKeys.EggDetail or UIKeys.EventGiftedRoad => new(CoversHub: false, TopBarPlace.Above),
            UIKeys.StarterPack or UIKeys.MonthlyPack or UIKeys.RateApp => new(CoversHub: false, TopBarPlace.Unchanged),
            UIKeys.GameplayResult or UIKeys.LevelUp => new(CoversHub: false, TopBarPlace.Below, PlaysOnce: true),
            _ => new(CoversHub: false, TopBarPlace.Below),
        };
}
