/*
 * Presents one panel over another and raises the will and did notices around each change.
 * PresentPanel and DismissPanel work on a linked pair, with presentedPanel on the lower panel and
 * presentingPanel on the upper one, while ShowOnPanel and Hide let a panel open and close itself.
 * Without animation the closing work runs at once; with it, the work waits for the fade to end.
 * Fading out also blocks input until then.
 */
namespace Vortelin.Game;

/// <summary>
/// The base of the menu's panels. The four notices of appearing and disappearing flow from a panel to the one
/// presented on it, and then to its children; an override calls the base first.
/// </summary>
public class PanelController : Component
{
    public Action? onPanelWillDissappear;
    public Action? onPanelDidDissappear;
    public Action? onPanelWillAppear;
    public Action? onPanelDidAppear;

    /// <summary>The controller whose stack holds this panel.</summary>
    public PanelNavigationController? panelNavigationController;
    /// <summary>
    /// AddChildPanel does not fill this list, it sets presentedPanel. A panel held in both places
    /// would get each notice twice.
    /// </summary>
    public List<PanelController> childPanelControllers = [];
    public float fadeTime = 0.5f;

    public UiRect rectTransform => Node.Rect;

    /// <summary>
    /// Reading this attaches a group if the node has none.
    /// </summary>
    public CanvasGroup canvasGroup => Node.GetOrAttach<CanvasGroup>();

    public PanelController? presentedPanel { get; private set; }

    public PanelController? presentingPanel { get; private set; }

    /// <summary>
    /// Set by PanelDidAppear and cleared by PanelWillDisappear, so it is already false while the
    /// panel fades out.
    /// </summary>
    public bool isVisible { get; private set; }

    public virtual void PanelWillAppear()
    {
        Forward(panel => panel.PanelWillAppear());
        onPanelWillAppear?.Invoke();
    }

    public virtual void PanelDidAppear()
    {
        Forward(panel => panel.PanelDidAppear());
        isVisible = true;
        onPanelDidAppear?.Invoke();
    }

    public virtual void PanelWillDisappear()
    {
        presentedPanel.OrNull()?.PanelWillDisappear();
        isVisible = false;
        childPanelControllers.ForEach(panel => panel.PanelWillDisappear());
        onPanelWillDissappear?.Invoke();
    }

    public virtual void PanelDidDisappear()
    {
        Forward(panel => panel.PanelDidDisappear());
        onPanelDidDissappear?.Invoke();
    }

    /// <summary>Shows a panel on top of this one, in place of any that is there.</summary>
    public void PresentPanel(PanelController panel, bool animated, Action? OnFinished = null)
    {
        // Finishes synchronously, so the old panel's link is gone before AddChildPanel sets
        // presentedPanel anew.
        DismissPanel(animated: false);
        panel.PanelWillAppear();
        AddChildPanel(panel);
        Appear(panel, animated, OnFinished);
    }

    public void DismissPanel(bool animated, Action? OnFinished = null)
    {
        if (presentedPanel.OrNull() is not { } panel)
        {
            OnFinished?.Invoke();
            return;
        }

        PanelWillAppear();
        panel.PanelWillDisappear();
        if (animated)
        {
            FadeOutLocked(panel, Finish);
            return;
        }

        PanelDidAppear();
        Finish();

        void Finish()
        {
            panel.Node.SetActive(false);
            panel.PanelDidDisappear();
            // Without animation this notice was raised before Finish was called, so the check
            // keeps it from going out twice.
            if (animated)
                PanelDidAppear();
            // The link goes before the callback, so a callback that presents another panel finds
            // none to dismiss.
            RemoveChildPanel(panel);
            OnFinished?.Invoke();
        }
    }

    /// <summary>Shows this panel over the whole of another node.</summary>
    public void ShowOnPanel(Node panel, bool animated, Action? OnFinished = null)
    {
        PanelWillAppear();
        Cover(panel, this);
        Appear(this, animated, OnFinished);
    }

    public void Hide(bool animated, Action? OnFinished = null)
    {
        PanelWillDisappear();
        if (animated)
            FadeOutLocked(this, Finish);
        else
            Finish();

        void Finish()
        {
            Node.SetActive(false);
            // A fade has left alpha at 0. It is restored once the node is off, so the panel
            // doesn't flash up.
            canvasGroup.Alpha = 1;
            PanelDidDisappear();
            // ShowOnPanel sets no presentingPanel, so a panel opened that way has no link to undo
            // here.
            presentingPanel.OrNull()?.RemoveChildPanel(this);
            OnFinished?.Invoke();
        }
    }

    public void AddChildPanel(PanelController panel)
    {
        Cover(Node, panel);
        panel.presentingPanel = this;
        presentedPanel = panel;
    }

    /// <summary>
    /// Pass the panel that is presented now: presentedPanel is cleared whatever the argument is.
    /// </summary>
    public void RemoveChildPanel(PanelController panel)
    {
        panel.presentingPanel = null;
        presentedPanel = null;
    }

    public void FadeIn(PanelController panel, Action? callback = null, float? fadeTime = null) =>
        Fade(panel, 1, fadeTime).OnComplete(callback);

    public void FadeOut(PanelController panel, Action? callback = null, float? fadeTime = null) =>
        Fade(panel, 0, fadeTime).OnComplete(callback);

    /// <summary>Lays a panel over the whole of a node, in front of its other children, and switches it on.</summary>
    protected static void Cover(Node parent, PanelController panel)
    {
        panel.Node.SetParent(parent, keepWorldPlacement: false);
        panel.Node.Scale = Vector2.One;
        panel.rectTransform.Stretch();
        panel.Node.MoveToLast();
        panel.Node.SetActive(true);
    }

    /// <summary>
    /// Without a given time this takes the fadeTime of the controller that runs the fade, not that
    /// of the panel being faded.
    /// </summary>
    private Tween Fade(PanelController panel, float alpha, float? seconds) =>
        panel.canvasGroup.TweenAlpha(alpha, seconds ?? fadeTime).Eased(Ease.InOutQuad);

    private void FadeOutLocked(PanelController panel, Action onFinished)
    {
        // Buttons of a leaving panel must not react during the fade. They are enabled again before
        // the callback, so that the panel can be shown later.
        panel.canvasGroup.Interactable = false;
        var fade = Fade(panel, 0, null)
            .OnComplete(() =>
            {
                panel.canvasGroup.Interactable = true;
                onFinished();
            });
        // Else the back key would already reach what lies beneath.
        Scheduler.Run(ScreenOverlayCanvasManager.During(Await(fade)));

        static IEnumerator Await(Tween fade)
        {
            yield return fade.WaitForEnd();
        }
    }

    private void Appear(PanelController panel, bool animated, Action? onFinished)
    {
        if (animated)
            FadeIn(panel, Finish);
        else
            Finish();

        void Finish()
        {
            panel.PanelDidAppear();
            // Needed without animation, where no fade has run: a panel dismissed by a fade comes
            // back with alpha 0.
            panel.canvasGroup.Alpha = 1;
            onFinished?.Invoke();
        }
    }

    private void Forward(Action<PanelController> notice)
    {
        if (presentedPanel != null)
            notice(presentedPanel);
        childPanelControllers.ForEach(notice);
    }
}
