/*
 * Follows special offers through the days: when they appear, pop up, expire and are replaced.
 * Generate both acts and reads, as it runs the generator and then looks in the saved list, so
 * calling it twice shows what a second run keeps or changes. The tests move the clock between
 * calls.
 */
using static Vortelin.Game.SpecialOfferPackType;

namespace Vortelin.Tests;

public class SpecialOfferTests : GameTest
{
    [Fact]
    public void The_starter_offer_comes_at_the_third_login_and_daily_after_that_until_the_player_pays()
    {
        Data.loginCount = 2;
        Assert.Null(Generate(Starter));

        Data.loginCount = 3;
        Assert.True(Generate(Starter) is { CanPopup: true, packs.Count: 4 });
        // A second run on the same day keeps the offer alive but no longer lets it pop up.
        Assert.True(Generate(Starter) is { CanPopup: false } offer && offer.expireTime > Now);

        TestClock.Move(TimeSpan.FromDays(1));
        Assert.True(Generate(Starter)?.CanPopup);

        Data.isPayingUser = true;
        TestClock.Move(TimeSpan.FromDays(1));
        // The offer must still be listed, only expired: a null here would make the comparison
        // false.
        Assert.True(Generate(Starter)?.expireTime < Now);
    }

    [Fact]
    public void An_offer_with_nothing_left_to_buy_pops_up_no_more()
    {
        var offer = Generate(PlayGameOffer) ?? throw new InvalidOperationException();
        foreach (var item in offer.packs.ConvertAll(item => Info.specialOfferInfo.GetItem(item.packageId)))
        {
            // Checked before each purchase, so an offer with one item left still pops up.
            Assert.Equal((false, true), (offer.IsBoughAll(), offer.CanPopup));
            offer.MarkBought(item?.PackageIdFull ?? "");
        }
        Assert.Equal((true, false), (offer.IsBoughAll(), offer.CanPopup));
    }

    [Fact]
    public void Each_day_brings_a_new_play_game_offer_that_pops_up_once()
    {
        // Goes to 23:40 of the current day; the later half hour then ends at 00:10 of the next.
        TestClock.Move(Now.Date.AddDays(1) - Now - TimeSpan.FromMinutes(20));
        Assert.True(Generate(PlayGameOffer)?.CanPopup);
        Data.todayGamePlayCount = 99;
        Assert.False(Generate(PlayGameOffer)?.CanPopup);

        TestClock.Move(TimeSpan.FromMinutes(30));
        Assert.True(Generate(PlayGameOffer)?.CanPopup);
    }

    [Fact]
    public void Daily_and_weekly_offers_lead_with_a_free_item_and_are_renewed_on_their_own_days()
    {
        var (daily, weekly) = (Generate(DailyOffer), Generate(WeeklyOffer));
        Assert.NotNull(daily);
        Assert.Contains("free", daily.packs[0].packageId);
        Assert.Equal(4, daily.packs.DistinctBy(item => item.packageId).Count(item => item.rewards?.Count > 0));

        TestClock.Move(TimeSpan.FromDays(4));
        // Guards the steps around it: Sunday still belongs to the old week, and one more day
        // reaches Monday.
        Assert.Equal(DayOfWeek.Sunday, Now.DayOfWeek);
        Assert.NotSame(daily, Generate(DailyOffer));
        Assert.Same(weekly, Generate(WeeklyOffer));

        TestClock.Move(TimeSpan.FromDays(1));
        Assert.Equal(Now.Date.AddDays(7), Generate(WeeklyOffer)?.expireTime);
        Assert.Equal(3, Data.specialOfferPackData.specialOffers.Count);
    }

    [Fact]
    public void Offers_from_the_future_are_moved_back_at_load()
    {
        Generate(DailyOffer);

        RestartGame(TimeSpan.FromDays(-14));

        // The clock now stands on a Wednesday, so the daily offer ends at the next midnight and
        // the weekly one on the coming Monday.
        Assert.Equal(new DateTime(2027, 2, 25), Generate(DailyOffer)?.expireTime);
        Assert.Equal(new DateTime(2027, 3, 1), Generate(WeeklyOffer)?.expireTime);
    }

    private static WSSpecialOfferPack? Generate(SpecialOfferPackType type)
    {
        Data.specialOfferPackData.GenerateSpecialOffer();
        return Data.specialOfferPackData.specialOffers.Find(offer => offer.type == type);
    }
}
