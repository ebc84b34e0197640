namespace Vortelin.Game;

/// <summary>
/// Carries a monster that has no motion of its own down the field and out of the battle, unless an authored map is
/// steering it.
/// </summary>
public sealed class DriftWithGround : Component
{
    public required IMonsterController monster;

    /// <summary>Units a second.</summary>
    public float speed;

    /// <summary>Seconds before it sets off.</summary>
    public float delay;

    /// <summary>What the monster does on its way; it starts afresh with each life.</summary>
    public CorvaEventScheduler? timeline;

    private float age;

    protected override void OnEnable()
    {
        age = 0;
        timeline?.Run();
    }

    protected override void OnUpdate()
    {
        if (!monster.IsAlive || monster.IsNewLESystem || (age += Time.Delta) < delay)
            return;
        Node.Move(new(0, -speed * monster.moveSpeedMultiplierThisLevel * monster.Pace * Time.Delta));
        if (Position.Y + monster.bodyCharInfo.sizeOnCamera.Y < Camera.Main.View.Bottom)
            monster.DestroyEnemy();
    }
}
