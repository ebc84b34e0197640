/*
 * Assembles the framed cards for mounts and pets, singly or as a team of three. Team and Mount
 * choose the size and the picture, and both end in Member, which stacks the layers of a card and
 * attaches the controller that holds them.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The small cards with which dungeon events show mounts and pets.</summary>
internal static class TeamCards
{
    /// <summary>A mount between its two pets.</summary>
    public static Node Team(float size, out TeamMemberCard left, out TeamMemberCard mount, out TeamMemberCard right) =>
        Row(
            gap: 10,
            left = Member(size, CellMarks.Picture(size)),
            mount = Mount(size * 1.2f),
            right = Member(size, CellMarks.Picture(size))
        );

    /// <summary>A mount looks out over its card's foot.</summary>
    public static TeamMemberCard Mount(float size) =>
        Member(size, Icon().Fill(new Edges(size * 0.09f, size * 0.04f, size * 0.09f, size * 0.14f)));

    private static TeamMemberCard Member(float size, Image avatar)
    {
        // The glow is 1.3 times the card, 169 for a card of 130, so it shows around the frame, and
        // it starts hidden. It is added first to lie behind the picture, while rim, level and
        // stars follow the picture so that it does not cover them.
        var shine = Glow(size * 1.3f, Palette.Gold.SetAlpha(0.6f)).Hidden();
        var frame = Cell(size: size);
        frame.Node.Add(
            shine,
            avatar,
            Widgets.RimOf(frame, hasFoot: true),
            CellMarks.Level(size).As(out var level),
            CellMarks.StarList(size).As(out var stars)
        );
        return frame.Node.Attach(
            new TeamMemberCard
            {
                imageAvatar = avatar,
                imageFrame = frame,
                emptyFrame = frame.Sprite,
                textLevel = level,
                groupStar = stars,
                effect5Stars = shine,
            }
        );
    }
}
