/*
 * Checks the bookkeeping of prices and rewards in two groups. A quote is a service call whose
 * reply names the balance that would result, while the player's own balances stay as they are; a
 * deal goes through the game's data objects, or a service call that books by itself, and must
 * change the balances exactly once. Each case is a delegate in a dictionary that carries out the
 * operation and returns what was due. The two theories take the case names from the dictionary
 * keys and compare the result with the Start balance set in the constructor.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

/// <summary>Who pays and who credits: every price is taken once and every reward given once.</summary>
public sealed class LedgerTests : ServiceTest
{
    /// <summary>
    /// Gold and diamonds both begin here, so a reply can be checked as Start plus the change,
    /// whichever currency it names.
    /// </summary>
    private const int Start = 500_000;

    /// <summary>Operations that only quote: each gives the change it answered and the change that was due.</summary>
    private static readonly Dictionary<string, Func<(int Answered, int Due)>> Quotes = new()
    {
        ["first rename"] = () =>
            (Ask<WSChangeNameResponse>(done => Service.ChangeName(done)).diamond, Info.diamondChangeNameReward),
        ["ninth rename"] = () =>
        {
            // With nine renames behind the player the last price in the table applies, while the
            // first rename above earns a reward.
            Player.changeNameCount = 9;
            return (Ask<WSChangeNameResponse>(done => Service.ChangeName(done)).diamond, -Info.diamondChangeNames[^1]);
        },
        ["revive"] = () => (Ask<WSReviveResponse>(done => Service.Revive(30, done)).diamond, -30),
        ["dungeon revive"] = () =>
            (Ask<WSReviveInDungeonEventResponse>(done => Service.ReviveInDungeonEvent(40, done)).diamond, -40),
        ["new lands"] = () =>
            (
                Ask<WSRefreshTreasureHuntResponse>(Service.RefreshTreasureHunt).diamond,
                -Data.treasureHuntData.refreshPrice.price
            ),
        ["land slot"] = () =>
        {
            // The price may be in gold or diamonds, so both balances are added and one Start taken
            // off. A price of 200 gives 500,000 + 499,800 - 500,000 = 499,800, which is Start -
            // 200 in either currency.
            var prices = Data.treasureHuntData.myInfo.landUnlockPrices;
            var reply = Ask<WSGeneralCashResponse>(done => Service.UnlockHuntingSlot(prices.Length - 1, done));
            return (reply.gold + reply.diamond - Start, -prices[^1].price);
        },
        ["hunt ended early"] = () => FinishHunt(secondsLeft: 2 * Info.timeFor1DiamondInTreasureHunt + 5, cost: 3),
        ["hunt ended late"] = () => FinishHunt(secondsLeft: -100_000, cost: 0),
        ["paid spin"] = () => Spin(type: 0, freeRolls: 0, Info.luckyWheelInfo.spinCost),
        ["free spin"] = () => Spin(type: 0, freeRolls: 1, cost: 0),
        ["video spin"] = () => Spin(type: 1, freeRolls: 0, cost: 0),
        ["early new wheel"] = () => RefreshWheel(secondsLeft: 10, Data.luckyWheelData.refreshPrice),
        ["timely new wheel"] = () => RefreshWheel(secondsLeft: 0, cost: 0),
        ["free new tower"] = () => ResetTower(isFree: true, cost: 0),
        ["paid new tower"] = () => ResetTower(isFree: false, Data.dungeonTowerOfTrialsData.diamondNeedToRefresh),
        ["sold piece"] = () =>
        {
            // The sale names the piece by its id, so it has to be in the inventory first.
            var piece = GivePiece();
            return (
                Ask<WSGoldResponse>(done => Service.SellEquipment(piece.id ?? "", done)).gold,
                Info.salePriceInfo.equipments[0]
            );
        },
    };

    /// <summary>Operations as their callers carry them out: each gives the gold and diamonds that were due.</summary>
    private static readonly Dictionary<string, Func<(int Gold, int Diamonds)>> Deals = new()
    {
        ["gold pack"] = () =>
        {
            var pack = Info.cashShopInfo.goldPacks[1];
            // Without this event's data, the gold due is exactly what the pack itself lists.
            Data.metaEvent_19_Data = null;
            var reply = Ask<WSGeneralCashResponse>(done => Service.ExchangeDiamondToGold(2, done));
            // This call books the exchange itself, so its reply and the player's balances must
            // already agree.
            Assert.Equal((Player.gold, Player.diamond), (reply.gold, reply.diamond));
            return (pack.gold, -pack.diamond);
        },
        ["stamina pack"] = () =>
        {
            // The stamina is read before the exchange, because the reply carries the total after
            // it.
            var (pack, stamina) = (Info.cashShopInfo.wingPacks[0], Player.staminaInfo.stamina);
            var reply = Ask<WSExchangeDiamondToWingResponse>(done =>
                Service.ExchangeDiamondToWing(pack.packageId, done)
            );
            Assert.Equal(stamina + pack.wing, reply.staminaInfo.stamina);
            return (0, -pack.diamond);
        },
        ["one mail"] = () =>
        {
            UtilitiesForWebserviceOffline.CreateMail(new WSRewardData(gold, 700), MailDetail.MailType.Event);
            // The mail just created is the last in the list.
            Data.mailBoxData.ClaimMail(Data.mailBoxData.listMails[^1], _ => { });
            return (700, 0);
        },
        ["all mails"] = () =>
        {
            UtilitiesForWebserviceOffline.CreateMail(
                [new(gold, 100), new(diamond, 7), new(gold, 50)],
                MailDetail.MailType.Event
            );
            Data.mailBoxData.ClaimAllMails(_ => { });
            // The second claim must find nothing left: 100 + 50 gold and 7 diamonds are credited
            // once, not twice.
            Data.mailBoxData.ClaimAllMails(_ => { });
            return (150, 7);
        },
        ["pet slots"] = () =>
        {
            Data.petData.ExtendPetSlot(null);
            // Entry 0 holds the price of the step and entry 1 the number of slots that the step
            // leads to.
            Assert.Equal(Info.extendSlotPetInfo[1].currentSlot, Data.petData.basicSlotPetInfo.currentSlot);
            return (0, -Info.extendSlotPetInfo[0].priceInfoNeedToExtend.price);
        },
        ["equipment slots"] = () =>
        {
            Data.inventoryData.ExtendEquipmentSlot(null);
            return (0, -Info.extendSlotEquipmentInfo[0].priceInfoNeedToExtend.price);
        },
        ["sold pet"] = () =>
        {
            Data.petData.Sell(GivePet(), null);
            return (Info.salePriceInfo.pets[0], 0);
        },
        ["fed pet"] = () =>
        {
            GivePet().Leveling([GivePet()], null);
            return (-50, 0);
        },
        ["evolved pet"] = () =>
        {
            var pet = GivePet();
            // The pet is raised to level 10 directly, which saves feeding it and keeps that cost
            // out of the balance.
            pet.level = 10;
            pet.Evolve([GivePet()], null);
            Assert.Equal((2, 1), (pet.levelEvolution, pet.passiveSkills.Count));
            return (-1000, 0);
        },
        ["upgraded piece"] = () =>
        {
            GivePiece().Upgrade([GivePiece()], null);
            return (-500, -5);
        },
        ["summoned mount"] = () =>
        {
            var mount = Data.mountData.listMountDetail.First(mount =>
                mount is { hasSummoned: false, levelEvolution: 2 }
            );
            // One stone more than the price of 100, so the single stone left shows exactly how
            // many were taken. The evolved mount (71) and the mount skill (121) below work the
            // same way.
            mount.soulStone = 101;
            mount.Summon(null);
            Assert.Equal(1, mount.soulStone);
            return (-15_000, 0);
        },
        ["quickly summoned mount"] = () =>
        {
            // No soul stones are handed out here: the quick way is paid in diamonds alone.
            Data.mountData.listMountDetail.First(mount => mount is { hasSummoned: false, levelEvolution: 2 })
                .QuickSummon(null);
            return (0, -200);
        },
        ["evolved mount"] = () =>
        {
            var mount = Data.mountData.listMountDetail.First(mount => mount.hasSummoned);
            (mount.levelEvolution, mount.soulStone) = (1, 71);
            mount.Evolve(null);
            Assert.Equal((2, 1), (mount.levelEvolution, mount.soulStone));
            return (-10_000, 0);
        },
        ["mount skill, twice"] = () =>
        {
            var mount = Data.mountData.listMountDetail.First(mount => mount.hasSummoned);
            // The two upgrades together take 120 stones and 4000 gold, and bring the skill to
            // level 3.
            mount.soulStone = 121;
            mount.UpgradeActiveSkill(mount.activeSkills[0], null);
            mount.UpgradeActiveSkill(mount.activeSkills[0], null);
            Assert.Equal((3, 1), (mount.levelSkills[0], mount.soulStone));
            return (-4000, 0);
        },
    };

    public LedgerTests()
    {
        (Player.gold, Player.diamond) = (Start, Start);
        // Leaves only the mails that a case creates, so that claiming them all credits nothing
        // else.
        Data.mailBoxData.listMails.Clear();
    }

    /// <summary>
    /// The theories pass names instead of delegates, so each case shows up under a readable name
    /// and is looked up again inside the test.
    /// </summary>
    public static TheoryData<string> QuoteNames => [.. Quotes.Keys];
    public static TheoryData<string> DealNames => [.. Deals.Keys];

    [Theory]
    [MemberData(nameof(QuoteNames))]
    public void A_quote_answers_the_balance_after_and_takes_nothing(string name)
    {
        // The delegate runs only now, after the constructor has set the balances, although the
        // dictionary is static and built once.
        var (answered, due) = Quotes[name]();

        Assert.Equal(Start + due, answered);
        // The answer is only a quote: booking it is left to the caller, and a call that booked it
        // as well would charge twice.
        Assert.Equal((Start, Start), (Player.gold, Player.diamond));
    }

    [Theory]
    [MemberData(nameof(DealNames))]
    public void A_deal_changes_the_balances_once(string name)
    {
        var due = Deals[name]();

        Assert.Equal(due, (Player.gold - Start, Player.diamond - Start));
    }

    private static PetDetail GivePet() => Data.petData.AddNewPet(IPetInfo.PetType.Pet_00, 1);

    private static EquipmentItemData GivePiece()
    {
        // A received piece is added at the end of the inventory, where the return below picks it
        // up.
        UtilitiesForWebserviceOffline.CreateAndReceiveReward(
            WSRewardData.OfEquipment(new() { infoId = Equipment_Weapon_00 })
        );
        return Data.inventoryData.equipments[^1];
    }

    /// <summary>
    /// Time left is charged by the begun period: two full periods and five seconds cost 3 diamonds,
    /// and a hunt long over costs nothing.
    /// </summary>
    private static (int, int) FinishHunt(int secondsLeft, int cost)
    {
        var land = Data.treasureHuntData.treasureLandDatas[0];
        land.StartHunting(IMountInfo.MountType.Brivel_00, 1200, secondsLeft);
        var reply = Ask<WSFinishHuntingNowResponse>(done => Service.FinishHuntingNow(land.id, done));
        Assert.InRange(reply.rewards.Sum(reward => reward.QuantityOf(gold)), 240, 600);
        Assert.Equal(Start + reply.rewards.Sum(reward => reward.QuantityOf(gold)), reply.gold);
        // Diamonds found on the hunt count against the price: with 2 found and a cost of 3, the
        // change due is -1.
        return (reply.diamond, reply.rewards.Sum(reward => reward.QuantityOf(diamond)) - cost);
    }

    private static (int, int) Spin(int type, int freeRolls, int cost)
    {
        var wheel = Data.luckyWheelData;
        wheel.numberOfFreeRoll = freeRolls;
        // Each slot holds a different amount, so the balance proves that the slot named in the
        // reply is the one paid out. Slot 4 on a free spin gives 1004, hence 501,004.
        wheel.rewards = wheel.rewards.Select((_, position) => new StackableItemData(diamond, 1000 + position)).ToList();
        var reply = Ask<WSRollRouletResponse>(done => Service.RollRoulet(type, done));
        return (reply.diamond, 1000 + reply.position - cost);
    }

    private static (int, int) RefreshWheel(int secondsLeft, int cost)
    {
        Data.luckyWheelData.refreshTimeLeft = secondsLeft;
        var reply = Ask<WSRefreshLuckyWheelResponse>(Service.RefreshLuckyWheel);
        Assert.Equal(Info.luckyWheelInfo.listSlot.Count, reply.luckyWheelData.rewards.Count);
        // An early, paid refresh keeps the old refresh time, while a timely, free one must set a
        // new time.
        Assert.Equal(cost > 0, reply.luckyWheelData.refreshTime == Data.luckyWheelData.refreshTime);
        return (reply.diamond, -cost);
    }

    private static (int, int) ResetTower(bool isFree, int cost)
    {
        var tower = Data.dungeonTowerOfTrialsData;
        tower.canRefreshFree = isFree;
        var reply = Ask<WSResetTowerOfTrialsResponse>(done => Service.ResetTowerOfTrials(done));
        // The free reset is used up on the game's own tower, but the key is taken only in the
        // reply.
        Assert.Equal((false, tower.currentKey - 1), (tower.canRefreshFree, reply.currentKey));
        return (reply.diamond, -cost);
    }
}
