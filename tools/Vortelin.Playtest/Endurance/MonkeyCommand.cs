using Vortelin.Platform;

namespace Vortelin.Playtest;

internal sealed class MonkeyCommand : ICommand
{
    private const string ServicesOffWord = "off";

    public string Usage =>
        "monkey [--minutes N] [--seeds N] [--save new|middle|late] [--services on|off] [--after WALKTHROUGH] "
        + "[--coverage] [--shots DIR]";

    public string Summary =>
        "Plays at random for so many minutes of game time. Unless they are given, each seed picks a save and services.";

    public void Run(Arguments arguments)
    {
        var seeds = Enumerable.Range(arguments.Number("seed", 1), arguments.Number("seeds", 1)).ToList();
        int failed = seeds.Count(seed => !Survives(arguments, seed));
        if (failed > 0)
            throw new PlaytestFailure($"{failed} of {seeds.Count} seeds went wrong.");
    }

    private static bool Survives(Arguments arguments, int seed)
    {
        // Six seeds in a row cover every pairing.
        string save = arguments.Text("save") ?? SampleSaves.Names[Math.Abs(seed - 1) % SampleSaves.Names.Length];
        string services = arguments.Text("services") ?? (seed % 2 == 0 ? ServicesOffWord : "on");
        string run = $"Seed {seed}, {save} save, services {services}";

        using var session = new Session(arguments, seed);
        // The events on offer depend on the date.
        session.Clock.Move(TimeSpan.FromDays(new RandomSource(seed).Range(0, Session.LongestRotaDays)));
        var monkey = new Monkey(session, seed);
        try
        {
            if (arguments.Text("after") is { } preparation)
                new Walkthrough(session, arguments).Play(preparation);
            else
                SampleSaves.Write(session, save);
            if (services == ServicesOffWord)
                SwitchServicesOff(session);
            monkey.Play(seconds: 60 * arguments.Number("minutes", 5));
            session.QuitGame();
            Console.WriteLine($"{run}: survived {monkey.Tally}.");
            if (arguments.Has("coverage"))
                Console.WriteLine(string.Join('\n', monkey.TappedControls.Order()));
            return true;
        }
        catch (PlaytestFailure failure)
        {
            Console.WriteLine($"{run}: {monkey.Describe(failure)}");
            if (arguments.Text("shots") is { } folder && session.IsStarted)
                Screenshot.Save(Path.Combine(folder, $"monkey-{seed}.png"));
            return false;
        }
    }

    /// <summary>Takes effect at the next start. Half of these runs have no network either.</summary>
    private static void SwitchServicesOff(Session session)
    {
        var switches = new ServiceSwitches();
        foreach (var service in typeof(ServiceSwitches).GetProperties())
            service.SetValue(switches, Availability.Unavailable);
        session.Settings = new DesktopSettings { Services = switches, DeviceIsOffline = session.Host.Seed % 4 == 0 };
        if (session.IsStarted)
            session.QuitGame();
    }
}
