/*
 * Opens the settings, the story book, the VIP panel and the mail box from a menu whose data
 * Furnish has filled. Opened shows the screen for a key and then taps on to a dialog if targets
 * are given. The empty mail box and the new story piece open the menu without Furnish.
 */
using static Vortelin.Game.ItemInfo.ItemID;
using static Vortelin.Game.MailDetail;

namespace Vortelin.Playtest;

/// <summary>The settings and their dialogs, the story book, the VIP levels and the mail box.</summary>
internal sealed class SettingsGallery : IGallerySection
{
    /// <summary>
    /// Thirty days in seconds, 2,592,000.
    /// </summary>
    private const int Month = 30 * 24 * 3600;

    public IEnumerable<GalleryPicture> Pictures =>
        [
            Opened("settings", UIKeys.Setting),
            Opened("settings-name", UIKeys.Setting, "@Name"),
            Opened("settings-language", UIKeys.Setting, "@Language"),
            Opened("settings-credits", UIKeys.Setting, "@Credits"),
            Opened("settings-delete", UIKeys.Setting, "@DeleteAccount"),
            Opened("story-book", UIKeys.StoryBook),
            Opened("story-book-page", UIKeys.StoryBook, "@left"),
            new(
                "story-book-new-piece",
                session =>
                    session
                        .OpenMenu(maps: 18, level: 12)
                        .TriggerShowUI(UIKeys.StoryBook, new StoryBookUIData { PlaysUnlockEffect = true })
            )
            {
                SettleTime = 0.65f,
            },
            Opened("settings-sign-in", UIKeys.Setting, "@Account"),
            Opened("vip", UIKeys.VipPanel),
            Opened("mail", UIKeys.Mailbox),
            new("mail-empty", session => session.OpenMenu().TriggerShowUI(UIKeys.Mailbox)),
        ];

    private static GalleryPicture Opened(string name, string key, params string[] taps) =>
        new(
            name,
            session =>
            {
                session.OpenMenu(maps: 18, level: 12, Furnish).TriggerShowUI(key);
                // The screen gets half a second to appear before the first tap looks for its
                // target.
                session.Wait(0.5f);
                session.TapInTurn(taps);
            }
        );

    private static void Furnish(DataManager data)
    {
        // The points are 40 above the threshold at index 3, so the bar stands just past a level
        // and follows the table if it changes.
        data.inventoryData.AddStackableItem(vipPoint, GameInformation.instance.vipInfo.levels[3].vipPoint + 40);
        var box = data.mailBoxData;
        box.CreateAndAddNewMail("System", MailType.League, new(diamond, 120), Month);
        box.CreateAndAddNewMail("System", MailType.Person, new(goldEgg, 1), Month);
        // This letter carries no gift and lasts a quarter of the others' time, 7.5 days.
        box.CreateAndAddNewMail("Master Veza", MailType.Message, null, Month / 4);
        // The text goes to the last mail in the list, so it must be set before the next one is
        // added.
        box.listMails[^1].message = "The wind is sweet today. Come and fly!";
        box.CreateAndAddNewMail("System", MailType.PremiumMonthlyPack, new(gold, 5000), Month);
    }
}
