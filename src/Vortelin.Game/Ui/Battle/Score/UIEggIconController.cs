namespace Vortelin.Game;

/// <summary>Shows an egg and a chest once the battle has yielded one.</summary>
public sealed class UIEggIconController : Component
{
    public required Node transformEggIcon;
    public required Node transformChestIcon;

    protected override void OnUpdate()
    {
        var tally = GamePlayManager.instance.collectionInfo;
        transformEggIcon.SetActive(tally.numberOfEgg > 0);
        transformChestIcon.SetActive(tally.numberOfAdditionalRewardChest > 0);
    }
}
