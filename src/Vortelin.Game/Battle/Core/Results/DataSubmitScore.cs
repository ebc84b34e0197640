namespace Vortelin.Game;

/// <summary>What every result tells of its battle: who fought, the tally, and the outcome.</summary>
public sealed record BattleOutcome(
    MountDetail? Mount,
    PetDetail? LeftPet,
    PetDetail? RightPet,
    CollectionInfo Tally,
    bool IsWin,
    bool HadPets
);

/// <summary>What a battle leaves on the <see cref="DataManager"/> for the menu's result screen. It is never saved.</summary>
public abstract class DataSubmitScore<TReply>(BattleOutcome outcome, TReply reply)
{
    public readonly MountDetail? mainMountDetail = outcome.Mount;
    public readonly PetDetail? mainPetLeftDetail = outcome.LeftPet;
    public readonly PetDetail? mainPetRightDetail = outcome.RightPet;
    public readonly CollectionInfo gamePlayCollectInfo = outcome.Tally;
    public readonly bool isWin = outcome.IsWin;
    public readonly bool canShowPet = outcome.HadPets;
    public readonly TReply response = reply;
}

/// <summary>The result of a battle on a map, which fills a gift box as far as the player came.</summary>
public abstract class DataSubmitScoreOfMap<TReply>(BattleOutcome outcome, TReply reply)
    : DataSubmitScore<TReply>(outcome, reply)
{
    public int giftBoxEndPoint;
    public int giftBoxLimitPoint;
    public bool hadClearedBefore;
}

/// <summary>The result of a story battle or of a boss raid.</summary>
public sealed class DataSubmitScoreStoryMode(BattleOutcome outcome, WSPostScoreStoryModeResponse reply)
    : DataSubmitScoreOfMap<WSPostScoreStoryModeResponse>(outcome, reply);

/// <summary>The result of a floor of the tower.</summary>
public sealed class DataSubmitScoreTowerOfTrials(BattleOutcome outcome, WSPostScoreEventTowerOfTrialsResponse reply)
    : DataSubmitScoreOfMap<WSPostScoreEventTowerOfTrialsResponse>(outcome, reply);

/// <summary>The result of an endless battle.</summary>
public sealed class DataSubmitScoreEndlessMode(BattleOutcome outcome, WSPostScoreResponse reply)
    : DataSubmitScore<WSPostScoreResponse>(outcome, reply)
{
    public required EndlessModeRewardData endlessModeRewardData;
    public WSRankChanged? globalRankChanged;
    public WSRankChanged? friendRankChanged;
    public WSRankChanged? leagueRankChanged;
}

/// <summary>The result of a dungeon event.</summary>
public sealed class DataSubmitScoreDungeonEvent(BattleOutcome outcome, WSPostScoreDungeonEventResponse reply)
    : DataSubmitScore<WSPostScoreDungeonEventResponse>(outcome, reply)
{
    public WSRankChanged? eventRankChanged;
}
