namespace Vortelin.Game;

/// <summary>Fills as the waves of a stage go by; when it is full the boss comes.</summary>
public sealed class FightBossProgressBarController : HudPart
{
    private const float EaseTime = 1;

    public required Image imgProgress;

    public float currentPercent { get; private set; }

    public void AddProgress(float percent) => SetProgress(currentPercent + percent, setNow: false);

    public void SetProgress(float percent, bool setNow)
    {
        if (!IsAvailable)
            return;
        currentPercent = Maths.Clamp01(percent);
        Tween.KillAll(imgProgress);
        SetFill(imgProgress, currentPercent, setNow, EaseTime);
    }

    protected override void OnEnable() => SetProgress(0, setNow: true);
}
