namespace Vortelin.Game;

/// <summary>A launcher that shows where each explosion will land before it sends it.</summary>
public sealed class Pet57ExplosionLauncherController : ExplosionLauncherController
{
    private const float aimLineDuration = 0.2f;

    public required Pet57AimLineController aimLineController;

    protected override void OnEnable()
    {
        base.OnEnable();
        aimLineController.Node.SetActive(false);
    }

    public override void ResetData()
    {
        base.ResetData();
        aimLineController.Node.SetActive(false);
    }

    public override void CreateExplosion(Vector2 _pos, Vector2 _des)
    {
        aimLineController.UpdateLine(Node, _des);
        StartRoutine(CreateExplosionRoutine(_pos, _des));
    }

    private IEnumerator CreateExplosionRoutine(Vector2 start, Vector2 landing)
    {
        yield return Wait.Seconds(aimLineDuration);
        aimLineController.Node.SetActive(false);
        base.CreateExplosion(start, landing);
    }
}

/// <summary>A line from a moving node to a fixed spot in the world.</summary>
public sealed class Pet57AimLineController : Component
{
    public required Node head;
    public required LineRenderer body;
    public required Node baseTransform;

    private Node? origin;
    private Vector2 spot;

    /// <summary>Shows the line, until its node is switched off.</summary>
    public void UpdateLine(Node fromTransform, Vector2 toPosition)
    {
        (origin, spot) = (fromTransform, toPosition);
        Node.SetActive(true);
        Stretch();
    }

    protected override void OnLateUpdate() => Stretch();

    private void Stretch()
    {
        if (origin == null)
            return;

        head.Position = spot;
        baseTransform.Position = origin.Position;
        body.SetPoints(origin.Position, spot);
    }
}
