namespace Vortelin.Game;

/// <summary>A stack of panels that slide in from the right and out again. A popped one is destroyed; the first never is.</summary>
public class PanelNavigationController : PanelController
{
    private const float FoldInSeconds = 0.5f;
    private const float FoldOutWidths = 1.5f;
    private const float navigationTime = 0.5f;

    public PanelController? initialPanel;

    private readonly List<PanelController> panelControllers = [];

    public PanelController? topPanel => panelControllers.LastOrDefault();

    public PanelController? nextToTopPanel => panelControllers is [.., var below, _] ? below : null;

    public PanelController? rootPanel => panelControllers.FirstOrDefault();

    /// <summary>Swallows touches while a move animates.</summary>
    private Node transparentMask => field ??= CreateMask();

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
    public void pushPanelController(PanelController panel, bool animated)
    {
        var covered = topPanel;
        if (panel == covered)
            return;

        if (panelControllers.Remove(panel))
            panel.canvasGroup.Alpha = 1;
        AddToStack(panel);
        panel.PanelWillAppear();
        covered?.PanelWillDisappear();
        if (animated && covered != null)
        {
            RaiseMask();
            FadeOut(covered, fadeTime: navigationTime);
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
            transparentMask.SetActive(false);
        }
    }

    public void PopPanelController(bool animated)
    {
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
            below.canvasGroup.Alpha = 1;
            below.PanelDidAppear();
            Discard(top);
            transparentMask.SetActive(false);
        }
    }

    /// <summary>Drops the panels between this one and the top without notice, then pops the top.</summary>
    public void PopToPanelController(PanelController? panel, bool animated)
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
            while (nextToTopPanel is { } between && between != panel)
                Discard(between);
            PopPanelController(animated);
        }
    }

    public void FoldFromRight(Node panel, Action? callback) =>
        panel
            .TweenLocalX(panel.LocalPosition.X, FoldInSeconds)
            .From(rectTransform.Width)
            .Eased(Ease.OutQuint)
            .OnComplete(callback);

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

    private void FoldToRight(Node panel, Action? callback) =>
        panel
            .TweenLocalX(FoldOutWidths * rectTransform.Width, navigationTime)
            .Eased(Ease.OutQuint)
            .OnComplete(() =>
            {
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
        panel.Node.Destroy();
    }

    private void RaiseMask()
    {
        transparentMask.SetActive(true);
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
