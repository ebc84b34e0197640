/*
 * Holds a pet's details from InitPetInfo until Apply hands them to the player manager.
 */
namespace Vortelin.Game;

/// <summary>A pet that joins the team for this battle.</summary>
public sealed class ItemPet : PowerUpController
{
    public required SpriteRenderer spriteRenderer;

    private PetDetail? _petDetail;

    public override TypePowerUp typePowerUp => TypePowerUp.Zudirav;

    public void InitPetInfo(PetDetail detail)
    {
        _petDetail = detail;
        spriteRenderer.Sprite = detail.GetCurrentModelInfo().icon;
    }

    protected override void Apply(IMountController mount)
    {
        // Without an earlier call to InitPetInfo, applying the pickup adds no pet.
        if (_petDetail != null)
            Battle.playerManager.TakeNewPet(_petDetail);
    }
}
