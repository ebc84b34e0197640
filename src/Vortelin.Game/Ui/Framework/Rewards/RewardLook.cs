/*
 * Maps a reward to its look in two steps: an IconTypeOf overload sorts an item or an element into
 * an IconType, and FrameOf turns that into a border sprite. Kinds without a case of their own end
 * as iconNormal with the normal border, so a lookup that finds nothing still gives a frame type.
 * The fortune token is the exception among items, as its picture and name come from the season's
 * tree while there is one. Nothing is cached; each call reads the current game data.
 */
using static Vortelin.Game.RewardCellController;
using Element = Vortelin.Game.ICharacterController.Element;

namespace Vortelin.Game;

/// <summary>The icons, frames and stars that cells and popups give a reward.</summary>
public static class RewardLook
{
    /// <summary>The gifted road's tree of this season, which names and draws the fortune token.</summary>
    public static FortuneTreeEvent_Data.FortuneTreeData? SeasonTree =>
        GameInformation.instance.FortuneTreeEventData.GetCurrentSeasonTreeData();

    private static CommonSprites Sprites => GameInformation.instance.commonSprites;

    /// <summary>
    /// Falls back to the item's own icon when there is no season tree or it has no token sprite; a
    /// null item gives null.
    /// </summary>
    public static Sprite? IconOf(ItemInfo? item) =>
        (item?.id == ItemInfo.ItemID.FortuneToken ? SeasonTree?.TokenSprite : null) ?? item?.icon;

    public static string NameOf(ItemInfo? item) =>
        item?.id == ItemInfo.ItemID.FortuneToken && SeasonTree is { } tree
            ? Loc.Get(tree.TermNameKey)
            : item?.myName ?? "";

    public static IconType IconTypeOf(ItemInfo item) =>
        item.ItemType switch
        {
            ItemType.MountSoulStone => IconType.Soulstone,
            ItemType.PetShard => ShardIconType(item.id),
            _ => item.id == ItemInfo.ItemID.FortuneToken ? IconType.FortuneToken : IconType.iconNormal,
        };

    public static IconType IconTypeOf(Element petElement) =>
        petElement switch
        {
            Element.fire => IconType.PetFire,
            Element.water => IconType.PetWater,
            Element.wood => IconType.PetWood,
            _ => IconType.iconNormal,
        };

    public static Sprite? FrameOf(IconType type) =>
        type switch
        {
            IconType.PetFire => Sprites.petFireBorder,
            IconType.PetWater => Sprites.petWaterBorder,
            IconType.PetWood => Sprites.petWoodBorder,
            IconType.PetShardFire => Sprites.petShardFireBorder,
            IconType.PetShardWater => Sprites.petShardWaterBorder,
            IconType.PetShardWood => Sprites.petShardWoodBorder,
            _ => Sprites.rewardNormalBorder,
        };

    public static Sprite? FrameOf(Element element) => FrameOf(IconTypeOf(element));

    /// <summary>The key of what a popup says above a pet.</summary>
    public static string TitleOf(PetDetail pet) => IPetInfo.IsFood(pet.petType) ? "Reward/Title" : "Reward/NewPet";

    /// <summary>
    /// Rarity counts from zero, so a value of 0 gives one star and 3 gives four.
    /// </summary>
    public static int StarsOf(EquipmentItemData equipment) => (int)equipment.rarity + 1;

    /// <summary>
    /// A shard takes the element of the pet it belongs to; if no listed pet matches, the null
    /// element falls through to iconNormal.
    /// </summary>
    private static IconType ShardIconType(ItemInfo.ItemID shard) =>
        DOListPet
            .Instance.ListPetData.FirstOrDefault(pet => pet.petType == ItemInfo.PetTypeFromItemId(shard))
            ?.element switch
        {
            Element.fire => IconType.PetShardFire,
            Element.water => IconType.PetShardWater,
            Element.wood => IconType.PetShardWood,
            _ => IconType.iconNormal,
        };
}
