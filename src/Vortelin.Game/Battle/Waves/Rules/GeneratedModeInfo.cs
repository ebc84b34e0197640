namespace Vortelin.Game;

/// <summary>What the modes without a map share: their switches come from the table, and enemies match the team.</summary>
public abstract class GeneratedModeInfo : GamePlayModeInfo
{
    public string pathOfWaveLeader = "";
    public bool _canAttack;
    public bool _canSummonMagicChest;
    public bool _canDropEgg;
    public bool _canSummonPartner;
    public bool _canRevive;
    public bool _canBuyConsumableItem;
    public bool _canSummonMyPets;
    public bool _canAddExpToPets;
    public bool _canAddEventSetting;
    public bool _canAddMissionStatitics;
    public bool _canShowPassOtherPlayer;

    public override string currentPathOfWaveLeader => pathOfWaveLeader;
    public override bool canAttack => _canAttack;
    public override bool canSummonMagicChest => _canSummonMagicChest;
    public override bool canDropEgg => _canDropEgg;
    public override bool canSummonPartner => _canSummonPartner;
    public override bool canRevive => _canRevive;
    public override bool canBuyConsumableItem => _canBuyConsumableItem;
    public override bool canSummonMyPets => _canSummonMyPets;
    public override bool canAddExpToPets => _canAddExpToPets;
    public override bool canAddEventSetting => _canAddEventSetting;
    public override bool canAddMissionStatitics => _canAddMissionStatitics;
    public override bool canShowPassOtherPlayer => _canShowPassOtherPlayer;

    public abstract int numEndlessStagesInfo { get; }

    /// <summary>The stage for a battle's running stage number.</summary>
    public EndlessStageInfo? GetEndLessStageInfoAtIndexStage(int indexStage) =>
        StageAt(GetIndexStageFromWaveManager(indexStage));

    public override int GetIndexStageFromWaveManager(int indexStageFromWaveManager)
    {
        if (numEndlessStagesInfo > 0)
            return indexStageFromWaveManager < numEndlessStagesInfo ? indexStageFromWaveManager : FindLoopStage();

        Log.Error("pathsOfEndlessStagesInfo is Null!");
        return NoStage;
    }

    public override List<ListWaveTypeInfo> GetWaveTypesOfStage(int indexStage) =>
        GetEndLessStageInfoAtIndexStage(indexStage)?.listWaveTypeInfo ?? [];

    public override RandomValue GetTimeToSummonWaveMagicChest(int indexStage) =>
        StageAt(indexStage)?.timeToSummonWaveMagicChest ?? timeDefaultToSummonWaveMagicChest;

    /// <summary>The hit-point level that a team of this power is a match for.</summary>
    protected static float LevelOfTeam(float totalTeamPower) => MathF.Floor((totalTeamPower + 9000) / 218 + 1);

    /// <summary>Null outside the list.</summary>
    protected abstract EndlessStageInfo? StageAt(int index);

    /// <summary>The stage that repeats once the list has been played through.</summary>
    protected abstract int FindLoopStage();
}
