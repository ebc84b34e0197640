namespace Vortelin.Game;

/// <summary>How a warning line looks, and how long it stays.</summary>
public sealed class BossActMoveWarnZoneInfo
{
    public float warnZoneDuration = 1;

    /// <summary>A move starts only when its warning has gone.</summary>
    public bool waitForWarn;
    public float warnZoneWidth = 0.5f;

    /// <summary>How far the line reaches back from its start.</summary>
    public float StartLengthOffset;

    /// <summary>How far it reaches beyond its end.</summary>
    public float EndLengthOffset;
}

/// <summary>A warning line on the field, and the routine that runs for as long as it shows.</summary>
public sealed record WarningZone(
    EffectController Effect,
    LineRenderer_Controller Line,
    Routine Showing,
    BossBehaviorController Owner
)
{
    /// <summary>Once its time is over, the pooled effect may be another warning's.</summary>
    public void Remove()
    {
        if (!Showing.IsRunning)
            return;
        Showing.Stop();
        Owner.RemoveEffect(Effect);
    }
}
