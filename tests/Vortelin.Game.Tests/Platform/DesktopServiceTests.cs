/*
 * Exercises the desktop side of the platform services: store, crash reports, chat socket, address
 * check, settings file, cloud folder and capped log. The class is its own store listener, and its
 * callbacks gather purchases and failures in two lists. These belong to the test object and so
 * outlive RestartGame, which lets a test compare what arrived before and after a restart. After
 * each restart the store has to be initialized with the listener again before it can deliver.
 */
using System.Net;
using Vortelin.Platform;

namespace Vortelin.Tests;

public class DesktopServiceTests : GameTest, IStoreListener
{
    private const string Product = "co.tallowfern.brivel.pack1";

    private readonly List<StorePurchase> delivered = [];
    private readonly List<PurchaseFailureReason> failures = [];

    [Fact]
    public void A_purchase_is_delivered_again_after_a_restart_until_it_is_confirmed()
    {
        Buy();
        AgreeToBuy();

        RestartGame();
        Services.Store.Initialize([Product], this);
        // Initializing alone brings the unconfirmed purchase again, equal to the first, without
        // another call to Purchase.
        Assert.Equal([delivered[0], delivered[0]], delivered);

        Services.Store.Confirm(delivered[0]);
        RestartGame();
        Services.Store.Initialize([Product], this);
        // Still two: once confirmed, the purchase isn't delivered by the next start.
        Assert.Equal(2, delivered.Count);
    }

    [Fact]
    public void A_purchase_can_be_unknown_too_dear_until_the_next_week_or_cancelled()
    {
        // With nothing to spend in a week the known product is declined, while an unknown one
        // fails as unavailable; neither is delivered.
        Settings = new() { MarblesAWeek = 0 };
        RestartGame();
        Buy();
        Services.Store.Purchase("unknown");
        Assert.Empty(delivered);

        // One marble a week and a restart seven days on make the same product affordable.
        Settings = new() { MarblesAWeek = 1 };
        RestartGame(TimeSpan.FromDays(7));
        Buy();
        Finger.Tap("Cancel");
        Buy();
        AgreeToBuy();
        // The purchase just agreed to hasn't been confirmed, so asking for the product again fails
        // as pending and adds no second delivery.
        Services.Store.Purchase(Product);
        Assert.Single(delivered);
        Assert.Equal(
            [
                PurchaseFailureReason.PaymentDeclined,
                PurchaseFailureReason.ProductUnavailable,
                PurchaseFailureReason.UserCancelled,
                PurchaseFailureReason.ExistingPurchasePending,
            ],
            failures
        );
    }

    [Fact]
    public void A_crash_report_says_where_the_player_was()
    {
        Services.CrashReporter.SetCustomKey("Level", "12");
        Services.CrashReporter.LogException(new InvalidOperationException("Out of carrots."));
        RunSeconds(2);
        Assert.Contains(ReadLog("crash"), line => line.Contains("[Level=12]") && line.Contains("Out of carrots."));
    }

    [Fact]
    public void What_is_said_to_no_chat_server_fails()
    {
        // Hides the field of the same name, which gathers the store's failures; this one counts
        // calls of the socket's handler.
        var failures = 0;
        var socket = Services.CreateChatSocket("");
        socket.On(ChatSocket.Failed, _ => failures++);
        socket.Emit("msg", "Hello?");
        RunFrames(2);
        Assert.Equal(1, failures);
    }

    [Theory]
    [InlineData("93.184.216.34", true)]
    [InlineData("192.168.0.7", false)]
    [InlineData("::ffff:10.0.0.1", false)]
    [InlineData("2606:4700::1111", true)]
    [InlineData("2002:c0a8:7::1", false)]
    [InlineData("fe80::1", false)]
    public void An_address_is_on_the_public_network_or_not(string address, bool isPublic) =>
        Assert.Equal(isPublic, PublicNetwork.Contains(IPAddress.Parse(address)));

    [Theory]
    [InlineData("{\n  broken", 2)]
    [InlineData("null", 1)]
    [InlineData("{\n  \"profileName\": \"Ada\",\n  \"deviceIsWeak\": \"yes\" }", 3)]
    [InlineData("{ \"profileName\":\n null }", 2)]
    [InlineData("{ \"cloudFolder\": \"C:\\Users\" }", 1)]
    [InlineData("{ \"\\ud800\": 1 }", 1)]
    [InlineData("{ \"profileName\": \"\\ud800\" }", 1)]
    public void Settings_that_cant_be_read_are_the_usual_ones_and_the_line_is_known(string text, int line)
    {
        var path = Path.Combine(DataFolder, DesktopSettings.FileName);
        File.WriteAllText(path, text);

        Assert.Equal(new DesktopSettings { UnreadableLine = line }, DesktopSettings.Load(DataFolder));
        // Loading must not write the defaults over a file it can't read, or the player's own text
        // would be lost.
        Assert.Equal(text, File.ReadAllText(path));
    }

    [Fact]
    public void Settings_are_read_in_any_case_and_an_empty_scrambling_key_is_the_usual_one()
    {
        // Upper-case names, the unknown entry "add" and the trailing comma must all be accepted,
        // so UnreadableLine stays null.
        File.WriteAllText(
            Path.Combine(DataFolder, DesktopSettings.FileName),
            """{ "PROFILENAME": "Ada", "scramblingKey": "", "services": { "ads": "unavailable", "add": 1 }, }"""
        );

        var settings = DesktopSettings.Load(DataFolder);

        Assert.Equal(("Ada", Availability.Unavailable), (settings.ProfileName, settings.Services.Ads));
        Assert.Equal((new AppSettings().ScramblingKey, null), (settings.ScramblingKey, settings.UnreadableLine));
    }

    [Fact]
    public async Task A_backup_that_is_replaced_is_kept_until_the_account_is_deleted()
    {
        var folder = Path.Combine(DataFolder, "cloud", "SaveData");
        await Services.Cloud.Put("SaveData/ada", [1]);
        await Services.Cloud.Put("SaveData/ada", [2]);

        Assert.Equal([2], await Services.Cloud.Get("SaveData/ada"));
        // Both versions lie in the folder, the replaced one and the current one. They are sorted
        // by content because the order in which files are listed isn't guaranteed.
        Assert.Equal(
            [
                [1],
                [2],
            ],
            Directory.GetFiles(folder).Select(File.ReadAllBytes).OrderBy(file => file[0])
        );

        await Services.Cloud.Delete("SaveData/ada");
        // Deleting what is already gone must not throw.
        await Services.Cloud.Delete("SaveData/ada");
        Assert.Empty(Directory.GetFiles(folder));
    }

    /// <summary>
    /// A relative setting such as "cloud" ends up below the data folder. The type is written out in
    /// full because DataFolder alone means the inherited path here.
    /// </summary>
    [Theory]
    [InlineData("~/Sync", true)]
    [InlineData("cloud", false)]
    public void A_tilde_leads_to_the_players_own_folder(string setting, bool isOwn) =>
        Assert.StartsWith(
            isOwn ? Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) : DataFolder,
            Vortelin.Platform.DataFolder.Resolve(DataFolder, setting)
        );

    [Fact]
    public void A_log_never_outgrows_twice_its_cap()
    {
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "capped"));
        var log = new CappedLog(Path.Combine(folder.FullName, "test.log"), maxBytes: 1000);
        for (var line = 0; line < 500; line++)
            log.Write("a line");
        // 500 lines of at least 6 characters make 3000 bytes or more, so old lines must have been
        // dropped. The lower bound shows that a full cap's worth of them survives, and the upper
        // one allows 100 bytes beyond twice the cap.
        Assert.InRange(folder.GetFiles().Sum(file => file.Length), 1000, 2100);
    }

    void IStoreListener.OnInitialized() { }

    /// <summary>
    /// No test here expects the store to fail on starting, so a failure ends the test with the
    /// store's own message.
    /// </summary>
    void IStoreListener.OnInitializeFailed(InitializationFailureReason reason, string message) => Assert.Fail(message);

    void IStoreListener.OnPurchaseCompleted(StorePurchase purchase) => delivered.Add(purchase);

    void IStoreListener.OnPurchaseFailed(PurchaseFailureDescription failure) => failures.Add(failure.Reason);

    void IStoreListener.OnPurchaseDeferred(string productId) { }

    /// <summary>
    /// Initializes every time, so it also works right after a restart. The purchase then waits for
    /// the player to agree or cancel.
    /// </summary>
    private void Buy()
    {
        Services.Store.Initialize([Product], this);
        Services.Store.Purchase(Product);
    }
}
