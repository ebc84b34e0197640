namespace Vortelin.Game;

/// <summary>Shows the mount's hit points as a count, and shakes when one is lost.</summary>
public class HealthBarOfPlayerController : HudPart
{
    private const int PunchVibrato = 18;

    public Label? hpText;
    public required Node panelHp;
    public Vector2 punchValue = new(14, 0);
    public float punchDuration = 0.5f;

    public bool isInstalled { get; protected set; }

    protected bool IsInUse => isInstalled && IsAvailable;

    public virtual void Install(float hp)
    {
        if (isInstalled || !IsAvailable)
            return;
        hpText?.Text = $"x {hp}";
        isInstalled = true;
    }

    public virtual void SetHp(float hp, bool setNow)
    {
        if (!IsInUse)
            return;
        hpText?.Text = $"x {hp}";
        if (hp > 0)
            return;
        Battle.Mount?.SetMovementEnabled(false);
        PlayAnimLossHp();
    }

    /// <summary>Starts to drain the mount's life, if this is a bar that does so.</summary>
    public virtual Routine? BurningLife(IMountController host) => null;

    public virtual void PlayAnimLossHp()
    {
        panelHp.CompleteTweens();
        panelHp.PunchPosition(punchValue, punchDuration, PunchVibrato);
    }
}
