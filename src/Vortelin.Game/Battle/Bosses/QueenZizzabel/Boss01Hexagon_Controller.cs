namespace Vortelin.Game;

/// <summary>The bees' formation: six slots that follow the boss, spin, and can be hurled at the player.</summary>
public sealed class Boss01Hexagon_Controller : Component
{
    public const int Slots = 6;

    /// <summary>The frame rate for which its spin is designed.</summary>
    private const float DesignedFrameRate = 60;

    /// <summary>How far outside the view a charge ends, so that the trailing bees are out of sight too.</summary>
    private static readonly Vector2 ChargeMargin = new(4, 6);

    public required HomingMissle homingMissle;

    /// <summary>The anchor of each slot.</summary>
    public required List<Node> listTransform;
    public readonly Boss01MiniBee_Controller?[] listMinibee = new Boss01MiniBee_Controller?[Slots];
    public bool canRotate;

    private Boss01_Controller? myBoss;
    private bool canFollowBoss;

    /// <summary>Degrees a second.</summary>
    private float rotSpeed;
    private float speedMultiplierByLevel;

    public void Install(Boss01_Controller boss)
    {
        (myBoss, speedMultiplierByLevel) = (boss, boss.bulletSpeedMultiplierThisLevel);
        (canRotate, canFollowBoss, rotSpeed) = (true, false, 0);
        Array.Clear(listMinibee);
    }

    public void Rotate(float degreesPerFrame) => rotSpeed = degreesPerFrame * DesignedFrameRate;

    public void ResetRotation() => Node.Rotation = 0;

    public void Follow() => canFollowBoss = true;

    /// <summary>Homes on the player until it is far outside the view, and comes back without its bees.</summary>
    public IEnumerator FlyToPlayer()
    {
        canFollowBoss = false;
        (homingMissle.originDirection, homingMissle.targetTransform) = (Vector2.Down, myBoss?.transformPlayer);
        homingMissle.Shoot(speedMultiplierByLevel);
        while (!BossScripting.HasLeftView(Position, ChargeMargin))
            yield return null;

        foreach (var bee in listMinibee)
            bee?.DestroyEnemy();
        homingMissle.StopMove();
        Follow();
        ResetRotation();
    }

    public void RemoveMiniBeeFromList(Boss01MiniBee_Controller miniBee)
    {
        if (Array.IndexOf(listMinibee, miniBee) is >= 0 and var slot)
            listMinibee[slot] = null;
    }

    public void SelfDestruction()
    {
        if (Node.IsActive)
            Pools.Bosses.Despawn(Node);
    }

    protected override void OnUpdate()
    {
        if (canRotate)
            Node.Rotation += rotSpeed * Time.Delta;
    }

    protected override void OnPhysicsStep()
    {
        if (canFollowBoss && myBoss != null)
            Position = myBoss.Position;
    }
}
