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

    private float age;

    protected override void OnEnable() => age = 0;

    protected override void OnUpdate()
    {
        if (!monster.IsAlive || monster.IsNewLESystem || (age += Time.Delta) < delay)
            return;
        Node.Move(new(0, -speed * monster.moveSpeedMultiplierThisLevel * monster.Pace * Time.Delta));
        if (Position.Y + monster.bodyCharInfo.sizeOnCamera.Y < Camera.Main.View.Bottom)
            monster.DestroyEnemy();
    }
}
