using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public sealed class ShopOperationTests : ServiceTest
{
    [Fact]
    public void Refreshes_are_free_then_by_video_then_paid_and_only_paid_ones_are_reported()
    {
        SetRemoteValues("""{ "freeDailyRefreshTurn": "1", "limitRefreshDailyShop": "1" }""");
        var shop = Data.shopData.dailyShopV2;
        shop.refreshTimeLeft = -1;
        Player.diamond = 1000;
        var outcomes = new List<(bool Ok, int Price, bool IsRestocked)>();
        void Refresh(bool byPerk = false)
        {
            var items = shop.items;
            Service.RefreshDailyShop(
                (ok, _, reply) => outcomes.Add((ok, 1000 - reply.diamond, shop.items != items)),
                byPerk
            );
        }

        for (var i = 0; i < 4; i++)
            Refresh();
        Refresh(byPerk: true);

        Assert.Equal(
            [
                (true, 0, true),
                (true, 0, true),
                (true, shop.refreshPrice.price, true),
                (false, 0, false),
                (true, 0, true),
            ],
            outcomes
        );
        Assert.Equal((1000, 1), (Player.diamond, CountLogged("spend_diamond source=daily_refresh")));
    }

    [Theory]
    [InlineData(3, 10)]
    [InlineData(1, 30)]
    [InlineData(0, 30)]
    public void A_row_answers_its_next_pack_and_credits_nothing(int packsLeft, int quantity)
    {
        Data.shopData.dailyShopV2.items =
        [
            new()
            {
                maxPacks = 3,
                numberOfPacks = packsLeft,
                listItems = [new(gold, 10), new(gold, 20), new(gold, 30)],
            },
        ];
        var goldBefore = Player.gold;

        var reply = Ask<WSBuyDailyShopResponse>(done => Service.BuyDailyShop(0, done));

        Assert.Equal((quantity, goldBefore), (reply.item.QuantityOf(gold), Player.gold));
    }

    [Fact]
    public void An_offers_contents_come_by_mail_but_for_what_is_credited_at_once()
    {
        Info.specialOfferInfo.specialOfferItems.Add(
            new() { packageId = "offer", rewards = [new(gold, 700), new(diamond, 25), new(SoulStone_Brivel_01, 5)] }
        );
        Data.mailBoxData.listMails.Clear();

        Ask<WSBaseDataResponse>(done => Service.BuyDiamondFromApple("offer", done));

        Assert.Equal([SoulStone_Brivel_01], Data.mailBoxData.listMails.Select(mail => mail.reward?.AsItem?.infoId));
    }

    [Fact]
    public void A_pack_of_the_road_counts_for_the_vip_levels()
    {
        RemoteEvents.InitEventData();
        var road = Data.metaEvent_RoadGift ?? throw new InvalidOperationException();
        var pack = road.PackInfo?.levels.First(level => !string.IsNullOrEmpty(level.IAPPackId)) ?? new();
        pack.rewardText = "6:100000";
        Data.mailBoxData.listMails.Clear();

        Ask<WSBaseDataResponse>(done => Service.BuyDiamondFromApple(pack.IAPPackId, done));

        Assert.Contains(Data.mailBoxData.listMails, mail => mail.kind == MailDetail.MailType.Vip);
    }

    [Fact]
    public void A_weekly_pack_is_mailed_day_by_day()
    {
        Info.cashShopInfo.weeklyPacks.Add(
            new()
            {
                packageId = "week",
                duration = 604_800,
                rewards = [new(diamond, 25)],
            }
        );
        Data.mailBoxData.listMails.Clear();

        Ask<WSBaseDataResponse>(done => Service.BuyDiamondFromApple("week", done));

        Assert.Equal(
            Enumerable.Repeat(25, 7),
            Data.mailBoxData.listMails.Select(mail => mail.reward?.QuantityOf(diamond) ?? 0)
        );
        Assert.Contains(Data.cashShopData.specialPacks, pack => pack is { packageId: "week", durationInDays: 7 });
    }
}
