namespace Vortelin.Game;

/// <summary>
/// Marks its node as a source of pull. The monsters that it has caught read it at every physics step.
/// </summary>
public sealed class GravityInfo : Component
{
    /// <summary>As a <see cref="timeMagnet"/>: for as long as the node is active.</summary>
    public const float Endless = -1;

    /// <summary>Pulled monsters are carried along with the source.</summary>
    public bool hasDraggedOn;

    /// <summary>Pulled monsters get free after a time within <see cref="rangeTimeGetOut"/>.</summary>
    public bool letEnemyOut;
    public RandomValue rangeTimeGetOut = new();
    public float timeMagnet = 0.2f;

    public bool canMagnet { get; set; }

    /// <summary>A routine that lasts as long as the pull should.</summary>
    public Routine SetMagnet() => StartRoutine(DoActionMagnet());

    private IEnumerator DoActionMagnet()
    {
        for (var pulled = 0f; timeMagnet == Endless || pulled < timeMagnet; pulled += Time.FixedDelta)
            yield return Wait.PhysicsStep;
    }
}
