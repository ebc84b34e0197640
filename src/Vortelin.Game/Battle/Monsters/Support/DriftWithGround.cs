namespace Vortelin.Game;

/// <summary>
/// Carries a monster that has no motion of its own down the field and out of the battle, unless an authored map is
/// steering it.
/// </summary>
public sealed class DriftWithGround : Component
{
    /// <summary>The least speed until it is in view, so that a slow one doesn't keep the player waiting.</summary>
    private const float EntrySpeed = 4;

    public required IMonsterController monster;

    /// <summary>Units a second.</summary>
    public float speed;

    /// <summary>Seconds before it sets off.</summary>
    public float delay;

    /// <summary>What the monster does once it is in view; it starts afresh with each life.</summary>
    public CorvaEventScheduler? timeline;

    private float age;

    private bool IsSteered =>
        monster is { IsNewLESystem: true, MovementStatus: IEnemyController.EnemyControlMode.GroupControl };

    protected override void OnEnable()
    {
        age = 0;
        timeline?.speed = 0;
        timeline?.Run();
    }

    protected override void OnUpdate()
    {
        timeline?.speed = monster is { IsAlive: true, canBeDamaged: true } ? monster.Pace : 0;
        if (!monster.IsAlive || IsSteered || (age += Time.Delta) < delay)
            return;
        var fall = monster.canBeDamaged ? speed : Math.Max(speed, EntrySpeed);
        Node.Move(new(0, -fall * monster.moveSpeedMultiplierThisLevel * monster.Pace * Time.Delta));
        if (Position.Y + monster.bodyCharInfo.sizeOnCamera.Y < Camera.Main.View.Bottom)
            monster.Escape();
    }
}
