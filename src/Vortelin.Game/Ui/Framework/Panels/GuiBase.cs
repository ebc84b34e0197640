namespace Vortelin.Game;

/// <summary>A reusable menu panel, opened by <see cref="InitData"/> and then <see cref="Show"/>.</summary>
public class GuiBase : Component
{
    public required Node contentPanel;
    public Image? backgroundImg;
    public Canvas? mainCanvas;

    /// <summary>A button that grows as the panel unfolds.</summary>
    public Node? buttonBack;

    /// <summary>With one, the panel pops in instead of unfolding.</summary>
    public AnimPopup? animPopup;

    protected bool isDestroy { get; private set; }

    public virtual void SetCanvas(Canvas canvas) => mainCanvas = canvas;

    /// <summary>The canvas whose order the menu reads and sets. Nothing in the game uses it at present.</summary>
    public virtual Canvas? GetCanvasSortingOrder() => mainCanvas;

    public virtual void SetCanvasSortingOrder(Canvas? canvas, int order)
    {
        if (canvas == null)
            Log.Error("[BUG] Canvas null in Daily");
        else
            canvas.SortingOrder = order;
    }

    public virtual void InitData(IControllerData? data) { }

    public virtual void Show()
    {
        Node.SetActive(true);
        if (animPopup == null)
        {
            StartRoutine(Unfold());
            return;
        }
        backgroundImg?.Alpha = CommonTweenFunction.DimAlpha;
        animPopup.Show().OnComplete(OnShown);
    }

    /// <summary>Folds the panel away and switches it off. One that isn't showing calls back at once.</summary>
    public virtual void Hide(Action? callback = null)
    {
        if (isDestroy || !Node.IsActive)
        {
            callback?.Invoke();
            return;
        }

        StartRoutine(CommonTweenFunction.Hide(contentPanel, backgroundImg, buttonBack, Finish));

        void Finish()
        {
            Node.SetActive(false);
            callback?.Invoke();
        }
    }

    /// <summary>How the panel opens, unless it pops in.</summary>
    protected virtual IEnumerator Unfold() =>
        CommonTweenFunction.Show(contentPanel, backgroundImg, buttonBack, OnShown);

    /// <summary>Runs when the panel has unfolded.</summary>
    protected virtual void OnShown() { }

    /// <summary>Takes the sorting order that the menu asks for, if it asks for one.</summary>
    /// <returns>Whether that lifts a panel that is up already over what had opened on it.</returns>
    protected bool ApplyOrderLayer(BaseUIData? data)
    {
        if (data is not { UIOrderLayer: not 0 })
            return false;
        var isLifted = Node.IsActive && data.UIOrderLayer > mainCanvas?.SortingOrder;
        SetCanvasSortingOrder(mainCanvas, data.UIOrderLayer);
        return isLifted;
    }

    protected override void OnDestroy() => isDestroy = true;
}
