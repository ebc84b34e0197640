/*
 * Measures each enabled mount with a damage meter, grouped by the stars it is born with, lowest
 * first, and prints a table for each group. The plans share one level and evolution, so the
 * differences come from the mounts.
 */
namespace Vortelin.Playtest;

/// <summary>Compares the mounts by the damage that they do without pets to waves and to bosses.</summary>
internal sealed class MountsCommand : ICommand
{
    public string Usage => "mounts [--level N] [--evolution N]";
    public string Summary =>
        "Measures each mount's damage a second at one level, to the story's waves and to bosses, and sums up by rarity.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        // StartBattle waits for the game to boot, so the list of mounts is read only after that.
        session.StartBattle();
        foreach (
            var rarity in GameInformation
                .instance.mountInfos.Where(info => info.canEnable)
                .GroupBy(info => info.basicLevelEvolution)
                .OrderBy(group => group.Key)
        )
            Strengths.Print(
                $"born with {rarity.Key} stars",
                rarity.Select(info =>
                {
                    // The empty list asks for no pets at all. The meter is left to let the mount
                    // fire, unlike for pets.
                    var plan = new BattlePlan
                    {
                        Mount = info.mountType,
                        Pets = [],
                        Level = arguments.Number("level", 10),
                        Evolution = arguments.Number("evolution", 3),
                    };
                    return Strengths.Of($"{info.mountType}", new(session, plan));
                })
            );
    }
}
