/*
 * Checks the draws from limited pet banners: how weights and pity decide the pet, which pity
 * counts survive a restart, and how a countdown behaves across a clock change. Banner builds a
 * seven-day banner that starts a chosen number of days from now, and Load hands it to the gacha
 * data and waits until it is listed. The draw tests skip Load and call the controller on a pool
 * directly.
 */
using System.Globalization;

namespace Vortelin.Tests;

public class GachaTests : GameTest
{
    /// <summary>The number of a five-star pet.</summary>
    private const int Featured = 21;

    private readonly GachaControllerV2 gacha = new();

    [Fact]
    public void Banner_draws_follow_their_weights_and_pity_forces_five_stars()
    {
        const int draws = 20000;
        var pool = gacha.CreatePoolGachaForTLDBBanner(Banner(startsInDays: 0).CreateBannerUIInfo());

        var pets = Enumerable.Range(0, draws).Select(_ => gacha.GachaLimitedDroneBoxBanner(pool, false).pet).ToList();

        Assert.Equal([3, 5], pool.Select(group => group.Star));
        // The drop rates of 80 and 20 make a five-star share of 0.2. Over 20000 draws its standard
        // deviation is about 0.003, so a tolerance of 0.01 leaves enough room for chance.
        Assert.Equal(0.2, pets.Count(pet => pet?.levelEvolution == 5) / (double)draws, 0.01);
        // The featured pet has weight 15 inside the five-star group, so its share of that group is
        // scaled by the group's own 0.2.
        var featuredShare = 0.2 * 15 / pool[1].listWeightInfo.Sum(pet => pet.Weight);
        Assert.Equal(featuredShare, pets.Count(pet => pet?.petType == IPetInfo.PetType.Pet_21) / (double)draws, 0.01);
        Assert.All(
            Enumerable.Range(0, 20),
            _ => Assert.Equal(5, gacha.GachaLimitedDroneBoxBanner(pool, true).pet?.levelEvolution)
        );
    }

    [Fact]
    public void The_lower_part_of_a_draw_goes_to_the_later_pet()
    {
        var group = new GachaControllerV2.GroupPetGacha
        {
            listWeightInfo =
            [
                new() { petID = IPetInfo.PetType.Pet_00, customWeight = 1 },
                new() { petID = IPetInfo.PetType.Pet_01, customWeight = 1 },
            ],
        };
        for (var seed = 0; seed < 10; seed++)
        {
            gacha.GachaInThisPool(group, out var reward, new SeededRandom(seed));
            // The same seed repeats the roll that the draw made. The weights add up to 2, so a
            // roll of up to 1 belongs to the second pet.
            var isLow = new SeededRandom(seed).Range(0f, 2f) <= 1;
            Assert.Equal(isLow ? IPetInfo.PetType.Pet_01 : IPetInfo.PetType.Pet_00, reward.pet?.petType);
        }
    }

    /// <summary>
    /// Given seven days, a banner begun yesterday still runs, one that begins tomorrow has not
    /// started, and one begun nine days ago ended two days ago.
    /// </summary>
    [Theory]
    [InlineData(-1, 12)]
    [InlineData(1, 0)]
    [InlineData(-9, 0)]
    public void Only_a_running_banner_keeps_its_pity_count_at_the_next_load(int startsInDays, int pity)
    {
        Load(Banner(startsInDays: -1));
        Assert.True(Data.GachaData.UpdatePlayerPityPointForBanner("spring", 12));

        RestartGame();
        Load(Banner(startsInDays));

        // A missing banner would give null and fail here, so the banner has to be listed even
        // where the expected count is 0.
        Assert.Equal(pity, Data.GachaData.GetBannerDataByID("spring")?.CurrentPityPoint);
        Assert.Equal(pity > 0, Data.GachaData.ResetPlayerPityPointForBanner("spring"));
    }

    /// <summary>
    /// At noon five of the seven days are over, which leaves 48 hours on the wall clock. The change
    /// in the coming night makes that 47 or 49 real hours.
    /// </summary>
    [Theory]
    [InlineData("2027-03-27", 47)]
    [InlineData("2027-10-30", 49)]
    public void The_time_left_of_a_banner_counts_the_hour_that_a_clock_change_takes_or_gives(string noon, int hours)
    {
        TestClock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Europe/Berlin");
        var now = DateTime.Parse($"{noon}T12:00:00", CultureInfo.InvariantCulture);
        TestClock.Set(TimeZoneInfo.ConvertTimeToUtc(now, TestClock.Zone));
        var banner = Banner(startsInDays: -5);
        Load(banner);

        Assert.Equal(hours, banner.CountDownTime.TotalHours, 0.1);
        // Leaves one hour, so the later step of 1.1 hours goes just past the end.
        TestClock.Move(TimeSpan.FromHours(hours - 1));
        Assert.Equal((1.0, true), (Math.Round(banner.CountDownTime.TotalHours, 1), banner.IsActive));
        TestClock.Move(TimeSpan.FromHours(1.1));
        Assert.False(banner.IsActive);
    }

    private static void Load(BannerData banner)
    {
        Data.GachaData.GachaDataInit([banner]);
        RunUntil(() => Data.GachaData.ListAllBanner.Contains(banner));
    }

    private static BannerData Banner(int startsInDays) =>
        new(
            new FirebaseBannerValue
            {
                bannerId = "spring",
                timeStart = EventTime.ToUtcText(Clock.LocalNow.AddDays(startsInDays)),
                expiredDays = 7,
                droprate3 = 80,
                droprate5 = 20,
                listDrones =
                [
                    new()
                    {
                        drone_id = Featured,
                        custom_weight = 15,
                        rarity = 1,
                    },
                ],
            }
        );
}
