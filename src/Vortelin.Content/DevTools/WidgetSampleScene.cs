/*
 * Builds a tabbed scene for trying out widgets. Build creates the pages together at the start, and
 * choosing a tab merely switches their nodes on and off, so a page keeps its state while another
 * is shown. The page methods fill widgets with sample data and wire their events to local
 * functions or lambdas. Values that change, such as a price or the number of lit stars, live in
 * the locals those handlers capture, not in fields.
 */
using static Vortelin.Content.DevKit;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The test scene in which the general widgets can be tried, above all those that no screen holds yet.</summary>
public sealed partial class WidgetSampleScene : IContentModule
{
    /// <summary>
    /// Tabs and pages are matched by position, so this order has to agree with the array of pages
    /// in Build.
    /// </summary>
    public static readonly string[] PageNames = ["Cells", "Buttons", "Layouts", "Panels"];

    public void Register() => Scenes.Register(DevScenes.Widgets, scene => Build(scene.AddChild("Screen")));

    private static void Build(Node screen)
    {
        // The panel page needs the screen because its single-use panel is created directly under
        // it.
        Node[] pages = [CellPage(), ButtonPage(), LayoutPage(), PanelPage(screen)];
        var tabs = Tabs([.. PageNames.Select(NamedTab)]);
        tabs.Selected += ShowPage;
        // Called by hand so that just the first page is active before a tab has been tapped.
        ShowPage(0);
        TestPage(screen, "Widgets", [tabs, .. pages]);

        void ShowPage(int shown)
        {
            foreach (var (index, page) in pages.Index())
                page.SetActive(index == shown);
        }
    }

    private static Toggle NamedTab(string name)
    {
        var tab = Tab(null).Named(name);
        tab.Label.Text = name;
        return tab;
    }

    private static Node Sample(string title, params Node[] children) =>
        Panel([Words(title).Tint(Palette.Gold).Align(Anchor.Left), .. children]);

    private static void Toast(string text) => PopupManager.Instance.CreateToast(text);

    private static Node CellPage() =>
        Column(ItemViews(), Consumables(), Sample("A long strip", NumberStrip()), StarRows());

    /// <summary>
    /// Fills an item, a mount and a pet cell with sample data and puts a checkbox beside them that
    /// drives the item's cleared state.
    /// </summary>
    private static Node ItemViews()
    {
        var (item, mount) = (Widgets.ItemView(), Widgets.MountView());
        item.SetData(Sprite.Load(UiIcon.Diamond), "Diamonds", 30);
        mount.SetData(new WSRewardData(ItemInfo.ItemID.SoulStone_Brivel_05, 1));
        var taken = Checkbox();
        taken.Changed += isTaken =>
        {
            // The images are greyed on ticking and unticking alike; the call after it is the one
            // that receives the new state.
            item.listImgChangeColor.ForEach(image => image.Color = Color.Grey);
            item.UpdateStatusCleared(isTaken);
        };
        return Panel(Row(gap: 24, Column(Words("Taken"), taken), item, mount, PetReward()));
    }

    private static RewardPetCell PetReward()
    {
        var cell = OfferWidgets.PetReward(110);
        cell.SetData(new PetDetail(IPetInfo.PetType.Pet_06, ""));
        // The data is read at the tap, and a cell without any gives an empty text.
        cell.onClick = tapped => Toast($"{tapped.data?.petType}");
        return cell;
    }

    private static Node Consumables()
    {
        var panel = Widgets.Consumables();
        // One cell is made per known consumable, with three of each. The lines below need at least
        // one; if there is just one, the focused and the disabled cell are the same.
        var cells = GameInformation.instance.consumableItemInfos.ConvertAll(info => panel.AddItem(new(info.myType, 3)));
        panel.SetFocusConsumableItem(cells[0]);
        cells[^1].SetDisable();
        panel.btnBuy.Clicked += () =>
        {
            // With no item in focus nothing is added. Otherwise 3 becomes 4 in the data, and the
            // cell must then be told to refresh. A purchase also moves the focus and enables the
            // last cell again.
            panel.currentConsumableItem?.myDetail?.quantity += 1;
            panel.currentConsumableItem?.RefreshItemQuantity();
            panel.StartRoutine(panel.FocusFirstConsumableItem());
            cells[^1].SetEnable();
        };
        return panel;
    }

    private static Node NumberStrip()
    {
        const int count = 10_000;
        var strip = Widgets.LongStrip(new Template("Number", node => node.Add(Card(Text()).Size(120, 76))), height: 96);
        // Put off through the scheduler because the strip has no place on the page until this
        // method has returned it.
        Scheduler.Run(Scheduler.Delay(null, () => strip.StartShow(count, Fill)));
        return strip;

        // Turns an index counted from zero into a number counted from one: 0 shows "1" and 9,999
        // shows "10000". An index of 10,000 or more hides its cell, and since the state is set at
        // each call, a cell filled again with a lower index comes back.
        static void Fill(Node cell, int index)
        {
            cell.SetActive(index < count);
            cell.GetInChildren<Label>()?.Text = $"{index + 1}";
        }
    }

    /// <summary>
    /// Starts with two of three stars lit. The count is shared by both local functions and stays
    /// between 0 and 3.
    /// </summary>
    private static Node StarRows()
    {
        const int total = 3;
        var (stars, lit) = (Widgets.AnimatedStars(), 2);
        stars.SetStar(lit, total);
        stars.Blink(lit);
        return Panel(Row(stars, Spacer(), Command("Win", Win), Command("Lose", Lose)));

        void Win()
        {
            // At 2 the count becomes 3 and the star at index 2 moves in; at 3 it stays and the
            // same star plays again. After this line the count is at least 1, so the index below
            // is valid.
            lit = Math.Min(total, lit + 1);
            stars.SetStar(lit, total);
            stars.Stars[lit - 1].RunMoveInAnim();
        }

        void Lose()
        {
            // The count drops before it is used as an index, so with two lit the star at index 1
            // falls out. At zero nothing happens.
            if (lit > 0)
                stars.Stars[--lit].RunDropOutAnim();
        }
    }

    /// <summary>
    /// The first three buttons are made as locals because the padlock's callback has to reach them.
    /// </summary>
    private static Node ButtonPage()
    {
        var spring = Widgets.SpringButton(Icon(UiIcon.Gift, 96));
        spring.onClick += () => Toast("Clicked");
        var popping = Command("Pop");
        popping.Node.Attach(new ButtonAnimAndCheckInteraction { button = popping, triggerOnClickOnly = true });
        var choice = Switch();
        choice.Node.Attach(new ShowPopUpIfToggleIsDisable { message = "Unlock it first." });
        var padlock = Widgets.FlipButton(UiIcon.Lock, UiIcon.Unlock);
        padlock.callbackOnClick = Lock;
        var title = Widgets.GlowingTitle(Palette.Gold);
        title.SetText("Glowing title");
        return Column(
            Stack(title).Height(130),
            Panel(
                Line("Springs back, then clicks", spring),
                Line("Pops at the click", popping),
                Line("Says why it is locked", choice),
                Divider(),
                Line("Locks those three", padlock)
            ),
            Panel(
                Line("Explains itself", Widgets.Tooltip(Icon(UiIcon.Help, 72), "Kit/Tip")),
                Line("Wiggles now and then", Widgets.Wiggle(Icon(UiIcon.Trophy, 72))),
                Line("Sounds at the press", Sounding()),
                Line("Rattles for a second", Rattling()),
                Line("Tells of a ready video", Widgets.VideoNotice(SmallButton(Tone.Info, "Kit/Free", UiIcon.Video)))
            )
        );

        // The spring button is switched by its own pair of methods, while the other two take the
        // opposite of the flag: locked means not interactable.
        void Lock(bool isLocked)
        {
            popping.Interactable = choice.Interactable = !isLocked;
            if (isLocked)
                spring.SetDisable();
            else
                spring.SetEnable();
        }
    }

    private static Node Sounding()
    {
        var (first, second) = (Tappable(Icon(UiIcon.Sound, 72)), Tappable(Icon(UiIcon.Music, 72)));
        // The usual click sounds are removed so that a tap plays just the sound of the attached
        // component.
        first.ClickSound = second.ClickSound = null;
        return Row(
            first.Node.Attach(new AudioManagerPlayerOnTouchDown { clip = "switchTab" }),
            second.Node.Attach(new AudioManagerPlayerOnTouchDown2 { clip = "shopCoin" })
        );
    }

    private static TextButton RisingPrice()
    {
        const int step = 500;
        // The price starts at 500 and is set without a tween. A click raises it before passing it
        // on, so the first one counts up to 1000 and the second to 1500.
        var (view, price) = (Widgets.RollingPriceButton(Tone.Confirm, Icon(UiIcon.Gold)), step);
        view.SetTextCurrency(price);
        view.button.Clicked += () => view.SetTextCurrency(price += step, tween: true);
        return view;
    }

    private static Button Rattling()
    {
        var button = Tappable(Icon(UiIcon.Gold, 72)).Named("Rattle");
        // Attach returns the player, whose PlayAudio method then serves directly as the click
        // handler.
        return button.OnClick(
            button.Node.Attach(new AudioSourcePlayer { audioClip = "shopCoin", loop = true }).PlayAudio
        );
    }
}
