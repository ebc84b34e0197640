using static Vortelin.Game.GameSetting;

namespace Vortelin.Playtest;

// Endless runs, the boss raid and the tower.
internal sealed partial class Career
{
    private const string EndlessPursuit = "endless";
    private const string RaidPursuit = "raid";
    private const string TowerPursuit = "tower";

    /// <summary>The arena's minutes for each minute of the story.</summary>
    private const double ArenaShare = 0.7;

    private const int MostStaminaForARun = 3;

    private int endlessRuns;

    /// <summary>The part of the arena's share that fell due while it was shut or had to wait.</summary>
    private double forgoneMinutes;

    /// <summary>The team's power at the last defeat in this climb; a floor is tried again by a stronger one.</summary>
    private float powerAtTowerDefeat;

    private static DungeonEvent_04_Data Tower => Data.dungeonTowerOfTrialsData;

    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    private static string ArenaPlace =>
        gamePlayMode == GamePlayMode.TowerOfTrials ? $"floor {Tower.currentMap}" : $"{gamePlayMode}";

    private bool AreStarsOverdue => daysWithoutANewMap > 0 && Story.HasClearedAllMapInStage();

    private bool IsTowerOver =>
        Tower.currentMap >= Tower.listMapInfo.Count || TeamPower.OfPlayer() <= powerAtTowerDefeat;

    private static bool IsRaidOpen => ModeLock.MessageFor(BattleController.Tab.BossRaid) == null;

    private bool WantsToClimb =>
        ModeLock.MessageFor(BattleController.Tab.Trial) == null
        && (!IsTowerOver || Tower is { canRefreshFree: true, currentMap: > 0 });

    /// <summary>Plays the mode that has had the least time, unless it is the story's turn or its stars are overdue.</summary>
    private bool TryArena()
    {
        var arenaMinutes =
            ledger.MinutesOn(EndlessPursuit) + ledger.MinutesOn(RaidPursuit) + ledger.MinutesOn(TowerPursuit);
        var share = ArenaShare * ledger.MinutesOn(StoryPursuit);
        if (!Data.CheckMissionUnlock() || AreStarsOverdue)
        {
            forgoneMinutes = Math.Max(forgoneMinutes, share - arenaMinutes);
            return false;
        }
        (string Pursuit, bool IsWanted, Action Play)[] modes =
        [
            (EndlessPursuit, IsKeen || endlessRuns == 0, FlyEndless),
            (RaidPursuit, IsKeen && IsRaidOpen && (Raid.CurrentAttempt > 0 || Raid.HasNewDay), JoinRaid),
            (TowerPursuit, IsKeen && WantsToClimb, ClimbTower),
        ];
        if (
            arenaMinutes >= share - forgoneMinutes
            || Player.staminaInfo.stamina < MostStaminaForARun
            || !modes.Any(mode => mode.IsWanted)
        )
            return false;
        var (pursuit, _, play) = modes.Where(mode => mode.IsWanted).MinBy(mode => ledger.MinutesOn(mode.Pursuit));
        ledger.Book(pursuit, play, GoHome);
        return true;
    }

    private void FlyEndless()
    {
        endlessRuns++;
        Tap("@Row/Endless");
        ReturnTo("@League/Play");
        Tap("@League/Play");
        FightThrough();
    }

    private void JoinRaid()
    {
        Tap("@EventsTab", "@EnterRaid");
        ReturnTo("@BossRaid/Play");
        SpendBossCoins();
        Tap("@BossRaid/Play");
        FightThrough();
    }

    /// <summary>Buys gold and diamonds, and with what is left over the shop's dearest prize.</summary>
    private void SpendBossCoins()
    {
        if (!Raid.ShopData.ListItem.Exists(IsWanted))
            return;
        Tap("@BossRaid/Shop");
        while (
            Scenes.FindAll<ShopSoulstoneRowControllerOld>().Exists(row => IsWanted(row.itemData) && TryBuy(row.btnBuy))
        )
            ReturnTo("@BossRaid/Play");

        static bool IsWanted(DailyShopItemDataOld offer) =>
            offer is { numberOfPacks: > 0, price: { } price }
            && CanPay(price)
            && (
                offer == Raid.ShopData.ListItem[^1]
                || offer.rawItemID is ItemInfo.ItemID.gold or ItemInfo.ItemID.diamond
            );
    }

    private void ClimbTower()
    {
        Tap("@EventsTab", "@EnterTower");
        ReturnTo("@Reset");
        if (IsTowerOver)
        {
            Tap("@Reset", "=OK");
            powerAtTowerDefeat = 0;
            ReturnTo("@Reset");
        }
        var floor = Tower.currentMap;
        Tap("@Fight", "@MapDetails/Play");
        FightThrough();
        GoHome();
        if (Tower.currentMap == floor)
            powerAtTowerDefeat = TeamPower.OfPlayer();
    }
}
