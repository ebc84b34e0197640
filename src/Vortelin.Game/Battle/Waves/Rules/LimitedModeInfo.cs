/*
 * Answers a battle's questions about permissions, stages and wave difficulty from the one map that
 * Init binds and DestroyAll lets go. The answers are worked out on each read, so Init has to come
 * before the battle asks. With no map bound nothing throws: stage lookups come back empty, and
 * levels and budget fall back to constants. A map in the BurningLife style turns off attacking,
 * pets, bosses, chests and consumables, and turns on scoring by time.
 */
namespace Vortelin.Game;

/// <summary>The rules of a mode that plays one map to its end. They are bound to that map for the battle.</summary>
public class LimitedModeInfo : GamePlayModeInfo
{
    /// <summary>
    /// Used for both attack and hit-point levels when no map detail is bound.
    /// </summary>
    private const int LevelWithoutMap = 9999;
    private const float WeightLimitWithoutMap = 5;

    public string pathOfWaveLeaderDefault = "";
    public string pathOfWaveLeaderForBurningLife = "";
    public bool _canDropEgg;
    public bool _canSummonPartner;
    public bool _canAddMissionStatitics;
    public bool _canAddEventSetting;
    public bool _canShowPassOtherPlayer;

    public MapDetail? myMapDetail { get; set; }
    public MapInfo? myMapInfo { get; set; }

    public override TypeGamePlay myType => TypeGamePlay.Limited;
    /// <summary>
    /// False while no map is bound, so the switches that negate it then read true.
    /// </summary>
    public override bool canBurningLife => myMapInfo?.styleMap == MapInfo.StyleMap.BurningLife;

    public override string currentPathOfWaveLeader =>
        canBurningLife ? pathOfWaveLeaderForBurningLife : pathOfWaveLeaderDefault;

    /// <summary>
    /// One stage with a boss path is enough to make this true for the whole map; a stage without
    /// one still answers an empty path.
    /// </summary>
    public override bool canSummonBoss =>
        myMapInfo != null
        && myMapDetail != null
        && !canBurningLife
        && myMapDetail.listStagesInfo.Exists(static stage => stage.pathWaveBoss != "");

    public override bool canSummonMagicChest => !canBurningLife;
    public override bool canSummonMyPets => !canBurningLife;
    public override bool canAttack => !canBurningLife;
    public override bool canBuyConsumableItem => !canBurningLife;
    public override bool canAddScoreBytime => canBurningLife;
    /// <summary>
    /// The style alone isn't enough: an empty path list keeps meteors off.
    /// </summary>
    public override bool canSummonMeteor => canBurningLife && pathsWaveMeteor.Count > 0;
    public override bool canDropEgg => _canDropEgg;
    public override bool canSummonPartner => _canSummonPartner;
    public override bool canAddMissionStatitics => _canAddMissionStatitics;
    public override bool canAddEventSetting => _canAddEventSetting;
    public override bool canShowPassOtherPlayer => _canShowPassOtherPlayer;
    public override bool enemiesCanIncreaseColdResistance => myMapInfo is { increaseResistanceCold: true };
    public override bool enemiesCanIncreasePoisonResistance => myMapInfo is { increasePoisonResistance: true };
    public override bool enemiesCanBoostElemental => myMapInfo is { boostElemental: true };
    public override bool enemiesHaveArmor => myMapInfo is { armoredMonster: true };

    /// <summary>
    /// Map and detail are set as a pair, since some members read the one and some the other.
    /// </summary>
    public void Init(MapInfo mapInfo) => (myMapInfo, myMapDetail) = (mapInfo, mapInfo.mapDetail);

    public override void DestroyAll() => (myMapInfo, myMapDetail) = (null, null);

    /// <summary>Null outside the map's stages.</summary>
    public LimitedStageInfo? StageAt(int indexStage) => myMapDetail?.listStagesInfo.ElementAtOrDefault(indexStage);

    public override string GetPathWaveBoss(int indexStage) => StageAt(indexStage)?.pathWaveBoss ?? "";

    public override List<ListWaveTypeInfo> GetWaveTypesOfStage(int indexStage) =>
        StageAt(indexStage)?.listWaveTypeInfo ?? [];

    public override RandomValue GetTimeToSummonWaveMagicChest(int indexStage) =>
        StageAt(indexStage)?.timeToSummonWaveMagicChest ?? timeDefaultToSummonWaveMagicChest;

    /// <summary>
    /// Zero past the map's end, where the base rules would answer 1.
    /// </summary>
    public override int GetNumWaveToFightBoss(int indexStage) => StageAt(indexStage)?.numWaveToFightBoss ?? 0;

    /// <summary>
    /// Stages count from zero: with three stages, index 2 gives false and 3 gives true. It is also
    /// true when no map is bound.
    /// </summary>
    public override bool CanFinishMap(int indexStage) => StageAt(indexStage) == null;

    public override int GetWaveAttackLevelInWaveManager(int indexWave) =>
        myMapDetail?.atkLevelGenerator.GetCurrentAtkLevel(indexWave) ?? LevelWithoutMap;

    public override int GetWaveHpLevelInWaveManager(int indexWave, float totalTeamPower) =>
        myMapDetail?.hpLevelGenerator.GetCurrentHpLevel(indexWave) ?? LevelWithoutMap;

    /// <summary>
    /// The product is null without a map, so the fallback of 5 is returned as it is, not scaled by
    /// the shift rate.
    /// </summary>
    public override float GetWeightLimitOfWaveManager(int indexWave, float weightLimitShiftRate) =>
        myMapDetail?.weightLimitGenerator.GetCurrentWeightLimit(indexWave) * weightLimitShiftRate
        ?? WeightLimitWithoutMap;
}

/// <summary>The rules of the story.</summary>
public sealed class StoryModeInfo : LimitedModeInfo;

/// <summary>The rules of the tower of trials.</summary>
public sealed class TowerOfTrialsModeInfo : LimitedModeInfo;
