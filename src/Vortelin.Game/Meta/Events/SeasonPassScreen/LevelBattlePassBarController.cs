/*
 * Animates the pass's bars and labels from the values last shown up to those in the player's
 * SeasonPassData, which it only reads. Enabling the bar copies the saved values at once; a gain
 * starts CountUp, which raises the shown values point by point until HasCaughtUp. Points must
 * therefore be added to the season before the effect is started.
 */
namespace Vortelin.Game;

/// <summary>The season pass's progress. Points are saved first; this bar then catches up with them one by one.</summary>
public sealed class LevelBattlePassBarController : Component
{
    private const int PointsPerPiece = 10;
    private const float CountUpDelay = 1.3f;
    private const float PulseScale = 1.5f;

    public required ITemplate battlePointPiece;
    public required Node pieceHolder;
    public required Node finishPoint;
    public required Animator anime;
    public required Label textCurrentPoint;
    public required Label textCurrentStep;
    public required ProgressBar horizontalProgressBar;
    public required ProgressBar verticalProgressBar;

    /// <summary>The level labels of the reward track, in order.</summary>
    public required IReadOnlyList<Node> listLevelObject;

    /// <summary>
    /// The values on display, which may lag behind the season's during a count.
    /// </summary>
    private int currentPoint;
    private int currentStep;

    private static SeasonPassData Season => DataManager.Instance.playerData.seasonPassData;

    /// <summary>
    /// Points matter only once the level is reached: shown level 4 with 90 points is still behind
    /// saved level 5 with 10.
    /// </summary>
    private bool HasCaughtUp =>
        currentStep >= Season.maxStep || (currentStep >= Season.currentStep && currentPoint >= Season.currentPoint);

    /// <summary>The wait between two counted points, which grows as the count nears its end.</summary>
    public static float ScaleTimeProgress(int pointsLeft) =>
        pointsLeft switch
        {
            > 50 => 0.001f,
            > 10 => 0.01f,
            > 5 => 0.05f,
            _ => 0.2f,
        };

    public void RefreshUI()
    {
        (currentPoint, currentStep) = (Season.currentPoint, Season.currentStep);
        AddPointUI();
    }

    public void AddPointUI()
    {
        var share = (float)currentPoint / Season.maxPoint;
        horizontalProgressBar.Fraction = share;
        // Level 3 with half its points, out of 30 levels, gives 3.5 / 30 of the track.
        verticalProgressBar.Fraction = (currentStep + share) / Season.maxStep;
        textCurrentPoint.Text = $"{currentPoint}/{Season.maxPoint}";
        textCurrentStep.Text = $"{Math.Clamp(currentStep + 1, 1, Season.maxStep)}";
    }

    public void ShowEffectAndGainBattlePoint(int points, Vector2 from)
    {
        // Nothing is lost by returning here, since OnEnable takes over the saved values.
        if (!Node.IsActive)
            return;
        // Whole pieces only: 35 points throw 3, and fewer than 10 throw none.
        FlyingPieces.Throw(battlePointPiece, pieceHolder, points / PointsPerPiece, from, finishPoint, null);
        StartRoutine(CountUp(points, CountUpDelay));
    }

    /// <summary>
    /// One level's worth of points is enough to reach the same place a level higher, and
    /// HasCaughtUp ends the count sooner if the track is full.
    /// </summary>
    public void PlayAnimationAndLevelUp() => StartRoutine(CountUp(Season.maxPoint, delay: 0));

    protected override void OnEnable() => RefreshUI();

    protected override void OnDisable() => pieceHolder.ClearChildren();

    private IEnumerator CountUp(int points, float delay)
    {
        yield return Wait.Seconds(delay);
        while (points > 0 && !HasCaughtUp)
        {
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.levelProgress);
            if (++currentPoint >= Season.maxPoint)
                GainLevel();
            AddPointUI();
            // Points are lowered before the wait is chosen, so the last one waits 0.2 seconds.
            yield return Wait.Seconds(ScaleTimeProgress(--points));
        }
    }

    private void GainLevel()
    {
        // On reaching the last level the points stay at the maximum, so the bar remains full.
        if (++currentStep < Season.maxStep)
            currentPoint = 0;
        anime.SetTrigger("LevelUp");
        // The level is already raised, so reaching level 5 pulses the label at index 4.
        if (listLevelObject.ElementAtOrDefault(currentStep - 1) is { } label)
            Tween.Sequence(label).Then(label.TweenScale(PulseScale, 1 / 3f)).Then(label.TweenScale(1, 2 / 3f));
    }
}
