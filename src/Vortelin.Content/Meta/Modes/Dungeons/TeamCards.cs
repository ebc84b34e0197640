using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The small cards with which dungeon events show mounts and pets.</summary>
internal static class TeamCards
{
    /// <summary>A mount between its two pets.</summary>
    public static Node Team(float size, out TeamMemberCard left, out TeamMemberCard mount, out TeamMemberCard right) =>
        Row(gap: 10, left = Member(size), mount = Member(size * 1.2f), right = Member(size));

    public static TeamMemberCard Member(float size)
    {
        var stars = Widgets.StarList(size * 0.2f);
        var shine = Glow(size * 1.3f, Palette.Gold.SetAlpha(0.6f)).Hidden();
        var frame = Cell(size: size);
        frame.Node.Add(
            shine,
            Icon().Fill(size * 0.08f).As(out var avatar),
            Widgets.RimOf(frame),
            Caption().Sized(22).At(Anchor.TopLeft, 8, -4).As(out var level),
            stars.Node.At(Anchor.Bottom, 0, 2)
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
