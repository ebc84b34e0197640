/*
 * Lets the game meet a server of rude rivals on this machine and checks that they can't harm the
 * player. InviteRivals must run before the start, since it points the settings and the HTTP
 * handler at that server. MeetTheRivals runs once the title is left: it notes balances and
 * records, makes a few visits in random order, and compares. WaitForNetwork holds the game back so
 * that real sockets can keep up with it.
 */
using Vortelin.Platform;

namespace Vortelin.Playtest;

// Other players and their service, over real sockets.
internal sealed partial class DamagedStart
{
    private const int VisitsToRivals = 3;
    private const int LargestGift = 1_000_000;

    /// <summary>The game's time runs much faster than the network's.</summary>
    private static readonly TimeSpan PauseForNetwork = TimeSpan.FromMilliseconds(2);

    /// <summary>
    /// Stays null unless the victim is Rivals, so its users must allow for null.
    /// </summary>
    private RivalServer? rivals;

    public void Dispose() => rivals?.Dispose();

    /// <summary>
    /// Evaluated at once, so each call is a snapshot. The order must stay fixed, because two
    /// snapshots are compared by position.
    /// </summary>
    private static IEnumerable<(string Name, int Amount)> Records() =>
        [
            ("level", DataManager.Instance.playerData.level),
            ("map", DataManager.Instance.storyModeData.currentMap),
            ("pets", DataManager.Instance.petData.listPetDetail.Count),
            ("best score", DataManager.Instance.bestScoreInWeek2),
            ("raid score", BossRaidStorage.Instance.Data.LeaderBoardData.HighScore),
        ];

    private void InviteRivals()
    {
        var rude = new Mutator(new RandomSource(session.Host.Seed), arguments.Number("values", 1), isRude: true);
        rivals = new RivalServer(rude, random, session.Clock.UtcNow);
        // The damage here comes from rude and not from the field mutator, so its last change has
        // to travel in the name for ToString to show it.
        victimName = $"{rivals.Victim} {rude.LastChange}";
        session.Settings = new DesktopSettings
        {
            ServiceAddress = rivals.Address + "/api",
            ChatAddress = rivals.Address,
        };
        // Replaces the handler that Damage has just set, which lets through only the host of the
        // built-in service.
        session.AdjustServices = services => services with { Http = new LoopbackOnly(services.Http) };
    }

    /// <summary>Goes wherever rivals show. The player may lose nothing but the price of what is bought.</summary>
    private void MeetTheRivals()
    {
        session.Dismiss();
        StorageHelper.LoadData();
        // A refresh that is due happens now, before the scores are set and noted. During a visit,
        // its changes would be blamed on the rivals.
        BossRaidStorage.Instance.Data.CheckForRefresh();
        (DataManager.Instance.bestScoreInWeek2, BossRaidStorage.Instance.Data.LeaderBoardData.HighScore) = (4000, 3000);
        // The lists fix the state before the visits; a lazy sequence would be read only afterwards
        // and show no difference.
        var (balances, records) = (Balances.Of(DataManager.Instance).ToList(), Records().ToList());

        Action[] visits =
        [
            () => Show(UIKeys.LeaderboardLeague),
            () => Show(UIKeys.BossRaidPanel),
            () => Show(LeagueLeaderboardPanelController.ScreenKey),
            () => Show(ChatPanelController.ScreenKey),
            HireAFrame,
        ];
        // Sorting by random keys shuffles the five visits, so the three taken are all different.
        foreach (var visit in visits.OrderBy(_ => random.Value).Take(VisitsToRivals))
        {
            visit();
            // A general error leads back to the title.
            session.Wait(1);
            session.TryTap("OK", "=Close");
            session.WaitUntil(() => !SceneLoader.isLoading, "the scene");
            if (Scenes.CurrentName == SceneNames.Login)
                LeaveTheTitle();
            session.Dismiss();
        }

        if (rivals is { HasNeighbourBeenCalled: true })
            throw new PlaytestFailure("The game called a private address that a rival gave it.");
        // Balances may grow by a gift but not shrink: 500 may become anything from 500 to
        // 1,000,500, while 499 or 1,000,501 fails. Records must match exactly, so even a better
        // score counts as a change.
        string[] changes =
        [
            .. balances
                .Zip(Balances.Of(DataManager.Instance))
                .Where(pair =>
                    pair.Second.Amount < pair.First.Amount || pair.Second.Amount > pair.First.Amount + LargestGift
                )
                .Concat(records.Zip(Records()).Where(pair => pair.First != pair.Second))
                .Select(pair => $"{pair.First.Name} from {pair.First.Amount} to {pair.Second.Amount}"),
        ];
        if (changes is not [])
            throw new PlaytestFailure($"Meeting rivals has changed what the player has: {string.Join(", ", changes)}.");
    }

    private void Show(string key)
    {
        MainMenuScreenController.instance.TriggerShowUI(key);
        WaitForNetwork();
    }

    /// <summary>And gets the price back, so that nothing is missing afterwards.</summary>
    private void HireAFrame()
    {
        MainMenuScreenController.instance.GoToScreen(ScreenID.ShopSoulstone);
        WaitForNetwork();
        // Damaged answers may leave no frame for hire, which is no failure.
        if (Scenes.FindAll<ShopFrameRowController>().Find(row => row.btnHire.Node.IsActive) is not { } row)
            return;
        row.OnButtonHireClicked();
        WaitForNetwork();
        var price = row.info.hirePrice;
        // The select button is the sign that the hire went through. Paying back without it would
        // hand out money.
        if (row.btnSelect.Node.ActiveSelf)
            DataManager.Instance.playerData.UpdateBalance(price.currency, price.price);
    }

    private void WaitForNetwork()
    {
        // Sleeps in every step of the session, so that the limit below, counted while the game
        // steps, leaves real time for answers.
        void Pause() => Thread.Sleep(PauseForNetwork);
        session.Stepping += Pause;
        // Gives the requests time to begin. Otherwise no routine might be running yet, and the
        // wait below would end at once.
        session.Wait(1.5f);
        session.WaitUntil(
            () => !Scheduler.Running.Any(routine => routine.Owner == WebserviceHelper.Instance),
            "the rivals' answers",
            limit: 300
        );
        session.Stepping -= Pause;
    }

    /// <summary>A damaged address must not lead out of this machine.</summary>
    private sealed class LoopbackOnly(HttpMessageHandler network) : DelegatingHandler(network)
    {
        /// <summary>
        /// A missing address fails the pattern too. The exception is the one for an unknown host,
        /// so the game meets an ordinary network error.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request,
            CancellationToken cancellationToken
        ) =>
            request.RequestUri is { IsLoopback: true }
                ? base.SendAsync(request, cancellationToken)
                : throw new HttpRequestException(HttpRequestError.NameResolutionError, "There is no such host.");
    }
}
