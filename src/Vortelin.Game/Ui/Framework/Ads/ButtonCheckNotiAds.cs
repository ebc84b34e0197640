namespace Vortelin.Game;

/// <summary>Gives a button a red badge and a shine while a rewarded video is ready.</summary>
public sealed class ButtonCheckNotiAds : Component
{
    public required Node badge;
    public ShineSweep? shinyEffect;
    public float timeCheck = 2;

    private Routine? _checkHandler;
    private bool _isPause;

    public void CheckNotiForAds()
    {
        _checkHandler?.Stop();
        _isPause = false;
        if (Node.IsActive)
            _checkHandler = StartRoutine(KeepChecking());
    }

    /// <param name="breakLoop">Whether this holds until the next <see cref="CheckNotiForAds"/>.</param>
    public void ForceSetEnableNoti(bool enable, bool breakLoop)
    {
        if (breakLoop)
        {
            _checkHandler?.Stop();
            _isPause = true;
        }

        shinyEffect?.Enabled = enable;
        badge.SetActive(enable);
    }

    /// <summary>Keeps the checks from starting; it doesn't stop those that are running.</summary>
    public void Pause() => _isPause = true;

    public void Resume() => _isPause = false;

    protected override void OnEnable()
    {
        if (!_isPause)
            CheckNotiForAds();
    }

    private IEnumerator KeepChecking()
    {
        while (true)
        {
            ForceSetEnableNoti(AdsMediation.Current?.IsRewardedVideoReady() == true, breakLoop: false);
            yield return Wait.Seconds(timeCheck);
        }
    }
}
