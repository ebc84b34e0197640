/*
 * Starts the game once, builds a battle plan from the command line and plays it on each map of a
 * range within one session. For each map the battle is opened, then handed to a person or to the
 * bot, and the result and figures are printed afterwards. While the bot plays, a local function is
 * called before every frame; it feeds the figures, saves the screenshots and enforces the time
 * limit. A story or tower battle that an invulnerable bot doesn't win ends the whole run with a
 * failure.
 */
using System.Globalization;
using static Vortelin.Game.GameSetting;

namespace Vortelin.Playtest;

/// <summary>Has the bot, or a person, fly battles of any mode with any team.</summary>
internal sealed class BattleCommand : ICommand
{
    public string Usage =>
        "battle [--mode M] [--map N[-N]] [--variant N] [--mount KIND] [--pets KIND,KIND] [--level N] [--evolution N] "
        + "[--invulnerable] [--novice | --regular | --still [--at X,Y]] [--window [--by-hand]] [--minutes N] [--shots DIR [--every SECONDS] [--width N [--height N]]]";

    public string Summary => "Lets the bot play battles to their end, with a team fit for the map (counted from 0).";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        BattlePlan.SkipMenu();
        // "3-7" becomes [3, 7] and plays five maps; "5" becomes [5], whose first and last entries
        // are the same, so one map is played.
        int[] maps = [.. (arguments.Text("map") ?? "0").Split('-').Select(int.Parse)];
        for (var map = maps[0]; map <= maps[^1]; map++)
            Play(session, PlanFrom(arguments) with { Map = map }, arguments);
    }

    private static BattlePlan PlanFrom(Arguments arguments) =>
        new()
        {
            Mode = Named<GamePlayMode>(arguments.Text("mode") ?? "story"),
            Variant = arguments.Number("variant", 0),
            Mount = Named<IMountInfo.MountType>(arguments.Text("mount") ?? "Brivel_00"),
            Pets = arguments
                .Text("pets")
                ?.Split(',')
                .Where(name => name != "none")
                .Select(Named<IPetInfo.PetType>)
                .ToArray(),
            Potions = 1,
            Level = arguments.Has("level") ? arguments.Number("level", 1) : null,
            Evolution = arguments.Has("evolution") ? arguments.Number("evolution", 1) : null,
        };

    /// <summary>The value with the shortest name that starts like the word.</summary>
    private static T Named<T>(string word)
        where T : struct, Enum =>
        Enum.GetNames<T>()
            .Where(name => name.StartsWith(word, StringComparison.OrdinalIgnoreCase))
            .MinBy(name => name.Length)
            is { } match
            ? Enum.Parse<T>(match)
            : throw new PlaytestFailure($"\"{word}\" is none of {string.Join(", ", Enum.GetNames<T>())}.");

    /// <summary>
    /// If several of these options are given, novice wins over regular, and regular over still.
    /// Null leaves the choice to Fight, which then makes a default bot.
    /// </summary>
    private static Bot? PersonFrom(Arguments arguments, int seed) =>
        arguments.Has("novice") ? Bot.Novice(seed)
        : arguments.Has("regular") ? Bot.Regular(seed)
        : arguments.Has("still")
            ? new Bot
            {
                HoldsStill = true,
                UsesSkill = false,
                Post = PlaceFrom(arguments),
            }
        : null;

    /// <summary>
    /// "1.5,-2" gives (1.5, -2). Anything but exactly two parts gives null. The invariant culture
    /// reads the dot as the decimal sign whatever the machine's language.
    /// </summary>
    private static Vector2? PlaceFrom(Arguments arguments) =>
        arguments.Text("at")?.Split(',') is [var x, var y]
            ? new(float.Parse(x, CultureInfo.InvariantCulture), float.Parse(y, CultureInfo.InvariantCulture))
            : null;

    private static void Play(Session session, BattlePlan plan, Arguments arguments)
    {
        var battle = session.StartBattle(plan, touches: !arguments.Has("by-hand"));
        var (start, figures) = (Time.RealNow, new BattleFigures(battle));
        if (arguments.Has("by-hand"))
            session.HandOver(until: () => battle == null);
        else
            LetBotPlay(session, plan, arguments, figures);
        Console.WriteLine($"{plan.Mode} {plan.Map}: {BattleReport.Result(battle, Time.RealNow - start)}\n{figures}");

        // Nothing can stop an invulnerable bot on a map that can be won at all.
        var hasToWin = arguments.Has("invulnerable") && !arguments.Has("by-hand");
        if (hasToWin && !battle.isWin && plan.Mode is GamePlayMode.StoryMode or GamePlayMode.TowerOfTrials)
            throw new PlaytestFailure($"{plan.Mode} {plan.Map} was not won.");
    }

    private static void LetBotPlay(Session session, BattlePlan plan, Arguments arguments, BattleFigures figures)
    {
        var (battle, start) = (GamePlayManager.instance, Time.RealNow);
        var limit = 60 * arguments.Number("minutes", 10);
        var nextShot = 0;

        bool IsTimeUp()
        {
            figures.Observe();
            // The next picture is due by the schedule and not by when the last one was taken, so
            // delays don't add up: one due at 10 s but taken at 10.4 s still leaves the next due
            // at 20 s. The first is taken on the first call.
            if (arguments.Text("shots") is { } folder && Time.RealNow - start >= nextShot)
            {
                Screenshot.Save(
                    Path.Combine(folder, $"{plan.Mode}-{plan.Map:00}-{nextShot:000}.png"),
                    arguments.Number("width", Screenshot.DefaultWidth),
                    arguments.Number("height", 0)
                );
                nextShot += arguments.Number("every", 10);
            }
            // Time alone doesn't end the battle: once the limit has passed, play goes on until the
            // mount is flying.
            return Time.RealNow - start > limit && CheckLogicGamePlay.IsFlying(battle.Mount);
        }

        session.Fight(IsTimeUp, arguments.Has("invulnerable"), PersonFrom(arguments, session.Host.Seed + plan.Map));
        // The battle is still there only if the time ran out. The second Fight has no condition,
        // so it steps on until the battle is gone, and the next map doesn't start on top of this
        // one.
        if (battle != null)
        {
            battle.Quit();
            session.Fight();
        }
    }
}
