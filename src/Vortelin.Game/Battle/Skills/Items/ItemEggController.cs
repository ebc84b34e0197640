namespace Vortelin.Game;

/// <summary>An egg for the nest. In the tutorial it hangs in the air until the player is told to take it.</summary>
public sealed class ItemEggController : ItemController
{
    /// <summary>The room that the ring takes which points it out.</summary>
    private static readonly Vector2 RingSize = new(4, 4);

    private static bool IsHeldBack => GameplayTutorialManager.instance is { tutorialController.canCollectEgg: false };

    public override void Install(Vector2 moveToFirstPoint = default)
    {
        base.Install(moveToFirstPoint);
        if (GameplayTutorialManager.instance == null)
            return;

        // Even its starting speed would carry it out of the view, and the tutorial waits for it.
        myPhysic2DController.mass = myPhysic2DController.gravity = 0;
        myPhysic2DController.veclocity = Vector2.Zero;
    }

    public override void XuLyAnItem(IMountController mount, Action? onFinished = null)
    {
        if (!IsHeldBack)
            base.XuLyAnItem(mount, onFinished);
    }

    /// <summary>In the tutorial its chest may break behind the score.</summary>
    protected override Vector2? FirstPointFor(Vector2 wanted) =>
        GameplayTutorialManager.instance == null
            ? base.FirstPointFor(wanted)
            : Constant.CapPositionInsideCamera(Position, RingSize);

    protected override void Apply(IMountController mount) => Tally.numberOfEgg++;
}
