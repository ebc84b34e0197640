namespace Vortelin.Playtest;

/// <summary>
/// A player who comes back every morning and evening, and never cheats, pays or watches a video. It reads the save to
/// decide what to do, but does everything through the pointer and the back key.
/// </summary>
internal sealed partial class Career(Session session)
{
    public const int UsualMinutesADay = 30;

    private const int SittingsADay = 2;
    private const int FirstWeek = 7;

    /// <summary>More days than this without a new map are a wall.</summary>
    private const int LongestStandstill = 3;

    /// <summary>The seconds by which a last battle and its aftermath may prolong a sitting.</summary>
    private const float LongestOvertime = 900;

    private static readonly TimeSpan FirstSitting = TimeSpan.FromHours(9);
    private static readonly TimeSpan BetweenSittings = TimeSpan.FromHours(12);

    public int MinutesADay { get; init; } = UsualMinutesADay;

    public Func<Bot> NewBot { get; init; } = () => Bot.Regular;

    public bool ListsBattles { get; init; }

    public static bool IsStoryOver => Story.currentMap >= MapCount;

    private static DataManager Data => DataManager.Instance;

    private static PlayerData Player => Data.playerData;

    /// <summary>Plays the story, and at least a week, unless the days run out. Fails on a wall or an early limit.</summary>
    public void Play(int days)
    {
        var morning = Clock.LocalNow.Date.AddDays(1) + FirstSitting;
        StayAwayUntil(morning);
        session.Tap("Skip");
        session.PlayTutorial();

        var lastDayOfProgress = 0;
        for (var day = 1; day <= days && (day <= FirstWeek || !IsStoryOver); day++)
        {
            var mapsBefore = Story.currentMap;
            (battles, defeats) = (0, 0);
            for (var sitting = 0; sitting < SittingsADay; sitting++)
                Sit(morning.AddDays(day - 1) + sitting * BetweenSittings);
            Console.WriteLine($"day {day, 2}: {Standing()}");

            if (Story.currentMap > mapsBefore || IsStoryOver)
                lastDayOfProgress = day;
            if (day - lastDayOfProgress > LongestStandstill)
                throw session.Failure($"Map {Story.currentMap} has been a wall since day {lastDayOfProgress}.");
            if (day <= FirstWeek && WhatIsMaxed() is { } maxed)
                throw session.Failure($"{maxed} is at its limit on day {day}.");
        }
    }

    private static string? WhatIsMaxed() =>
        MountData.IsMaxLevel(Mount.level) ? "The mount's level"
        : Mount.IsMaxLevelEvolution() ? "The mount's evolution"
        : Team.Any(pet => pet.levelEvolution >= PetData.levelEvolutionMax) ? "A pet's evolution"
        : null;

    private string Standing() =>
        $"{Story.currentMap, 2} maps, {Story.GetTotalStars(), 3} stars, level {Player.level, 2}, "
        + $"{Player.gold, 6} gold, {Player.diamond, 4} diamonds, damage {Mount.currentAtkPower, 4:0} "
        + $"(mount {Mount.level}/{Mount.levelEvolution}*, {Mount.soulStone} stones; "
        + $"pets {string.Join(' ', Team.Select(pet => $"{pet.level}/{pet.levelEvolution}*"))}), "
        + $"{defeats} of {battles} battles lost";

    private void Sit(DateTime start)
    {
        StayAwayUntil(start);
        var end = Time.RealNow + 60.0 * MinutesADay / SittingsADay;
        session.Stepping += FailOnOvertime;
        GoHome();
        ClaimWhatIsOffered();
        SpendDiamonds();
        SummonMount();
        UpgradeWeapon();
        if (start.TimeOfDay != FirstSitting)
            FlyEndless();
        while (Time.RealNow < end)
        {
            GrowMount();
            GrowPets();
            WearBestGear();
            AdvanceStory();
            TendNest();
        }
        session.Stepping -= FailOnOvertime;

        void FailOnOvertime()
        {
            if (Time.RealNow > end + LongestOvertime)
                throw session.Failure("The player is going round in circles.");
        }
    }

    private void StayAwayUntil(DateTime localTime)
    {
        if (localTime <= Clock.LocalNow)
            return;
        GameLoop.SetPaused(true);
        session.Clock.Move(localTime - Clock.LocalNow);
        GameLoop.SetPaused(false);
        session.Wait(Glance);
    }
}
