namespace Vortelin.Game;

/// <summary>The check or outcome of an equipment upgrade. An unlucky attempt is still <c>Successful</c>.</summary>
public sealed record UpgradeEquipmentResult(
    UpgradeEquipmentResult.Status status,
    bool upgradeSuccessfully = false,
    WSError? error = null
)
{
    public enum Status
    {
        Unknown = 0,
        Successful = 1,
        ErrorFromServer = 2,
        MaxLevel = 3,
        NotEnoughGold = 4,
        NotEnoughDiamond = 5,
        NotEnoughEquipmentSacrifice = 6,
        EquipmentSacrificeIsBeingEquipped = 7,
    }
}
