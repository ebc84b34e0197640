/*
 * Provides the badge manager with two templates, a normal one of 34 and a small one of 24. Both
 * come from Badge, which builds a dot with a number over it, pinned to the top right corner of its
 * parent.
 */
namespace Vortelin.Content;

/// <summary>The red and green markers.</summary>
public static class NoticeBadges
{
    private static readonly Template<NoticeBadgeController> Normal = Badge("NoticeBadge", 34);
    private static readonly Template<NoticeBadgeController> Small = Badge("NoticeBadgeSmall", 24);

    public static NoticeBadgeManager Manager() => new() { normalTemplate = Normal, smallTemplate = Small };

    private static Template<NoticeBadgeController> Badge(string name, float size) =>
        new(
            name,
            node =>
            {
                var dot = Kit.Icon(size: size).On(Anchor.Center);
                // Breathing must come before Require below, which expects an Animator on the dot's
                // node. The number is the dot's sibling and not its child, so it keeps its size
                // while the dot swells to 1.15.
                node.Size(size)
                    .On(Anchor.TopRight)
                    .Add(dot.Breathing(1.15f), Kit.Caption().Sized(22).Fill().As(out var number));
                return node.Attach(
                    new NoticeBadgeController
                    {
                        imgBackground = dot,
                        txtNumber = number,
                        sprRedNotice = Sprite.Load(MenuArt.Sheet + "redBadge"),
                        sprGreenNotice = Sprite.Load(MenuArt.Sheet + "greenBadge"),
                        breath = dot.Node.Require<Animator>(),
                    }
                );
            }
        );
}
