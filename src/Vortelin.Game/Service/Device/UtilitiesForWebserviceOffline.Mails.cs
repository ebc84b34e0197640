/*
 * Moves rewards into the player's mail box and works out what a mail yields once claimed. On the
 * way in, CreateMail runs each reward through SplitForMail and passes every parcel to SendMail,
 * which adds it to Data.mailBoxData. On the way out, GetRewardFromMailDetail opens eggs and chests
 * through OpenMailedChest, remakes pets and equipment through MadeAnew, and hands over other
 * stacks unchanged. It only computes the reward; crediting it is left to the caller.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// Rewards going into mails and coming out of them.
public static partial class UtilitiesForWebserviceOffline
{
    public const string MailSender = "Vortelin";
    /// <summary>
    /// In seconds, as the mail box takes it: 99 * 86,400 = 8,553,600, well within an int.
    /// </summary>
    public const int MailLifetime = 99 * (int)TimeSpan.SecondsPerDay;

    private const int TestMailLifetime = 7 * (int)TimeSpan.SecondsPerDay;
    /// <summary>
    /// From this many stars up, a claimed pet draws its skills from the legendary egg stream
    /// instead of the normal one.
    /// </summary>
    private const int LegendaryPetStars = 5;

    public static void CreateMail(IEnumerable<WSRewardData> rewardDatas, MailDetail.MailType mailType)
    {
        foreach (var reward in rewardDatas)
            CreateMail(reward, mailType);
    }

    /// <summary>Mails a reward: each egg, pet or piece on its own, any other stack whole. Mounts can't be mailed.</summary>
    public static void CreateMail(WSRewardData rewardData, MailDetail.MailType mailType, string sender = MailSender)
    {
        foreach (var parcel in SplitForMail(rewardData))
            SendMail(parcel, mailType, sender);
    }

    /// <summary>What a mail gives when it is claimed: pets and pieces are made anew, eggs and chests are opened.</summary>
    public static WSRewardData? GetRewardFromMailDetail(WSRewardData? initialReward)
    {
        if (initialReward == null)
            return null;
        // OpenMailedChest returns null for an id that isn't to be opened, so a stack of gold, for
        // example, falls through to the reward itself.
        if (initialReward.AsItem is { } stack)
            return OpenMailedChest(stack.infoId) ?? initialReward;

        // The stream depends on what is remade: equipment has no AsPet and takes the chest stream,
        // a pet with 5 stars the legendary egg stream, one with 4 the normal egg stream.
        var stream = initialReward.AsPet switch
        {
            null => RandomProvider.MailBoxLegendaryChest,
            { levelEvolution: >= LegendaryPetStars } => RandomProvider.MailBoxLegendaryEgg,
            _ => RandomProvider.MailBoxNormalEgg,
        };
        // Kind and stars or rarity stay; only skills or stats are drawn again. The result is null
        // if the kind is no longer known to the game's information.
        return MadeAnew(initialReward, RandomProvider.Stream(stream));
    }

    /// <summary>For developers: replaces the mail box by one that holds every sort of reward.</summary>
    public static void TestForMailBox()
    {
        static IEnumerable<WSRewardData> Stacks(int mails, ItemID id, int quantity) =>
            Enumerable.Range(0, mails).Select(_ => new WSRewardData(id, quantity));

        ItemID[] eggs =
        [
            ItemID.equipmentLegendaryEgg,
            ItemID.petLegendaryEgg,
            ItemID.petEgg1,
            ItemID.petEgg2,
            ItemID.equipmentEgg1,
            ItemID.equipmentEgg2,
            ItemID.petEggFire,
            ItemID.petEggWater,
            ItemID.petEggWood,
        ];
        // Makes 22 mails: 9 eggs, 10 stacks and 3 single rewards. The two pets have 5 and 4 stars,
        // so claiming them exercises both sides of LegendaryPetStars.
        WSRewardData[] rewards =
        [
            .. eggs.Select(egg => new WSRewardData(egg, 1)),
            .. Stacks(2, ItemID.gold, 1000),
            .. Stacks(2, ItemID.diamond, 1000),
            .. Stacks(3, ItemID.SoulStone_Brivel_00, 10),
            .. Stacks(3, ItemID.SoulStone_Brivel_01, 10),
            WSRewardData.OfEquipment(new() { infoId = ItemID.Equipment_Weapon_00, rarity = Rarity.Magical }),
            WSRewardData.OfPet(new() { petType = IPetInfo.PetType.PetFoodSkill, levelEvolution = 5 }),
            WSRewardData.OfPet(new() { petType = IPetInfo.PetType.PetFoodExp, levelEvolution = 4 }),
        ];
        // Mails already in the box are dropped, claimed or not.
        Data.mailBoxData = new MailBoxData();
        foreach (var reward in rewards)
            Data.mailBoxData.CreateAndAddNewMail(MailSender, MailDetail.MailType.DailyLogin, reward, TestMailLifetime);
    }

    /// <summary>
    /// Sends the reward as one mail, whatever its quantity; splitting is done before this, in
    /// CreateMail.
    /// </summary>
    private static void SendMail(WSRewardData reward, MailDetail.MailType mailType, string sender = MailSender) =>
        Data.mailBoxData.CreateAndAddNewMail(sender, mailType, reward, MailLifetime);

    /// <summary>
    /// Three eggs become three mails of one egg, while 1000 gold stays one mail. A reward that is
    /// no item, pet or equipment yields nothing, which is how mounts are left out.
    /// </summary>
    private static IEnumerable<WSRewardData> SplitForMail(WSRewardData reward)
    {
        // Enumerable.Range throws on a negative count, so such a count is raised to 0 and gives no
        // parcels. make runs once per unit, while the caller enumerates.
        static IEnumerable<WSRewardData> Units(int count, Func<WSRewardData> make) =>
            Enumerable.Range(0, Math.Max(0, count)).Select(_ => make());

        if (reward.AsItem is { } stack)
            return ItemInfo.ItemTypeForId(stack.infoId) == ItemType.Egg
                ? Units(stack.quantity, () => new(stack.infoId, 1))
                : [reward];
        if (reward.AsPet is { } pet)
            return Units(reward.petCount, () => WSRewardData.OfPet(pet));
        return reward.AsEquipment is { } piece
            ? Units(reward.equipmentCount, () => WSRewardData.OfEquipment(piece))
            : [];
    }

    /// <summary>
    /// The first arm must stay first: it turns away ids that aren't to be opened before the last
    /// arm would treat them as chests. The second-tier eggs draw from mail box streams of their
    /// own.
    /// </summary>
    private static WSRewardData? OpenMailedChest(ItemID id) =>
        id switch
        {
            _ when RewardRules.FateOf(id) != RewardFate.Opened => null,
            ItemID.petEgg1 or ItemID.equipmentEgg1 => OpenChest(id),
            ItemID.petEgg2 => OpenChest(id, RandomProvider.MailBoxNormalEgg),
            ItemID.equipmentEgg2 => OpenChest(id, RandomProvider.MailBoxNormalChest),
            _ => GetOpenRewardData(id),
        };
}
