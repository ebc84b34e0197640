/*
 * Checks how the mailbox data pays out mails, without a screen in between. Each test puts mails in
 * through Send, takes them through Claim or ClaimAllMails, then compares the player's balances,
 * the pet list and the mails that are left. Balances and pet counts are read before claiming, so
 * the asserts hold whatever the player starts with.
 */
using static Vortelin.Game.ItemInfo.ItemID;
using static Vortelin.Game.MailDetail.MailType;

namespace Vortelin.Tests;

public class MailBoxTests : GameTest
{
    private static MailBoxData Box => Data.mailBoxData;

    [Fact]
    public void A_mail_pays_once_and_its_id_is_not_reused()
    {
        var before = Player.diamond;
        var mail = Send(Event, new(diamond, 100));

        Assert.Equal(ClaimMailResult.Status.Successful, Claim(mail)?.status);
        // Claiming the same mail object again must answer Unknown and leave the balance alone: the
        // diamonds rise by 100, not by 200.
        Assert.Equal(ClaimMailResult.Status.Unknown, Claim(mail)?.status);

        Assert.Equal(before + 100, Player.diamond);
        Assert.NotEqual(mail.id, Send(Event, null).id);
    }

    [Theory]
    [InlineData(Message, true)]
    [InlineData(Event, false)]
    public void A_message_or_an_empty_mail_is_removed_without_a_reward(MailDetail.MailType kind, bool carriesGold)
    {
        var before = Player.gold;

        var result = Claim(Send(kind, carriesGold ? new(gold, 500) : null));

        Assert.Equal(new ClaimMailResult(ClaimMailResult.Status.Successful), result);
        Assert.Equal(before, Player.gold);
        Assert.Empty(Box.listMails);
    }

    [Fact]
    public void A_stack_of_eggs_that_open_on_claiming_gives_every_one()
    {
        var pets = Data.petData.listPetDetail.Count;
        var mail = Send(Vip, new(petLegendaryEgg, 2));

        Claim(mail);
        // One claim opens one egg, so the mail stays with its quantity lowered from 2 to 1; the
        // second claim opens the last egg and removes the mail.
        Assert.Equal(1, Assert.Single(Box.listMails).reward?.QuantityOf(petLegendaryEgg));
        Claim(mail);

        Assert.Empty(Box.listMails);
        Assert.Equal(pets + 2, Data.petData.listPetDetail.Count);
    }

    [Fact]
    public void Soul_stones_to_choose_stay_until_the_player_has_chosen()
    {
        var result = Claim(Send(Event, new(RandomSoulStone, 5)));

        // Unknown together with a reward still at 5 means that nothing has been paid yet.
        Assert.True(result is { status: ClaimMailResult.Status.Unknown, reward.item.quantity: 5 });
        Assert.Single(Box.listMails);
        Assert.False(Box.canClaimAll);
    }

    [Fact]
    public void Claiming_all_takes_plain_rewards_once_and_leaves_the_rest()
    {
        var (goldBefore, petsBefore) = (Player.gold, Data.petData.listPetDetail.Count);
        Send(Event, new(gold, 100));
        Send(Event, new(gold, 50));
        Send(Event, WSRewardData.OfPet(new() { petType = IPetInfo.PetType.PetFoodExp }));
        List<MailDetail> staying = [Send(Event, new(petLegendaryEgg, 1)), Send(Message, new(gold, 1))];
        List<ClaimAllMailsResult.Status> results = [];

        Box.ClaimAllMails(result => results.Add(result.status));
        // Only the egg and the message are left for this second call, and neither can be claimed
        // in bulk, so it answers CanNotClaimAll and the gold stays at 100 + 50.
        Box.ClaimAllMails(result => results.Add(result.status));

        Assert.Equal([ClaimAllMailsResult.Status.Successful, ClaimAllMailsResult.Status.CanNotClaimAll], results);
        Assert.Equal((goldBefore + 150, petsBefore + 1), (Player.gold, Data.petData.listPetDetail.Count));
        Assert.Equal(staying, Box.listMails);
    }

    private static MailDetail Send(MailDetail.MailType kind, WSRewardData? reward)
    {
        Box.CreateAndAddNewMail("Vortelin", kind, reward, timeLeft: 60);
        // Relies on new mails being appended at the end of the list.
        return Box.listMails[^1];
    }

    private static ClaimMailResult? Claim(MailDetail mail)
    {
        // Stays null unless ClaimMail answers before it returns, which is why callers read the
        // status with a null check.
        ClaimMailResult? result = null;
        Box.ClaimMail(mail, answer => result = answer);
        return result;
    }
}
