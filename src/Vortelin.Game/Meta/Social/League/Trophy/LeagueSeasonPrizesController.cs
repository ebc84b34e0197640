namespace Vortelin.Game;

/// <summary>The player's way from their tier to the next, the prizes of every tier, and the time left in the season.</summary>
public sealed class LeagueSeasonPrizesController : BackKeyPanel
{
    public required Label txtName;
    public required ClockController clock;
    public required Label txtTimeLeft;
    public required LeagueIconController currentLeague;
    public required LeagueIconController nextLeague;
    public required ProgressBarController leagueProgress;

    /// <summary>Stubs of bar beyond the two badges, which say that there are tiers further down and further up.</summary>
    public required Node fakeProgressLeft;
    public required Node fakeProgressRight;
    public required ScrollViewOptimizer scrollViewOptimizer;

    private League league;

    public void Show(string seasonName, DateTime seasonEndDate, int trophy)
    {
        var tiers = Leagues.TrophyTiers;
        var reached = Leagues.TierOfTrophies(trophy);
        league = reached.id;
        Show();
        txtName.Text = seasonName;

        // In the highest tier the bar shows the last stretch, completed.
        var from = Math.Min(tiers.IndexOf(reached), tiers.Count - 2);
        var (lower, upper) = (tiers[from], tiers[from + 1]);
        currentLeague.SetData(lower, isReached: true);
        nextLeague.SetData(upper, isReached: upper == reached);
        leagueProgress.Init(lower.minTrophy, upper.minTrophy);
        leagueProgress.SetValue(lower.minTrophy);
        leagueProgress.SetValue(trophy, animated: true);
        fakeProgressLeft.SetActive(from > 0);
        fakeProgressRight.SetActive(upper != reached);
        scrollViewOptimizer.BeginUpdate(tiers.Count);
        scrollViewOptimizer.ScrollTo(tiers.IndexOf(reached));
        StartRoutine(CountDown(seasonEndDate));
    }

    public void OnScrollRectItemChange(Node row, int index)
    {
        var tier = Leagues.TrophyTiers[index];
        row.Require<LeagueSeasonPrizesRowController>().SetData(tier, tier.minTrophy, tier.rewards, tier.id == league);
    }

    private IEnumerator CountDown(DateTime end)
    {
        clock.Node.SetActive(true);
        yield return Leagues.CountDown(end, clock, left => txtTimeLeft.Text = TimeText.Days(left));
        txtTimeLeft.Text = "";
        clock.Node.SetActive(false);
    }
}

/// <summary>The badge of a season's monster. No screen uses it at present.</summary>
public sealed class LeagueFeaturedMonsterController : Component
{
    public required Image icon;

    public void SetData(MonsterInfoItem monster) => icon.Sprite = monster.avatar;
}

/// <summary>A tier's badge, name and trophy count; grey while it is still to be reached.</summary>
public sealed class LeagueIconController : Component
{
    public required Label txtName;
    public required Image imgLeague;
    public required Label txtTrophy;

    public void SetData(LeagueSeasonPrizeItem tier, bool isReached)
    {
        (txtName.Text, txtTrophy.Text) = (tier.myName, $"{tier.minTrophy:N0}");
        (imgLeague.Sprite, imgLeague.Color) = (tier.icon, isReached ? Color.White : Color.Grey);
    }
}
