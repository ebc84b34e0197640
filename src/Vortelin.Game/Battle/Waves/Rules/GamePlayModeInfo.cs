namespace Vortelin.Game;

/// <summary>The rules of a battle mode: what it allows, and how hard each wave is. The base allows the ordinary.</summary>
public class GamePlayModeInfo : DataObject<GamePlayModeInfo>
{
    public enum TypeGamePlay
    {
        Endless = 0,
        Limited = 1,
    }

    /// <summary>What <see cref="GetIndexStageFromWaveManager"/> answers when the stage list is faulty.</summary>
    public const int NoStage = -1;

    public float timeScaleIncreasementPerWave = 0.005f;
    public float timeScaleIncreasementPerBossWave = 0.001f;
    public List<string> pathsWaveMagicChest = [];
    public RandomValue timeDefaultToSummonWaveMagicChest = new();

    /// <summary>Which magic chest carries the egg.</summary>
    public RandomValue randomIndexMagicChestContainEgg = new();

    /// <summary>The same, while a starter mission asks for an egg.</summary>
    public RandomValue randomIndexMagicChestContainEggPrioritized = new();
    public List<string> pathsWaveMeteor = [];
    public int myHp;
    public float timePartnerActive;
    public float timeCoolDownSpecialSkill;

    /// <summary>The event token that enemies drop. Every mode uses the story's.</summary>
    public ITemplate<ItemController>? dropItemPrefab;
    public int LimitMonsterDropPerWave;

    public virtual TypeGamePlay myType => TypeGamePlay.Endless;
    public virtual string currentPathOfWaveLeader => "";
    public virtual bool canSummonBoss => true;
    public virtual bool canSummonMagicChest => true;
    public virtual bool canDropEgg => true;
    public virtual bool canSummonPartner => true;
    public virtual bool canSummonMyPets => true;
    public virtual bool canAttack => true;
    public virtual bool canRevive => true;
    public virtual bool canBuyConsumableItem => true;
    public virtual bool canAddExpToPets => canSummonMyPets;
    public virtual bool canAddScoreBytime => false;
    public virtual bool canAddEventSetting => true;
    public virtual bool canSetInterChange => false;
    public virtual bool canBurningLife => false;
    public virtual bool canShowPassOtherPlayer => true;
    public virtual bool canAddMissionStatitics => false;
    public virtual bool canSummonMeteor => false;
    public virtual bool enemiesCanIncreaseColdResistance => false;
    public virtual bool enemiesCanIncreasePoisonResistance => false;
    public virtual bool enemiesCanBoostElemental => false;
    public virtual bool enemiesHaveArmor => false;

    /// <summary>The power of the player's team, outside a battle.</summary>
    public static float GetTotalTeamPower() => TeamPower.OfPlayer();

    public virtual string GetPathWaveBoss(int indexStage) => "";

    /// <summary>The place in the mode's stage list for a battle's running stage number, or <see cref="NoStage"/>.</summary>
    public virtual int GetIndexStageFromWaveManager(int indexStageFromWaveManager) => indexStageFromWaveManager;

    /// <summary>The groups of monster types at a place in the mode's stage list.</summary>
    public virtual List<ListWaveTypeInfo> GetWaveTypesOfStage(int indexStage) => [];

    public virtual RandomValue GetTimeToSummonWaveMagicChest(int indexStage) => timeDefaultToSummonWaveMagicChest;

    /// <summary>The boss wave counts as one of them.</summary>
    public virtual int GetNumWaveToFightBoss(int indexStage) => 1;

    /// <summary>Whether that stage lies past the map's last.</summary>
    public virtual bool CanFinishMap(int indexStage) => false;

    public virtual float GetTotalTeamPowerInWaveManager() => TeamPower.OfPlayer();

    public virtual int GetWaveAttackLevelInWaveManager(int indexWave) => 1;

    public virtual int GetWaveHpLevelInWaveManager(int indexWave, float totalTeamPower) => 1;

    /// <summary>The total weight of the patterns that a wave may hold.</summary>
    public virtual float GetWeightLimitOfWaveManager(int indexWave, float weightLimitShiftRate) => 10;

    /// <summary>Lets go of the battle that has ended.</summary>
    public virtual void DestroyAll() { }
}
