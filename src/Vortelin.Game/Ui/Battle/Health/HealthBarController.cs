/*
 * The front bar shows Health over HealthMax as soon as either is set, while updateManual eases the
 * bar behind towards it and keeps both at the target. SetFollowTarget decides whether
 * UpdateManager holds this bar, and so whether it gets those updates.
 */
namespace Vortelin.Game;

/// <summary>The small bar under a monster. A paler bar behind it catches up, to show the last blow.</summary>
public sealed class HealthBarController : Component, IUpdateItem
{
    public required SpriteRenderer objectCenterRenderder;
    public required SpriteRenderer damageSpriteRenderer;
    public float smoothTime = 0.25f;
    public Vector2 offset;

    private Node? transformToFollow;
    private float velocity;

    public float Health
    {
        get;
        set
        {
            // HealthMax has to be set first: under the default maximum of 1, a Health of 50 is
            // stored as 1.
            field = Maths.Clamp(value, 0, HealthMax);
            Redraw();
        }
    } = 1;

    public float HealthMax
    {
        get;
        set
        {
            // Health isn't clamped again when the maximum drops; Redraw caps the drawn share at 1
            // instead.
            field = value;
            Redraw();
        }
    } = 1;

    public void SetFollowTarget(Node? target)
    {
        transformToFollow = target;
        (damageSpriteRenderer.Progress, velocity) = (1, 0);
        if (target == null)
            UpdateManager.Instance?.Remove(this);
        else
            UpdateManager.Instance?.Add(this);
    }

    public void updateManual(float deltaTime)
    {
        if (transformToFollow != null)
            Position = transformToFollow.Position + offset;
        damageSpriteRenderer.Progress = Maths.SmoothDamp(
            damageSpriteRenderer.Progress,
            objectCenterRenderder.Progress,
            ref velocity,
            smoothTime,
            delta: deltaTime
        );
    }

    /// <summary>
    /// Without this the manager would keep a destroyed bar in its list.
    /// </summary>
    protected override void OnDestroy() => UpdateManager.Instance?.Remove(this);

    private void Redraw() => objectCenterRenderder.Progress = HealthMax > 0 ? Maths.Clamp01(Health / HealthMax) : 0;
}
