/*
 * Fills a list row with one mail and counts down that mail's time. The list may give the same row
 * another mail through StartShow, which therefore replaces what the last one left: its routine,
 * its accept action, its texts and its picture. The countdown lowers timeLeft on the mail itself,
 * so it goes on from there in whichever row shows the mail next, and at zero it reports through
 * onExpire. The row remembers its present mail so that a picture that arrives late for another is
 * dropped.
 */
using static Vortelin.Game.MailDetail;

namespace Vortelin.Game;

/// <summary>The row of one mail. A mail's time runs only while its row shows it.</summary>
public sealed class UIMailBoxItem_Controller : Component
{
    public required Image imageAvatar;
    public required Sprite? textureUserAvatar;
    public required Sprite? textureSystemAvatar;
    public required Label textUserName;
    public required Label textMessage;
    public required Label textTime;
    public required Label textButton;
    public required Node messageObject;
    public required RewardCellController rewardCellController;

    /// <summary>
    /// Null until the first StartShow, so a press before that does nothing.
    /// </summary>
    private Action? accept;
    private MailDetail? mailDetail;

    public void StartShow(MailDetail mail, Action<MailDetail> onClick, Action<MailDetail> onExpire)
    {
        // Without this, the last mail's countdown would go on writing to the same label, and
        // showing the same mail again would make its time run twice as fast.
        StopAllRoutines();
        (mailDetail, accept) = (mail, () => onClick(mail));
        (textUserName.Text, textMessage.Text) = (mail.name, CaptionOf(mail));
        textButton.Key = mail.kind == MailType.Message ? "Mail/Read" : "UI/Claim";
        ShowAvatar(mail);
        // A mail with a reward shows the reward's cell, and one without shows the message object,
        // never both.
        messageObject.SetActive(mail.reward == null);
        rewardCellController.Node.SetActive(mail.reward != null);
        if (mail.reward != null)
            rewardCellController.SetData(mail.reward);
        StartRoutine(UpdateTime(mail, onExpire));
    }

    public void OnClickButtonAccept() => accept?.Invoke();

    private static string CaptionOf(MailDetail mail)
    {
        // A store pack is described by its contents, whatever the mail's kind.
        if (mail.Pack is { } pack)
        {
            ItemInfo.GetDescriptionIAPPackage(pack, out var description);
            return description;
        }
        // Message has no case of its own, so it falls through to the mail's own text, or to an
        // empty one if there is none.
        return mail.kind switch
        {
            MailType.None => Loc.Get("UI/Mail/None"),
            MailType.Person => Loc.Get("UI/MailPerson"),
            MailType.Event => Loc.Get("UI/MailEvent")
                + (string.IsNullOrEmpty(mail.eventName) ? "" : $" - {mail.eventName}"),
            MailType.Error => Loc.Get("UI/MailAdmin"),
            MailType.Vip => Loc.Get("UI/MailVip"),
            MailType.SpecialPack => Loc.Get("UI/MailSpecialPack"),
            MailType.LeaderBoard => Loc.Get("UI/MailLeaderboard"),
            MailType.SocialPoint => Loc.Format("UI/MailSocialPoint", mail.friendName),
            MailType.League => Loc.Get("UI/MailLeague"),
            MailType.DailyLogin => Loc.Get("UI/MailDailyLogin"),
            MailType.SeasonPassReward => Loc.Get("UI/MailBattlePass"),
            MailType.CompensateDadovuv => Loc.Get("UI/DadovuvCompensate"),
            MailType.MonthlyPack => Loc.Get("UI/Mail/MonthlyPack"),
            MailType.PremiumMonthlyPack => Loc.Get("UI/Mail/PremiumMonthlyPack"),
            _ => mail.message ?? "",
        };
    }

    private void ShowAvatar(MailDetail mail)
    {
        // The standard picture is set first: it replaces the last mail's, and it stays if the mail
        // has no avatar or until the download arrives.
        imageAvatar.Sprite = mail.mailFromAdmin ? textureSystemAvatar : textureUserAvatar;
        if (string.IsNullOrEmpty(mail.avatar))
            return;
        WebserviceHelper.Instance.GetImage(
            mail.avatar,
            mail,
            picture =>
            {
                // By the time the picture comes, the row may have been destroyed or given to
                // another mail.
                if (imageAvatar != null && mailDetail == mail)
                    imageAvatar.Sprite = picture;
            }
        );
    }

    private IEnumerator UpdateTime(MailDetail mail, Action<MailDetail> onExpire)
    {
        // The second is taken off after the wait, so a row that is stopped midway loses less than
        // a second of the count. A mail that comes in with zero skips the loop and expires in the
        // next frame.
        for (; mail.timeLeft > 0; mail.timeLeft--)
        {
            textTime.Text = TimeText.ToTheMinute(TimeSpan.FromSeconds(mail.timeLeft), "UI/TimeCountdownMailBox");
            yield return Wait.Seconds(1);
        }
        // Not while the list is still filling its rows.
        yield return null;
        onExpire(mail);
    }
}
