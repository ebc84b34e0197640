namespace Vortelin.Game;

/// <summary>The remote value that switches a live event on. Field names are its JSON keys.</summary>
public class FireBase_Event_Value
{
    public string? eventId;

    /// <summary>Changes whenever the event's configuration does.</summary>
    public string eventHash = "";
    public string? timeStart;
    public string? timeExpire;

    /// <summary>Nothing in the game reads it at present; the end date takes an event down.</summary>
    public bool IsEventPause;

    /// <summary>The story stage that the player must have reached.</summary>
    public int stageUnlock;

    /// <summary>Meant for the lowest version that shows the event. Nothing in the game reads it at present.</summary>
    public int fromVersion;

    /// <summary>Meant for versions that never show the event. Nothing in the game reads it at present.</summary>
    public List<int> excludeVersion = [];
}

/// <summary>Tunes the event in which battles drop the letters of a word.</summary>
public class FireBase_EventInGame_04_Value : FireBase_Event_Value
{
    public string? wordEvent;
    public float percentDropRateFromMagicChest;
    public float percentDropRateFromBoss;
    public int maxExchangeReward;
    public List<EventRewardData>? rewards;
}

/// <summary>Tunes the event in which buying eggs earns points.</summary>
public class FireBase_MetaEvent_04_Value : FireBase_Event_Value
{
    public int maxExchangeReward;
    public int pointBonusWhenBuyNormalPetEgg;
    public int pointBonusWhenBuyRarePetEgg;
    public int pointBonusWhenBuyNormalEquipmentEgg;
    public int pointBonusWhenBuyRareEquipmentEgg;
    public int pointNeedToClaimReward;
    public List<EventRewardData>? rewards;
}

/// <summary>Tunes the sale: price cuts in percent.</summary>
public class FireBase_MetaEvent_05_Value : FireBase_Event_Value
{
    public float percentDecreaseDailyShop;
    public float percentDecreaseEquipmentEgg;
    public float percentDecreasePetEgg;
    public float percentDecreaseEventFortuneTree;
}

/// <summary>Tunes the event that changes what the shop's eggs hold.</summary>
public class FireBase_MetaEvent_06_Value : FireBase_Event_Value
{
    public string? eventName;
    public string? eventSlogan;
    public string? eventDescription;
    public List<RewardPetCollectInfo>? listRewardsConfigInNormalPetEgg;
    public List<RewardPetCollectInfo>? listRewardsConfigInRarePetEgg;
    public List<RewardEquipmentCollectInfo>? listRewardsConfigInNormalEquipmentEgg;
    public List<RewardEquipmentCollectInfo>? listRewardsConfigInRareEquipmentEgg;
}

/// <summary>Tunes the bonus on bought diamonds.</summary>
public class FireBase_MetaEvent_18_Value : FireBase_Event_Value
{
    public float percentDiamondBonus;
}

/// <summary>Tunes the bonus on bought gold.</summary>
public class FireBase_MetaEvent_19_Value : FireBase_Event_Value
{
    public float percentGoldBonus;
}

/// <summary>Tunes the piggy bank.</summary>
public class FireBase_MetaEvent_20_Value : FireBase_Event_Value
{
    public int diamondLimit;
    public float percentOfDiamondSaved;
    public List<PiggyConfigData>? piggyConfig;
}

/// <summary>Tunes the featured pet egg.</summary>
public class FireBase_MetaEvent_21_Value : FireBase_Event_Value
{
    public string? eventName;
    public string? eventSlogan;
    public string? eventDescription;
    public List<RewardPetCollectInfo>? overridenPets;
}

/// <summary>Tunes the featured equipment chest.</summary>
public class FireBase_MetaEvent_22_Value : FireBase_Event_Value
{
    public string? eventName;
    public string? eventSlogan;
    public string? eventDescription;
    public List<RewardEquipmentCollectInfo>? overridenEquipments;
}
