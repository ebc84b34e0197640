/*
 * Builds the opening of a gift box from two clips and registers the template in the catalog. In
 * Hop the box falls in and bounces, and in Open it trembles, grows and flashes. The clips report
 * each moment to the controller, and the "Shake" flag takes the animator from the first clip to
 * the second.
 */
namespace Vortelin.Content;

/// <summary>The gift box that drops in, hops, trembles and bursts before its rewards are shown.</summary>
public sealed class GiftBoxOpener : IContentModule
{
    /// <summary>
    /// The keyframes inside Hop are fixed times up to 0.9, so a shorter clip would cut into the
    /// last bounce.
    /// </summary>
    private const float HopSeconds = 1;
    /// <summary>
    /// The shaking, the growth and the end of the flash scale with this value, but the flash starts
    /// at a fixed 0.5.
    /// </summary>
    private const float ShakeSeconds = 1;

    public static readonly Template<PanelGiftBoxOpenerController> Template = new(
        "GiftBoxOpener",
        node =>
        {
            node.Fill()
                .Hidden()
                .Grouped(out var group)
                .With(
                    Kit.Dimmer(),
                    Kit.Rays(700).As(out var rays),
                    Kit.Icon(GiftBoxes.Art + "gift", 300).On(Anchor.Center).As(out var box)
                );
            // Real time keeps the box moving even while the game's time is slowed or stopped.
            var animator = node.Attach(new Animator { UsesRealTime = true });
            // Attached before the clips are added, because their events refer to its methods.
            var opener = node.Attach(
                new PanelGiftBoxOpenerController
                {
                    animator = animator,
                    imgGiftBox = box,
                    pathGiftBoxTowerOfTrials = "Items/Loot/chest",
                }
            );
            // The box lands at 0.3, jumps at 0.45 and lands again at 0.85, and the squash keys lie
            // around those times. In Open, key i falls at i / 14 seconds and the angle grows as 0,
            // -1, 2, -3 up to 14, so the trembling gets stronger. The end of Hop just calls
            // OnBeginOpen; it is "Shake" turning true that starts Open.
            animator
                .Add(
                    new Clip("Hop", HopSeconds)
                        .Track(alpha => group.Alpha = alpha, (0, 0), (0.2f, 1))
                        .MoveY(
                            box,
                            (0, 500),
                            (0.3f, 0, Ease.InQuad),
                            (0.45f, 0),
                            (0.65f, 130, Ease.OutQuad),
                            (0.85f, 0, Ease.InQuad)
                        )
                        .ScaleY(
                            box,
                            (0.28f, 1.1f),
                            (0.37f, 0.75f),
                            (0.5f, 1.15f),
                            (0.83f, 1),
                            (0.9f, 0.8f),
                            (HopSeconds, 1)
                        )
                        .Event(0.3f, opener.OnLand)
                        .Event(0.45f, opener.OnJump)
                        .Event(0.85f, opener.OnLand)
                        .AtEnd(opener.OnBeginOpen)
                )
                .Add(
                    new Clip("Open", ShakeSeconds)
                        .Rotate(
                            box,
                            [
                                .. Enumerable
                                    .Range(0, 15)
                                    .Select(i => new Keyframe<float>(i * ShakeSeconds / 14, i % 2 == 0 ? i : -i)),
                            ]
                        )
                        .Scale(box, (0, 1), (ShakeSeconds, 1.4f, Ease.InCubic))
                        .Scale(rays, (0, 1), (ShakeSeconds, 2, Ease.InCubic))
                        .Track(() => box.FlashAmount, flash => box.FlashAmount = flash, (0.5f, 0), (ShakeSeconds, 1))
                        .Event(0, opener.OnOpening)
                        .AtEnd(opener.OnOpened)
                )
                .OnBool("Shake", true, to: "Open", from: "Hop");
            return opener;
        }
    );

    /// <summary>
    /// Makes the template available under a path, so it can be found by name as well as through the
    /// field.
    /// </summary>
    public void Register() => Catalog.Register("Prefabs/UI/GiftBoxOpener", Template);
}
