/*
 * Checks the frame section of the shop against the catalogue and the player's saved frames. A test
 * sets gold, service answers or catalogue entries, opens the shop and works through the rows,
 * which are looked up anew at each use. A hire is complete when the row's select button appears,
 * so tests wait for that before they read balances or tap again.
 */
namespace Vortelin.Tests;

public sealed class FrameShopTests : ShopTabTest
{
    private static FrameInfo Catalogue => GameInformation.instance.frameInfo;
    private static List<ShopFrameRowController> Rows => Scenes.FindAll<ShopFrameRowController>();

    [Fact]
    public void A_new_player_hires_a_first_frame_and_wears_it_until_the_hire_ends()
    {
        OpenShop();
        Assert.Equal(Catalogue.frames.Count, Rows.Count);
        var row = Rows[0];
        // Exactly the price, so that the hire must leave zero.
        Player.gold = row.info.hirePrice.price;

        ScrollAndTap(row.btnHire);
        RunUntil(() => row.btnSelect.Node.ActiveSelf);
        Assert.Equal((0, row.info.id), (Player.gold, Data.frameData.selectedFrame));

        RunSeconds(0.5f);
        // The hired frame is already worn, so the first tap takes it off and the second puts it on
        // again.
        foreach (var worn in new[] { FrameId.None, row.info.id })
        {
            Finger.Tap(row.btnSelect.Node);
            RunSeconds(0.5f);
            Assert.Equal(worn, Data.frameData.selectedFrame);
        }

        // One second of hire is left, and the three that follow let it run out on the open screen.
        Data.frameData.frames.Single().timeLeft = 1;
        RunSeconds(3);
        Assert.Equal((FrameId.None, true), (Data.frameData.selectedFrame, row.btnHire.Node.ActiveSelf));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"gold":0,"diamond":0}""")]
    [InlineData("""{"gold":2000000000,"diamond":-5}""")]
    public void A_service_can_neither_take_more_than_the_price_nor_give(string balances)
    {
        // The doubled dollar sign makes only double braces a placeholder; the single ones belong
        // to the JSON. The first case therefore answers with an empty data object.
        AdjustServices = services => services with { Http = new FixedService($$"""{"s":200,"data":{{balances}}}""") };
        StartGame();
        OpenShop();
        var row = Rows[0];
        (Player.gold, Player.diamond) = (50_000, 5700);

        ScrollAndTap(row.btnHire);
        RunUntil(() => row.btnSelect.Node.ActiveSelf);

        // Whatever balances the answer names, gold may fall by the price at most and may not rise.
        Assert.InRange(Player.gold, 50_000 - row.info.hirePrice.price, 50_000);
        Assert.Equal(5700, Player.diamond);
    }

    [Fact]
    public void A_frame_off_sale_is_listed_only_for_its_holder()
    {
        var (held, gone) = (Catalogue.frames[0], Catalogue.frames[1]);
        // Both frames go off sale before the shop opens, since the rows are made from the
        // catalogue.
        held.enabled = gone.enabled = false;
        Data.frameData.frames.Add(
            new()
            {
                id = held.id,
                availableState = FrameAvailableState.Hired,
                timeLeft = 999,
            }
        );

        OpenShop();

        // Single also proves that the held frame is listed exactly once, only without its buy
        // button.
        Assert.False(Rows.Single(row => row.info == held).btnBuy.Node.ActiveSelf);
        Assert.DoesNotContain(Rows, row => row.info == gone);
    }
}
