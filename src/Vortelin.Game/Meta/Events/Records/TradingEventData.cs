namespace Vortelin.Game;

/// <summary>An event in which something collected is traded for its prizes, a limited number of times.</summary>
public abstract class TradingEventData : IEventData
{
    public const string MailSender = "Event Reward";

    /// <summary>More than any event allows. Damaged values could ask for trades without end.</summary>
    private const int MostTradesAtTheEnd = 20;

    public abstract List<WSRewardData> Prizes { get; }

    public abstract (int Made, int Most) Trades { get; }

    public bool CanTrade => CanPay && Trades.Made < Trades.Most;

    protected abstract bool CanPay { get; }

    public abstract void PayAndCount();

    /// <summary>
    /// Makes the trades that the player had collected enough for, and mails their prizes under the event's name: whoever
    /// finds them may have been away for months.
    /// </summary>
    public override void PutAway()
    {
        var sender = GameInformation.instance.GetEventInfo(myType)?.myName ?? MailSender;
        for (var trade = 0; trade < MostTradesAtTheEnd && CanTrade; trade++)
        {
            PayAndCount();
            foreach (var prize in Prizes)
                UtilitiesForWebserviceOffline.CreateMail(prize, MailDetail.MailType.Event, sender);
        }
        base.PutAway();
    }
}
