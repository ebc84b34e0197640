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
        Assert.True(Generate(Starter) is { CanPopup: false } offer && offer.expireTime > Now);

        TestClock.Move(TimeSpan.FromDays(1));
        Assert.True(Generate(Starter)?.CanPopup);

        Data.isPayingUser = true;
        TestClock.Move(TimeSpan.FromDays(1));
        Assert.True(Generate(Starter)?.expireTime < Now);
    }

    [Fact]
    public void An_offer_with_nothing_left_to_buy_pops_up_no_more()
    {
        var offer = Generate(PlayGameOffer) ?? throw new InvalidOperationException();
        foreach (var item in offer.packs.ConvertAll(item => Info.specialOfferInfo.GetItem(item.packageId)))
        {
            Assert.Equal((false, true), (offer.IsBoughAll(), offer.CanPopup));
            offer.MarkBought(item?.PackageIdFull ?? "");
        }
        Assert.Equal((true, false), (offer.IsBoughAll(), offer.CanPopup));
    }

    [Fact]
    public void The_play_game_offer_pops_up_once_per_day()
    {
        Assert.True(Generate(PlayGameOffer)?.CanPopup);
        Data.todayGamePlayCount = 99;
        Assert.False(Generate(PlayGameOffer)?.CanPopup);

        TestClock.Move(TimeSpan.FromDays(1));
        Assert.True(Generate(PlayGameOffer)?.CanPopup);
    }

    [Fact]
    public void An_hours_offer_outlasts_midnight_and_then_gives_way_to_the_new_days()
    {
        TestClock.Move(Now.Date.AddDays(1) - Now - TimeSpan.FromMinutes(20));
        var offer = Generate(PlayGameOffer);

        Wait(minutes: 50);
        Assert.Same(offer, Generate(PlayGameOffer));
        Assert.Equal((true, false), (offer?.IsRunning, offer?.CanPopup));

        Wait(minutes: 20);
        Assert.NotSame(offer, Generate(PlayGameOffer));
        Assert.True(Generate(PlayGameOffer)?.IsRunning);
    }

    [Fact]
    public void Daily_and_weekly_offers_lead_with_a_free_item_and_are_renewed_on_their_own_days()
    {
        var (daily, weekly) = (Generate(DailyOffer), Generate(WeeklyOffer));
        Assert.NotNull(daily);
        Assert.Contains("free", daily.packs[0].packageId);
        Assert.Equal(4, daily.packs.DistinctBy(item => item.packageId).Count(item => item.rewards?.Count > 0));

        TestClock.Move(TimeSpan.FromDays(4));
        Assert.Equal(DayOfWeek.Sunday, Now.DayOfWeek);
        Assert.NotSame(daily, Generate(DailyOffer));
        Assert.Same(weekly, Generate(WeeklyOffer));

        TestClock.Move(TimeSpan.FromDays(1));
        Assert.Equal(Now.Date.AddDays(7), Generate(WeeklyOffer)?.expireTime);
        Assert.Equal(3, Data.specialOfferPackData.specialOffers.Count);
    }

    [Fact]
    public void A_clock_that_was_behind_for_a_while_costs_no_daily_or_weekly_offer()
    {
        TestClock.ComputerStart = "first";
        TestClock.Move(Now.Date.AddDays(8 - (int)Now.DayOfWeek).AddHours(1) - Now);
        var (daily, weekly) = (Generate(DailyOffer), Generate(WeeklyOffer));

        TestClock.Set(TestClock.UtcNow.AddHours(-4));
        Data.CheckAndFixDateTimeBug();
        TestClock.Set(TestClock.UtcNow.AddHours(4));
        Data.CheckAndFixDateTimeBug();

        Assert.Same(daily, Generate(DailyOffer));
        Assert.Same(weekly, Generate(WeeklyOffer));
        Assert.Equal((Now.Date.AddDays(1), Now.Date.AddDays(7)), (daily?.expireTime, weekly?.expireTime));
    }

    /// <summary>The clock can be set while the game runs, or while it is closed.</summary>
    [Theory]
    [InlineData(Starter, false)]
    [InlineData(Starter, true)]
    [InlineData(PlayGameOffer, false)]
    [InlineData(PlayGameOffer, true)]
    public void An_hours_offer_lasts_an_hour_though_the_clock_is_set_back_and_put_right(
        SpecialOfferPackType type,
        bool isClosed
    )
    {
        Data.loginCount = 3;
        Generate(type)?.MarkBought("x");
        Wait(minutes: 10);
        SetClock(hours: -4, isClosed);
        Assert.Equal(50, MinutesLeft(type), tolerance: 1);
        Wait(minutes: 10);
        SetClock(hours: 4, isClosed);
        Assert.Equal(40, MinutesLeft(type), tolerance: 1);
        Assert.True(Generate(type)?.HasBought("x"));

        Wait(minutes: 45);
        Assert.False(Generate(type)?.IsRunning);
        SetClock(hours: -4, isClosed);
        Assert.False(Generate(type)?.IsRunning);
    }

    [Theory]
    [InlineData(Starter, false)]
    [InlineData(PlayGameOffer, false)]
    [InlineData(PlayGameOffer, true)]
    public void An_hours_offer_goes_on_when_a_clock_that_was_behind_from_the_start_is_put_right(
        SpecialOfferPackType type,
        bool isClosed
    )
    {
        TestClock.ComputerStart = "first";
        Data.loginCount = 3;
        Generate(type);
        RestartGame(TimeSpan.FromHours(20));
        Assert.True(Generate(type)?.CanPopup);

        Wait(minutes: 20);
        SetClock(hours: 4, isClosed);
        Assert.Equal(40, MinutesLeft(type), tolerance: 1);

        // A wait is none of the clock's doing.
        Wait(minutes: 45);
        Assert.False(Generate(type)?.IsRunning);
    }

    [Fact]
    public void Offers_from_the_future_are_moved_back_at_load()
    {
        Generate(DailyOffer);

        RestartGame(TimeSpan.FromDays(-14));

        Assert.Equal(new DateTime(2027, 2, 25), Generate(DailyOffer)?.expireTime);
        Assert.Equal(new DateTime(2027, 3, 1), Generate(WeeklyOffer)?.expireTime);
    }

    private void Wait(int minutes)
    {
        TestClock.Move(TimeSpan.FromMinutes(minutes));
        Data.CheckAndFixDateTimeBug();
    }

    private void SetClock(int hours, bool isClosed)
    {
        if (isClosed)
            QuitGame();
        TestClock.Set(TestClock.UtcNow.AddHours(hours));
        if (isClosed)
            StartGame();
        Data.CheckAndFixDateTimeBug();
    }

    private static double MinutesLeft(SpecialOfferPackType type) =>
        Generate(type) is { } offer ? (offer.expireTime - Now).TotalMinutes : 0;

    private static WSSpecialOfferPack? Generate(SpecialOfferPackType type)
    {
        Data.specialOfferPackData.GenerateSpecialOffer();
        return Data.specialOfferPackData.specialOffers.Find(offer => offer.type == type);
    }
}
