/*
 * Builds the skill button and four possible places for it: both bottom corners and the middle of
 * both sides. The button starts in the bottom left place and fills it, while the others start
 * empty. The controller knows all four holders, so it can move the button by changing its parent.
 * Build returns the node with the places, not the button, and gives the controller through its out
 * parameter.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The skill button: the skill's picture inside a gauge, with the charges on its corner.</summary>
internal static class HudSkillButton
{
    // It lies at the very edge, where it covers next to nothing that could hit the mount.
    private const float Size = 124;
    private const float Inset = 5;
    /// <summary>
    /// Used only for the two bottom places; those at the sides are centred in height.
    /// </summary>
    private const float BottomGap = 44;

    /// <summary>Gives the four places of the button, with the button in one of them.</summary>
    public static Node Build(out ButtonSkillController controller)
    {
        // Drawn from back to front: the rays and glow of the ready state, the socket, the gauge,
        // the picture, the charges, and the hidden pointing hand. The rays are twice as wide as
        // the button, 248 against 124, so they show around the socket.
        var face = Stack(
            Stack(Rays(Size * 2), Glow(Size * 1.9f).Throbbing()).Named("Ready").As(out var ready),
            HudLayout.Socket(Size),
            Ring(Size - 8).Tint(Palette.Gold).On(Anchor.Center).As(out var gauge),
            Tappable(Icon().Fill(11).As(out var picture)).Named("SkillButton").As(out var button),
            Row(gap: 0, Text().Showing("×"), Text().Sized(36).As(out var charges)).On(Anchor.BottomRight, -16, 16),
            Picture("Ui/Battle/hand")
                .Size(110)
                .On(Anchor.Center, 22, -52)
                .Throbbing(1.2f, 0.6f)
                .Hidden()
                .As(out var hand)
        );
        // Takes away the button's own click sound, so a tap is silent unless something else plays
        // one.
        button.ClickSound = null;
        // The face gets a group of its own inside the group of the whole button. The two can fade
        // apart from each other, and their alphas multiply.
        var whole = Stack(face.Grouped(out var faceGroup));
        var places = Stack(
            Place(Anchor.BottomLeft, Inset, BottomGap).With(whole).As(out var bottomLeft),
            Place(Anchor.BottomRight, -Inset, BottomGap).As(out var bottomRight),
            Place(Anchor.Left, Inset, 0).As(out var middleLeft),
            Place(Anchor.Right, -Inset, 0).As(out var middleRight)
        );
        // Filling its parent makes the button fit whichever place holds it, with no new position
        // to work out. Without that, a move between places would need offsets.
        controller = whole
            .Fill()
            .Named("Skill")
            .Grouped(out var group)
            .Attach(
                new ButtonSkillController
                {
                    myCanvasGroup = group,
                    holderBottomLeft = bottomLeft,
                    holderBottomRight = bottomRight,
                    holderMiddleLeft = middleLeft,
                    holderMiddleRight = middleRight,
                    myButton = button,
                    face = faceGroup,
                    imgProgress = gauge,
                    imgSkill = picture,
                    txtQuantity = charges,
                    fullManaParticle = ready,
                    tutorTouch = hand,
                }
            );
        button.Clicked += controller.OnBtnSkillClicked;
        // The caller has to add this node, since the button lives inside one of its places.
        return places.Fill().Named("SkillPlaces");
    }

    /// <summary>
    /// Every place has the button's exact size, so the look stays the same in all of them.
    /// </summary>
    private static Node Place(Vector2 anchor, float x, float y) => Stack().Size(Size).At(anchor, x, y);
}
