/*
 * Displays the values that the battle hands in, and names the next rival whose score is to be
 * passed. UpdateScoreInfoPanel also keeps the score in a field, which the rival routine started by
 * OnStart polls. InitHeathBar has to come before UpdateHeath and BurningLife, which do nothing
 * while there is no bar.
 */
namespace Vortelin.Game;

/// <summary>The top of the battle's display: score, gold, power-up level and the mount's health.</summary>
public sealed class CollectInfoController : HudPart
{
    /// <summary>
    /// Goes out and back, so the icon ends at its normal size. With a scale of 1.2 over 0.3 seconds
    /// it peaks after 0.12.
    /// </summary>
    private static readonly Curve scaleCurve = Curve.Smooth((0, 0), (0.4f, 1), (1, 0));

    public required Label scoreInfo;
    public required Label goldInfo;
    public required Node scoreHolder;
    public required Node goldHolder;
    public required Image imgPowerUp;
    public required Label txtLevelPowerUp;
    public required Node healthTransform;
    public required ITemplate<HealthBarOfPlayerController> healthBarPrefab;
    public required ITemplate<HealthBarOfPlayerController> burningLifeBarPrefab;
    public required PassUserController passUserController;
    public float scaleValue = 1.2f;
    public float scaleDuration = 0.3f;

    private int score;

    public HealthBarOfPlayerController? mountHealthBar { get; private set; }

    public void UpdateScoreInfoPanel(int value) => scoreInfo.Text = StringUtils.FormatNumberScore(score = value);

    public void UpdateGoldInfoPanel(int value) => goldInfo.Text = StringUtils.FormatNumberCurrency(value);

    public void UpdateLevelPowerUp(int count)
    {
        // The count starts at zero, so 0 reads as x 1.
        txtLevelPowerUp.Text = $"x {count + 1}";
        PlayAnimPowerUp();
    }

    public void UpdateHeath(float value) => mountHealthBar?.SetHp(value, setNow: true);

    public void BurningLife(IMountController host) => mountHealthBar?.BurningLife(host);

    public void InitHeathBar(bool canBurningLife)
    {
        // The first call settles which kind of bar is made; later calls keep it and only install
        // the base health again.
        mountHealthBar ??= (canBurningLife ? burningLifeBarPrefab : healthBarPrefab).Create(healthTransform);
        mountHealthBar.Install(Battle.GetBaseHp);
    }

    protected override void OnStart()
    {
        if (Battle.currentGamePlayInfo.canShowPassOtherPlayer)
            StartRoutine(CheckAndShowNextNeedToPassPlayer(PlayersToPass()));
    }

    /// <summary>Those above the player on the stored leaderboard, each once, the lowest score on top.</summary>
    private static Stack<WSLeaderBoardItem> PlayersToPass()
    {
        var data = DataManager.Instance;
        var board = Battle.isPlayingDungeonEvent
            ? data.leaderboardDataV2.leaderboardDic.GetValueOrDefault(data.currentDungeonEventData?.eventId ?? "")
            : data.leaderboardDataV2.leaderboards;
        // A stack gives back last what went in first, so the last player from PlayersAhead is the
        // first to be shown. Without a board the stack is empty.
        return new(Leagues.PlayersAhead(board ?? []));
    }

    private IEnumerator CheckAndShowNextNeedToPassPlayer(Stack<WSLeaderBoardItem> needToPassPlayers)
    {
        yield return Wait.Until(() => score > 0);
        while (needToPassPlayers.TryPop(out var rival))
        {
            // One jump in score can pass several rivals. With rivals at 100, 150 and 400 and a
            // score that leaps to 200, the one at 150 is skipped and 400 comes next. An equal
            // score counts as passed.
            if (rival.score <= score)
                continue;
            yield return passUserController.DoShow(
                Leagues.NameOn(rival),
                StringUtils.FormatNumberScore(rival.score),
                rival.avatar
            );
            yield return Wait.Until(() => score >= rival.score);
        }
        yield return passUserController.DoEnd();
    }

    private void PlayAnimPowerUp()
    {
        // A second power-up can come during the animation; the old tween is stopped so that two
        // don't fight over the scale.
        imgPowerUp.Node.KillTweens();
        imgPowerUp.Node.TweenScale(scaleValue, scaleDuration).From(Vector2.One).Eased(scaleCurve);
    }
}
