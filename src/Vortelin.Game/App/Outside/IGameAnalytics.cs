namespace Vortelin.Game;

/// <summary>The analytics service for progression, design, ad and purchase events.</summary>
public interface IGameAnalytics
{
    void LogProgression(ProgressionStatus status, string world, string stage, string progress, int score);

    void LogDesign(string eventId, float value, IReadOnlyDictionary<string, object>? fields);

    void LogAd(AdAction action, AdFormat format, string network, string placement);

    void LogBusiness(
        string currency,
        int amount,
        string itemType,
        string itemId,
        string cartType,
        IReadOnlyDictionary<string, object>? fields
    );
}

/// <summary>How far a player got with a stage.</summary>
public enum ProgressionStatus
{
    Start,
    Complete,
    Fail,
}

/// <summary>What happened to an ad.</summary>
public enum AdAction
{
    Loaded,
    Show,
    FailedShow,
    Clicked,
    RewardReceived,
}
