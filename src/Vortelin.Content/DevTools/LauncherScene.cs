/*
 * Builds the test launcher: a page with two team cards and a button for each battle mode, plus
 * hidden covers for choosing and editing. Build first makes the lists that both teams share, then
 * the launcher component with its teams and map lists, and last the page, whose buttons call the
 * launcher. Each helper creates the controls, hands them to a component and connects the events,
 * so the components never have to search for their controls. Editor and ChoiceList both end in
 * Cover, which makes the hidden canvas that their component is attached to.
 */
using static Vortelin.Content.DevKit;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The scene of the test launcher, with its editors and lists.</summary>
public sealed class LauncherScene : IContentModule
{
    private const int EditorOrder = 10;
    /// <summary>
    /// Higher than the editors, because a pet's editor holds the skill list and that list has to
    /// appear over it.
    /// </summary>
    private const int ListOrder = 20;
    /// <summary>
    /// Narrower than the usual field of 330, so that a skill's name and its remove button fit
    /// beside it.
    /// </summary>
    private const float NumberWidth = 130;

    /// <summary>
    /// Used by all six choice lists. The button isn't connected here, so the list that makes a row
    /// has to do it.
    /// </summary>
    private static readonly Template<TestGamePlay_Option> OptionRow = new(
        "Choice",
        node =>
        {
            node.Add(
                Tappable(Card(Row(Icon(size: 72).As(out var icon), Text().Grow().As(out var title))))
                    .Wide()
                    .As(out var button)
            );
            return node.Attach(
                new TestGamePlay_Option
                {
                    title = title,
                    icon = icon,
                    button = button,
                }
            );
        }
    );

    /// <summary>
    /// Unlike OptionRow, it connects its own events, so the editors need only create a row and fill
    /// it.
    /// </summary>
    private static readonly Template<TestGamePlay_PanelSkillDetail> SkillRow = new(
        "Skill",
        node =>
        {
            node.Add(
                Line(
                    Caption().As(out var name),
                    Field(width: NumberWidth).As(out var level),
                    IconButton(UiIcon.Minus, Tone.Danger, 68).As(out var remove)
                )
            );
            var row = node.Attach(
                new TestGamePlay_PanelSkillDetail
                {
                    txtSkillName = name,
                    skillLevel = level,
                    btnRemove = remove,
                }
            );
            // Checks when editing ends rather than at each key, so a half-typed number isn't
            // judged. The event's argument is ignored; the row has its own reference to the field.
            level.EditEnded += _ => row.CheckValueLevelSkill();
            remove.Clicked += row.OnButtonRemoveClicked;
            return row;
        }
    );

    public void Register() => Scenes.Register(SceneNames.TestLauncher, Build);

    /// <summary>
    /// Makes twelve covers in all: three shared lists, three map lists, and for each of the two
    /// teams one mount editor and two pet editors.
    /// </summary>
    private static void Build(Node scene)
    {
        // Made before the teams, which take them as arguments. Both teams and all four pet slots
        // open these same objects, so whatever a list remembers is common to them.
        var shared = new SharedLists(
            ChoiceList(scene, "Mounts", rows => new TestGamePlay_ListMount(rows, OptionRow)),
            ChoiceList(scene, "Pets", rows => new TestGamePlay_ListPet(rows, OptionRow)),
            ChoiceList(scene, "Skills", rows => new TestGamePlay_ListPetSkill(rows, OptionRow))
        );
        var screen = scene.AddChild("Launcher");
        // The initialiser runs in full before Attach, so both teams and their cards exist before
        // the launcher is attached. The page comes afterwards because its commands need the
        // launcher's methods.
        var launcher = screen.Attach(
            new TestGamePlay
            {
                player = Team(scene, shared, "Player", out var playerCard),
                partner = Team(scene, shared, "Partner", out var partnerCard),
                panelListMapStoryMode = ChoiceList(
                    scene,
                    "Story maps",
                    rows => new TestGamePlay_ListMapStoryMode(rows, OptionRow)
                ),
                panelListMapTowerTrials = ChoiceList(
                    scene,
                    "Tower maps",
                    rows => new TestGamePlay_ListMapTowerOfTrials(rows, OptionRow)
                ),
                panelListMapBossRaid = ChoiceList(
                    scene,
                    "Raid stages",
                    rows => new TestGamePlay_ListMapBossRaid(rows, OptionRow)
                ),
                languageTemplate = LoginDialogs.Languages,
            }
        );
        TestPage(
            screen,
            "Battle launcher",
            playerCard,
            partnerCard,
            Commands(
                Command("Endless", launcher.StartEndlessMode, Tone.Main),
                Command("Story", launcher.OpentListMapStoryMap, Tone.Main),
                Command("Tower of trials", launcher.OpentListMapTowerOfTrials, Tone.Main),
                Command("Boss raid", launcher.OpentListMapBossRaid, Tone.Main),
                Command("Dodging", launcher.StartDodgingMode, Tone.Main),
                Command("Tutorial", launcher.StartTutorialMode, Tone.Main),
                Command("Language", launcher.OpenPanelChooseLanguage, Tone.Quiet)
            )
        );
    }

    /// <summary>
    /// Returns the team's logic and gives its view through card, which belongs to no page until
    /// Build adds it.
    /// </summary>
    private static TestTeam Team(Node scene, SharedLists lists, string title, out Node card)
    {
        var mount = Slot("Mount", out var picture, out var name, out var choose, out var edit);
        var team = new TestTeam
        {
            panelListMount = lists.Mounts,
            panelMountDetail = MountEditor(scene),
            txtMount = name,
            imgMount = picture,
            left = PetSlot(scene, lists, "Left", IPetInfo.PetType.Pet_00, out var left),
            right = PetSlot(scene, lists, "Right", IPetInfo.PetType.Pet_01, out var right),
        };
        choose.Clicked += team.OpenListMount;
        edit.Clicked += team.OnMountDetailClicked;
        card = Panel(Text().Showing(title), Row(left, mount, right)).Named(title);
        return team;
    }

    /// <summary>
    /// Every slot gets an editor of its own but uses the shared pet and skill lists.
    /// </summary>
    private static TestPetSlot PetSlot(Node scene, SharedLists lists, string side, IPetInfo.PetType kind, out Node view)
    {
        view = Slot(side, out var picture, out var name, out var choose, out var edit);
        var slot = new TestPetSlot
        {
            panelListPet = lists.Pets,
            panelPetDetail = PetEditor(scene, lists.Skills),
            txtPet = name,
            imgPet = picture,
            currentPet = kind,
        };
        choose.Clicked += slot.OpenListPet;
        edit.Clicked += slot.OnPetDetailClicked;
        return slot;
    }

    /// <summary>
    /// Common to mounts and pets, so it connects nothing: the caller gets the buttons and adds its
    /// own handlers.
    /// </summary>
    private static Node Slot(string place, out Image picture, out Label name, out Button choose, out Button edit) =>
        Column(
                gap: 8,
                Tappable(Inset(Widgets.LivePicture(170, 130).As(out picture), Caption().As(out name)))
                    .Wide()
                    .Named("Choose")
                    .As(out choose),
                Command("Edit").Named("Edit").As(out edit)
            )
            .Width(212)
            .Named(place);

    /// <summary>
    /// The two columns are held by the editor, which fills them, and by the panels, which show
    /// them. They must be the same objects, or the skills would be added out of sight.
    /// </summary>
    private static TestGamePlay_PanelMountDetail MountEditor(Node scene)
    {
        var (active, passive) = (Column(), Column());
        var editor = new TestGamePlay_PanelMountDetail
        {
            inputLevel = Field(width: NumberWidth),
            inputLevelEvolution = Field(width: NumberWidth),
            activeSkillContainer = active,
            passiveSkillContainer = passive,
            rowTemplate = SkillRow,
        };
        return Editor(
            scene,
            "Mount",
            editor,
            Panel(Text().Showing("Special skill"), active),
            Panel(Text().Showing("Passive skills"), passive)
        );
    }

    private static TestGamePlay_PanelPetDetail PetEditor(Node scene, TestGamePlay_ListPetSkill skills)
    {
        var passive = Column();
        var editor = new TestGamePlay_PanelPetDetail
        {
            inputLevel = Field(width: NumberWidth),
            inputLevelEvolution = Field(width: NumberWidth),
            passiveSkillContainer = passive,
            rowTemplate = SkillRow,
            listPetSkill = skills,
        };
        return Editor(
            scene,
            "Pet",
            editor,
            Panel(
                Text().Showing("Passive skills, one for each evolution"),
                passive,
                Command("Add a skill", editor.AddMorePassiveSkill, Tone.Confirm)
            )
        );
    }

    /// <summary>
    /// Generic so that callers get back their own kind of editor, while the constraint gives access
    /// to the level fields and OnFinished that all editors have.
    /// </summary>
    private static T Editor<T>(Node scene, string title, T editor, params Node[] skills)
        where T : TestGamePlay_PanelDetail
    {
        editor.inputLevel.EditEnded += _ => editor.CheckValueLevel();
        editor.inputLevelEvolution.EditEnded += _ => editor.CheckValueLevelEvolution();
        var levels = Panel(
            Line("Level", editor.inputLevel.Named("Level")),
            Line("Evolution", editor.inputLevelEvolution.Named("Evolution"))
        );
        return Cover(scene, title, EditorOrder, List([levels, .. skills]), editor.OnFinished).Attach(editor);
    }

    /// <summary>
    /// The list is made first because its content node is where the rows go, and the choices before
    /// the cover because its back button calls them.
    /// </summary>
    private static T ChoiceList<T>(Node scene, string title, Func<Node, T> create)
        where T : TestGamePlay_List
    {
        var list = List();
        var choices = create(list.Content.Node);
        return Cover(scene, title, ListOrder, list, choices.OnButtonBackClicked).Attach(choices);
    }

    /// <summary>A hidden page over the launcher, which its back button hides again.</summary>
    private static Node Cover(Node scene, string title, int order, ScrollView list, Action onBack)
    {
        // The title also names the node, so the scene holds two nodes called Mount and four called
        // Pet. Finding one by name alone is ambiguous.
        var node = scene.AddChild(title).Hidden();
        Canvas(node, order);
        // Hiding is left to onBack; a handler that doesn't do it leaves the cover open.
        return node.Add(
            Blocker(),
            Page(Heading().Showing(title), BackButton().Named("Done").OnClick(onBack), list.Grow())
        );
    }

    private sealed record SharedLists(
        TestGamePlay_ListMount Mounts,
        TestGamePlay_ListPet Pets,
        TestGamePlay_ListPetSkill Skills
    );
}
