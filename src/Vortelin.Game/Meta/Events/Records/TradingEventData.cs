namespace Vortelin.Game;

/// <summary>An event in which something collected is traded for its prizes, a limited number of times.</summary>
public abstract class TradingEventData : IEventData
{
    public const string MailSender = "Event Reward";

    public abstract List<WSRewardData> Prizes { get; }

    public abstract (int Made, int Most) Trades { get; }

    public bool CanTrade => CanPay && Trades.Made < Trades.Most;

    protected abstract bool CanPay { get; }

    public abstract void PayAndCount();
}
