/*
 * Builds the home screen's data and draws the contents of nest eggs. GetHomeScreenData copies
 * remote settings into the offer packs, generates the offers and counts the mails. OpenEgg and
 * OpenEggNow both go through DrawNestEgg, which reads the slot and picks its random stream; the
 * remaining requests are merely confirmed.
 */
using System.Globalization;

namespace Vortelin.Game;

// The home screen and its nest, answered on the device. The callers change the nest, charge and credit.
public partial class WebserviceHelper
{
    /// <summary>
    /// Indexed by nest slot, so the order matters: moving an entry would change which stream a slot
    /// draws from.
    /// </summary>
    private static readonly string[] NestStreams =
    [
        RandomProvider.HatchEggSlot1,
        RandomProvider.HatchEggSlot2,
        RandomProvider.HatchEggSlot3,
        RandomProvider.HatchEggSlot4,
    ];

    public void GetHomeScreenData(Action<bool, WSError?, WSHomeScreenResponse> onFinished)
    {
        // Tuning comes first so that the remote values are already in the packs when the offers
        // are generated.
        TuneSpecialOffers();
        Data.specialOfferPackData.GenerateSpecialOffer();
        var mails = Data.mailBoxData.listMails;
        // The date is written in the invariant culture, so its format doesn't vary with the
        // device's language. Of 10 mails with 3 unseen, the reply tells 3 new and 10 in all.
        Answer(
            onFinished,
            new()
            {
                date = Now.ToString(CultureInfo.InvariantCulture),
                specialOffers = Data.specialOfferPackData.specialOffers,
                newMailCount = mails.Count(mail => !mail.hasSeen),
                mailBoxCount = mails.Count,
            }
        );
    }

    public void HatchEgg(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    public void OpenEgg(int slotIndex, Action<bool, WSError?, WSOpenHatchedEggResponse>? onFinished) =>
        Answer(onFinished, new() { rewards = DrawNestEgg(slotIndex) });

    /// <summary>
    /// Draws just as OpenEgg does, from the same slot and stream; diamond is a constant here, not a
    /// balance worked out from Player.diamond.
    /// </summary>
    public void OpenEggNow(int slotIndex, Action<bool, WSError?, WSOpenHatchedEggNowResponse>? onFinished) =>
        Answer(onFinished, new() { diamond = -1, rewards = DrawNestEgg(slotIndex) });

    public void RemoveEgg(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    public void UseRefillStaminaPack(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    /// <summary>
    /// Only the stream index is capped: slot 5 would use the fourth stream, but slotIndex itself
    /// must exist in slots.
    /// </summary>
    private static List<WSRewardData> DrawNestEgg(int slotIndex) =>
        UtilitiesForWebserviceOffline.CreateRewardsWhenOpenEgg(
            Data.inventoryData.eggStoreData.slots[slotIndex],
            RandomProvider.Stream(NestStreams[Math.Min(slotIndex, NestStreams.Length - 1)])
        );

    private static void TuneSpecialOffers()
    {
        // These packs belong to the shared Info, so the values written here stay in force for
        // other readers. A pack type that isn't configured is skipped, and only the first of its
        // type is tuned.
        var packs = Info.specialOfferInfo.specialOfferPacks;
        if (packs.OfType<SpecialOfferStarterPackInfo>().FirstOrDefault() is { } starter)
        {
            starter.loginCondition = FirebaseInit.GetInt(RemoteKeys.loginpack_show_at);
            starter.showDelay = FirebaseInit.GetInt(RemoteKeys.loginpack_delay);
        }
        if (packs.OfType<SpecialOfferPlayGamePackInfo>().FirstOrDefault() is { } afterGames)
        {
            afterGames.minCondition = FirebaseInit.GetInt(RemoteKeys.playgameoffer_min_required);
            afterGames.maxCondition = FirebaseInit.GetInt(RemoteKeys.playgameoffer_max_required);
        }
    }
}
