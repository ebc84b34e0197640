namespace Vortelin.Playtest;

/// <summary>A player without a plan, who prefers what has not been tried and now and then checks the way home.</summary>
internal sealed class Monkey(Session session, int seed)
{
    private const int TrailLength = 12;

    /// <summary>So many actions, half of them the back key, must lead from anywhere to the home screen.</summary>
    private const int LongestWayHome = 400;
    private const int ActionsBetweenVisitsHome = 150;
    private const float LongestFight = 150;

    private readonly RandomSource random = new(seed);
    private readonly Dictionary<string, int> tapCounts = [];
    private readonly Queue<string> trail = [];
    private readonly SortedSet<string> places = new(StringComparer.Ordinal);
    private int actions;
    private int actionsAway;
    private int battles;
    private GamePlayManager? lastBattle;

    /// <summary>False for a save that may have been in debt to begin with.</summary>
    public bool ChecksBalances { get; init; } = true;

    /// <summary>False leaves battles to the random taps too.</summary>
    public bool FightsBattles { get; init; } = true;

    /// <summary>The keys of the menu's screens, and the scenes, tabs and modes of battle that it has been in.</summary>
    public IReadOnlySet<string> Places => places;

    public string Tally => $"{actions} actions on {tapCounts.Count} controls, {battles} battles";

    private static bool IsInOpenFight =>
        GamePlayManager.Current is { IsPlaying: true } && Time.Scale > 0 && GameplayTutorialManager.instance == null;

    private static bool IsHome =>
        !SceneLoader.isLoading
        && MainMenuScreenController.Current is { IsFree: true, TopKey: "" }
        && UiProbe.Tappables().Exists(tappable => tappable.Node.GetInParents<TabbarPanelController>() != null);

    private bool IsHeadingHome => actionsAway > ActionsBetweenVisitsHome;

    public string Describe(PlaytestFailure failure) =>
        $"after {Tally}.\n{failure.Message}\nLast actions:\n{string.Join('\n', trail)}\n";

    public void Play(int seconds)
    {
        var framesLeft = (int)(seconds / Session.FrameTime);
        void CountFrame() => framesLeft--;
        session.Stepping += CountFrame;
        while (framesLeft > 0)
            TakeTurn();
        session.Stepping -= CountFrame;
    }

    /// <summary>Shows that the screen where the monkey has ended up can be left.</summary>
    public void GoHome()
    {
        HeadHome();
        while (!IsHome)
            TakeTurn();
    }

    private void HeadHome() => actionsAway = Math.Max(actionsAway, ActionsBetweenVisitsHome + 1);

    private void TakeTurn()
    {
        // A restart would get out of any trap, so the game only closes once the way home is found.
        if (GameLoop.IsQuitRequested && IsHome)
            session.QuitGame();
        else if (GameLoop.IsQuitRequested)
            HeadHome();
        if (!session.IsStarted)
        {
            Note("start");
            session.StartGame();
        }

        if (!PlayNewBattle())
            Act();
        // Hasty taps land in the middle of transitions.
        session.Wait(random.Value < 0.2f ? 0 : random.Range(0.05f, 0.8f));
        actions++;
        NotePlace();
        CheckBalances();
        CheckWayHome();
    }

    /// <summary>Hands the tutorial, and most battles for a while, to the bot: random taps would never win one.</summary>
    private bool PlayNewBattle()
    {
        if (!FightsBattles || !BattlePlan.IsReadyForTouch || ReferenceEquals(GamePlayManager.Current, lastBattle))
            return false;
        lastBattle = GamePlayManager.Current;
        battles++;
        actionsAway = 0;
        Note($"battle {GameSetting.gamePlayMode}");
        if (GameplayTutorialManager.instance != null)
        {
            session.PlayTutorial();
        }
        else if (random.Value < 0.6f)
        {
            session.Tap(Screen.Size / 2);
            Fight(random.Range(0, LongestFight), isInvulnerable: random.Value < 0.5f);
        }
        return true;
    }

    private void Fight(float seconds, bool isInvulnerable)
    {
        var end = Time.RealNow + seconds;
        session.Fight(() => Time.RealNow > end, isInvulnerable);
    }

    private void Act()
    {
        Vector2 Anywhere() => Screen.Size * new Vector2(random.Value, random.Value);

        if (IsHeadingHome && IsInOpenFight)
        {
            // The back key would only pause and resume, and the battle crawl along.
            Note("fight on");
            Fight(LongestFight, isInvulnerable: false);
            return;
        }
        switch (IsHeadingHome && random.Value < 0.5f ? 1 : random.Value)
        {
            case < 0.78f when UiProbe.Tappables() is { Count: > 0 } tappables:
                Tap(tappables);
                break;
            case < 0.83f:
                Note("tap anywhere");
                session.Tap(Anywhere());
                break;
            case < 0.92f:
                Note("drag");
                session.Drag(Anywhere(), Anywhere(), random.Range(0.1f, 0.8f));
                break;
            case < 0.94f:
                Note("type");
                session.Type("Monkey");
                break;
            // A new day may reload the scene, which is no way out either.
            case < 0.944f when !IsHeadingHome:
                StepAway(TimeSpan.FromHours(random.Pick([0.01, 0.5, 7, 25, 80])));
                break;
            default:
                Note("back");
                CheckBackKey();
                session.Press(Key.Back);
                break;
        }
    }

    private void Tap(List<Tappable> tappables)
    {
        var choice =
            random.Value < 0.5f
                ? random.Pick(tappables)
                : tappables.MinBy(tappable => tapCounts.GetValueOrDefault(tappable.Node.Path) + random.Value);
        var path = choice.Node.Path;
        tapCounts[path] = tapCounts.GetValueOrDefault(path) + 1;
        Note($"tap \"{choice.Text}\" @{path}");
        session.Tap(choice.Point);
    }

    private void StepAway(TimeSpan absence)
    {
        Note($"away for {absence}");
        session.Leave(absence);
    }

    private void NotePlace()
    {
        places.Add($"Scene.{Scenes.CurrentName}");
        if (GamePlayManager.Current != null)
            places.Add($"Battle.{GameSetting.gamePlayMode}");
        if (MainMenuScreenController.Current is { } hub)
            places.Add(hub.TopKey is "" ? $"Tab.{hub.tabBarPanelController.currentTab}" : hub.TopKey);
    }

    private void CheckBalances()
    {
        if (!ChecksBalances || !DataManager.isInited)
            return;
        foreach (var (name, amount) in Balances.Of(DataManager.Instance))
        {
            if (amount < 0)
                throw session.Failure($"The player has {amount} {name}.");
        }
    }

    /// <summary>The back key belongs to what lies on top, which is what a tap in the middle of the screen would reach. In a battle it only opens the pause.</summary>
    private void CheckBackKey()
    {
        if (
            PressBackKeyController.Current?.NextAction is not { Target: Component and not GamePlayManager } action
            || UiPointer.HitTest(Screen.Size / 2) is not { } top
            // The developers' panel lies over the game and leaves it the back key.
            || top.Path.StartsWith("DevTools/", StringComparison.Ordinal)
            || LiesIn(top, ((Component)action.Target).Node)
        )
            return;
        throw session.Failure(
            $"The back key would run {action.Target.GetType().Name}.{action.Method.Name}, but {top.Path} lies on top."
        );
    }

    private static bool LiesIn(Node? node, Node screen) =>
        node != null && (node == screen || LiesIn(node.Parent, screen));

    private void CheckWayHome()
    {
        // Looking is dear, and only matters once the monkey is heading home.
        actionsAway++;
        if (IsHeadingHome && IsHome)
            actionsAway = 0;
        if (actionsAway > ActionsBetweenVisitsHome + LongestWayHome)
            throw session.Failure($"{actionsAway} actions have not led back to the menu.");
    }

    private void Note(string action)
    {
        trail.Enqueue($"  [{Time.RealNow:0.00}] {action}");
        if (trail.Count > TrailLength)
            trail.Dequeue();
    }
}
