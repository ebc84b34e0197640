/*
 * Fills the caller's week lists in place, one after another. Fill pools the missions of the
 * configured plans by difficulty, then gives each week either its planned missions or a draw from
 * the pools, which FillWeek sorts and turns into mission details. The weeks of one call share the
 * pools, so earlier weeks narrow what later ones can get.
 */
namespace Vortelin.Game;

/// <summary>Chooses a season's weekly missions: the designer's own weeks in the first season, a draw afterwards.</summary>
internal static class WeeklyMissionDraw
{
    private const int EasyPerWeek = 1;
    private const int MediumPerWeek = 3;
    private const int HardPerWeek = 2;

    /// <summary>Two forms of one mission, for players below and from <see cref="VeteranLevel"/>.</summary>
    private const int NewcomerMissionId = 3028;
    private const int VeteranMissionId = 3027;
    private const int VeteranLevel = 13;

    private static List<WeeklyMissionInformation> Plans => GameInformation.instance.seasonMissionInfos;

    public static void Fill(List<List<WSWeeklyMissionDetail>> weeks, SeasonPassData season)
    {
        // ToList makes copies, so the draw can remove missions without emptying the configured
        // plans.
        var easy = Plans.SelectMany(plan => plan.easyMissionList).ToList();
        var medium = Plans.SelectMany(plan => plan.mediumMissionList).ToList();
        var hard = Plans.SelectMany(plan => plan.hardMissionList).ToList();
        for (var number = 1; number <= weeks.Count; number++)
        {
            var missions = season.GetID() > 1 ? DrawWeek() : PlannedWeek(number);
            FillWeek(weeks[number - 1], number, missions);
        }

        IEnumerable<MissionInfomation> DrawWeek()
        {
            // The three draws share this generator, so their order affects which missions a given
            // seed yields.
            var random = new SeededRandom(SeedOf(season.dateStart));
            return
            [
                .. Draw(easy, EasyPerWeek, random),
                .. Draw(medium, MediumPerWeek, random),
                .. Draw(hard, HardPerWeek, random),
            ];
        }
    }

    /// <summary>
    /// A start on day 2 of month 3 in 2025 gives 2 * 3 * 2025 = 12150 in the day mode; the fallback
    /// differs from call to call.
    /// </summary>
    private static int SeedOf(DateTime start) =>
        GameInformation.instance.seasonPassSeedingMode switch
        {
            SeasonPassSeedingMode.MultiplyByHHMMSS => start.Hour * start.Minute * start.Second,
            SeasonPassSeedingMode.MultiplyByDDMMYY => start.Day * start.Month * start.Year,
            _ => Rng.Range(0, int.MaxValue),
        };

    /// <summary>Takes missions out of the pool, so that none comes twice in a season; fewer if it runs dry.</summary>
    private static IEnumerable<MissionInfomation> Draw(List<MissionInfomation> pool, int count, SeededRandom random)
    {
        for (; count > 0 && pool.Count > 0; count--)
        {
            var index = random.Next(0, pool.Count);
            var mission = pool[index];
            pool.RemoveAt(index);
            yield return mission;
        }
    }

    /// <summary>
    /// A week without a plan gets no missions.
    /// </summary>
    private static IEnumerable<MissionInfomation> PlannedWeek(int number) =>
        Plans.Find(plan => plan.week == number) is { } plan ? plan.AllMissions.DistinctBy(mission => mission.id) : [];

    private static void FillWeek(List<WSWeeklyMissionDetail> week, int number, IEnumerable<MissionInfomation> missions)
    {
        week.Clear();
        week.AddRange(
            missions
                .OrderByDescending(mission => mission.GetTotalWorth((int)ItemInfo.ItemID.SeasonPoint))
                .Select(mission => new WSWeeklyMissionDetail(mission.id) { week = number })
        );

        // The level is read once, at filling, and the other form goes only if the preferred one is
        // present. A level 13 player whose week holds just 3028 therefore keeps it.
        var isVeteran = DataManager.Instance.playerData.level >= VeteranLevel;
        var (kept, dropped) = isVeteran ? (VeteranMissionId, NewcomerMissionId) : (NewcomerMissionId, VeteranMissionId);
        if (week.Exists(mission => mission.missionId == kept))
            week.RemoveAll(mission => mission.missionId == dropped);
    }
}
