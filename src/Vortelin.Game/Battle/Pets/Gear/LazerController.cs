namespace Vortelin.Game;

/// <summary>Whether a sighting beam widens while it holds a target.</summary>
public enum LazerTargetingType
{
    Normal = 0,
    EnlargedWhenTargeting = 1,
}

/// <summary>A harmless sighting beam, which locks on the first target in its way until that is gone.</summary>
public sealed class LazerController : Component
{
    private const float FadeTime = 0.2f;
    private const float TargetedWidthFactor = 5;
    private const float ReachAboveView = 1;

    /// <summary>Drawn relative to this node.</summary>
    public required LineRenderer lineRenderer;
    public required Node endAnchor;
    public int layerMaskOfTarget;
    public LazerTargetingType targetingType;

    /// <summary>Raised when the beam locks on a new target.</summary>
    public Action? hasTargetCallback;

    /// <summary>Enough for a crab behind both of its claws.</summary>
    private readonly RayHit[] inTheWay = new RayHit[3];

    private float defaultWidth;
    private bool isPaused = true;

    public Node? target { get; private set; }

    private static float topOfTheScreen => CameraController.CameraPosition.Y + Constant.HalfSizeOfCamera().Y;

    protected override void OnCreate() => defaultWidth = lineRenderer.StartWidth;

    /// <summary>Hides the beam until it is run.</summary>
    public void Install()
    {
        (isPaused, target) = (true, null);
        lineRenderer.Node.SetActive(false);
        endAnchor.SetActive(false);
    }

    public void Run()
    {
        lineRenderer.Node.SetActive(true);
        Resume();
    }

    public void Pause() => Switch(isOn: false);

    public void Resume() => Switch(isOn: true);

    protected override void OnLateUpdate()
    {
        if (isPaused)
            return;

        if (!Targets.IsLive(target))
            Search();

        var ceiling = Position.SetY(topOfTheScreen + ReachAboveView);
        endAnchor.Position = target?.Position ?? Vector2.Lerp(endAnchor.Position, ceiling, 0.5f);
        if (targetingType == LazerTargetingType.EnlargedWhenTargeting)
            lineRenderer.SetWidth(target is null ? defaultWidth : defaultWidth * TargetedWidthFactor);
        lineRenderer.SetPoints(Vector2.Zero, endAnchor.Position - Position);
    }

    private void Search()
    {
        target = null;
        var reach = topOfTheScreen + ReachAboveView - Position.Y;
        var count = Physics.Raycast(Position, Node.Up, reach, inTheWay, layerMaskOfTarget);
        foreach (var hit in inTheWay.AsSpan(0, count))
        {
            var character = IOriginalLink.CharacterOf(hit.Collider);
            if (character is IEnemyController { DrawsAim: false })
                continue;
            if (hit.Distance <= 0)
                return;

            target = character?.Node ?? hit.Collider.Node;
            hasTargetCallback?.Invoke();
            return;
        }
    }

    private void Switch(bool isOn)
    {
        isPaused = !isOn;
        endAnchor.SetActive(isOn);
        Tween.KillAll(lineRenderer);
        lineRenderer.TweenAlpha(isOn ? 1 : 0, FadeTime);
    }
}
