namespace Vortelin.Game;

/// <summary>What rewarded ads are worth for one kind of player up to a story map. Times are in seconds.</summary>
public class RewardRule
{
    public string? userType;
    public int toStage;
    public int addGoldTurn;
    public int addGemTurn;
    public int timeChestDroneNormal;
    public int timeChestEquipmentNormal;
    public int timeChestDronePremium;
    public int timeChestEquipmentPremium;
    public int timeChestShipShard;
    public int numAddFreePremimumDroneChest;
    public int numAddFreePremimumEquipmentChest;
    public int numAddFreeNormalDroneChest;
    public int numAddFreeNormalEquipmentChest;
    public int numAddFreeShipShardChest;
}
