/*
 * Counts a battle's score up from zero, then moves it to make room for either the best score or
 * the mark of a new best. Install stores the target and the flag and resets the labels, so it has
 * to run before Show, which reads both. UpdateStageUI fills the stage label independently of them.
 */
namespace Vortelin.Game;

/// <summary>The score of every result screen: it counts up, and is then compared with the best.</summary>
public sealed class PanelResultInfo_EndlessMode : Component
{
    private const float CountSeconds = 0.5f;
    private const float RiseSeconds = 0.5f;

    public required Label textScoreNormal;
    public required Label textHighScoreNormal;
    public required Label textStageLevel;
    public required Node imgTextNew;
    public required Label textNew;
    public required Color newBestColor;

    /// <summary>How far the score rises to make room for the best.</summary>
    public required float rise;

    public string bestTextKey = "Result/Best";

    private bool hasNewBest;
    private int targetScore;

    public void Install(int score, int highScore, bool hasNewBest)
    {
        (targetScore, this.hasNewBest) = (score, hasNewBest);
        ShowScore(0);
        textHighScoreNormal.Text = Loc.Format(bestTextKey, StringUtils.FormatNumberScore(highScore));
        textHighScoreNormal.Alpha = 0;
        if (hasNewBest)
            textScoreNormal.Color = newBestColor;
    }

    /// <summary>
    /// The callback hands over zero-based numbers, so stage 1 and map 4 read as 2-5 after the
    /// localized word.
    /// </summary>
    public void UpdateStageUI(int mapSelected) =>
        DataManager.Instance.storyModeData.GetStageAndSubMapSelected(
            mapSelected,
            (stage, map) =>
                (textStageLevel.Key, textStageLevel.Text) = (null, $"{Loc.Get("STAGE")} {stage + 1}-{map + 1}")
        );

    public IEnumerator Show()
    {
        yield return Tween.Count(0, targetScore, CountSeconds, ShowScore).For(this).WaitForEnd();
        var rising = textScoreNormal.Node.TweenLocalY(rise, RiseSeconds).Relative().Eased(Ease.OutBack);
        // With a new best the routine ends while the score is still rising, so the caller goes on
        // at once and the label of the best keeps its alpha of 0.
        if (hasNewBest)
        {
            imgTextNew.SetActive(true);
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundNewBest);
            yield break;
        }
        textHighScoreNormal.TweenAlpha(1, 0.3f).Delayed(0.1f);
        yield return rising.WaitForEnd();
    }

    private void ShowScore(int score) => textScoreNormal.Text = StringUtils.FormatNumberScore(score);
}
