namespace Vortelin.Game;

/// <summary>A chest that the result screen offers to open.</summary>
public sealed class ItemAddtionalRewardChestController : ItemController
{
    protected override void Apply(IMountController mount) => Tally.numberOfAdditionalRewardChest++;
}
