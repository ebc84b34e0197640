namespace Vortelin.Game;

/// <summary>The victory banner. In the story it also plays the three star goals, one after another.</summary>
public sealed class Panel_StoryModeVictoryController : Component
{
    private const float PlainBannerTime = 4;
    private const float StarPanelDelay = 0.1f;
    private const float FirstStarDelay = 1;
    private const float StarGap = 0.5f;
    private const float LastStarHold = 2;
    private const float StalledTimeScale = 0.1f;
    private const float HurriedPace = 4;

    /// <summary>Its "Hide" clip must end by calling <see cref="OnShowFinish"/>: the battle waits for that.</summary>
    public required Animator animMainPanel;
    public required Animator animPanelStar;

    /// <summary>In the order of the saved flags: clear the map, full hit points, kill all enemies.</summary>
    public required List<StarGoalRow> starRows;

    private bool[] achieved = [false, false, false];

    private static ListAudioInGamePlay Sounds => DataAudioList.Instance.listAudioInGamePlay;

    public void Init(bool clearMap, bool killAllEnemies, bool fullHp) => achieved = [clearMap, fullHp, killAllEnemies];

    public Routine Show(bool showPanelStar)
    {
        Node.SetActive(true);
        if (showPanelStar && SavedStars() is { } saved)
            achieved = Merge(achieved, saved.stars);
        return StartRoutine(DoActionShow(showPanelStar));
    }

    /// <summary>Plays an authored map's own goals, and adds the stars won to the saved ones.</summary>
    public Routine ShowNewStarTarget(IStarTarget star1, IStarTarget star2, IStarTarget star3)
    {
        Node.SetActive(true);
        IStarTarget[] goals = [star1, star2, star3];
        foreach (var (row, goal) in starRows.Zip(goals))
            row.Text.Text = goal.GetDescription();
        achieved = Array.ConvertAll(goals, goal => goal.IsComplete());
        if (SavedStars() is { } saved)
            saved.stars = Merge(achieved, saved.stars);
        return StartRoutine(DoActionShow(showPanelStar: true));
    }

    public void Hurry() => TimeScaleManager.timeScale = HurriedPace;

    public void OnShowFinish()
    {
        TimeScaleManager.timeScale = 1;
        Node.SetActive(false);
    }

    protected override void OnUpdate()
    {
        if (TimeScaleManager.timeScale <= StalledTimeScale)
            TimeScaleManager.timeScale = 1;
    }

    private static bool[] Merge(bool[] won, bool[] saved)
    {
        var merged = new bool[won.Length];
        for (var star = 0; star < won.Length; star++)
            merged[star] = won[star] || saved.ElementAtOrDefault(star);
        return merged;
    }

    private static StoryModeStarData? SavedStars()
    {
        var story = DataManager.Instance.storyModeData;
        var saved = story.listStarData.ElementAtOrDefault(story.CurrentMapSelected);
        if (saved == null)
            SLog.LogError($"No stars are saved for map {story.CurrentMapSelected}.");
        return saved;
    }

    private IEnumerator DoActionShow(bool showPanelStar)
    {
        AudioManager.PlaySound(Sounds.sfxVictory);
        yield return showPanelStar ? PlayStars() : Wait.Seconds(PlainBannerTime);
        animMainPanel.SetTrigger(AnimatorConstants.Hide);
    }

    private IEnumerator PlayStars()
    {
        yield return Wait.Seconds(StarPanelDelay);
        animPanelStar.SetTrigger(AnimatorConstants.Show);
        for (var star = 0; star < starRows.Count; star++)
        {
            yield return Wait.Seconds(star == 0 ? FirstStarDelay : StarGap);
            starRows[star].Animator.SetTrigger(achieved[star] ? AnimatorConstants.Success : AnimatorConstants.Failed);
            AudioManager.PlaySound(achieved[star] ? Sounds.sfxStarSuccess : Sounds.sfxStarFailed);
        }
        yield return Wait.Seconds(LastStarHold);
    }
}

/// <summary>One goal on the victory banner; its animator takes the triggers "Success" and "Failed".</summary>
public sealed record StarGoalRow(Animator Animator, Label Text);
