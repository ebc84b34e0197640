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
        var dialog = Buy();
        Assert.Contains("no money is taken", dialog.textMessage.Text);
        dialog.OnButtonYesClicked();

        RestartGame();
        Services.Store.Initialize([Product], this);
        Assert.Equal([delivered[0], delivered[0]], delivered);

        Services.Store.Confirm(delivered[0]);
        RestartGame();
        Services.Store.Initialize([Product], this);
        Assert.Equal(2, delivered.Count);
    }

    [Fact]
    public void A_purchase_can_be_cancelled_declined_or_unknown()
    {
        Buy().OnButtonNoClicked();
        Settings = new() { DeclinePurchases = true };
        RestartGame();
        Buy().OnButtonYesClicked();
        Services.Store.Purchase("unknown");

        Assert.Empty(delivered);
        Assert.Equal(
            [
                PurchaseFailureReason.UserCancelled,
                PurchaseFailureReason.PaymentDeclined,
                PurchaseFailureReason.ProductUnavailable,
            ],
            failures
        );
    }

    [Theory]
    [InlineData("{ broken")]
    [InlineData("null")]
    [InlineData("""{ "profileName": null }""")]
    public void Unusable_settings_give_way_to_the_defaults_and_are_left_as_they_are(string text)
    {
        var path = Path.Combine(DataFolder, DesktopSettings.FileName);
        File.WriteAllText(path, text);
        Assert.Equal(new DesktopSettings().ProfileName, DesktopSettings.Load(DataFolder).ProfileName);
        Assert.Equal(text, File.ReadAllText(path));
    }

    [Fact]
    public void A_log_never_outgrows_twice_its_cap()
    {
        var folder = Directory.CreateDirectory(Path.Combine(DataFolder, "capped"));
        var log = new CappedLog(Path.Combine(folder.FullName, "test.log"), maxBytes: 1000);
        for (var line = 0; line < 500; line++)
            log.Write("a line");
        Assert.InRange(folder.GetFiles().Sum(file => file.Length), 1000, 2100);
    }

    void IStoreListener.OnInitialized() { }

    void IStoreListener.OnInitializeFailed(InitializationFailureReason reason, string message) => Assert.Fail(message);

    void IStoreListener.OnPurchaseCompleted(StorePurchase purchase) => delivered.Add(purchase);

    void IStoreListener.OnPurchaseFailed(PurchaseFailureDescription failure) => failures.Add(failure.Reason);

    void IStoreListener.OnPurchaseDeferred(string productId) { }

    private PopupDialogController Buy()
    {
        Services.Store.Initialize([Product], this);
        Services.Store.Purchase(Product);
        return Assert.IsType<PopupDialogController>(TopPopup);
    }
}
