/*
 * Summons the mount on show. A tap leads to a summon for stones and gold, to a prompt for gold, or
 * to the offer for diamonds, depending on what the player lacks. Both ways of paying end in
 * Summon, which differs only in the request it is given and the type it logs.
 */
namespace Vortelin.Game;

// Getting a mount, for soul stones and gold or at once for diamonds.
public sealed partial class UIMountDetail_Controller
{
    public required ITemplate<UIMountDetailQuickSummon_Controller> assetMountQuickSummon;

    private UIMountDetailQuickSummon_Controller? mountDetailQuickSummon;

    /// <summary>Logged as numbers.</summary>
    internal enum SummonType
    {
        SoulStones = 0,
        Diamonds = 1,
    }

    public void OnClickButtonSummon()
    {
        if (mountDetail.hasSummoned)
            return;

        // Stones decide between the last two cases: with 30 of 30 stones but too little gold the
        // prompt opens, while 20 of 30 leads to the diamond offer.
        if (mountDetail.CanSummon())
            StartSummon();
        else if (mountDetail.soulStone >= mountDetail.numSoulStonesNeedToSummon)
            ApplicationManager.instance.PromptForBuyGold(mountDetail.goldNeedToSummon);
        else
            OfferQuickSummon();
    }

    public Routine? StartSummon()
    {
        // Tested again because this can be called without the button; null means that nothing was
        // started.
        if (mountDetail.CanSummon())
            return StartBlocking(Summon(SummonType.SoulStones, mountDetail.Summon));
        PopupManager.Toast("MountPetDetail/Can't summon Brivel");
        return null;
    }

    internal IEnumerator Summon(SummonType type, Action<Action<SummonMountResult>> request)
    {
        var result = new PendingResult<SummonMountResult>(request);
        yield return result;
        if (result.Value.status != SummonMountResult.Status.Successfull)
        {
            PopupManager.ShowError($"{result.Value.status}");
            yield break;
        }

        LogGrowth("brivel_summon", new() { ["summon_type"] = (int)type });
        CountNewForm();
        // The redraw waits for the animation, so the summoned state appears after it.
        yield return mountDetailMain.StartEvolve();
        StartRefresh();
    }

    private void OfferQuickSummon()
    {
        mountDetailQuickSummon ??= assetMountQuickSummon.Create(Node);
        mountDetailQuickSummon.onQuickSummonClicked = () =>
            StartBlocking(Summon(SummonType.Diamonds, mountDetail.QuickSummon));
        mountDetailQuickSummon.Show(mountDetail);
    }
}
