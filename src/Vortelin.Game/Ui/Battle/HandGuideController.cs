namespace Vortelin.Game;

/// <summary>A hand that glides to and fro, to show that the mount is steered by dragging.</summary>
public sealed class HandGuideController : Component
{
    private const float TrailRate = 10;

    public required SpriteRenderer mySprite;
    public required ParticleEmitter myTrail;
    public required SplineMover splineMove;

    public void Show()
    {
        (mySprite.Alpha, myTrail.Rate) = (1, TrailRate);
        Node.SetActive(true);
        if (!splineMove.IsMoving)
            splineMove.StartMove();
    }

    public void Hide()
    {
        splineMove.Stop();
        Node.SetActive(false);
    }

    protected override void OnCreate() => (mySprite.Alpha, myTrail.Rate) = (0, 0);
}
