/*
 * Drives the prompts that open when gold, stamina or diamonds run short. Each test sets the
 * balances, opens a prompt through ApplicationManager, runs the game for a moment so that it
 * appears, and then taps what a player would see on it. The results are read from the player's
 * data, from the finish callback and from the pool, whose count of spawned dialogs shows whether
 * every prompt has closed.
 */
namespace Vortelin.Tests;

public sealed class ResourcePromptTests : GameTest
{
    private static WSCashShopInfo Packs => GameInformation.instance.cashShopInfo;

    /// <summary>
    /// The missing amount equals exactly what the first pack holds, and still the second pack is
    /// the one on offer, so a pack has to exceed the need.
    /// </summary>
    [Fact]
    public void The_first_pack_above_the_missing_gold_is_paid_and_credited_once()
    {
        (Player.gold, Player.diamond) = (0, 10_000);
        ApplicationManager.instance.PromptForBuyGold(Packs.goldPacks[0].gold);
        RunSeconds(0.4f);

        Finger.Tap($"{Packs.goldPacks[1].diamond}");

        Assert.Equal((Packs.goldPacks[1].gold, 10_000 - Packs.goldPacks[1].diamond), (Player.gold, Player.diamond));
        Assert.IsType<RewardDetailPanelController>(TopPopup);
    }

    [Fact]
    public void Stamina_is_bought_for_its_price()
    {
        (Player.staminaInfo.stamina, Player.diamond) = (0, 10_000);
        ApplicationManager.instance.PromptForBuyStamina(5);
        RunSeconds(0.4f);
        // Finds the offered pack by the price on the screen, so the test does not depend on which
        // one the prompt picks.
        var pack = Packs.wingPacks.First(pack => Shows($"{pack.diamond}"));
        Assert.True(Shows("Not enough stamina"));

        Finger.Tap($"{pack.diamond}");
        RunSeconds(0.4f);

        Assert.Equal((pack.wing, 10_000 - pack.diamond), (Player.staminaInfo.stamina, Player.diamond));
        Assert.False(Shows("Not enough stamina"));
    }

    /// <summary>
    /// With no diamonds the purchase opens a prompt for those on top of the one for gold. Going
    /// back twice passes through both in reverse, and the callback may run only when the last one
    /// closes.
    /// </summary>
    [Fact]
    public void Too_few_diamonds_lead_to_a_second_prompt_and_back_again()
    {
        (Player.gold, Player.diamond) = (0, 0);
        var finishes = 0;
        ApplicationManager.instance.PromptForBuyGold(1, () => finishes++);
        RunSeconds(0.4f);

        Finger.Tap($"{Packs.goldPacks[0].diamond}");
        foreach (var title in new[] { "UI/NotEnoughDiamond", "UI/NotEnoughGold" })
        {
            RunSeconds(0.6f);
            Assert.Equal((Loc.Get(title), 0), (Scenes.Find<PromptForResourceController>()?.txtTitle.Text, finishes));
            PressBack();
        }

        Assert.Equal((1, 0), (finishes, Pool.Named("PromptForResourceDialog").SpawnedCount));
    }

    [Fact]
    public void The_shop_is_offered_instead_and_closes_every_prompt()
    {
        Player.diamond = 0;
        ApplicationManager.instance.PromptForBuyDiamond(5);
        RunSeconds(0.4f);

        Scenes.Find<PromptForResourceController>()?.OnGoToShopClick();
        RunSeconds(0.6f);

        Assert.Equal(0, Pool.Named("PromptForResourceDialog").SpawnedCount);
    }

    /// <summary>
    /// The refill fills stamina to its maximum, not just by the 5 that were asked for, and takes
    /// one of the two packs.
    /// </summary>
    [Fact]
    public void A_refill_uses_one_pack_and_closes_the_prompt()
    {
        (Player.staminaInfo.stamina, Player.staminaPackCount) = (0, 2);
        var isFinished = false;
        ApplicationManager.instance.PromptForBuyStamina(5, () => isFinished = true);
        RunSeconds(0.4f);

        Finger.Tap("Refill");
        RunSeconds(0.4f);

        Assert.Equal((Player.maxStamina, 1, true), (Player.staminaInfo.stamina, Player.staminaPackCount, isFinished));
    }

    [Fact]
    public void A_watched_video_pays_and_is_not_offered_again_at_once()
    {
        (Player.gold, Data.videoAdData.nextEarnGoldTime) = (0, default);
        // A video has to be loaded before the prompt opens, or there would be nothing free to tap.
        RunUntil(AdsMediation.Instance.IsRewardedVideoReady);
        ApplicationManager.instance.PromptForBuyGold(1);
        RunSeconds(0.4f);

        Finger.Tap("Free");
        RunSeconds(TipCard.Duration + 0.5f);
        PressBack();

        Assert.Equal(
            (GameInformation.instance.videoAdInfo.goldEarnedPerVideo, 1),
            (Player.gold, Data.videoAdData.earnedGoldCount)
        );
        // Assert.False also fails on null, so the prompt must still be there with only its video
        // offer hidden.
        Assert.False(Scenes.Find<PromptForResourceController>()?.videoContainer.ActiveSelf);
    }
}
