/*
 * Replaces the service with RefusingService, which answers every request with an error, and checks
 * that the game neither charges nor changes anything and tells the player. The constructor first
 * gives the player all that the requests need, so that the refusal is the only thing that can stop
 * them. The dictionary starts each request and passes its outcome on in one common form;
 * Belongings is compared before and after. Two further tests follow the refusal into the user
 * interface, for a battle's score and for equipping a pet.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

/// <summary>What comes of a request that the service turns down.</summary>
public sealed class RefusalTests : ServiceTest
{
    /// <summary>
    /// Unlike maintenance, this code sends the player to the main menu and not to the title.
    /// </summary>
    private const int EventClosed = 504;

    /// <summary>
    /// The callbacks carry different result types, so each entry reduces its own to a status and an
    /// error and hands them to tell. The status is passed as object because its type varies too.
    /// </summary>
    private static readonly Dictionary<string, Action<Action<object, WSError?>>> Requests = new()
    {
        ["sell a pet"] = tell => Pets.Sell(Pet, result => tell(result.status, result.error)),
        ["feed a pet"] = tell => Pet.Leveling([Spare], (status, error) => tell(status, error)),
        ["evolve a pet"] = tell => Pet.Evolve([Spare], result => tell(result.status, result.error)),
        ["train a pet's skill"] = tell =>
            Pet.UpgradePassiveSkill(Pet.passiveSkills[0], [Spare], result => tell(result.status, result.error)),
        ["swap a pet's skill"] = tell =>
            Pet.RerollPassiveSkill(Pet.passiveSkills[0], Spare, (result, _) => tell(result.status, result.error)),
        ["room for pets"] = tell => Pets.ExtendPetSlot(result => tell(result.status, result.error)),
        ["room for gear"] = tell => Data.inventoryData.ExtendEquipmentSlot(result => tell(result.status, result.error)),
        ["improve gear"] = tell => Gear[0].Upgrade([Gear[1]], result => tell(result.status, result.error)),
        ["summon a mount"] = tell => Caged.Summon(result => tell(result.status, result.error)),
        ["summon a mount at once"] = tell => Caged.QuickSummon(result => tell(result.status, result.error)),
        ["evolve a mount"] = tell => Mount.Evolve(result => tell(result.status, result.error)),
        ["train a mount's own skill"] = tell =>
            Mount.UpgradeActiveSkill(Mount.activeSkills[0], result => tell(result.status, result.error)),
        ["train a mount's other skill"] = tell =>
            Mount.UpgradePassiveSkill(Mount.passiveSkills[0], result => tell(result.status, result.error)),
        ["load the mails"] = tell => Mails.LoadFromServer(result => tell(result.status, result.error)),
        ["claim a mail"] = tell => Mails.ClaimMail(Mails.listMails[0], result => tell(result.status, result.error)),
        ["claim all mails"] = tell => Mails.ClaimAllMails(result => tell(result.status, result.error)),
    };

    public RefusalTests()
    {
        (Player.gold, Player.diamond) = (500_000, 500_000);
        // The first pet is the one worked on; the second is what it is fed or trained with.
        PetCheats.Add(6, stars: 3, level: 30);
        PetCheats.Add(6, stars: 2);
        Data.inventoryData.AddEquipment(new(new WSEquipmentDetail { infoId = Equipment_Weapon_00 }));
        Data.inventoryData.AddEquipment(new(new WSEquipmentDetail { infoId = Equipment_Weapon_00 }));
        (Mount.levelEvolution, Mount.soulStone, Caged.soulStone) = (4, 9999, 9999);
        // The request that trains a mount's other skill takes passiveSkills[0], so there has to be
        // one.
        Mount.UnlockPassiveSkill();
        Mails.listMails.Clear();
        UtilitiesForWebserviceOffline.CreateMail(new WSRewardData(gold, 700), MailDetail.MailType.Event);

        // Comes last, so that all the preparation above still runs against the game's own service.
        RefusingService.Install();
    }

    public static TheoryData<string> Names => [.. Requests.Keys];

    private static PetData Pets => Data.petData;
    private static PetDetail Pet => Pets.listPetDetail[0];
    private static PetDetail Spare => Pets.listPetDetail[1];
    private static List<EquipmentItemData> Gear => Data.inventoryData.equipments;
    private static MountDetail Mount => Data.mountData.listMountDetail.First(mount => mount.hasSummoned);
    /// <summary>
    /// Looked up anew at each use: if a refused summon went through after all, this would find a
    /// different mount or none.
    /// </summary>
    private static MountDetail Caged => Data.mountData.listMountDetail.First(mount => !mount.hasSummoned);
    private static MailBoxData Mails => Data.mailBoxData;

    /// <summary>
    /// Value tuples compare by content, even as object, and hold copied numbers, so a snapshot
    /// taken before a request isn't changed by it.
    /// </summary>
    private static object Belongings =>
        (
            (Player.gold, Player.diamond, Mount.soulStone, Caged.soulStone, Mount.levelEvolution),
            (Pets.listPetDetail.Count, Pet.level, Pet.levelEvolution, Pet.passiveSkills[0].myType),
            (Gear.Count, Pets.basicSlotPetInfo.currentSlot)
        );

    [Theory]
    [MemberData(nameof(Names))]
    public void A_refused_request_costs_nothing_and_says_why(string name)
    {
        var before = Belongings;
        // A list, not a flag, so that a callback that is called twice fails the test as well.
        List<(string?, bool)> answers = [];

        Requests[name]((status, error) => answers.Add((status.ToString(), error != null)));

        Assert.Equal([("ErrorFromServer", true)], answers);
        Assert.Equal(before, Belongings);
        // A loading screen left open would block the player after the refusal.
        Assert.False(LoadingCanvas.Instance.IsShowing);
    }

    /// <summary>
    /// Maintenance leads to the title in both modes, only the button reads differently. The closed
    /// event leads back to the menu.
    /// </summary>
    [Theory]
    [InlineData(GameSetting.GamePlayMode.StoryMode, WSError.Maintenance, "Quit", SceneNames.Login)]
    [InlineData(GameSetting.GamePlayMode.TowerOfTrials, WSError.Maintenance, "OK", SceneNames.Login)]
    [InlineData(GameSetting.GamePlayMode.TowerOfTrials, EventClosed, "OK", SceneNames.MainMenu)]
    public void A_battle_whose_score_is_refused_ends_at_the_title_or_after_a_closed_event_in_the_menu(
        GameSetting.GamePlayMode mode,
        int code,
        string button,
        string scene
    )
    {
        // Takes the place of the service that the constructor installed, this time with the code
        // of the case.
        RefusingService.Install(code);
        BattlePlan.SkipMenu();
        new BattlePlan { Mode = mode }.Launch();
        RunUntil(() => BattlePlan.IsReadyForTouch);

        // The score is sent directly, so the battle needn't be fought to its end.
        new ScorePost(GamePlayManager.instance).Send();
        RunUntil(() => Shows($"{code}-"));
        RunSeconds(1);
        Finger.Tap(button);

        RunUntil(() => Scenes.CurrentName == scene);
    }

    [Fact]
    public void A_pet_that_may_not_come_along_stays_behind_and_the_player_is_told()
    {
        // Equipping asks the service as well, and the slot must stay empty when it refuses.
        Pets.SetEquipPetSlot(Pet);
        RunSeconds(1);

        Assert.Null(Pets.currentPetOnLeftDetail);
        Assert.True(Shows($"{WSError.Maintenance}-"));
    }
}
