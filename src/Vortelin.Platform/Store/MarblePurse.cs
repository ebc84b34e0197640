namespace Vortelin.Platform;

/// <summary>The marbles that the practice store takes, so that nobody fears for real money. Each week that is played brings some.</summary>
internal sealed class MarblePurse(int marblesAWeek)
{
    private const string CountKey = "Marbles";
    private const string FilledInKey = "MarblesFilledInWeek";

    public int Count => Preferences.GetInt(CountKey);

    public void Take(int marbles) => Preferences.SetInt(CountKey, Count - marbles);

    /// <summary>Adds this week's marbles, once.</summary>
    public void Fill()
    {
        int week = DateOnly.FromDateTime(DataManager.Instance.calendar.ThisWeek).DayNumber;
        if (week == Preferences.GetInt(FilledInKey))
            return;
        Preferences.SetInt(FilledInKey, week);
        Take(-marblesAWeek);
    }
}
