/*
 * Provides two templates, one for the skills of mounts and one for those of pets, each of which
 * fills its node with a scrolling list. A list's controller holds a row template in assetItem,
 * from which its rows are made. Both kinds of row take their elements from RowParts, which lays
 * them out and adds them to the row's node; the row builders then copy those elements into the
 * fields of their own controller and join the clicks. A change to RowParts therefore alters mount
 * and pet rows alike.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The skills tabs of mounts and pets. Each fills the node that it is created in.</summary>
public static class SkillLists
{
    private const float RowHeight = 184;
    /// <summary>
    /// Shared by the buttons and the lock's icon and hint, which keeps the hint as wide as the
    /// button column.
    /// </summary>
    private const float ButtonWidth = 156;

    /// <summary>
    /// The pet and mount row templates bear the same name, but differ in controller type and
    /// builder, so they can't be swapped.
    /// </summary>
    private static readonly Template<UIPetDetailStatusSkillItem_Controller> PetRow = new("SkillRow", BuildPetRow);

    private static readonly Template<UIMountDetailStatusSkillListItem_Controller> MountRow = new(
        "SkillRow",
        BuildMountRow
    );

    /// <summary>
    /// The lambda reads MountRow when a list is built, not when this field is set.
    /// </summary>
    public static readonly Template<UIMountDetailStatusSkillList_Controller> Mount = new(
        "MountSkills",
        node =>
            node.Fill()
                .With(List().Fill().As(out var list))
                .Attach(new UIMountDetailStatusSkillList_Controller { assetItem = MountRow, scrollView = list })
    );

    public static readonly Template<UIPetDetailStatusSkillList_Controller> Pet = new("PetSkills", BuildPetList);

    /// <summary>
    /// The note about having no skills starts hidden, and the controller gets it as noteNoSkills.
    /// The group covers the note as well as the list.
    /// </summary>
    private static UIPetDetailStatusSkillList_Controller BuildPetList(Node node) =>
        node.Fill()
            .Grouped(out var group)
            .With(List().Fill().As(out var list), EmptyNote("MountPetDetail/NoSkills").Hidden().As(out var note))
            .Attach(
                new UIPetDetailStatusSkillList_Controller
                {
                    assetItem = PetRow,
                    scrollView = list,
                    canvasGroup = group,
                    noteNoSkills = note,
                }
            );

    private static UIPetDetailStatusSkillItem_Controller BuildPetRow(Node node)
    {
        // Made before RowParts, which places it under the upgrade button. The controller has no
        // field for it and hears of it only through the click joined below.
        var reroll = SmallButton(Tone.Special, "MountPetDetail/Reroll").Width(ButtonWidth).Named("Reroll");
        var parts = new RowParts(node, reroll);
        var row = node.Attach(
            new UIPetDetailStatusSkillItem_Controller
            {
                panelContent = parts.Content,
                buttonUpgrage = parts.Upgrade,
                textButtonUpgrade = parts.Upgrade.Label,
                textSkillType = parts.Kind,
                textSkillName = parts.Name,
                textSkillDescription = parts.Description,
                textSkillMainStat = parts.Stat,
                textSkillLevel = parts.Level,
                imageSkillIcon = parts.Picture,
                panelSkillLock = parts.Lock,
            }
        );
        parts.Upgrade.Clicked += row.OnClickButtonUpgrade;
        reroll.Clicked += row.OnClickButtonReroll;
        return row;
    }

    private static UIMountDetailStatusSkillListItem_Controller BuildMountRow(Node node)
    {
        // With no further buttons given, the upgrade button stands alone in its column. Unlike the
        // pet row, this one also passes on the lock's hint and two text colours, gold for active
        // and sky for passive.
        var parts = new RowParts(node);
        var row = node.Attach(
            new UIMountDetailStatusSkillListItem_Controller
            {
                panelContent = parts.Content,
                buttonUpgrage = parts.Upgrade,
                textButtonUpgrade = parts.Upgrade.Label,
                textType = parts.Kind,
                textName = parts.Name,
                textInfo = parts.Description,
                textStat = parts.Stat,
                textLevel = parts.Level,
                textLockHint = parts.LockHint,
                imageIcon = parts.Picture,
                panelLock = parts.Lock,
                colorTextActive = Palette.Gold,
                colorTextPassive = Palette.Sky,
            }
        );
        parts.Upgrade.Clicked += row.OnClickButtonUpgrade;
        return row;
    }

    /// <summary>The elements of a row, added to its node.</summary>
    private sealed class RowParts
    {
        /// <summary>
        /// The property initializers run before this body, so the labels, picture and upgrade
        /// button already exist here. Only Lock and Content are set in the body.
        /// </summary>
        public RowParts(Node node, params Node[] moreButtons)
        {
            // The badge takes 100, the buttons 156 and the two gaps 12 each, 280 in all; the words
            // grow into the width that is left.
            var badge = Column(gap: 0, Kind, Picture, Level.Height(30)).Width(100);
            var words = Column(gap: 2, Name, Description, Stat).Grow();
            var buttons = Column(gap: 6, [Upgrade, .. moreButtons]).Width(ButtonWidth);
            Lock = Patch(Palette.Night.SetAlpha(0.35f))
                .Fill(3)
                .With(Column(gap: 2, Icon(UiIcon.Lock, 60), LockHint).Width(ButtonWidth).At(Anchor.Right, -12))
                .Named("Lock");
            // As a child of Lock, the blocker is shown or hidden together with the tint, icon and
            // hint.
            Lock.Add(Blocker());
            // Lock must be assigned by now, since the card takes it as a second child beside the
            // row of elements.
            Content = Card(Row(gap: 12, badge, words, buttons).Grow(), Lock).Padding(14, 10).Fill();
            node.Height(RowHeight).Add(Content);
        }

        public Node Content { get; }
        public Node Lock { get; }
        public Label LockHint { get; } = Caption(lines: 2).Sized(22);
        public Label Kind { get; } = Caption().Sized(22).Tint(Palette.Sky);
        public Image Picture { get; } = Icon(size: 92);
        public Label Level { get; } = Caption();
        public Label Name { get; } = Text().Sized(28).Align(Anchor.Left);
        public Label Description { get; } = Note(lines: 3).Tint(Palette.Soft).Align(Anchor.Left);
        public Label Stat { get; } = Caption().Tint(Palette.Gold).Align(Anchor.Left);
        public Button Upgrade { get; } =
            SmallButton(Tone.Confirm, "MountPetDetail/Upgrade").Width(ButtonWidth).Named("Upgrade");
    }
}
