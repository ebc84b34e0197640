/*
 * Plays the game at random once per seed and reports each run as null or a failure text, which
 * Trials prints and counts. The seed picks the save, the services, the date and the monkey's
 * moves, while --save and --services override the first two. An attempt keeps a fixed order: the
 * date is moved, the save or walkthrough prepared, the services set, and only then does the monkey
 * play, go home and quit.
 */
using Vortelin.Platform;

namespace Vortelin.Playtest;

/// <summary>Plays at random, from saves of every age and with the services on and off.</summary>
internal sealed class MonkeyCommand : ICommand
{
    private const string ServicesOffWord = "off";

    /// <summary>They are off as shipped, so half of the runs with services switch them on.</summary>
    private const string UnaskedAds = """{ "ad_show_frequency_v2": 1, "enable_banner_ads": 1 }""";

    public string Usage =>
        "monkey [--minutes N] [--seeds N] [--jobs N] [--save new|middle|late] [--services on|off] [--after WALKTHROUGH] "
        + "[--coverage] [--shots DIR]";

    public string Summary =>
        "Plays at random for so many minutes of game time. Unless they are given, each seed picks a save and services.";

    public void Run(Arguments arguments) =>
        new Trials(arguments, arguments.Number("seeds", 1), "seeds").Run(() => seed => Attempt(arguments, seed));

    private static string? Attempt(Arguments arguments, int seed)
    {
        // Six seeds in a row cover every pairing.
        var save = arguments.Text("save") ?? SampleSaves.Names[Math.Abs(seed - 1) % SampleSaves.Names.Length];
        // Seeds 1 to 6 give new/on, middle/off, late/on, new/off, middle/on and late/off.
        string services = arguments.Text("services") ?? (seed % 2 == 0 ? ServicesOffWord : "on");
        var run = $"Seed {seed}, {save} save, services {services}";

        using var session = new Session(arguments, seed);
        // The events on offer depend on the date.
        session.Clock.Move(TimeSpan.FromDays(new RandomSource(seed).Range(0, Session.LongestRotaDays)));
        // Made outside the try because the catch needs its tally and its last actions.
        var monkey = new Monkey(session, seed);
        try
        {
            if (arguments.Text("after") is { } preparation)
                new Walkthrough(session, arguments).Play(preparation);
            else
                SampleSaves.Write(session, save);
            // Comes after the preparation, which may run the game itself, so that the choice bears
            // on the monkey's play. Among odd seeds, 3 and 7 get the ads, 1 and 5 do not.
            if (services == ServicesOffWord)
                SwitchServicesOff(session);
            else if (seed % 4 == 3)
                File.WriteAllText(Path.Combine(session.Host.DataFolder, "remote-config.json"), UnaskedAds);
            monkey.Play(seconds: 60 * arguments.Number("minutes", 5));
            monkey.GoHome();
            session.QuitGame();
            Console.WriteLine($"{run}: survived {monkey.Tally}.");
            if (arguments.Has("coverage"))
                Console.WriteLine(CoverageOf(monkey));
            return null;
        }
        catch (PlaytestFailure failure)
        {
            // A picture needs a running game, and the failure may have come while it was closed.
            if (arguments.Text("shots") is { } folder && session.IsStarted)
                Screenshot.Save(Path.Combine(folder, $"monkey-{seed}.png"));
            return $"{run}: {monkey.Describe(failure)}";
        }
    }

    private static string CoverageOf(Monkey monkey)
    {
        // Places without a key can't be missed, so OfType drops the nulls.
        var missed = MenuPlace.All.Select(place => place.Key).OfType<string>().Except(monkey.Places);
        return $"  Been to: {string.Join(' ', monkey.Places)}\n  Missed: {string.Join(' ', missed)}";
    }

    /// <summary>Takes effect at the next start. Half of these runs have no network either.</summary>
    private static void SwitchServicesOff(Session session)
    {
        // Reflection reaches a newly added switch without a change here, as long as its property
        // can be set to an Availability.
        var switches = new ServiceSwitches();
        foreach (var service in typeof(ServiceSwitches).GetProperties())
            service.SetValue(switches, Availability.Unavailable);
        session.Settings = new DesktopSettings { Services = switches, DeviceIsOffline = session.Host.Seed % 4 == 0 };
        // A walkthrough may leave the game running. Closing it makes the monkey's first turn start
        // it again, now with these settings.
        if (session.IsStarted)
            session.QuitGame();
    }
}
