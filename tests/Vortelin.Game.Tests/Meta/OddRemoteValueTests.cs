/*
 * Feeds JSON with null entries or an absurd number to the readers of remote values and checks that
 * the bad part is dropped or capped instead of failing the whole value.
 */
namespace Vortelin.Tests;

public class OddRemoteValueTests
{
    [Theory]
    [InlineData("[null]")]
    [InlineData("""[{"Season":1,"timeStart":"2027-03-01T00:00:00Z","timeEnd":null}]""")]
    public void A_null_in_the_calendar_of_seasons_is_passed_over(string json)
    {
        var calendar = new MiniFortuneTreeSO();

        calendar.MergeWithRemote(json);

        Assert.Empty(calendar.DictSeasonConfig);
    }

    [Fact]
    public void A_null_in_a_list_of_a_remote_value_is_dropped()
    {
        var banner = ServiceJson.Read<FirebaseBannerValue>("""{"listDrones":[null,{"drone_id":91}]}""");

        Assert.Equal([91], banner.listDrones.Select(drone => drone.drone_id));
    }

    [Fact]
    public void A_banner_that_outlasts_the_calendar_ends_with_it()
    {
        // Adding int.MaxValue days to a present date would pass the end of DateTime, so the expiry
        // is expected to stop at its last date.
        var banner = JsonFieldOnlyMapper.ToObject<BannerData>($$"""{"_expiredDays":{{int.MaxValue}}}""");

        Assert.Equal(DateTime.MaxValue.Date, banner.ExpiredTime);
    }
}
