/*
 * Exercises the raid and counter storages from disk to cloud, together with the raid's daily and
 * weekly refresh. The tests change the shared records directly, then restart the game, move the
 * test clock or run the game until a callback has answered, because writes and cloud calls finish
 * later than the call that starts them. Upload and CloudText wrap that waiting for the cloud
 * tests. Failures are provoked through the file system, by a garbage file or by a folder that
 * stands where a temporary file should go.
 */
using System.Globalization;
using System.Text;

namespace Vortelin.Tests;

public class StorageTests : GameTest
{
    private static BossRaidStorage.BossRaidData Raid => BossRaidStorage.Instance.Data;

    [Fact]
    public void Nothing_is_written_before_login_and_both_files_after_it()
    {
        RestartGame();
        Assert.False(Directory.Exists(BaseUserStorage.FOLDER_STORAGE));

        StorageHelper.LoadData();
        QuitGame();

        // The names are sorted because GetFiles promises no order.
        Assert.Equal(
            ["BossRaidData.dat", "CountAdjustEventData.dat"],
            Directory.GetFiles(Path.Combine(DataFolder, "urst")).Select(Path.GetFileName).Order()
        );
    }

    /// <summary>
    /// The five saves follow each other without a pause. Reading 5 after the start shows that the
    /// last save won, and that the 99, set after it without a save, did not slip into a write still
    /// under way.
    /// </summary>
    [Fact]
    public void Each_write_holds_the_record_of_its_moment_and_none_is_dropped()
    {
        for (var coins = 1; coins <= 5; coins++)
        {
            Raid.BossCoin = coins;
            BossRaidStorage.Instance.Save();
        }
        Raid.BossCoin = 99;

        StartGame();

        Assert.Equal(5, Raid.BossCoin);
    }

    /// <summary>
    /// The garbage has to be in place before LoadData reads the folder. The counter then starts
    /// from 0, and the bad content stays on disk under a name of its own.
    /// </summary>
    [Fact]
    public void An_unreadable_counter_file_gives_a_default_record_and_is_kept()
    {
        Directory.CreateDirectory(BaseUserStorage.FOLDER_STORAGE);
        File.WriteAllText(CountAdjustStorage.Instance.PathFile, "garbage");

        StorageHelper.LoadData();

        Assert.Equal(0, CountAdjustStorage.Data.countAdComplete);
        Assert.Single(Directory.GetFiles(BaseUserStorage.FOLDER_STORAGE, "*.unreadable-1.dat"));
    }

    /// <summary>
    /// The restart on the same day keeps the 3, which shows that the later 0 comes from the date
    /// and not from loading.
    /// </summary>
    [Fact]
    public void Only_the_daily_counter_starts_over_on_a_new_day()
    {
        StorageHelper.LoadData();
        CountAdjustStorage.Data.countAdRewardCompleted = CountAdjustStorage.Data.countAdComplete = 3;

        RestartGame();
        Assert.Equal(3, CountAdjustStorage.Data.countAdRewardCompleted);

        TestClock.Move(TimeSpan.FromDays(1));
        Assert.Equal((0, 3), (CountAdjustStorage.Data.countAdRewardCompleted, CountAdjustStorage.Data.countAdComplete));
    }

    /// <summary>
    /// The upload starts right after Save, without waiting for the write. The cloud copy has empty
    /// leaderboards, while the record in memory must keep its leaderboards and shop items, so the
    /// stripping may not touch the live object.
    /// </summary>
    [Fact]
    public void An_upload_during_a_write_sends_a_stripped_copy_that_restores_only_when_accepted()
    {
        Player.socialId = "ann";
        Raid.CheckForRefresh();
        Raid.BossCoin = 40;
        BossRaidStorage.Instance.Save();

        Assert.True(Upload());
        Assert.NotEmpty(Raid.LeaderBoardData.Leaderboards);
        Assert.All(Raid.ShopData.ListItem, offer => Assert.NotNull(offer.item));
        Assert.Contains("\"_leaderboards\":[],\"_npcs\":[]", CloudText("SeparatedData/ann/BossRaidData"));

        // A different balance makes the restore visible. The download only hands over a step, and
        // the 1 stays until that step is invoked.
        Raid.BossCoin = 1;
        Action? install = null;
        StorageHelper.DownloadDataFromCloud("ann", step => install = step);
        RunUntil(() => install != null, timeLimit: 600);
        Assert.Equal(1, Raid.BossCoin);

        install?.Invoke();
        Assert.Equal(40, Raid.BossCoin);
    }

    [Fact]
    public void An_account_can_clear_its_storages_here_and_in_the_cloud()
    {
        Player.socialId = "ann";
        Raid.BossCoin = 40;
        Assert.True(Upload());
        Assert.NotEmpty(CloudText("SeparatedData/ann/BossRaidData"));
        var writes = 0;
        BossRaidStorage.Instance.OnSaveCompleted += () => writes++;

        var deletion = StorageHelper.DeleteAllStorageFromCloud();
        StorageHelper.ClearData();
        // Both ends are awaited: the cloud deletion is a task that was started but not awaited,
        // and the cleared record reaches the disk in a write of its own.
        RunUntil(() => deletion.IsCompletedSuccessfully && writes > 0, timeLimit: 100_000);

        Assert.Equal(0, Raid.BossCoin);
        // Result can wrap a failure in an AggregateException, so the exact type is left open.
        Assert.ThrowsAny<Exception>(() => CloudText("SeparatedData/ann/BossRaidData"));
    }

    [Fact]
    public void A_failed_write_is_told_with_its_reason()
    {
        // A folder with the temporary file's name makes the write fail, as a file can't be created
        // over it.
        Directory.CreateDirectory(Path.Combine(BaseUserStorage.FOLDER_STORAGE, "BossRaidData.tmp"));
        var reason = "";
        BossRaidStorage.Instance.OnSaveFailed += message => reason = message;

        Raid.BossCoin = 5;
        BossRaidStorage.Instance.Save();
        RunUntil(() => reason != "", timeLimit: 100_000);

        Assert.Contains("BossRaidData.tmp", reason);
    }

    /// <summary>
    /// The blocking folder makes a local write fail, yet the first case still succeeds, so an
    /// upload must not depend on one. An empty id and one that contains a path step are refused.
    /// </summary>
    [Theory]
    [InlineData("ann", true)]
    [InlineData("../SaveData", false)]
    [InlineData("", false)]
    public void An_upload_needs_an_account_but_no_room_on_this_disk(string socialId, bool isUploaded)
    {
        Player.socialId = socialId;
        Directory.CreateDirectory(Path.Combine(BaseUserStorage.FOLDER_STORAGE, "BossRaidData.tmp"));

        Assert.Equal(isUploaded, Upload());
    }

    /// <summary>
    /// The moves add up, so the raid is seen 0, -1, 1 and 8 days from the start. Going back a day
    /// returns nothing. One day past the start, which must still be in the same week, returns the
    /// attempts but neither empties the purse nor refills the sold-out offer; a week later both
    /// happen.
    /// </summary>
    [Fact]
    public void The_raid_gives_attempts_back_daily_and_starts_over_weekly()
    {
        Raid.CheckForRefresh();
        var offers = Raid.ShopData.ListItem.ConvertAll(offer => offer.rawItemID);
        (Raid.BossCoin, Raid.CurrentAttempt, Raid.ShopData.ListItem[0].numberOfPacks) = (40, 0, 0);

        Assert.Equal((40, 0, false), After(days: 0));
        Assert.Equal((40, 0, false), After(days: -1));
        Assert.Equal((40, Raid.TotalAttempt, false), After(days: 2));
        Assert.Equal(offers, Raid.ShopData.ListItem.Select(offer => offer.rawItemID));
        Assert.Equal((0, Raid.TotalAttempt, true), After(days: 7));

        (Raid.BossCoin, Raid.CurrentAttempt) = (40, 0);
        // The clock stands still here, so only the forced flag can cause the reset.
        Raid.CheckForRefresh(forced: true);
        Assert.Equal((0, Raid.TotalAttempt), (Raid.BossCoin, Raid.CurrentAttempt));

        (int Coins, int Attempts, bool InStock) After(int days)
        {
            TestClock.Move(TimeSpan.FromDays(days));
            Raid.CheckForRefresh();
            return (Raid.BossCoin, Raid.CurrentAttempt, Raid.ShopData.ListItem[0].numberOfPacks > 0);
        }
    }

    [Fact]
    public void Each_weekday_has_its_own_raid_stage()
    {
        var stages = new HashSet<SOBossRaidStageInfo>();
        for (var day = 0; day < 7; day++)
        {
            TestClock.Move(TimeSpan.FromDays(1));
            stages.Add(Raid.CurrentStageDetailInfo);
        }

        Assert.Equal(7, stages.Count);
    }

    /// <summary>
    /// The same seed gives the same first number, so a single draw by the refresh would shift the
    /// second reading.
    /// </summary>
    [Fact]
    public void A_raid_visit_leaves_the_shared_random_numbers_alone()
    {
        Rng.Seed(5);
        var expected = Rng.Value;

        Rng.Seed(5);
        Raid.CheckForRefresh();

        Assert.Equal(expected, Rng.Value);
    }

    /// <summary>
    /// The day-first pattern is what makes 09/03/2027 the ninth of March; month first, it would be
    /// the third of September. The first date is set under one culture and read under the other.
    /// </summary>
    [Fact]
    public void Raid_dates_survive_a_change_of_culture_and_the_old_form_is_still_read()
    {
        var ninthOfMarch = new DateTime(2027, 3, 9, 8, 0, 0);
        Raid.LastRefresh = ninthOfMarch;
        var culture = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("") { DateTimeFormat = { ShortDatePattern = "dd/MM/yyyy" } };
        try
        {
            Assert.Equal(ninthOfMarch, Raid.LastRefresh);

            BossRaidStorage.Instance.OnLoadDataJson("""{"_lastRefresh":"09/03/2027 08:00:00"}""");
            Assert.Equal(ninthOfMarch, Raid.LastRefresh);
        }
        finally
        {
            // The culture belongs to the thread and would otherwise leak into later tests.
            CultureInfo.CurrentCulture = culture;
        }
    }

    /// <summary>
    /// Adding a week to the last second of the year 9999 exceeds what DateTime can hold, so the
    /// refresh has to cope with such a date without calculating onwards from it.
    /// </summary>
    [Fact]
    public void Raid_dates_from_the_far_future_start_a_new_week()
    {
        BossRaidStorage.Instance.OnLoadDataJson(
            """{"_lastRefresh":"9999-12-31T23:59:59","_lastDailyRefresh":"2040-01-01T00:00:00"}"""
        );

        Raid.CheckForRefresh();

        Assert.Equal(Raid.TotalAttempt, Raid.CurrentAttempt);
        Assert.InRange(Raid.NextRefresh, Raid.Now, Raid.Now.AddDays(7));
    }

    private static string CloudText(string name) => Encoding.UTF8.GetString(Services.Cloud.Get(name).Result);

    /// <summary>
    /// Null means that no answer has come yet, which keeps a refused upload (false) apart from a
    /// pending one.
    /// </summary>
    private static bool Upload()
    {
        bool? succeeded = null;
        StorageHelper.UploadDataToCloud(result => succeeded = result);
        RunUntil(() => succeeded != null);
        return succeeded == true;
    }
}
