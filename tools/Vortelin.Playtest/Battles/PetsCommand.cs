namespace Vortelin.Playtest;

/// <summary>Compares the pets by the damage that they do on a firing range.</summary>
internal sealed class PetsCommand : ICommand
{
    public string Usage => "pets [--only NUMBER,NUMBER] [--seconds N] [--shots DIR]";
    public string Summary =>
        "Measures each pet's damage a second on a firing range, at level 1, and sums up by rarity.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        session.StartBattle();
        var only = arguments
            .Text("only")
            ?.Split(',')
            .Select(number => IPetInfo.PetType.Pet_00 + int.Parse(number))
            .ToList();
        var kinds = PetRange.Kinds.Where(info => only?.Contains(info.petType) ?? true);
        foreach (var rarity in kinds.GroupBy(info => info.rarityValue).OrderBy(group => group.Key))
        {
            var results = rarity.Select(info => (info.petType, Damage: Measure(session, info, arguments))).ToList();
            results.Sort((first, second) => first.Damage.CompareTo(second.Damage));
            Console.WriteLine($"{rarity.Key} stars, median {results[results.Count / 2].Damage:0}:");
            Console.WriteLine("  " + string.Join(", ", results.Select(pet => $"{pet.petType} {pet.Damage:0}")));
        }
    }

    private static float Measure(Session session, IPetInfo info, Arguments arguments)
    {
        const float pictureTime = 3.3f;
        var seconds = arguments.Number("seconds", 30);
        session.StartBattle(new() { Pets = [info.petType], Level = 1 });
        var range = PetRange.Open();
        session.Wait(pictureTime);
        range.Damage = 0;
        if (arguments.Text("shots") is { } folder)
            Screenshot.Save(Path.Combine(folder, $"{info.petType}.png"));
        session.Wait(seconds);
        return range.Damage / seconds;
    }
}
