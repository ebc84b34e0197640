/*
 * Claims mails and presents what they held. A click goes through OnClickMail, which stops for a
 * full egg store and asks before it deletes a message, to ClaimMail and the box. The result then
 * goes to ShowResult for its popup and to Change, which saves and redraws the list. Store packs
 * differ from other rewards: MailDetail leaves them uncredited, and Unpack credits their contents
 * here.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

// Claiming mails, and presenting what they held.
public sealed partial class UIMailBox_Controller
{
    private const int PackEggLifetime = 8553600;

    private static PopupManager Popups => PopupManager.Instance;

    public void OnClickButtonClaimAll() =>
        Box.ClaimAllMails(result =>
        {
            // A failed claim leaves the list as it is and doesn't save.
            if (result.status != ClaimAllMailsResult.Status.Successful)
            {
                PopupManager.Warn(result.error);
                return;
            }
            // Saves and redraws before the popups start, so that the claim doesn't hang on the
            // player watching them to the end.
            Change();
            StartRoutine(Popups.ShowInTurn(result.rewards ?? []));
        });

    /// <summary>Credits all that a pack holds at once, and then shows it; its eggs come as mails of their own.</summary>
    private static IEnumerator Unpack(ItemID pack)
    {
        // This method has no yield of its own, so the crediting runs at the call and not when the
        // returned routine is first stepped. The contents are therefore in place before ClaimMail
        // goes on to Change and saves.
        ItemInfo.GetListRewardIAPPackage(pack, out var contents);
        var mailed = new List<WSRewardData>();
        foreach (var reward in contents)
        {
            if (reward.AsItem is { } item && RewardRules.GoesByMail(item.infoId, RewardRoute.MailedPack))
            {
                Box.CreateAndAddNewMail("System", MailDetail.MailType.Person, reward, PackEggLifetime);
                mailed.Add(reward);
            }
            else
            {
                ApplicationManager.instance.ReceiveReward(reward);
            }
        }
        return Popups.ShowInTurn(contents, mailed);
    }

    private void OnClickMail(MailDetail mail)
    {
        // Checked before the claim, so that an egg without a free slot stays in the mail box.
        if (
            mail.reward?.AsItem is { } item
            && ItemInfo.IsItemAnEgg(item.infoId)
            && !Data.inventoryData.eggStoreData.canAddEgg
        )
            Popups.CreateToast(Loc.Get("UI/FullEggSlot"));
        else if (mail.kind == MailDetail.MailType.Message) // Close is the cancel button, since the back key presses that.
            Popups.CreatePopupDialog(
                mail.name,
                mail.message ?? "",
                Constant.kDelete,
                Constant.kClose,
                () => ClaimMail(mail),
                null
            );
        else
            ClaimMail(mail);
    }

    private void ClaimMail(MailDetail mail) =>
        Box.ClaimMail(
            mail,
            result =>
            {
                // Comes before Change because it can still alter the data, by removing a soul
                // stone mail or unpacking a pack; in the other order, the save and the list would
                // miss that.
                ShowResult(mail, result);
                Change();
            }
        );

    private void ShowResult(MailDetail mail, ClaimMailResult result)
    {
        switch (result)
        {
            // Unknown with random soul stones is how MailDetail reports that nothing is credited
            // yet and the player has to choose.
            case { status: ClaimMailResult.Status.Unknown, reward.AsItem: { infoId: ItemID.RandomSoulStone } stones }:
                // The picker credits the stones as it opens, so the mail must not outlast this moment.
                Box.listMails.Remove(mail);
                Popups.CreatePopupSelectSoulstone(new(stones.infoId, stones.quantity), Change);
                break;
            // A claimed message or a mail without a reward is successful too, but has nothing to
            // show and matches no case.
            case { status: ClaimMailResult.Status.Successful, reward: { } reward }:
                ShowReward(reward, mail.Pack);
                break;
            case { status: ClaimMailResult.Status.FullPetSot }:
                PopupManager.Warn(Data.petData.FullMessage);
                break;
            case { status: ClaimMailResult.Status.FullEquipmentSlot }:
                PopupManager.Warn(Data.inventoryData.FullEquipmentMessage);
                break;
            // Also the answer for a reward of a kind that MailDetail can't claim, which is turned
            // down without a request.
            case { status: ClaimMailResult.Status.ErrorFromServer }:
                Popups.CreateToast(Loc.Get("UI/MailNotAvailable"));
                break;
        }
    }

    private void ShowReward(WSRewardData reward, ItemID? pack)
    {
        // The pass gets a message of its own instead of the reward popup.
        if (reward.AsItem?.infoId == ItemID.battlePass)
            Popups.CreatePopupMessage(Loc.Get("Mail/PassTitle"), Loc.Get("Mail/PassRestored"), Constant.kOk);
        else
            StartRoutine(pack is { } id ? Unpack(id) : Popups.ShowInTurn([reward]));
    }
}
