/*
 * Exercises the cloud copy of a save from upload to installation, with a folder under DataFolder
 * standing in as the store. BackUp puts known values into the live player and uploads them, and
 * Download runs the download routine to its end and returns its code and save. A downloaded save
 * stays apart from the live game until InstallDownloadedSave is called. The failure cases tell a
 * missing backup, which is an ordinary answer, from a store that could not be read.
 */
using System.Text;
using Vortelin.Platform;

namespace Vortelin.Tests;

public class CloudCopyTests : GameTest
{
    private const string AccountId = "local-rider";

    private static ApplicationManager App => ApplicationManager.instance;

    private string BackupPath => Path.Combine(DataFolder, "cloud", "SaveData", AccountId);

    [Fact]
    public void A_download_changes_nothing_until_it_is_installed()
    {
        // The live values are changed after the upload, so 222 and 9 prove that downloading left
        // them alone, and 111 and 3 that installing replaced them.
        BackUp(gold: 111, adClicks: 3);
        (Player.gold, CountAdjustStorage.Data.countAdClick) = (222, 9);

        var (code, root) = Download(AccountId);
        Assert.Equal((0, 222, 9), (code, Player.gold, CountAdjustStorage.Data.countAdClick));
        // Code 0 is also what Download returns if its callback never ran, so only the save itself
        // proves success.
        Assert.NotNull(root);
        Assert.True(App.InstallDownloadedSave(root));
        Assert.Equal((111, 3), (Player.gold, CountAdjustStorage.Data.countAdClick));
    }

    [Fact]
    public void A_backup_brings_its_own_raid_coins_though_a_later_one_has_left_files()
    {
        BossRaidStorage.Instance.Data.BossCoin = 500;
        BackUp(gold: 1, adClicks: 0);
        var earlier = File.ReadAllBytes(BackupPath);
        BossRaidStorage.Instance.Data.BossCoin = 20;
        BackUp(gold: 2, adClicks: 0);
        // The first backup's bytes go back over the second's, while anything else the second
        // upload wrote stays. The 500 coins can therefore come only from the backup file itself.
        File.WriteAllBytes(BackupPath, earlier);

        Assert.True(App.InstallDownloadedSave(Assert.IsType<DataManager>(Download(AccountId).Root)));

        Assert.Equal((1, 500), (Player.gold, BossRaidStorage.Instance.Data.BossCoin));
        // The restart shows that the coins were also stored, not just set in memory.
        RestartGame();
        Assert.Equal(500, BossRaidStorage.Instance.Data.BossCoin);
    }

    /// <summary>
    /// A missing backup is answered without a popup. The second id would resolve to the backup that
    /// BackUp has just made, so its failure shows that the id is refused and not merely unmatched.
    /// </summary>
    [Theory]
    [InlineData("nobody", CloudStoreException.ObjectNotFound, false)]
    [InlineData("../SaveData/" + AccountId, ApplicationManager.DownloadFailed, true)]
    public void A_failed_download_answers_its_code(string id, int expectedCode, bool isShown)
    {
        BackUp(gold: 1, adClicks: 0);

        Assert.Equal((expectedCode, null), Download(id));
        Assert.Equal(isShown, TopPopup != null);
        Assert.False(LoadingCanvas.Instance.IsShowing);
    }

    [Fact]
    public void An_unavailable_store_is_a_failure_and_not_a_missing_backup()
    {
        Settings = new() { Services = new() { CloudStore = Availability.Unavailable } };
        RestartGame();
        Assert.Equal((ApplicationManager.DownloadFailed, null), Download(AccountId));
    }

    [Fact]
    public void A_folder_on_a_disk_that_is_away_may_hold_a_backup()
    {
        // A file in the way also stops an administrator.
        File.WriteAllText(Path.Combine(DataFolder, "disk"), "");
        // The folder's parent is a plain file, so the path can't be opened. The answer must be
        // Unknown and not ObjectNotFound, because nobody could look whether a backup is there.
        Settings = new() { CloudFolder = "disk/backups" };
        RestartGame();
        Assert.Equal((CloudStoreException.Unknown, null), Download(AccountId));
        Assert.True(Shows(Loc.Get("Error/CloudUnavailable")));
    }

    [Theory]
    [InlineData("")]
    [InlineData("../other")]
    public void An_upload_needs_a_usable_account_id(string id)
    {
        Player.socialId = id;
        App.StartRoutine(App.UploadToFirebaseStorage(() => Assert.Fail("Uploaded.")));
        // No frame is run after the routine starts, so the refusal has to come before its first
        // wait, and before the cloud folder is made.
        Assert.IsType<PopupMessageController>(TopPopup);
        Assert.False(Directory.Exists(Path.Combine(DataFolder, "cloud")));
    }

    [Fact]
    public void A_linked_player_with_an_unreadable_save_can_load_the_backup()
    {
        BackUp(gold: 4321, adClicks: 0);
        Preferences.SetInt(PreferenceKeys.LoginType, (int)LoginType.Facebook);
        QuitGame();
        // The save is spoiled only after the game has quit, so nothing written on quitting can
        // replace the garbage.
        File.WriteAllText(Path.Combine(DataFolder, "PlayerInfo1.dat"), "garbage");
        StartGame();

        Assert.IsType<PopupDialogController>(TopPopup).OnButtonYesClicked();
        RunUntil(() => App.isInited);
        PressBack();
        Assert.Equal((4321, null), (Player.gold, TopPopup));
        // Starting once more proves that the restored save reached the disk.
        StartGame();
        Assert.Equal(4321, Player.gold);
    }

    [Theory]
    [InlineData("🐉", "🦊")]
    [InlineData("O'Neil", "o neil")]
    [InlineData("Ada_L", "Ada L")]
    public void Each_name_has_a_backup_of_its_own(string name, string otherName)
    {
        BackUp(gold: 77, adClicks: 0);
        // The backup is moved to the other name's id. The first name must then find nothing, while
        // upper case and a trailing space must still lead to the same id as otherName.
        File.Move(BackupPath, BackupPath.Replace(AccountId, new LocalProfile(otherName).Id));

        Assert.Null(Download(new LocalProfile(name).Id).Root);
        Assert.Equal(77, Download(new LocalProfile(otherName.ToUpperInvariant() + " ").Id).Root?.playerData.gold);
    }

    [Theory]
    [InlineData("SaveData", 4321)]
    [InlineData("Missing", null)]
    public void A_backup_on_this_device_answers_like_a_download(string folder, int? expectedGold)
    {
        BackUp(gold: 4321, adClicks: 0);
        DataManager? root = null;

        var reading = App.StartRoutine(
            App.DownloadFromOfflineStorage(BackupPath.Replace("SaveData", folder), (_, save) => root = save)
        );
        // The file is read on a worker thread, which the game's fast clock doesn't hurry.
        RunUntil(() => !reading.IsRunning, timeLimit: 100_000);

        Assert.Equal((expectedGold, expectedGold == null), (root?.playerData.gold, TopPopup != null));
        Assert.Equal(expectedGold != null, root != null && App.InstallDownloadedSave(root));
        // Installing makes the downloaded object itself the live data, not a copy. Without a
        // download this compares Data with itself.
        Assert.Same(root ?? Data, Data);
    }

    [Theory, InlineData("../save"), InlineData("SaveData/.."), InlineData("SaveData//save")]
    public void The_cloud_refuses_a_name_that_leads_elsewhere(string name)
    {
        // The exception is read without waiting, so the name must be refused by the time Get
        // returns.
        var failure = Services.Cloud.Get(name).Exception?.InnerException;
        Assert.Equal(Loc.Get("Error/BadAccountId"), Assert.IsType<CloudStoreException>(failure).Message);
    }

    private static void BackUp(int gold, int adClicks)
    {
        (Player.socialId, Player.gold, CountAdjustStorage.Data.countAdClick) = (AccountId, gold, adClicks);
        var isDone = false;
        App.StartRoutine(App.UploadToFirebaseStorage(() => isDone = true));
        // The storages are written on worker threads, which the game's fast clock doesn't hurry.
        RunUntil(() => isDone, timeLimit: 100_000);
        // Popups left from the upload would spoil the later checks of TopPopup.
        PopupManager.Instance.UnActiveAllPopups();
    }

    private static (int Code, DataManager? Root) Download(string id)
    {
        (int, DataManager?) answer = default;
        // The wait is for the routine's end rather than for the callback, so that whatever it does
        // after answering is finished too.
        var download = App.StartRoutine(
            App.DownloadFromFirebaseStorageWithStream(id, (code, root) => answer = (code, root))
        );
        RunUntil(() => !download.IsRunning);
        return answer;
    }
}
