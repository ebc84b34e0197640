namespace Vortelin.Game;

/// <summary>The player's place in the login calendar. Saved: the fields' names and order are the format.</summary>
public class DailyLoginRewardData
{
    public DateTime lastReceiveRewardDate;
    public int numberOfRewardReceived;

    public void ValidateData() => numberOfRewardReceived = Math.Max(0, numberOfRewardReceived);

    public void Init()
    {
        lastReceiveRewardDate = DateTime.MinValue;
        numberOfRewardReceived = 0;
    }
}
