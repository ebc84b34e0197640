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
        Assert.Matches(start == "" ? "^$" : $"^{start}[1-9][0-9]*$", amount);
    }

    [Theory]
    [InlineData(3_930, "01:06")]
    [InlineData(7_190, "01:59")]
    public void The_hatching_perk_tells_its_owner_when_it_works_again(int seconds, string expected)
    {
        Info.eggHatchPerkDelay = seconds;
        Assert.Equal("", NoteOf(ItemID.EggHatchPerk));

        Player.UnlockPerk(ItemID.EggHatchPerk);
        Player.UseDailyEggHatch(null);
        Assert.EndsWith(expected, NoteOf(ItemID.EggHatchPerk));
    }

    [Fact]
    public void Soul_stones_tell_the_price_of_a_mount_that_the_player_lacks()
    {
        Assert.Contains("400", NoteOf(ItemID.SoulStone_Brivel_07));
        Data.mountData.GetMountDetail(IMountInfo.MountType.Brivel_07)!.ForcedSummon();
        Assert.Equal("", NoteOf(ItemID.SoulStone_Brivel_07));
    }

    [Fact]
    public void Soul_stones_say_so_when_their_mount_is_fully_grown()
    {
        var mount = Data.mountData.GetMountDetail(IMountInfo.MountType.Brivel_00)!;
        mount.ForcedSummon();
        mount.levelEvolution = mount.levelEvolutionMax;
        Assert.Equal("", NoteOf(ItemID.SoulStone_Brivel_00));

        mount.activeSkills.ForEach(skill => skill.level = skill.levelMax);
        mount.passiveSkills.ForEach(skill => skill.level = skill.levelMax);
        Assert.Contains(mount.myInfo.mountName, NoteOf(ItemID.SoulStone_Brivel_00));
        Data.mountData.originalMountType = mount.mountType;
        Assert.Contains(mount.myInfo.mountName, NoteOf(ItemID.originalMountSoulStone));
        Assert.Equal("", NoteOf(ItemID.RandomSoulStone));
    }

    [Fact]
    public void Points_say_so_when_they_have_no_level_left_to_raise()
    {
        ItemID[] points = [ItemID.SeasonPoint, ItemID.vipPoint, ItemID.exp];
        Assert.All(points, kind => Assert.Equal("", NoteOf(kind)));

        Player.seasonPassData.AddPoints(100_000);
        Player.vipData.vipLevel = Info.vipInfo.levels.Count - 1;
        Player.level = Info.maxLevel;
        Assert.All(points, kind => Assert.StartsWith("You have reached the", NoteOf(kind)));
    }

    [Fact]
    public void A_kind_of_gear_tells_what_it_does() =>
        Assert.Contains("% of mount damage", NoteOf(ItemID.Equipment_Weapon_02));

    [Fact]
    public void Pets_and_equipment_have_boxes_of_their_own()
    {
        var pet = new PetDetail(IPetInfo.PetType.Pet_00, "");
        Assert.Equal(pet.myInfo.petName, Popups.CreatePopupInfo(pet).txtName.Text);

        var piece = new EquipmentItemData(
            UtilitiesForWebserviceOffline.CreateNewEquipmentDetail(ItemID.Equipment_Weapon_00, Rarity.Uncommon) ?? new()
        );
        Popups.CreatePopupInfo(piece);
        var box = Assert.IsType<PopupInfoEquipmentController>(TopPopup);
        Assert.Equal(piece.myInfo.myName, box.txtName.Text);
        box.Close();
        Assert.NotSame(box, TopPopup);
    }
}
