namespace Vortelin.Playtest;

// Rewarded videos, and the offers that come up by themselves.
internal sealed partial class Career
{
    private static bool IsAtNewBoss =>
        GameSetting.gamePlayMode == GameSetting.GamePlayMode.StoryMode
        && Story.CurrentMapSelected == Story.currentMap
        && GamePlayManager.instance.waveManager.currentState == WaveManager.State.CreateWaveBoss;

    /// <summary>Takes the videos that a defeat or a result offers. Without videos, only a new map's boss is worth diamonds.</summary>
    private bool AcceptOffer()
    {
        if (GamePlayManager.Current?.panelAskForRevive is not { } revival)
            return TryVideo("@MultiplyGold") || TryVideo("@Result/OpenChest");
        if (!revival.Node.IsActive)
            return false;
        var isWorthDiamonds = !IsKeen && IsAtNewBoss && Player.diamond >= revival.diamondNeedToRevive;
        return revival.CanReviveFree || isWorthDiamonds
            ? session.TryTap(Target.Of(revival.btn_ReviveByDiamond))
            : TryVideo(Target.Of(revival.btn_ReviveByVideoAds));
    }

    /// <summary>Watches the video behind a button, if that is in reach and enabled.</summary>
    /// <param name="confirmation">What some offers ask first.</param>
    private bool TryVideo(Target button, params ReadOnlySpan<Target> confirmation)
    {
        if (!IsKeen || !IsEnabled(button) || !AdsMediation.Instance.IsRewardedVideoReady() || !session.TryTap(button))
            return false;
        Tap(confirmation);
        Tap("=Collect");
        return true;
    }

    private static bool IsEnabled(Target button) =>
        button.Nodes().FirstOrDefault()?.Get<Control>() is { IsInteractable: true };
}
