/*
 * Lays out the upgrade sheet and connects it to its controllers. Template runs Build, which makes
 * the parts from top to bottom, stacks them in one sheet and then attaches a tree of controllers
 * whose fields point at those parts. Sacrifice makes the cells of both the chosen row and the list
 * of candidates, while Estimate and StatLine make the block that compares the piece before and
 * after. Click handlers are subscribed last, because they are methods of controllers that must
 * exist first.
 */
using static Vortelin.Content.CollectionWidgets;
using static Vortelin.Content.EquipmentViews;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The sheet on which a piece is upgraded: the piece, the sacrifices, the button, and the pieces to pick from.</summary>
internal static class EquipmentUpgradeScreen
{
    /// <summary>
    /// One row of the candidate list, as the long list needs it. The same array fills the row and
    /// listRowItem, so an index in the controller is also the position from the left.
    /// </summary>
    private static readonly Template<UIMountDetailEquipmentUpgradeScrollviewRow_Controller> CandidateRow = new(
        "Row",
        node =>
        {
            var cells = RowOf(() =>
                Sacrifice(
                    CellSide,
                    cell => new UIMountDetailEquipmentUpgradeScrollviewRowItem_Controller { viewObject = cell }
                )
            );
            return node.With(CellRow(cells))
                .Height(CellSide)
                .Attach(new UIMountDetailEquipmentUpgradeScrollviewRow_Controller { listRowItem = cells });
        }
    );

    /// <summary>
    /// Stands below CandidateRow, which Build reads: static fields are set in the order of the
    /// text, so the row template is there whenever Build runs.
    /// </summary>
    public static readonly Template<UIMountDetailEquipmentUpgrade_Controller> Template = new("EquipmentUpgrade", Build);

    private static UIMountDetailEquipmentUpgrade_Controller Build(Node node)
    {
        var estimate = Estimate();
        // There are as many slots as cells in a row of candidates, since both come from RowOf. At
        // 116 they are a little smaller than the 128 of the list.
        var slots = RowOf(() =>
            Sacrifice(116, cell => new UIMountDetailEquipmentUpgradeSelectedListItem_Controller { viewObject = cell })
        );
        var chosen = CellRow(slots).Named("Chosen");
        var (gold, diamonds) = (Text(), Text());
        // Both go into the submit button, and the panel gets a reference to each, so that the
        // price can give way to the notice of the highest level.
        var (cost, maxed) = (
            Row(Amount(UiIcon.Gold, gold), Amount(UiIcon.Diamond, diamonds)),
            Text("MountPetDetail/MAX")
        );
        var submit = Button(Tone.Main, Caption("MountPetDetail/Upgrade"), cost, maxed).Width(300).Named("Submit");
        var bar = Bar(Tone.Confirm, Text().Sized(28).As(out var percent), height: 52);
        // Hidden at first while the guide beside it is visible. Both grow, so whichever is shown
        // takes the width that the 300 of the button leaves.
        var chance = Column(bar)
            .Grow()
            .Hidden()
            .Attach(new UIEstimateControllerBar { imageValue = bar.Fill, textValue = percent });
        var guide = Note("MountPetDetail/UpgradeGuide", lines: 3).Tint(Palette.Soft).Grow();
        // The note is stacked over the list and comes hidden from NoteOverGrid; the scroll view's
        // controller holds it to show it.
        var (list, note) = (Widgets.LongList(CandidateRow).Fill(), EmptyGridNote("MountPetDetail/NoSacrifices"));
        var candidates = Stack(list, note).Grow().Named("Candidates");

        // The back button of the mount screen lies over its corner.
        var title = Heading("MountPetDetail/UpgradeEquipment").Height(80);
        // Gets a fresh node instead of the template's own, because Sheet sets the height and
        // anchor of the node it is given. The outer node can so keep filling the screen while
        // panelMain refers to the sheet alone.
        var sheet = MountPanels.Sheet(
            Stack(),
            Screen.Height - TopBarHeight,
            title,
            estimate,
            Card(chosen, Row(chance, guide, submit)),
            candidates
        );
        // The panel and the controller sit on the same node. The initialiser runs before the outer
        // Attach, so the panel, the chosen list and the scroll view are already attached when the
        // controller itself is.
        var screen = node.Fill()
            .With(sheet)
            .Attach(
                new UIMountDetailEquipmentUpgrade_Controller
                {
                    upgradeEstimate = estimate,
                    upgradeSelectedList = chosen.Attach(
                        new UIMountDetailEquipmentUpgradeSelectedList_Controller { listSelectedListItem = slots }
                    ),
                    upgradeScrollview = candidates.Attach(
                        new UIMountDetailEquipmentUpgradeScrollview_Controller
                        {
                            optimizedScrollRect = list,
                            noteEmpty = note,
                        }
                    ),
                    viewObject = node.Attach(
                        new UIMountDetailEquipmentUpgrade_Panel
                        {
                            panelMain = sheet,
                            panelButtonUpgradeCost = cost,
                            panelButtonUpgradeMaxedLevel = maxed,
                            textCostGold = gold,
                            textCostDiamond = diamonds,
                            barSuccessRate = chance,
                            textUpgradeGuide = guide,
                            buttonSubmit = submit,
                        }
                    ),
                }
            );
        submit.Clicked += screen.OnClickButtonUpgrade;
        // A tap on the button while it refuses input has a handler of its own, apart from the
        // upgrade.
        submit.Refused += screen.OnClickButtonUpgradeDisabled;
        return screen;
    }

    /// <summary>
    /// The two kinds of cell differ in the controller that create returns. It is attached to the
    /// node of the cell itself and then receives its clicks, so the caller has nothing left to
    /// subscribe.
    /// </summary>
    private static SacrificeCell Sacrifice(float size, Func<EquipmentCell, SacrificeCell> create)
    {
        var cell = PieceCell(size);
        var sacrifice = cell.Node.Attach(create(cell));
        cell.button.Clicked += sacrifice.OnClickButton;
        return sacrifice;
    }

    private static UIMountDetailEquipmentUpgradeEstimate_Controller Estimate()
    {
        // A showpiece lets the pointer through, so this cell does not react to taps.
        var picture = Showpiece(170, out var cell);
        var name = Text(lines: 2).Sized(26);
        var piece = picture.Attach(
            new UIMountDetailEquipmentUpgradeEstimateEquipment_Controller
            {
                viewObject = cell,
                textEquipmentName = name,
                particleCharge = Effect(190, out var charge, Charge(Palette.Sky)),
                particleSuccessfull = LevelUpBurst(240, out var success),
                particleFailed = Effect(
                    200,
                    out var failure,
                    Emitters.Puffs(Palette.Muted, 12),
                    Emitters.Debris(Color.Grey)
                ),
            }
        );
        // Must follow the initialiser above, which yields the three stages as out values. Without
        // this step the emitters would have no place in the tree and playing them would show
        // nothing.
        picture.Add(charge, success, failure);

        var primary = StatLine(Text(lines: 2).Sized(27).Tint(Palette.Gold));
        var heading = Caption("MountPetDetail/SecondaryStats").Sized(22).Tint(Palette.Muted).Align(Anchor.Left);
        // ToList fixes the lines once. The column and the controller both read them, and with a
        // lazy query each would get lines of its own, so the controller would write to labels that
        // nobody sees.
        var secondary = Enumerable
            .Range(0, MostSubstats)
            .Select(_ => StatLine(Note(lines: 2).Tint(Palette.Soft)))
            .ToList();
        var stats = Column(gap: 6, [primary, heading, .. secondary.Select(line => line.Node)]);
        return Inset(Row(gap: 20, Column(gap: 8, picture, name).Width(196), stats.Grow()).Grow())
            .Height(350)
            .Attach(
                new UIMountDetailEquipmentUpgradeEstimate_Controller
                {
                    textSecondaryStat = heading,
                    estimateStatPrimary = primary,
                    listEstimateStatSecondary = secondary,
                    estimateEquipment = piece,
                }
            );
    }

    /// <summary>
    /// The caller styles the label and this method places it. As the label grows, it pushes the
    /// arrow and the result to the right edge, where they line up from one stat to the next.
    /// </summary>
    private static UIMountDetailEquipmentUpgradeEstimateStat_Controller StatLine(Label text) =>
        Row(
                gap: 6,
                text.Align(Anchor.Left).Grow(),
                Icon(UiIcon.Becomes, 30).As(out var arrow),
                Text().Sized(26).Tint(Palette.Good).As(out var result)
            )
            .Attach(
                new UIMountDetailEquipmentUpgradeEstimateStat_Controller
                {
                    textStatValue = text,
                    testStatResult = result,
                    imageArrow = arrow,
                }
            );
}
