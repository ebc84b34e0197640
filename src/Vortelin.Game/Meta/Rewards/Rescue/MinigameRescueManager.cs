/*
 * Holds the state that the steps of the rescue share, and handles scrolling, panels, fading and
 * leaving. playerPos names the platform the player is on, and CurrentNode and SameLineNodes follow
 * from it. Two locks control input: DisableUI stops taps and DisableMapInteraction stops moves, so
 * an open panel can be used while the map behind it stays still. OnStart hooks up the back key and
 * purchases before Initialize starts the stage, and OnDestroy undoes both.
 */
namespace Vortelin.Game;

/// <summary>The pet rescue: a climb over lines of platforms, past rewards and hidden bombs, to a caged pet.</summary>
public sealed partial class MinigameRescueManager : Singleton<MinigameRescueManager>
{
    private const string BackKeyEntry = "MinigameRescueManager_OnBackPressed";
    private const float ZoomSeconds = 0.3f;
    private const float TopBarSeconds = 1;

    /// <summary>From the start line at the bottom to the pet's.</summary>
    public required IReadOnlyList<NodeLine> NodeLines;
    public required Node player;
    public required Image playerImage;
    public required Animator playerAnim;
    public required ScrollView mapScrollRect;
    public required UiRect topBar;
    public required Image mainShadow;
    public required Node infoPanel;
    public required Node infoPanelContent;

    public float autoScrollTime = 0.3f;
    public float scrollToPetTime = 1;
    public float autoScrollYOffset = 50;
    public float fadeTime = 1;

    /// <summary>While set, platforms and buttons ignore taps.</summary>
    public bool DisableUI;

    /// <summary>While set, a move is refused.</summary>
    public bool DisableMapInteraction;

    private readonly List<Vector2Int> movePath = [];
    private Tween? scrollTween;
    private Tween? fadeTween;

    public event Action? CallbackOnDie;
    public event Action? CallbackOnRevive;
    public event Action? CallbackOnDodgeBomb;
    public event Action? CallbackOnMove;

    /// <summary>The stage whose rescue this is, counted from 1.</summary>
    public int StageID { get; private set; }
    /// <summary>
    /// x is the place in the line and y the line. It changes when a move begins, before the figure
    /// jumps.
    /// </summary>
    public Vector2Int playerPos { get; private set; }
    /// <summary>
    /// Set by a chest's draw, before the explosion is seen. While it is true, moves and leaving are
    /// refused.
    /// </summary>
    public bool isDie { get; private set; }
    public List<WSRewardData> receivedRewards { get; private set; } = [];

    public MinigameRescueNode CurrentNode => NodeLines[playerPos.y].Nodes[playerPos.x];
    public MinigameRescueNode PetNode => NodeLines[^1].Nodes[0];

    protected override bool IsPersistent => false;

    private static DataManager Data => DataManager.Instance;
    private static MinigameRescueData Record => Data.minigameRescueData;
    private static ListAudioInUi Sounds => DataAudioList.Instance.listAudioInUi;

    private MinigameRescueNode startNode => NodeLines[0].Nodes[0];
    private IEnumerable<MinigameRescueNode> AllNodes => NodeLines.SelectMany(line => line.Nodes);

    /// <summary>
    /// Evaluated on each use, so it gives the line of playerPos at that moment; read it after
    /// StepOn to get the new line.
    /// </summary>
    private IEnumerable<MinigameRescueNode> SameLineNodes =>
        NodeLines[playerPos.y].Nodes.Where(node => node != CurrentNode);

    /// <param name="lockMapScroll">Whether dragging is off until the scroll has ended.</param>
    /// <returns>False when the map is there already.</returns>
    public bool ScrollMapToPlayer(bool lockMapScroll) => ScrollMapTo(player, autoScrollTime, lockMapScroll);

    public bool ScrollMapToPet(bool lockMapScroll) => ScrollMapTo(PetNode, scrollToPetTime, lockMapScroll);

    public void ShowInfoPanel()
    {
        if (!DisableUI)
            OpenPanel(infoPanel, infoPanelContent);
    }

    public void HideInfoPanel()
    {
        if (!DisableUI)
            ClosePanel(infoPanel, infoPanelContent, () => SetLocked(false));
    }

    /// <summary>
    /// Closes the rules, ends a look at the pet, or else leaves for the menu. The climb is kept, and goes on at the next
    /// visit.
    /// </summary>
    public void OnBackPressed()
    {
        if (PopupManager.Instance.IsAsking)
            return;
        if (infoPanel.ActiveSelf)
        {
            HideInfoPanel();
        }
        else if (_confirmPanelPreviewOn)
        {
            On_ConfirmPanel_ReviewBtn_Release();
        }
        else if (!DisableUI && !DisableMapInteraction && !isDie)
        {
            // Locks first, so a second press during the load does nothing. DisableUI is set
            // throughout a move, so the condition above keeps this save from falling in the middle
            // of one.
            SetLocked(true);
            SaveGame();
            SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
        }
    }

    protected override void OnRegistered() => mainShadow.Color = Color.Black;

    protected override void OnStart()
    {
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnBackPressed);
        IAPManager.onPurchaseSuccess += OnPurchaseSuccess;
        Initialize();
    }

    protected override void OnDestroy()
    {
        PressBackKeyController.Current?.RemoveCallback(BackKeyEntry);
        // The event belongs to the class, not to an object of this scene, and would otherwise go
        // on holding and calling a destroyed manager.
        IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;
    }

    private static Tween ZoomPanel(Node panel, float startScale, float endScale)
    {
        panel.Scale = new Vector2(startScale);
        return panel.TweenScale(endScale, ZoomSeconds).Eased(Ease.InOutQuad);
    }

    private void SetLocked(bool isLocked) => DisableUI = DisableMapInteraction = isLocked;

    /// <summary>
    /// Both locks hold while the panel grows; then only DisableUI is lifted, so the panel's buttons
    /// work but moves are still refused.
    /// </summary>
    private void OpenPanel(Node panel, Node content)
    {
        SetLocked(true);
        panel.SetActive(true);
        ZoomPanel(content, 0, 1).OnComplete(() => DisableUI = false);
    }

    /// <summary>
    /// Doesn't lift either lock itself, so onClosed has to do it, as HideInfoPanel does.
    /// </summary>
    private void ClosePanel(Node panel, Node content, Action? onClosed = null)
    {
        DisableUI = true;
        ZoomPanel(content, 1, 0)
            .OnComplete(() =>
            {
                panel.SetActive(false);
                onClosed?.Invoke();
            });
    }

    private void EnableAllowNodes() => CurrentNode.NextNodes.ForEach(node => node.SetUpMovableNode());

    private void ShowTopBar()
    {
        topBar.Node.SetActive(true);
        topBar.AnchoredPosition = new Vector2(0, topBar.Height);
        topBar.TweenAnchoredY(0, TopBarSeconds).Eased(Ease.InOutQuad);
    }

    private void FadeInScreen(float seconds) => FadeShadow(1, 0, seconds);

    private void FadeOutScreen(float seconds) => FadeShadow(0, 1, seconds);

    private void FadeShadow(float from, float to, float seconds)
    {
        fadeTween?.Kill();
        fadeTween = mainShadow.TweenAlpha(to, seconds).From(from).Linear();
    }

    private bool ScrollMapTo(Node target, float seconds, bool lockMapScroll)
    {
        var content = mapScrollRect.Content;
        // The height that the middle of the view aims for, so the target ends autoScrollYOffset
        // above the middle, unless an end of the map stops the scroll.
        var height = target.Rect.AreaIn(content).Center.Y - content.Area.Bottom - autoScrollYOffset;
        // 0 is the bottom and 1 the top. With Range.Y 2000, a viewport of 1000 and a height of
        // 1000, the goal is (1000 - 500) / 2000 = 0.25. Max avoids a division by zero when the map
        // fits the view.
        var goal = Maths.Clamp01((height - mapScrollRect.Viewport.Height / 2) / Math.Max(1, mapScrollRect.Range.Y));
        var isThere = Math.Abs(goal - mapScrollRect.VerticalPosition) < 1e-4f;

        scrollTween?.Kill();
        // If the map is there already, no tween runs to unlock it, so dragging stays on. Without
        // lockMapScroll the caller's setting is left alone, which DoPlayerMoveTo relies on.
        if (lockMapScroll)
            mapScrollRect.Vertical = isThere;
        if (!isThere)
            ScrollMap(goal, seconds).OnComplete(() => mapScrollRect.Vertical |= lockMapScroll);
        return !isThere;
    }

    /// <summary>
    /// Kept in scrollTween so that a later ScrollMapTo can stop it.
    /// </summary>
    private Tween ScrollMap(float verticalPosition, float seconds) =>
        scrollTween = mapScrollRect.TweenScroll(new Vector2(0, verticalPosition), seconds).Eased(Ease.InOutQuad);

    /// <summary>A line of platforms, from left to right.</summary>
    /// <param name="HiddenRewardLine">It shows closed chests, which are filled when one is stepped on.</param>
    public sealed record NodeLine(IReadOnlyList<MinigameRescueNode> Nodes, bool HiddenRewardLine)
    {
        /// <summary>
        /// Stays empty on the start line, which SetUpStage skips.
        /// </summary>
        public MapRescueInfo.StepInfo stepInfo = new();
    }
}
