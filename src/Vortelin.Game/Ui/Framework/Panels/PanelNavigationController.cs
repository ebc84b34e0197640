/*
 * Keeps an ordered list of panels, last on top, and moves between them by pushing and popping. A
 * push adds the panel, warns both sides, then slides it in while the covered one fades; a pop
 * slides the top out while the one below fades in, then discards it. Without animation the same
 * Finish step runs at once. Each finished move ends in Arrive, which lowers the touch mask, runs
 * the callback and raises didMoveToPanelController. OnStart places the initial panel without
 * raising the move events.
 */
namespace Vortelin.Game;

/// <summary>A stack of panels that slide in from the right and out again. The first is never popped.</summary>
public class PanelNavigationController : PanelController
{
    private const float FoldInSeconds = 0.5f;
    private const float FoldOutWidths = 1.5f;

    public PanelController? initialPanel;

    /// <summary>False only switches a popped panel off, so that it can be pushed again.</summary>
    public bool autoDestroyPopedPanel = true;
    public float navigationTime = 0.5f;

    private readonly List<PanelController> panelControllers = [];

    public event Action<PanelNavigationController, PanelController>? willMoveToPanelController;
    public event Action<PanelNavigationController, PanelController>? didMoveToPanelController;

    public PanelController? topPanel => panelControllers.LastOrDefault();

    public PanelController? nextToTopPanel => panelControllers is [.., var below, _] ? below : null;

    public PanelController? rootPanel => panelControllers.FirstOrDefault();

    /// <summary>Swallows touches while a move animates.</summary>
    private Node transparentMask => field ??= CreateMask();

    /// <summary>
    /// The base tells the presented panel and the children first; of the stack, just the top panel
    /// is told, as those below are covered.
    /// </summary>
    public override void PanelWillAppear()
    {
        base.PanelWillAppear();
        topPanel?.PanelWillAppear();
    }

    public override void PanelDidAppear()
    {
        base.PanelDidAppear();
        topPanel?.PanelDidAppear();
    }

    public override void PanelWillDisappear()
    {
        base.PanelWillDisappear();
        topPanel?.PanelWillDisappear();
    }

    public override void PanelDidDisappear()
    {
        base.PanelDidDisappear();
        topPanel?.PanelDidDisappear();
    }

    /// <summary>Brings a panel to the top, also from lower in the stack. Nothing happens if it is there already.</summary>
    public void pushPanelController(PanelController panel, bool animated, Action? callback = null)
    {
        // Read before the stack changes, since AddToStack makes the new panel the top.
        var covered = topPanel;
        if (panel == covered)
            return;

        // A panel further down may have faded to 0 when it was covered. With A, B, C stacked,
        // pushing A gives B, C, A, and C is the covered one.
        if (panelControllers.Remove(panel))
            panel.canvasGroup.Alpha = 1;
        AddToStack(panel);
        willMoveToPanelController?.Invoke(this, panel);
        panel.PanelWillAppear();
        covered?.PanelWillDisappear();
        // On an empty stack there is nothing to fade, so the panel is placed at once even if
        // animation was asked for.
        if (animated && covered != null)
        {
            RaiseMask();
            FadeOut(covered, fadeTime: navigationTime);
            // The slide decides when Finish runs, and lasts FoldInSeconds; navigationTime sets
            // just the fade of the covered panel.
            FoldFromRight(panel, Finish);
        }
        else
        {
            Finish();
        }

        void Finish()
        {
            panel.PanelDidAppear();
            covered?.PanelDidDisappear();
            covered?.Node.SetActive(false);
            Arrive(panel, callback);
        }
    }

    public void PopPanelController(bool animated, Action? callback = null)
    {
        // Needs two panels at least. Otherwise neither the callback nor the move events run.
        if (panelControllers is not [.., var below, var top])
        {
            Log.Warning(
                topPanel == null
                    ? "Can't PopPanelController, Top Panel is null"
                    : "Can't PopPanelController, This is the roor Panel"
            );
            return;
        }

        below.Node.SetActive(true);
        top.PanelWillDisappear();
        below.PanelWillAppear();
        willMoveToPanelController?.Invoke(this, below);
        if (animated)
        {
            RaiseMask();
            FadeIn(below, fadeTime: navigationTime);
            FoldToRight(top, Finish);
        }
        else
        {
            Finish();
        }

        void Finish()
        {
            top.PanelDidDisappear();
            // Needed without animation, as an animated push had faded this panel to 0.
            below.canvasGroup.Alpha = 1;
            below.PanelDidAppear();
            // Discarded after both notices but before Arrive, so the callback already sees the
            // lower panel as topPanel.
            Discard(top);
            Arrive(below, callback);
        }
    }

    /// <summary>Drops the panels between this one and the top without notice, then pops the top.</summary>
    public void PopToPanelController(PanelController? panel, bool animated, Action? callback = null)
    {
        if (panel == null)
        {
            Log.Warning("Can't PopToPanelController,  destinatioPanel is null");
        }
        else if (!panelControllers.Contains(panel))
        {
            Log.Warning("Can't PopToPanelController, I do not contain this panel");
        }
        else if (panel != topPanel)
        {
            // From A, B, C, D back to B, this discards C, and the pop then removes D.
            while (nextToTopPanel is { } between && between != panel)
                Discard(between);
            PopPanelController(animated, callback);
        }
    }

    /// <summary>
    /// The current x is read as the resting place before From puts the start at this controller's
    /// width.
    /// </summary>
    public void FoldFromRight(Node panel, Action? callback) =>
        panel
            .TweenLocalX(panel.LocalPosition.X, FoldInSeconds)
            .From(rectTransform.Width)
            .Eased(Ease.OutQuint)
            .OnComplete(callback);

    public void FoldToRight(Node panel, Action? callback) => FoldOut(panel, FoldOutWidths, callback);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void FoldToLeft(Node panel, Action? callback, float distance = 1) =>
        FoldOut(panel, -FoldOutWidths * distance, callback);

    protected override void OnStart()
    {
        if (initialPanel == null)
        {
            Log.Warning("Initial Panel is missing, please check Corva Editor");
            return;
        }

        initialPanel.PanelWillAppear();
        AddToStack(initialPanel);
        initialPanel.PanelDidAppear();
    }

    private void FoldOut(Node panel, float widths, Action? callback) =>
        panel
            .TweenLocalX(widths * rectTransform.Width, navigationTime)
            .Eased(Ease.OutQuint)
            .OnComplete(() =>
            {
                // A kept panel can be pushed again, and FoldFromRight takes its current x as the
                // resting place.
                panel.LocalPosition = Vector2.Zero;
                callback?.Invoke();
            });

    private void AddToStack(PanelController panel)
    {
        Cover(Node, panel);
        panel.panelNavigationController = this;
        panelControllers.Add(panel);
    }

    private void Discard(PanelController panel)
    {
        panel.panelNavigationController = null;
        panelControllers.Remove(panel);
        if (autoDestroyPopedPanel)
            panel.Node.Destroy();
        else
            panel.Node.SetActive(false);
    }

    private void Arrive(PanelController panel, Action? callback)
    {
        // Lowered before the callback, which may start another animated move that raises it again.
        transparentMask.SetActive(false);
        callback?.Invoke();
        didMoveToPanelController?.Invoke(this, panel);
    }

    private void RaiseMask()
    {
        transparentMask.SetActive(true);
        // Cover puts a pushed panel last, so the mask has to move in front again for each animated
        // move.
        transparentMask.MoveToLast();
    }

    private Node CreateMask()
    {
        var mask = Node.AddChild("TransparentMask");
        mask.Attach(new Image { Color = Color.Clear });
        mask.Rect.Stretch();
        return mask;
    }
}
