/*
 * Credits a token to the tally under its item ID and announces each pickup as an amount of one.
 * SetTokenData has to run before the token is collected, because the stored ID is the key for
 * both.
 */
namespace Vortelin.Game;

/// <summary>A token of the running event, in the look of its season.</summary>
public sealed class ItemEventToken : ItemController
{
    public required SpriteRenderer myTextSprite;
    public required SpriteRenderer myGlowSprite;

    private ItemInfo.ItemID _itemId;

    public void SetTokenData(ItemInfo.ItemID id)
    {
        _itemId = id;
        // Without a current season the sprite and glow stay as they were.
        if (GameInformation.instance.FortuneTreeEventData.GetCurrentSeasonTreeData() is { } season)
            (myTextSprite.Sprite, myGlowSprite.Color) = (season.TokenSprite, season.TokenGlowColor);
    }

    protected override void Apply(IMountController mount)
    {
        Tally.DictEventTokenCollected[_itemId] = Tally.DictEventTokenCollected.GetValueOrDefault(_itemId) + 1;
        EventSystemServiceStatic.DispatchAll(EventNames.CollectEventToken, _itemId, 1);
    }
}
