namespace Vortelin.Game;

/// <summary>When to ask the player for a rating. Saved: the fields' names and order are the format.</summary>
public class RemindRatingData
{
    private const int DefaultHighScoreCeiling = 3;

    public int maxTimeGetHighScoreInEndLessMode = DefaultHighScoreCeiling;
    public int timeGetHighScore;
    public bool remindAgain = true;

    /// <summary>The story has moved on since the prompt was last put off.</summary>
    public bool forcedRemind;

    // TODO(RateAppController): CanShowPopupRemindRating, and RateNow with its review routine.

    public void AddTimeGetHighScoreInEndLessMode()
    {
        if (remindAgain && timeGetHighScore < maxTimeGetHighScoreInEndLessMode)
            timeGetHighScore++;
    }

    public void RateLater()
    {
        if (!remindAgain)
            return;
        forcedRemind = false;
        maxTimeGetHighScoreInEndLessMode = DefaultHighScoreCeiling;
        timeGetHighScore = 0;
    }
}
