namespace Vortelin.Game;

/// <summary>A skill's creature that crosses the screen on a random line, measured from where the shot is put.</summary>
public sealed class OrrowenSkillController : BulletController
{
    private const float StartX = -3;
    private const float EndX = 12;
    private const float LingerSeconds = 0.3f;

    public required OrrowenSkillBodyController body;
    public Node? trail;
    public Node? explosion;

    protected override void OnEnable()
    {
        body.Node.LocalPosition = new Vector2(StartX, Rng.Range(-3, 5));
        body.Node.SetActive(true);
        trail?.SetActive(true);
        explosion?.SetActive(true);
        body.onFinished = Linger;
        body.RotateToAndMove(new Vector2(EndX, Rng.Range(-5, 5)));
    }

    protected override void OnDisable() => body.Node.KillTweens();

    private void Linger()
    {
        body.Node.SetActive(false);
        After(LingerSeconds, SelfDestruction);
    }
}

/// <summary>The flying body of an <see cref="OrrowenSkillController"/>.</summary>
public sealed class OrrowenSkillBodyController : Component
{
    public Action? onFinished;
    public float speed = 3;

    /// <summary>Faces a point of its parent's space and flies there.</summary>
    public void RotateToAndMove(Vector2 des)
    {
        Node.LocalRotation = Heading.Towards(Node.LocalPosition, des);
        Node.TweenLocalPosition(des, Vector2.Distance(Node.LocalPosition, des) / speed)
            .OnComplete(() => onFinished?.Invoke());
    }
}
