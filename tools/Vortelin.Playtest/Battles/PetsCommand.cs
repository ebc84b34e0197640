/*
 * Measures the chosen pets with a damage meter, grouped by rarity, lowest first, and prints a
 * table for each group. With a folder given, every chosen pet of a group is photographed before
 * that group is measured.
 */
namespace Vortelin.Playtest;

/// <summary>Compares the pets by the damage that they do on their own to waves and to bosses.</summary>
internal sealed class PetsCommand : ICommand
{
    public string Usage => "pets [--only NUMBER,NUMBER] [--shots DIR]";
    public string Summary =>
        "Measures each pet's damage a second at one level, to the story's waves and to bosses, and sums up by stars.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        session.StartBattle();
        // A number is an offset from Pet_00, so "3" means the value three after it. Without the
        // option the list is null, which lets every kind through below and makes the comparison of
        // counts false.
        var only = arguments
            .Text("only")
            ?.Split(',')
            .Select(number => IPetInfo.PetType.Pet_00 + int.Parse(number))
            .ToList();
        var kinds = PetRange.Kinds.Where(info => only?.Contains(info.petType) ?? true).ToList();
        if (kinds.Count < only?.Count)
            throw new PlaytestFailure("There is no pet of one of these numbers.");
        foreach (var rarity in kinds.GroupBy(info => info.rarityValue).OrderBy(group => group.Key))
        {
            if (arguments.Text("shots") is { } folder)
                TakePictures(session, rarity, folder);
            // Pets without basic damage are left out of the measurement, though they are still
            // photographed.
            var fighters = rarity.Where(info => info.mainStat.basicDamage > 0);
            Strengths.Print(
                $"{rarity.Key} stars",
                fighters.Select(info =>
                {
                    var plan = new BattlePlan
                    {
                        Pets = [info.petType],
                        Level = 10,
                        Evolution = 5,
                    };
                    // The silenced mount leaves the damage to the pet. The same switch makes the
                    // meter feign kills and taps, for pets that act only on those.
                    return Strengths.Of($"{info.petType}", new(session, plan) { SilencesMount = true });
                })
            );
        }
    }

    private static void TakePictures(Session session, IEnumerable<IPetInfo> kinds, string folder)
    {
        foreach (var info in kinds)
        {
            // Each pet gets a battle of its own, so nothing of the previous pet is in its picture.
            session.StartBattle(new() { Pets = [info.petType], Level = 1 });
            PetRange.Open();
            session.Wait(3.3f);
            Screenshot.Save(Path.Combine(folder, $"{info.petType}.png"));
        }
    }
}
