namespace Vortelin.Game;

/// <summary>Makes a button shine while it can be pressed and a rewarded video is ready.</summary>
public sealed class RVAdButton : Component
{
    private const float CheckSeconds = 1;

    public required Button targetBtn;
    public required ShineSweep uiShiny;

    protected override void OnEnable() => StartRoutine(KeepChecking());

    private IEnumerator KeepChecking()
    {
        while (true)
        {
            uiShiny.Enabled = targetBtn.Interactable && AdsMediation.Current?.IsRewardedVideoReady() == true;
            yield return Wait.Seconds(CheckSeconds);
        }
    }
}
