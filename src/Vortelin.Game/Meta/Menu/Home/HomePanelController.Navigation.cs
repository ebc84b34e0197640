/*
 * Answers clicks on the home screen's buttons, mostly by handing the hub a screen key and, where
 * needed, data for that screen. Buttons that go through LeaveHiddenMenuFor close the side menu
 * first, while the mode buttons go through ShowBattle, where ModeLock can turn the player away
 * with a toast. The story button has two outcomes, chosen by a remote setting, and
 * PlaceBehindStoryButton reads the same setting so that the place it names agrees with the click.
 * The mail counts sit in homeScreenResponse and are brought up to date when the mailbox opens and
 * again when it closes.
 */
namespace Vortelin.Game;

// The buttons that open other screens.
public sealed partial class HomePanelController
{
    public void OnButtonPetsClicked() => Hub.TriggerShowUI(UIKeys.PetList);

    public void OnButtonBrivelsClicked() => Hub.TriggerShowUI(UIKeys.MountDetail);

    public void OnButtonEquipmentsClicked() => Hub.GoToScreen(ScreenID.BrivelDetailEquipment);

    /// <summary>
    /// Opening the mailbox is enough to clear the count of new mails; CloseMailbox goes along as a
    /// callback to settle the counts afterwards.
    /// </summary>
    public void OnButtonMailsClicked()
    {
        homeScreenResponse.newMailCount = 0;
        LeaveHiddenMenuFor(UIKeys.Mailbox, new MailboxUIData { onClose = CloseMailbox });
    }

    public void CloseMailbox()
    {
        // The list may have changed while the mailbox was open, so the total is taken from it
        // anew, and the badge is worked out last, from the settled counts.
        homeScreenResponse.mailBoxCount = Data.mailBoxData.listMails.Count;
        homeScreenResponse.newMailCount = 0;
        CalculateNotificationBadge();
    }

    public void OnButtonAchievementClicked() => LeaveHiddenMenuFor(UIKeys.Achievement);

    public void OnButtonSettingsClicked() => LeaveHiddenMenuFor(UIKeys.Setting);

    public void OnButtonLoginRewardClicked() => LeaveHiddenMenuFor(UIKeys.DailyLogin);

    public void OnButtonLuckyWheelClicked() => LeaveHiddenMenuFor(UIKeys.LuckyWheel);

    public void OnButtonStoryClicked() => Hub.ShowOverTabs(UIKeys.StoryBook);

    public void OnButtonDungeonListClicked() => Hub.TriggerShowUI(UIKeys.DungeonEvent);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void OnButtonBattleClicked() => ShowBattle(BattleController.Tab.Adventure);

    public void OnButtonArcadeClicked() => ShowBattle(BattleController.Tab.Arcade);

    public void OnButtonTrialsClicked() => ShowBattle(BattleController.Tab.Trial);

    public void OnButtonStoryModeClicked()
    {
        if (OpensBattleScreen)
            Hub.TriggerShowUI(UIKeys.Battle);
        else
            OnClickButtonPlay();
    }

    public void OnButtonPiggyBankClicked() => Hub.TriggerShowUI(UIKeys.PiggyBank);

    public void OnButtonEventClicked() => Hub.TriggerShowUI(UIKeys.EventList);

    public void OnButtonSpecialOfferClicked() => Hub.TriggerShowUI(UIKeys.SpecialOffer);

    public void OnButtonNoticeClicked() => Hub.ShowNotificationUpdate(isForce: false);

    public void OnButtonMonthlyPackClicked() => ShowPack(UIKeys.MonthlyPack, "open_monthly_pack");

    public void OnButtonStarterPackClicked() => ShowPack(UIKeys.StarterPack, "open_starter_pack");

    /// <summary>
    /// Just the exact text "true" counts. With "True" or "1", a click on the story button goes to
    /// OnClickButtonPlay instead of the Battle screen.
    /// </summary>
    private static bool OpensBattleScreen => FirebaseInit.GetValueRemoteConfig(RemoteKeys.show_story_map) == "true";

    /// <summary>What the story's button opens when that is not the next map.</summary>
    private static string? PlaceBehindStoryButton()
    {
        if (!OpensBattleScreen)
            return null;
        var story = Data.storyModeData;
        // With 60 entries in stars, a last map of 59 passes the first test and 60 does not; a
        // fully cleared stage fails the second.
        var isNextMapOpen = story.getLastMap() < story.stars.Count && !story.HasClearedAllMapInStage();
        return BattleController.NextTab switch
        {
            BattleController.Tab.Arcade => Loc.Get("Arena/Endless"),
            BattleController.Tab.Trial => Loc.Get("Arena/Tower"),
            BattleController.Tab.BossRaid => Loc.Get("Arena/Raid"),
            _ => isNextMapOpen ? null : Loc.Get("WorldMap/Title"),
        };
    }

    private static void ShowBattle(BattleController.Tab tab)
    {
        // A null message means that the mode is open. The lock is asked again on each click, so
        // the look that RefreshModeButtons gave a button does not decide what the click does.
        if (ModeLock.MessageFor(tab) is { } message)
            PopupManager.Instance.CreateToast(message);
        else
            Hub.TriggerShowUI(UIKeys.Battle, new BattleUIData { Tab = tab });
    }

    internal static void ShowPack(string key, string eventName, bool isOnWorldMap = false)
    {
        Hub.TriggerShowUI(key);
        ApplicationManager.instance.LogEvent(
            eventName,
            new()
            {
                ["in_ui_story_mode"] = isOnWorldMap,
                ["current_story"] = Data.storyModeData.currentMap,
                ["player_lv"] = Player.level,
            }
        );
    }

    private void LeaveHiddenMenuFor(string key, IControllerData? data = null)
    {
        CloseHiddenMenu();
        Hub.TriggerShowUI(key, data);
    }

    private void RefreshModeButtons()
    {
        btnArcade.SetLocked(ModeLock.MessageFor(BattleController.Tab.Arcade) != null);
        btnTrials.SetLocked(ModeLock.MessageFor(BattleController.Tab.Trial) != null);
    }
}
