namespace Vortelin.Playtest;

/// <summary>
/// Taps every control that taps can lead to, nearest first, and notes which ones change nothing. Each is tried in a
/// fresh game, after the taps that led to it.
/// </summary>
internal sealed class ButtonCrawl
{
    private const float Glance = 0.25f;
    private const int GlancesAfterATap = 8;
    private const int MostGlancesToSettle = 60;

    /// <summary>The rows of a list are one control, as far as they only differ in their numbers.</summary>
    private const int MostLooksOfAControl = 8;

    /// <summary>A tab does nothing while it is the chosen one, so a control has several chances, and one after each neighbour.</summary>
    private const int Chances = 6;

    /// <summary>Boxes that only show their tick, and are read when their dialog closes.</summary>
    private static readonly string[] ReadOnClosing = ["Result/NotAgainToday"];

    private readonly Queue<(Route Route, string Look)> pending = [];
    private readonly Dictionary<string, int> chancesByLook = [];
    private readonly Dictionary<string, int> looksByPath = [];
    private readonly HashSet<string> effective = [];
    private readonly Dictionary<string, string> idle = [];
    private readonly List<string> failures = [];

    public int Taps { get; private set; }

    public int Controls => effective.Union(idle.Keys).Count();

    public IEnumerable<string> EffectiveControls => effective;

    /// <summary>The controls that never did anything, each with a way to it.</summary>
    public IEnumerable<KeyValuePair<string, string>> IdleControls =>
        idle.Where(entry => !effective.Contains(entry.Key));

    public IReadOnlyList<string> Failures => failures;

    /// <summary>Tries what no earlier call has seen to work.</summary>
    /// <param name="openGame">Starts the same game every time, and plays up to where the crawl begins.</param>
    public void Run(string start, int mostTapsInARow, Func<Session> openGame)
    {
        using (Open(openGame))
            Discover(new Route(start, []), seeksNew: true);
        while (pending.TryDequeue(out var next))
        {
            if (effective.Contains(next.Look))
                continue;
            using var session = Open(openGame);
            Try(session, next.Route, next.Look, tapsLeft: mostTapsInARow - next.Route.Taps.Length);
        }
    }

    private static Session Open(Func<Session> openGame)
    {
        var session = openGame();
        session.Wait(Glance * GlancesAfterATap);
        Settle(session);
        return session;
    }

    private static string WordsOf(Node node) => string.Concat(UiProbe.TextOf(node).Where(char.IsLetter));

    /// <summary>One popup's buttons serve many questions.</summary>
    private static string KindOf(ControlId id, Node node) =>
        node.GetInParents<IPopupController>() is { } popup
            ? $"{id.Path} ({string.Concat(WordsOf(popup.Node).Take(24))})"
            : id.Path;

    private void Try(Session session, Route route, string look, int tapsLeft)
    {
        try
        {
            if (
                !route.Taps[..^1].All(step => TapAndSettle(session, step))
                || Reach(session, route.Taps[^1]) is not { } control
            )
                return;
            Taps++;
            if (!HasEffect(session, control) && !ReadOnClosing.Contains(control.Name))
            {
                idle.TryAdd(look, $"{route}");
                return;
            }
            effective.Add(look);
            Settle(session);
            if (tapsLeft >= 0 && !GameLoop.IsQuitRequested)
                Discover(route, seeksNew: tapsLeft > 0);
        }
        catch (PlaytestFailure failure)
        {
            failures.Add($"{route}\n{failure.Message}");
            effective.Add(look);
        }
    }

    /// <param name="seeksNew">False only gives the last tap's neighbours another chance.</param>
    private void Discover(Route route, bool seeksNew)
    {
        foreach (var (id, node) in ControlId.WithinReach())
        {
            string kind = KindOf(id, node);
            string look = $"{kind} \"{WordsOf(node)}\"";
            bool followsItsLike = route.Taps is [.., var last] && Folder(last) == Folder(id);
            if (!seeksNew && !(followsItsLike && chancesByLook.ContainsKey(look)))
                continue;
            if (!chancesByLook.ContainsKey(look) && !TryCount(looksByPath, kind, MostLooksOfAControl))
                continue;
            if (TryCount(chancesByLook, look, followsItsLike ? int.MaxValue : Chances))
                pending.Enqueue((route with { Taps = [.. route.Taps, id] }, look));
        }
    }

    private static string Folder(ControlId id) => id.Path[..(id.Path.LastIndexOf('/') + 1)];

    private static bool TryCount(Dictionary<string, int> counts, string key, int limit) =>
        (counts[key] = counts.GetValueOrDefault(key) + 1) <= limit;

    private static Node? Reach(Session session, ControlId id) =>
        id.Node is { } node && session.TryReach(node) ? node : null;

    private static bool TapAndSettle(Session session, ControlId id)
    {
        if (Reach(session, id) is not { } control)
            return false;
        // The same frames pass as when this tap was watched, so that the game takes the same course.
        session.Wait(Glance * GlancesAfterATap);
        if (UiProbe.PointToTap(control) is not { } point)
            return false;
        session.Tap(point);
        session.Wait(Glance * GlancesAfterATap);
        Settle(session);
        return true;
    }

    /// <summary>Watches first without a tap, to learn which clocks and animations change by themselves.</summary>
    private static bool HasEffect(Session session, Node control)
    {
        var restless = Watch(session, control, new Snapshot(control), ignored: null);
        if (control == null || UiProbe.PointToTap(control) is not { } point)
            return true;

        var before = new Snapshot(control);
        bool isHeard = false;
        void Hear(string sound) => isHeard |= sound != control.Get<Button>()?.ClickSound;
        Sound.Started += Hear;
        session.Tap(point);
        Sound.Started -= Hear;
        return Watch(session, control, before, restless).Count > 0 || isHeard;
    }

    /// <param name="ignored">When given, the first other change ends the looking, though not the waiting.</param>
    private static HashSet<object> Watch(Session session, Node control, Snapshot before, HashSet<object>? ignored)
    {
        HashSet<object> changed = [];
        for (int glance = 0; glance < GlancesAfterATap; glance++)
        {
            session.Wait(Glance);
            if (ignored is null || changed.Count == 0)
                changed.UnionWith(new Snapshot(control).ChangesSince(before).Except(ignored ?? []));
        }
        return changed;
    }

    /// <summary>Waits out loading and animations, taps through conversations and fills a field.</summary>
    private static void Settle(Session session)
    {
        if (Scenes.FindAll<TextInput>().Exists(field => field is { IsFocused: true, Text: "" }))
            session.Type("Ada");
        for (int glance = 0; glance < MostGlancesToSettle; glance++)
        {
            if (Dialogue_Manager.Current is { IsPlaying: true })
                session.Tap(Screen.Size / 2);
            else if (!SceneLoader.isLoading && UiProbe.Tappables().Count > 0)
                return;
            session.Wait(Glance);
        }
    }

    private sealed record Route(string Start, ControlId[] Taps)
    {
        public override string ToString() => $"from {Start}, {string.Join("\n    then ", Taps)}";
    }
}
