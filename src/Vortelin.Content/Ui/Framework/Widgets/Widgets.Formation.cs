/*
 * Builds the round places of a formation and the lines that join a mount to two pets.
 * FormationPlace layers its art, then passes the parts to a border component and that to the
 * holder it returns. FormationTrail makes one marker per target and shares these between the line
 * drawer and the trail that it returns.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

public static partial class Widgets
{
    /// <summary>
    /// The border takes these as they are and its glow takes them at 0.6 alpha, so an index means
    /// the same colour in both.
    /// </summary>
    private static readonly Color[] ElementColors = [Color.Hex("#ffa03c"), Palette.Good, Palette.Sky];

    /// <summary>A round place of a formation, which shows a plus sign while its member is hidden.</summary>
    public static FormationPrefabHolder FormationPlace(Image member, float size = CellSize)
    {
        var (glow, ring) = (Glow(size * 1.7f), Ring(size).On(Anchor.Center));
        // Content comes after the plus in the stack, so its own disc covers the plus until content
        // is hidden. At size 100 the inset is 14 a side, leaving 72 for the member.
        var content = Stack(Disc(size).Tint(Palette.Night), member.Wide().Fill(size * 0.14f)).Fill();
        var node = Stack(glow, Disc(size).Tint(Palette.Night), Icon(UiIcon.Plus).On(Anchor.Center), content, ring)
            .Size(size)
            .Named("FormationPlace");
        var border = node.Attach(
            new FormationBorder
            {
                border = ring,
                borderOutline = glow,
                borderElementColor = ElementColors,
                borderElementGlowColor = [.. ElementColors.Select(color => color.SetAlpha(0.6f))],
            }
        );
        return node.Attach(new FormationPrefabHolder { hasContentHolder = content, border = border });
    }

    /// <summary>Lines from two pets to their mount that follow all three. It floats; put it before them.</summary>
    public static FormationSquadronTrail FormationTrail(Node mount, Node leftPet, Node rightPet)
    {
        var node = Stack().On(Anchor.Center).Named("FormationTrail");
        // The drawer picks its targets by index, so keep the order of mount, left, right.
        CloneRectTransformPosition[] markers = [Marker(mount), Marker(leftPet), Marker(rightPet)];
        var drawer = new SquadronLineDrawer
        {
            fakeShipTarget = markers[0],
            fakeLeftDroneTarget = markers[1],
            fakeRightDroneTarget = markers[2],
            leftLine = Line(),
            rightLine = Line(),
        };
        return node.Attach(
            new FormationSquadronTrail { cloneRectTransformPositions = markers, line = node.Attach(drawer) }
        );

        CloneRectTransformPosition Marker(Node target) =>
            node.AddChild("Marker").On(Anchor.Center).Attach(new CloneRectTransformPosition { target = target });

        Polyline Line() => node.AddChild("Line").On(Anchor.Center).Attach(new Polyline { Color = Palette.Muted });
    }
}
