/*
 * Takes the player from the play button into a raid battle. A click passes local checks before the
 * server is asked to start the game; its reply spends the attempt, updates stamina and gold, and
 * saves. Only then does a routine play the payment, set the stage and battle mode, and load the
 * battle.
 */
namespace Vortelin.Game;

// From the play button into the raid.
public sealed partial class UIBossRaidPanelController
{
    private const float PaymentSeconds = 0.5f;
    /// <summary>
    /// Team power is logged in multiples of this, not as the exact figure.
    /// </summary>
    private const int TeamPowerStep = 1000;

    public required RunCostView runCost;

    /// <summary>
    /// Set when the reply arrives, so that clicks during the payment and the loading can't start a
    /// second run.
    /// </summary>
    private bool isStarting;

    private static int StaminaCost => Info.bossRaidInfo.StaminaCost;

    public void OnButtonPlayClick()
    {
        // The checks stop at the first that fails, so HasAttempt, which can open a popup, isn't
        // reached while there is no room for loot.
        if (
            !isStarting
            && BattleStart.HasRoomForLoot(Opening?.OnPlayGameWhenFullPet, Opening?.OnPlayGameWhenFullEquipment)
            && HasAttempt()
            && BattleStart.HasStamina(StaminaCost)
        )
            WebserviceHelper.Instance.StartGame(
                StaminaCost,
                ServiceReply.BehindOverlay<WSStartGameResponse>(OnStarted)
            );
    }

    private static bool HasAttempt()
    {
        // The new day can be younger than the last tick of the countdown.
        Raid.CheckForRefresh();
        if (Raid.CurrentAttempt >= 1)
            return true;
        // Measured on the raid's own clock after the refresh above, so it runs to the end of the
        // day now current.
        var timeLeft = Raid.NextDailyRefresh - Raid.Now;
        PopupManager.Instance.CreatePopupBossRaidTicket(Constant.kWarning, Constant.kOk, timeLeft, AttemptText);
        return false;
    }

    private void OnStarted(WSStartGameResponse reply)
    {
        isStarting = true;
        BattleStart.OfferPartners();
        // Drops a climb not yet shown.
        Raid.LeaderBoardData.IsRankUp = false;
        Raid.CurrentAttempt--;
        // Stamina and gold are taken from the reply rather than reckoned here; the recalculation
        // has to follow the new staminaInfo.
        DataManager.Instance.playerData.staminaInfo = reply.staminaInfo;
        Player.reCaculateStamina();
        Player.gold = reply.gold;
        Data.currentDungeonEventData = null;
        // Two stores changed, the player's and the raid's, and both are saved before the payment
        // animation begins.
        DataManager.Save();
        BossRaidStorage.Instance.Save();
        StartRoutine(ScreenOverlayCanvasManager.During(LoadGamePlay()));
    }

    private IEnumerator LoadGamePlay()
    {
        Data.InitEventInGameData();
        runCost.PlayPayment();
        yield return Wait.Seconds(PaymentSeconds);

        // DayOfWeek runs from Sunday, 0, to Saturday, 6, so the stages are indexed in that order.
        // It is read again here, just before loading, by the raid's clock.
        Raid.CurrentStageIndex = (int)Raid.Now.DayOfWeek;
        Data.battleDefaultTab = BattleDefaultTab.BossRaid;
        LogStart();
        BattleStart.Load(GameSetting.GamePlayMode.BossRaid);
    }

    /// <summary>
    /// A boss or pet that is missing is logged as 0.
    /// </summary>
    private void LogStart() =>
        ApplicationManager.instance.LogEvent(
            "boss_raid_start",
            new()
            {
                ["boss_id"] = (int?)_bossAvatar?.typeEnemy ?? 0,
                ["player_lv"] = Player.level,
                ["team_power"] = MathF.Ceiling(GamePlayModeInfo.GetTotalTeamPower() / TeamPowerStep) * TeamPowerStep,
                ["brivel_id"] = (int)Data.mountData.currentMountType,
                ["pet_id_right"] = (int?)Data.petData.currentPetOnRightDetail?.petType ?? 0,
                ["pet_id_left"] = (int?)Data.petData.currentPetOnLeftDetail?.petType ?? 0,
            }
        );
}
