/*
 * Builds the sheets and the popup of the mount screen from templates. Each Build method makes its
 * parts, attaches a controller that holds them and then subscribes the controller's methods to the
 * buttons. The status panel is a frame of three tabs over an empty holder; it gets the templates
 * for stats, skills and equipment, and the stats template is built here too. Evolution and skill
 * upgrade are sheets of the same height with a price button at the foot. Taps that concern the
 * whole screen go through Host to the screen's controller and not to that of the panel.
 */
using static Vortelin.Content.CollectionWidgets;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The panels that take turns in the lower half of the mount screen, and its summoning offer.</summary>
internal static class MountPanels
{
    /// <summary>
    /// Shared by the status, evolution and skill sheets, so that the upper edge stays put when one
    /// takes the place of another.
    /// </summary>
    private const float PanelHeight = 596;
    /// <summary>
    /// One width for select, feed, evolve and summon, which puts the buttons of the stats panel in
    /// a straight column at the right.
    /// </summary>
    private const float ActionWidth = 210;

    /// <summary>
    /// Not public, because the status panel takes it as the asset of its first tab.
    /// </summary>
    private static readonly Template<UIMountDetailStatusStats_Controller> Stats = new("MountStats", BuildStats);

    public static readonly Template<UIMountDetailStatus_Controller> Status = new("MountStatus", BuildStatus);

    public static readonly Template<UIMountDetailUpgradeEvolution_Controller> Evolution = new(
        "Evolution",
        BuildEvolution
    );

    public static readonly Template<UIMountDetailUpgradeSkillup_Controller> Skillup = new("SkillUp", BuildSkillup);

    public static readonly Template<UIMountDetailQuickSummon_Controller> QuickSummon = new(
        "QuickSummon",
        BuildQuickSummon
    );

    /// <summary>
    /// Looked up at each tap and not kept, since a panel may be built before the screen's
    /// controller is set. While either the manager or the controller is null, the calls below do
    /// nothing.
    /// </summary>
    private static UIMountDetail_Controller? Host => UIMountDetail_Manager.instance?.controller;

    /// <summary>Makes a node a sheet that rises from the bottom of the screen.</summary>
    public static Node Sheet(Node node, float height, params Node[] children) =>
        node.Height(height)
            .Across(Anchor.Bottom)
            .With(Panel(children).Gap(12).Padding(new Edges(18, 20, 18, 54)).Fill(new Edges(Bottom: -40)));

    private static UIMountDetailStatus_Controller BuildStatus(Node node)
    {
        // The tabs run from left to right as stats, skills, equipment; each is also kept by name
        // for the group's controller.
        var tabs = Tabs(
            Tab("MountPetDetail/Stats", "Icons/Missions/mount").Named("Stats").As(out var stats),
            Tab("MountPetDetail/Skills", "Icons/Missions/skill").Named("Skills").As(out var skills),
            Tab("MountPetDetail/Equipment", "Icons/Missions/gear").Named("Equipment").As(out var equipment)
        );
        // Leaves no tab on, without raising an event. It comes before Selected is subscribed, so
        // building the panel does not open any content.
        tabs.SwitchAllOff(notify: false);
        var group = tabs.Node.Attach(
            new UIMountDetailStatusTabGroup_Controller
            {
                tabStat = stats,
                tabSkills = skills,
                tabEquip = equipment,
            }
        );
        // Silences the click of all three tabs.
        stats.ClickSound = skills.ClickSound = equipment.ClickSound = null;
        // The tab bar reports an index while the controller works with tabs, so TabAt translates
        // between them.
        tabs.Selected += index => group.OnSwitchOn(group.TabAt(index));
        // Equipment is the one tab whose refusal is handled: a tap on it while it is disabled
        // still reaches the controller.
        equipment.Refused += group.OnClickEquipmentDisabled;

        // The holder starts empty and takes the height that the tabs leave. The controller gets it
        // with the three templates, to build the content of the chosen tab inside.
        return Sheet(node, PanelHeight, tabs, Stack().Grow().As(out var holder))
            .Attach(
                new UIMountDetailStatus_Controller
                {
                    assetStatusStats = Stats,
                    assetStatusSkills = SkillLists.Mount,
                    assetStatusEquipments = EquipmentViews.Bag,
                    holderDetails = holder,
                    tabsController = group,
                }
            );
    }

    private static UIMountDetailStatusStats_Controller BuildStats(Node node)
    {
        // The stage of the burst becomes a child of the bullet's button below, so the sparks
        // appear over the bullet, while the emitter itself goes to the controller to be played.
        var sparks = LevelUpBurst(130, out var sparksStage);
        var gun = Tappable(Cell(CellFrame.Plain, Icon().As(out var bullet), size: 108), sparksStage)
            .Hug()
            .Named("Bullet");
        // A fresh PetStat is made just to read its sprite path, so this line shows the same icon
        // as that stat does elsewhere.
        var (damage, speed) = (
            StatLine(new PetStat().spritePath, "MountPetDetail/Attack"),
            StatLine(UiIcon.Clock, "MountPetDetail/FireRate")
        );
        // Added after the row is built, so the gain stands behind the damage value. The speed line
        // has no such label.
        damage.With(Text().Sized(24).Tint(Palette.Good).As(out var gain));
        var numbers = Column(gap: 4, damage, speed);
        // Icon and word can be changed through the result, and the controller also gets a green
        // and a yellow button sprite, so one button can serve several states.
        var select = ChangingButton(Tone.Confirm, UiIcon.Check).Width(ActionWidth).Named("Select");

        var level = LevelProgress(out var levelsReached);
        var feed = Widgets
            .RollingPriceButton(Tone.Confirm, Icon(UiIcon.Gold), "MountPetDetail/Feed")
            .Width(ActionWidth)
            .Named("Feed");
        var stones = Progress(Tone.Special, "MountPetDetail/SoulStones");
        var evolve = Button(Tone.Special, "MountPetDetail/Evolve").Width(ActionWidth).Named("Evolve");
        var summon = Widgets
            .RollingPriceButton(Tone.Main, Icon(UiIcon.Gold), "MountPetDetail/Summon")
            .Width(ActionWidth)
            .Named("Summon");
        // The tap area is added last and covers the whole progress block, so a tap on the icon,
        // the caption or the bar counts alike.
        level.With(TapArea().OnClick(() => Host?.OnClickLevel()));
        stones.With(TapArea().OnClick(() => Host?.OnClickSoulStone()));
        gun.OnClick(() => Host?.OnClickBullet());

        // The group covers the whole panel and goes to the controller, which can fade it as one.
        // The three blocks below the description all grow and so share the remaining height.
        node.Fill()
            .Grouped(out var group)
            .Add(
                Column(
                        gap: 10,
                        Body(lines: 2).Sized(24).As(out var description),
                        Inset(Row(gun, numbers.Grow(), select)).Padding(16, 12).Grow(),
                        Card(Row(level.Grow(), feed)).Grow(),
                        Card(Row(stones.Grow(), evolve, summon)).Grow()
                    )
                    .Fill()
            );
        // Of the two stat lines, the controller needs just the value labels; their icons and
        // captions stay as built.
        var stats = node.Attach(
            new UIMountDetailStatusStats_Controller
            {
                textDescription = description,
                textDamage = damage.textValue,
                textDamagePlus = gain,
                textSpeed = speed.textValue,
                imageGun = bullet,
                particleBullet = sparks,
                buttonSelect = select,
                buttonFeed = feed,
                buttonEvolve = evolve,
                buttonSummon = summon,
                progressLeveling = level,
                barLevelsReached = levelsReached,
                progressEvolution = stones,
                spriteButtonGreen = ButtonSprite(Tone.Confirm),
                spriteButtonYellow = ButtonSprite(Tone.Main),
                canvasGroup = group,
            }
        );
        // Select, feed and summon are controllers around a button, hence the extra step to it,
        // while evolve is the button itself.
        select.button.Clicked += stats.OnClickButtonSelect;
        feed.button.Clicked += stats.OnClickButtonFeed;
        evolve.Clicked += stats.OnClickButtonEvolve;
        evolve.Refused += stats.OnClickButtonEvolveDisabled;
        summon.button.Clicked += stats.OnClickButtonSummon;
        return stats;
    }

    /// <summary>
    /// The fixed caption width of 116 makes the values of both lines begin at the same place,
    /// whatever the length of the words.
    /// </summary>
    private static UIIconLabelValueController StatLine(string icon, string key) =>
        NamedValue(icon, Caption(key).Tint(Palette.Muted).Align(Anchor.Left).Width(116), Text().Sized(36))
            .Align(Anchor.Left);

    /// <summary>A bar of the levels reached, over which a feed's experience sweeps in gold.</summary>
    private static UIMountProgessController LevelProgress(out UIProgressBarController levelsReached)
    {
        // Two fills share one bar. With the lower fill at 0.6 and the upper at 0.2, the first
        // fifth shows the main tone and the stretch from there to 0.6 shows the info tone.
        var level = Progress(Tone.Main, "MountPetDetail/Level", UiIcon.Upgrade);
        var under = BarFill(Tone.Info);
        level.imageValue.Node.Add(under);
        // Add puts the new fill on top of the bar's own fill and its text. Moving it to the front
        // of the children lays it beneath them; without this it would hide both.
        under.Node.MoveToFirst();
        levelsReached = under.Node.Attach(new UIProgressBarController { imageFill = under });
        return level;
    }

    /// <summary>
    /// The price label is handed out apart from the button, because the controller rewrites the
    /// cost while the caption stays.
    /// </summary>
    private static Button Submit(string key, out Label cost) =>
        PriceButton(Tone.Main, Icon(UiIcon.Gold), Text().Sized(36).As(out cost), key).MinSize(330, 112).Named("Submit");

    private static UIMountDetailUpgradeEvolution_Controller BuildEvolution(Node node)
    {
        var (stars, damage, skill) = (StarsEstimate(58), NumberEstimate("MountPetDetail/Attack"), IconLabel(68));
        var lead = Text("MountPetDetail/NewSkill").Tint(Palette.Muted).Align(Anchor.Left).Grow();
        // IconLabel has no room for a leading text, so it is added to the finished row and then
        // moved before the icon. Since it grows, it pushes the icon and the skill's name to the
        // right.
        skill.Node.Add(lead);
        lead.Node.MoveToFirst();
        var stones = Progress(Tone.Special, "MountPetDetail/SoulStones");
        var submit = Submit("MountPetDetail/Evolve", out var cost);
        // Sheet shapes the template's own node and returns it, so the controller ends up on the
        // node that the template was asked to fill.
        var panel = Sheet(
                node,
                PanelHeight,
                stars.Height(100),
                Inset(damage, skill).Padding(28, 14).Grow(),
                Card(stones),
                submit
            )
            .Attach(
                new UIMountDetailUpgradeEvolution_Controller
                {
                    starsController = stars,
                    damageController = damage,
                    skillsController = skill,
                    soulStoneController = stones,
                    buttonEvolve = submit,
                    textCost = cost,
                }
            );
        submit.Clicked += panel.OnClickButtonSubmit;
        return panel;
    }

    private static UIMountDetailUpgradeSkillup_Controller BuildSkillup(Node node)
    {
        // The level has a fixed label. The stat has none, because it depends on the skill, and its
        // text is left for the controller to set.
        var (skill, level, stat) = (IconLabel(96), NumberEstimate("MountPetDetail/LevelLine"), NumberEstimate());
        var stones = Progress(Tone.Special, "MountPetDetail/SoulStones");
        var submit = Submit("MountPetDetail/Upgrade", out var cost);
        var panel = Sheet(
                node,
                PanelHeight,
                skill.Height(100),
                Inset(level, stat).Padding(28, 14).Grow(),
                Card(stones),
                submit
            )
            .Attach(
                new UIMountDetailUpgradeSkillup_Controller
                {
                    skillController = skill,
                    levelController = level,
                    statController = stat,
                    soulStoneController = stones,
                    buttonSubmit = submit,
                    textCost = cost,
                }
            );
        submit.Clicked += panel.OnClickButtonSubmit;
        // A refused tap gets its own handler, so the player's attempt can be answered even when
        // the upgrade is not possible.
        submit.Refused += panel.OnClickButtonSubmitDisabled;
        return panel;
    }

    private static UIMountDetailQuickSummon_Controller BuildQuickSummon(Node node)
    {
        // The picture is 440 high in a stack of 340, centred, so it reaches 50 beyond the stack
        // above and below without making the dialog taller.
        var avatar = Widgets.LivePicture(440, 440).On(Anchor.Center);
        // These make up the count, as in 3/10: the owned number is tinted as a shortage from the
        // start, the needed one keeps the plain colour.
        var (stone, owned, needed) = (Icon(size: 60), Text().Sized(34).Tint(Palette.Bad), Text().Sized(34));
        var slow = PriceButton(Tone.Quiet, Icon(UiIcon.Gold), Text().As(out var gold), "MountPetDetail/Summon")
            .Width(250)
            .Named("Summon");
        // The offer for diamonds stands beside the one for gold at the same width. The count over
        // one and the hint over the other are both 64 high, which keeps the two buttons level.
        var quick = PriceButton(
                Tone.Main,
                Icon(UiIcon.Diamond),
                Text().As(out var diamonds),
                "MountPetDetail/QuickSummon"
            )
            .Width(250)
            .Named("Now");
        var dialog = Dialog(
            Heading().As(out var name),
            CloseButton().As(out var close),
            Stack(Glow(460), Rays(440), avatar).Height(340),
            Widgets.StarRow(out var stars, 52),
            Row(
                Inset(Row(gap: 6, stone, owned, Text().Showing("/"), needed).Height(64), slow).Grow(),
                Inset(Note("MountPetDetail/QuickSummonHint", lines: 2).Height(64), quick).Grow()
            )
        );
        // No tap area lies beside this dialog, unlike that of a piece of equipment, so closing is
        // wired to the close button alone.
        var popup = node.Fill()
            .With(Dimmer().As(out var dimmer), dialog)
            .Attach(
                new UIMountDetailQuickSummon_Controller
                {
                    txtName = name,
                    stars = stars,
                    imgAvatar = avatar,
                    imgSoulstone = stone,
                    txtSummonPrice = gold,
                    txtQuickSummonPrice = diamonds,
                    txtCurrentSoulstone = owned,
                    txtTotalSoulstone = needed,
                    contentPanel = dialog,
                    backgroundImg = dimmer,
                    buttonBack = close,
                }
            );
        // The two prices lead to two handlers, so gold and diamonds never share a path from here
        // on.
        slow.Clicked += popup.OnButtonSummonClick;
        quick.Clicked += popup.OnButtonQuickSummonClick;
        close.Clicked += popup.OnButtonBackClicked;
        return popup;
    }
}
