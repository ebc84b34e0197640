/*
 * Builds the panels for leveling, evolving, skill upgrades and skill rerolls of a pet, each as a
 * template that the pet's screen hands to its controller. A builder first makes the rows that
 * belong to its own upgrade and passes them to Layout, which adds the parts they share: material
 * slots, accept button, guide and pet grid. It then makes the controller of the upgrade with
 * layout.Frame and ends with Bind, which joins the accept button to that controller and attaches
 * it. Layout has to come before the controllers, because they take its frame and its cost label.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The four upgrades of a pet. Each is an estimate over the same slots, accept button and grid.</summary>
internal static class PetUpgradePanels
{
    private const float SlotSide = 94;
    /// <summary>
    /// The number of skill slots in the reroll view. It is tied to the star limit, so a higher
    /// limit also makes that row of slots longer.
    /// </summary>
    private const int MostSkills = Widgets.MostStars;
    /// <summary>
    /// PossibleSkills makes this many icons once, when its row is built, so the row has no icon for
    /// a skill beyond the tenth.
    /// </summary>
    private const int MostSkillsToLearn = 10;

    public static readonly Template<UIPetDetailUpgrade_Leveling_Controller> Leveling = new("Leveling", BuildLeveling);
    public static readonly Template<UIPetDetailUpgrade_Evolution_Controller> Evolution = new(
        "Evolution",
        BuildEvolution
    );
    public static readonly Template<UIPetDetailUpgrade_Skillup_Controller> Skillup = new("Skillup", BuildSkillup);
    public static readonly Template<UIPetDetailUpgrade_SkillReroll_Controller> Reroll = new("Reroll", BuildReroll);

    private static UIPetDetailUpgrade_Leveling_Controller BuildLeveling(Node node)
    {
        var exp = CollectionWidgets.Progress(Tone.Info, "PetScreen/Experience", UiIcon.Upgrade);
        var (level, stat) = (
            CollectionWidgets.NumberEstimate("MountPetDetail/LevelLine"),
            CollectionWidgets.NumberEstimate()
        );
        // The function at the end makes the controller of one slot from its view. It is the only
        // thing that tells the slots of one upgrade from those of another.
        var layout = new Layout(
            node,
            Inset(exp, level, stat),
            "PetScreen/FeedGuide",
            "PetScreen/Feed",
            view => new UIPetSelectionControllerLeveling(view)
        );
        var estimate = new UIPetDetailUpgrade_LevelingEstimate_Controller
        {
            expController = exp,
            levelController = level,
            mainStatController = stat,
            textCost = layout.Cost,
        };
        // The estimate is attached while this initializer is evaluated, so it is on the node
        // before Bind attaches the mode that refers to it.
        return layout.Bind(
            new UIPetDetailUpgrade_Leveling_Controller
            {
                frame = layout.Frame,
                estimateController = node.Attach(estimate),
            }
        );
    }

    private static UIPetDetailUpgrade_Evolution_Controller BuildEvolution(Node node)
    {
        var (before, arrow, after) = (Widgets.StarCount(64), Icon(UiIcon.Becomes), Widgets.StarCount(64));
        // The list runs from the present stars to the coming ones, the same order as in the row. A
        // swap in only one of the two places would show the numbers on the wrong sides of the
        // arrow.
        var stars = Row(gap: 24, before, arrow, after)
            .Attach(new UIEstimateControllerStars2 { imageArrow = arrow, listStarsController = [before, after] });
        var cap = CollectionWidgets.NumberEstimate("PetScreen/TopLevel");
        var skills = CollectionWidgets.NumberEstimate("MountPetDetail/Skills");
        var possible = PossibleSkills();
        var learned = Row(
                Text("PetScreen/NewSkill").Tint(Palette.Muted).Align(Anchor.Left).Grow(),
                Icon(size: 64).As(out var icon),
                Text().Tint(Palette.Good).As(out var name)
            )
            .Hidden()
            .Attach(new UIIconLabelController { imageIcon = icon, textLabel = name });
        var layout = new Layout(
            node,
            Inset(stars, cap, skills, possible, learned),
            "PetScreen/EvolveGuide",
            "MountPetDetail/Evolve",
            view => new UIPetSelectionControllerEvolution(view)
        );
        // Added to the node after the layout, so it lies over the shared sheet. It is not part of
        // the frame, which is why its handler is joined here and not in Bind.
        var done = Button(Tone.Main, "PetScreen/Done").Width(340).At(Anchor.Bottom, 0, 28).Hidden();
        node.Add(done);

        var estimate = new UIPetDetailUpgrade_EvolutionEstimate_Controller
        {
            starsController = stars,
            maxLevelController = cap,
            skillCountController = skills,
            possibleSkills = possible,
            skillController = learned,
            textCost = layout.Cost,
        };
        var mode = new UIPetDetailUpgrade_Evolution_Controller
        {
            frame = layout.Frame,
            estimateController = node.Attach(estimate),
            buttonDone = done,
        };
        done.Clicked += mode.OnClickButtonDone;
        return layout.Bind(mode);
    }

    private static UIEstimateControllerSkills PossibleSkills()
    {
        // The spread into an array makes the icons once. Both the row and the controller read this
        // array; a lazy query would make a second set for the controller, and its changes would
        // never show.
        Image[] icons = [.. Enumerable.Range(0, MostSkillsToLearn).Select(_ => Icon(size: 44))];
        var lead = Text("PetScreen/MayLearn").Tint(Palette.Muted).Align(Anchor.Left).Grow();
        return Row(gap: 4, [lead, .. icons.Select(icon => icon.Node)])
            .Attach(new UIEstimateControllerSkills { skillListController = new(icons) });
    }

    private static UIPetDetailUpgrade_Skillup_Controller BuildSkillup(Node node)
    {
        var card = PetWidgets.SkillCard();
        var (level, stat) = (
            CollectionWidgets.NumberEstimate("MountPetDetail/LevelLine"),
            CollectionWidgets.NumberEstimate()
        );
        var layout = new Layout(
            node,
            Inset(card, level, stat),
            "PetScreen/SkillGuide",
            "MountPetDetail/Upgrade",
            view => new UIPetSelectionControllerSkillup(view)
        );
        // The only upgrade whose estimate also gets the coin, so it can change the icon beside the
        // price and not just the figure.
        var estimate = new UIPetDetailUpgrade_SkillupEstimate_Controller
        {
            skillController = card,
            levelController = level,
            statController = stat,
            textCost = layout.Cost,
            imageGold = layout.Coin,
        };
        return layout.Bind(
            new UIPetDetailUpgrade_Skillup_Controller
            {
                frame = layout.Frame,
                estimateController = node.Attach(estimate),
            }
        );
    }

    private static UIPetDetailUpgrade_SkillReroll_Controller BuildReroll(Node node)
    {
        var (now, drawn, skills) = (RerollCell(CellFrame.Plain), RerollCell(CellFrame.Legendary), KnownSkills());
        var (swap, possible) = (Row(gap: 8, now, Icon(UiIcon.Becomes), drawn), PossibleSkills());
        // The two nodes at the end go ahead of the slots in the row of the accept button: the
        // present and the drawn skill, then a gap of 24. The slots are of the same kind as in
        // leveling.
        var layout = new Layout(
            node,
            Inset(skills, possible),
            "PetScreen/RerollGuide",
            "MountPetDetail/Reroll",
            view => new UIPetSelectionControllerLeveling(view),
            swap,
            Space(24)
        );
        // There is no separate estimate here. The mode takes the cost label, the two cells and the
        // skill views itself.
        var mode = new UIPetDetailUpgrade_SkillReroll_Controller
        {
            frame = layout.Frame,
            textUpgradeCost = layout.Cost,
            _baseCell = now,
            _rerollCell = drawn,
            skillsController = skills,
            possibleSkills = possible,
        };
        // Each pass of the loop has its own i, so each handler keeps the position of its slot: the
        // third slot calls with 2. A tap on the skill goes to the skills view, but a tap on its
        // lock goes to the mode, which therefore has to exist before the loop.
        foreach (var (i, slot) in skills.listSkillRerollEstimateItem.Index())
        {
            slot.viewObject.buttonSkill.Clicked += () => skills.StartChangePassiveSkill(i);
            slot.viewObject.buttonSkillLock.Clicked += () => mode.StartChangeLockStatus(i);
        }
        return layout.Bind(mode);
    }

    private static UISkillRerollCell RerollCell(CellFrame frame)
    {
        // The help icon doubles as the default: its sprite is read at once and kept as
        // _sprDefault, so the cell can return to it after showing a skill.
        var icon = Icon(UiIcon.Help, 76).On(Anchor.Center);
        var button = Tappable(Cell(frame, 100), icon).Size(100);
        var cell = button.Node.Attach(new UISkillRerollCell { _image = icon, _sprDefault = icon.Sprite });
        button.Clicked += cell.OnClickSkillRerolled;
        return cell;
    }

    private static UIPetDetailUpgrade_SkillRerollEstimate_Controller KnownSkills()
    {
        // ToList fixes the slots, since the row, the controller and the loop in BuildReroll must
        // all work on the same ones. With a lazy query, handlers would be joined to slots that are
        // not on show.
        var slots = Enumerable.Range(0, MostSkills).Select(_ => SkillSlot()).ToList();
        var (name, description) = (Writing(lines: 1).Sized(27), Writing(lines: 2).Sized(24));
        var box = Paper(name, description).Gap(0).Padding(18, 8).Size(560, 112).At(Anchor.Top).Grouped(out var group);
        // Raised by 6 from the top of the box, the arrow straddles its upper edge and points at
        // the row of skills above. The stack has the same height as the box, 112, so the two share
        // that edge.
        var arrow = Icon(UiIcon.Up, 36).On(Anchor.Top, 0, 6);
        return Column(gap: 20, Row(gap: 8, [.. slots.Select(slot => slot.Node)]), Stack(box, arrow).Height(112))
            .Attach(
                new UIPetDetailUpgrade_SkillRerollEstimate_Controller
                {
                    listSkillRerollEstimateItem = slots,
                    viewObject = new()
                    {
                        panelSkillInfo = box.Rect,
                        canvasGroupSkillInfo = group,
                        textSkillName = name,
                        textSkillDescription = description,
                        imageSkillArrow = arrow,
                    },
                }
            );
    }

    private static UIPetDetailUpgrade_SkillRerollEstimateItem_Controller SkillSlot()
    {
        const float side = 68;
        var (icon, selection, padlock) = (Icon(size: side), Selection(), Icon(UiIcon.Lock, 40).On(Anchor.Center));
        var skill = Tappable(icon, selection, padlock).Size(side).Named("Skill");
        // The minimum is lifted first, as the usual one for a small button could otherwise win
        // over the 106 by 60 asked for here.
        var toggle = SmallButton(Tone.Quiet, Caption().Sized(22).As(out var caption)).MinSize(0).Size(106, 60);
        return Column(gap: 10, skill, toggle.Named("SkillLock"))
            .Attach(
                new UIPetDetailUpgrade_SkillRerollEstimateItem_Controller
                {
                    spriteButtonLock = ButtonSprite(Tone.Quiet),
                    spriteButtonUnlock = ButtonSprite(Tone.Info),
                    viewObject = new()
                    {
                        buttonSkill = skill,
                        buttonSkillLock = toggle,
                        textSkillLock = caption,
                        imageSkillIcon = icon,
                        imageFrameSelected = selection,
                        imageIconLock = padlock,
                    },
                }
            );
    }

    /// <summary>
    /// Builds the look of one material slot and adds it to the node; Layout wraps the result in the
    /// controller that its upgrade asks for.
    /// </summary>
    private static UIPetSelection SlotView(Node node)
    {
        var frame = Cell(CellFrame.Common, SlotSide);
        // About 70 wide in a slot of 94, as 94 * 0.74 = 69.56. The stack around it leaves 94 *
        // 0.08 = 7.52 free at the bottom, which moves the picture up a little, away from the lower
        // edge.
        var avatar = Icon(size: SlotSide * 0.74f).On(Anchor.Center).Named("Chosen");
        // The star figure and the avatar share the middle of the slot, so only one of them can be
        // shown without covering the other.
        var needed = Row(gap: 2, Text().As(out var figure), Icon(UiIcon.Star, 38)).On(Anchor.Center);
        var button = Tappable(
            frame,
            Stack(avatar).Fill(new Edges(Bottom: SlotSide * 0.08f)),
            Widgets.RimOf(frame),
            needed,
            CellMarks.StarList(SlotSide).As(out var stars)
        );
        node.Add(button.Size(SlotSide));
        return new(button, frame, avatar, needed, figure, stars);
    }

    /// <summary>The parts that every upgrade has, added to its node.</summary>
    private sealed class Layout
    {
        /// <summary>
        /// Kept for Bind, so that the mode ends up on the same node as the sheet and the group.
        /// </summary>
        private readonly Node node;

        public Layout(
            Node node,
            Node estimate,
            string guideKey,
            string acceptKey,
            Func<UIPetSelection, UIPetSelectionController> slotKind,
            params Node[] beforeSlots
        )
        {
            this.node = node;
            // The function runs anew for each slot made from the template, so each gets its own
            // view and its own controller. A finished controller passed in its place could serve
            // only one slot.
            var slot = new Template<UIPetSelectionController>(
                "Slot",
                slotNode => slotNode.Attach(slotKind(SlotView(slotNode)))
            );
            var slots = Row(gap: 8).Attach(new UIPetSelectionListController { slotTemplate = slot });
            // Coin and Cost are ready here because property initializers run before the body of
            // the constructor. Frame has no initializer and is null until the end of it.
            var accept = PriceButton(Tone.Main, Coin, Cost, acceptKey).Named("Accept");
            var guide = Caption(guideKey).Tint(Palette.Gold);
            var grid = PetWidgets.PetGrid(
                Stack(Surface("Ui/Kit/inset").Fill()).Grow().Named("PetGrid"),
                "PetScreen/NoMaterial"
            );
            // The rows run from top to bottom, and only the grid can grow into the height that is
            // left. Without beforeSlots the second row simply starts with the slots.
            var sheet = PetWidgets.Sheet(
                PetDetailScreen.SheetHeight,
                estimate.Gap(6).Padding(22, 14),
                Row([.. beforeSlots, slots, accept]).Height(108),
                guide,
                grid
            );
            node.Fill().Grouped(out var group).Add(sheet);
            Frame = new()
            {
                scrollviewController = grid,
                petSelectionController = slots,
                canvasGroup = group,
                panelMain = sheet.Rect,
                textUpgradeGuide = guide,
                buttonAccept = accept,
            };
        }

        public PetUpgradeFrame Frame { get; }
        public Label Cost { get; } = Text();
        public Image Coin { get; } = Icon(UiIcon.Gold);

        /// <summary>
        /// Call it once for a layout, with a mode that already has the Frame. Each call adds
        /// handlers to the same accept button, so a second one would make a single tap submit
        /// twice. Refused carries the taps that a disabled button turns down, so the mode can
        /// answer those as well.
        /// </summary>
        public T Bind<T>(T mode)
            where T : UIPetDetailUpgrade_Controller
        {
            Frame.buttonAccept.Clicked += mode.OnClickButtonSubmit;
            Frame.buttonAccept.Refused += mode.OnClickButtonSubmitDisabled;
            return node.Attach(mode);
        }
    }
}
