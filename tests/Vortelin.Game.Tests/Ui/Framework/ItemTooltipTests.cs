/*
 * Checks the text of the information boxes that PopupManager opens for items, pets and equipment.
 * The tests put known amounts into the player's data, ask for a box and read its labels at once,
 * without running any frames.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public class ItemTooltipTests : GameTest
{
    private static PopupManager Popups => PopupManager.Instance;

    private static string NoteOf(ItemID item) => Popups.CreatePopupInfo(new StackableItemData(item, 1)).noteText.Text;

    [Theory]
    [InlineData(ItemID.vipPoint, "7/")]
    [InlineData(ItemID.SoulStone_Brivel_01, "3/")]
    [InlineData(ItemID.Shard_Riroravu_00, "4/")]
    [InlineData(ItemID.RandomSoulStone, "")]
    [InlineData(ItemID.EggHatchPerk, "")]
    public void An_item_shows_what_the_player_has_and_needs(ItemID item, string start)
    {
        Player.vipData.vipPoint = 7;
        Data.mountData.GetMountDetail(IMountInfo.MountType.Brivel_01)!.soulStone = 3;
        Data.petData.petShards.Add(new PetShard(IPetInfo.PetType.Pet_00, 4));

        var amount = Popups.CreatePopupInfo(new StackableItemData(item, 1)).txtYouHaveValue.Text;
        // An empty start means that the item shows no amount. Otherwise the text is what the
        // player has, a slash and a need above zero, as in 7/ followed by a number.
        Assert.Matches(start == "" ? "^$" : $"^{start}[1-9][0-9]*$", amount);
    }

    /// <summary>
    /// The note is in hours and minutes: 3,930 seconds are 65.5 minutes and read 01:06, while 7,190
    /// are 119.8 minutes and read 01:59, without rolling over to 02:00.
    /// </summary>
    [Theory]
    [InlineData(3_930, "01:06")]
    [InlineData(7_190, "01:59")]
    public void The_hatching_perk_tells_its_owner_when_it_works_again(int seconds, string expected)
    {
        Info.eggHatchPerkDelay = seconds;
        // Without the perk there is no note, even though a delay is set.
        Assert.Equal("", NoteOf(ItemID.EggHatchPerk));

        Player.UnlockPerk(ItemID.EggHatchPerk);
        Player.UseDailyEggHatch(null);
        Assert.EndsWith(expected, NoteOf(ItemID.EggHatchPerk));
    }

    [Fact]
    public void Pets_and_equipment_have_boxes_of_their_own()
    {
        var pet = new PetDetail(IPetInfo.PetType.Pet_00, "");
        Assert.Equal(pet.myInfo.petName, Popups.CreatePopupInfo(pet).txtName.Text);

        var piece = new EquipmentItemData(
            UtilitiesForWebserviceOffline.CreateNewEquipmentDetail(ItemID.Equipment_Weapon_00, Rarity.Uncommon) ?? new()
        );
        Popups.CreatePopupInfo(piece);
        // An equipment box is looked up as the top popup, which also shows that closing it takes
        // it off the top at once.
        var box = Assert.IsType<PopupInfoEquipmentController>(TopPopup);
        Assert.Equal(piece.myInfo.myName, box.txtName.Text);
        box.Close();
        Assert.NotSame(box, TopPopup);
    }
}
