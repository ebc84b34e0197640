/*
 * Turns the fields of one pool entry into a typed entry, and that entry into a reward.
 * ItemDailyShopPackInfo splits the text, has it parsed here, raises the quantity and, once a row
 * is chosen, calls CreateReward. An entry names either a profile, which draws its item, or a fixed
 * item id; the other of the two stays none.
 */
namespace Vortelin.Game;

/// <summary>One entry of a shop row's pool.</summary>
public class ItemDailyShopPackInfoElement : Weightable
{
    public ItemInfo.ItemID itemInfoId = ItemInfo.ItemID.none;
    public int quantity;
    public DailyShopOptionalRandom.Type itemProfileId = DailyShopOptionalRandom.Type.none;
    public int loop = 1;

    /// <summary>For a target item, the number of the mount, pet or piece; otherwise passed on with the item.</summary>
    public string ExtentData = "";
    public Rarity Rarity = Rarity.None;

    /// <summary>
    /// Needs at least three fields, which PoolText.SplitEntry ensures. For example, "12:5:30:2"
    /// gives item 12, quantity 5, weight 30 and loop 2, with empty extra data and no rarity. A
    /// number that can't be read becomes 0, but an unknown rarity name throws.
    /// </summary>
    public static ItemDailyShopPackInfoElement Parse(string[] fields)
    {
        var element = new ItemDailyShopPackInfoElement
        {
            quantity = PoolText.Number(fields[1]),
            weight = PoolText.Number(fields[2]),
            loop = fields.Length > 3 ? PoolText.Number(fields[3]) : 1,
            ExtentData = fields.Length > 4 ? fields[4] : "",
            Rarity = fields.Length > 5 ? Enum.Parse<Rarity>(fields[5], ignoreCase: true) : Rarity.None,
        };
        // Square brackets mark a profile name, and an unknown name throws. A plain item must be
        // given by number, since a word would be read as 0.
        if (PoolText.Profile(fields[0]) is { } profile)
            element.itemProfileId = profile;
        else
            element.itemInfoId = (ItemInfo.ItemID)PoolText.Number(fields[0]);
        return element;
    }

    public WSRewardData? CreateReward(float randSeed)
    {
        if (itemProfileId != DailyShopOptionalRandom.Type.none)
        {
            return DailyShopOptionalRandom.RandomRewardWithProfile(itemProfileId, quantity, randSeed)
                ?? throw new InvalidOperationException($"The profile {itemProfileId} has nothing to give.");
        }

        // Mounts and pets are numbered from 0 here, and their types from 1.
        var target = PoolText.Number(ExtentData);
        // The target kinds take their number from the extra data and leave the quantity unused.
        // Extra data "3" gives mount or pet type 4, while equipment takes the 3 as its item id.
        return itemInfoId switch
        {
            ItemInfo.ItemID.TargetEquipment => UtilitiesForWebserviceOffline.CreateRewardEquipment(
                (ItemInfo.ItemID)target,
                Rarity,
                null
            ),
            ItemInfo.ItemID.TargetPet => CreatePet((IPetInfo.PetType)(target + 1)),
            ItemInfo.ItemID.TargetMount => UtilitiesForWebserviceOffline.CreateRewardMount(
                (IMountInfo.MountType)(target + 1),
                Rarity == Rarity.None ? "" : Rarity.ToString("D")
            ),
            _ => new WSRewardData(new StackableItemData(itemInfoId, quantity) { extent = ExtentData }),
        };
    }

    private static WSRewardData? CreatePet(IPetInfo.PetType petType)
    {
        // A pet's stars come from its own info, not from the entry's rarity. A pet without info
        // gets 1 star, and a rarity value of 7 would be cut to 5.
        var stars = Math.Clamp(DOListPet.Instance.GetPetInfo(petType)?.rarityValue ?? 1, 1, 5);
        var stream = DataManager.Instance.randomProvider.GetOrCreateNewRandomObject(RandomProvider.MailBoxNormalEgg);
        return UtilitiesForWebserviceOffline.CreateRewardPet(petType, stars, stream);
    }
}
