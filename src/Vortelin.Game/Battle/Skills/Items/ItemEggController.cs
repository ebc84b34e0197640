namespace Vortelin.Game;

/// <summary>An egg for the nest. In the tutorial it hangs in the air until the player is told to take it.</summary>
public sealed class ItemEggController : ItemController
{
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

    protected override void Apply(IMountController mount) => Tally.numberOfEgg++;
}
