namespace Vortelin.Game;

/// <summary>A hand that glides to and fro, to show that the mount is steered by dragging.</summary>
public sealed class HandGuideController : Component
{
    private const float TrailRate = 10;

    public required SpriteRenderer mySprite;
    public required ParticleEmitter myTrail;
    public required SplineMover splineMove;

    /// <summary>The words that go with it; hidden until the hand shows.</summary>
    public required Node hint;

    public void Show()
    {
        (mySprite.Alpha, myTrail.Rate) = (1, TrailRate);
        hint.SetActive(true);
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
