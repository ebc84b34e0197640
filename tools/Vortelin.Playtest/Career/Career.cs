namespace Vortelin.Playtest;

/// <summary>
/// A player who comes back every morning and evening, and never cheats or pays. It reads the save to
/// decide what to do, but does everything through the pointer and the back key.
/// </summary>
internal sealed partial class Career(Session session)
{
    public const int UsualMinutesADay = 40;

    private const int SittingsADay = 2;
    private const int FirstWeek = 7;

    /// <summary>More days than this without a new map are a wall.</summary>
    private const int LongestStandstill = 3;

    /// <summary>The seconds by which a last battle and its aftermath may prolong a sitting.</summary>
    private const float LongestOvertime = 900;

    private static readonly TimeSpan FirstSitting = TimeSpan.FromHours(9);
    private static readonly TimeSpan BetweenSittings = TimeSpan.FromHours(12);

    private readonly Ledger ledger = new();
    private int daysWithoutANewMap;

    /// <summary>The seconds by which the last battles prolonged the sittings so far; the next sitting makes up for them.</summary>
    private double overtime;

    public int MinutesADay { get; init; } = UsualMinutesADay;

    /// <summary>Makes a battle's player from a seed.</summary>
    public Func<int, Bot> NewBot { get; init; } = Bot.Regular;

    /// <summary>A keen player also watches every video, and goes to the raid and the tower.</summary>
    public bool IsKeen { get; init; } = true;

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
        session.AcceptOffer = AcceptOffer;
        session.Stepping += ledger.Update;

        for (var day = 1; day <= days && (day <= FirstWeek || !IsStoryOver); day++)
        {
            var mapsBefore = Story.currentMap;
            (battles, defeats, endlessRuns) = (0, 0, 0);
            for (var sitting = 0; sitting < SittingsADay; sitting++)
                Sit(morning.AddDays(day - 1) + sitting * BetweenSittings);
            Console.WriteLine($"day {day, 2}: {Standing()}");

            daysWithoutANewMap = Story.currentMap > mapsBefore || IsStoryOver ? 0 : daysWithoutANewMap + 1;
            if (daysWithoutANewMap > LongestStandstill)
                throw session.Failure($"Map {Story.currentMap} has been a wall since day {day - daysWithoutANewMap}.");
            if (day <= FirstWeek && WhatIsMaxed() is { } maxed)
                throw session.Failure($"{maxed} is at its limit on day {day}.");
        }
        session.AcceptOffer = null;
        session.Stepping -= ledger.Update;
        Console.WriteLine(ledger);
    }

    private static string? WhatIsMaxed() =>
        MountData.IsMaxLevel(Mount.level) ? "The mount's level"
        : Mount.IsMaxLevelEvolution() ? "The mount's evolution"
        : Team.Any(pet => pet.levelEvolution >= PetData.levelEvolutionMax) ? "A pet's evolution"
        : Mount.activeSkills.Exists(skill => skill.IsMaxLevel()) ? "The mount's special skill"
        : PassiveSkills.Any(skill => skill.IsMaxLevel()) ? "A passive skill"
        : Gear.Any(piece => piece.IsLevelMax()) ? "A piece of equipment"
        : null;

    private static IEnumerable<PassiveSkillDetail> PassiveSkills =>
        Team.SelectMany(pet => pet.passiveSkills).Concat(Mount.passiveSkills);

    private string Standing() =>
        $"{Story.currentMap, 2} maps, {Story.GetTotalStars(), 3} stars, level {Player.level, 2}, "
        + $"{Player.gold, 6} gold, {Player.diamond, 4} diamonds, power {TeamPower.OfPlayer(), 6:0} "
        + $"(mount {Mount.level}/{Mount.levelEvolution}*, {Mount.soulStone} stones; "
        + $"pets {string.Join(' ', Team.Select(pet => $"{pet.level}/{pet.levelEvolution}*"))}; "
        + $"gear {string.Join(' ', WornGear.Select(piece => $"+{piece.level}"))}; "
        + $"best skill {PassiveSkills.Max(skill => skill.level)}), "
        + $"{defeats} of {battles} battles lost";

    private void Sit(DateTime start)
    {
        StayAwayUntil(start);
        var end = Time.RealNow + 60.0 * MinutesADay / SittingsADay - overtime;
        session.Stepping += FailOnOvertime;
        ledger.Book("mail and prizes", GoHome);
        ClaimWhatIsOffered();
        if (start.TimeOfDay == FirstSitting)
            ledger.Book("shop", CollectInShop);
        ledger.Book("upgrades", SpendSavings);
        while (Time.RealNow < end)
        {
            ledger.Book("upgrades", GrowMount, GrowPets, WearBestGear);
            if (!TryArena())
                ledger.Book(StoryPursuit, AdvanceStory);
            ledger.Book("nest", TendNest);
            if (Data.missionData.currentStarterMissions.Exists(it => it.IsCompleted() && !it.isClaimedReward))
                ledger.Book(MissionsPursuit, ClaimMissions);
        }
        overtime = Time.RealNow - end;
        session.Stepping -= FailOnOvertime;

        void FailOnOvertime()
        {
            if (Time.RealNow > end + LongestOvertime)
                throw session.Failure("The player is going round in circles.");
        }
    }

    private void SpendSavings()
    {
        OpenHeldChests();
        SpendDiamonds();
        SummonMount();
        SummonPets();
        EvolveSparePet();
        UpgradeMountSkill();
        UpgradePetSkills();
        UpgradeGear();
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
