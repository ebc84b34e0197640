namespace Vortelin.Tests;

public class OddRemoteValueTests
{
    [Fact]
    public void A_null_in_the_calendar_of_seasons_is_passed_over()
    {
        var calendar = new MiniFortuneTreeSO();

        calendar.MergeWithRemote("[null]");

        Assert.Empty(calendar.DictSeasonConfig);
    }

    [Fact]
    public void A_banner_that_outlasts_the_calendar_ends_with_it()
    {
        var banner = JsonFieldOnlyMapper.ToObject<BannerData>($$"""{"_expiredDays":{{int.MaxValue}}}""");

        Assert.Equal(DateTime.MaxValue.Date, banner.ExpiredTime);
    }
}
