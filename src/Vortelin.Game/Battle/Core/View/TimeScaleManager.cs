namespace Vortelin.Game;

/// <summary>Owns the battle's pace, and eases the game's time scale towards it after a pause or a revival.</summary>
public sealed class TimeScaleManager : Component
{
    private Tween? tweenTime;

    /// <summary>The game's time scale right now.</summary>
    public static float timeScale
    {
        get => Time.Scale;
        set => Time.Scale = value;
    }

    /// <summary>The pace that the battle returns to; the waves raise it.</summary>
    public float currenTimeScale { get; set; } = 1;

    public static void ResetTimeScaleSystem() => Time.Scale = 1;

    public void TweenTimeScale(float _timeScaleStart, float _timeScaleEnd, float _timeTween, Action? _onFinished = null)
    {
        StopTweenTimeScale();
        timeScale = _timeScaleStart;
        tweenTime = Tween
            .Value(_timeScaleStart, _timeScaleEnd, _timeTween, scale => timeScale = scale)
            .InRealTime()
            .For(this)
            .OnComplete(_onFinished);
    }

    public void StopTweenTimeScale() => tweenTime?.Kill();

    public bool IsTweeningTimeScale() => tweenTime is { IsAlive: true };

    public void Reset()
    {
        StopTweenTimeScale();
        timeScale = currenTimeScale = 1;
    }
}
