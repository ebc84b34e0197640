namespace Vortelin.Game;

/// <summary>Whether a marker simply appears, or closes in from a large size.</summary>
public enum CrosshairTargetType
{
    Normal = 0,
    ZoomIn = 1,
}

/// <summary>The pulsing marker over an enemy that a pet has locked on to.</summary>
public sealed class CrosshairTargetController : Component
{
    private const float IntroScale = 21;
    private const float IntroRotation = 35;
    private const float IntroSeconds = 0.5f;

    public CrosshairTargetType targetType;
    public required SpriteRenderer spriteRenderer;

    /// <summary>The two halves of a pulse.</summary>
    public float scaleInFactor = 0.8f;
    public float scaleInTime = 0.25f;
    public float scaleOutFactor = 1;
    public float scaleOutTime = 0.25f;

    private Node? transformToFollow;
    private Vector2 offset;

    public void SetTransformToFollow(Node? target) => transformToFollow = target;

    public void SetOffset(Vector2 offset) => this.offset = offset;

    public void Activate(bool enable)
    {
        Follow();
        Node.SetActive(enable);
        StopAllRoutines();
        Node.KillTweens();
        if (enable)
            StartRoutine(Pulse());
    }

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        if (Targets.IsLive(transformToFollow))
            Position = transformToFollow.Position + offset;
    }

    private IEnumerator Pulse()
    {
        if (targetType == CrosshairTargetType.ZoomIn)
        {
            (Node.Scale, Node.Rotation, spriteRenderer.Alpha) = (new Vector2(IntroScale), IntroRotation, 0);
            // Seen only once it is small, or it would hide half the field at every lock.
            spriteRenderer.TweenAlpha(1, IntroSeconds).Eased(Ease.InCubic);
            Node.TweenRotation(0, IntroSeconds);
            yield return Node.TweenScale(scaleOutFactor, IntroSeconds).WaitForEnd();
        }
        while (true)
        {
            yield return Node.TweenScale(scaleInFactor, scaleInTime).WaitForEnd();
            yield return Node.TweenScale(scaleOutFactor, scaleOutTime).WaitForEnd();
        }
    }
}
