namespace Vortelin.Content;

/// <summary>Hides a dialog's ribbon and close button while a later dialog lies over it, which has its own.</summary>
public sealed class CoveredTitle(params CanvasGroup[] parts) : Component
{
    private const float FadeSeconds = 0.12f;

    private static readonly List<CoveredTitle> Open = [];

    static CoveredTitle() => GameLoop.ResetOnShutdown(Open.Clear);

    /// <summary>The dialog on the highest canvas, and there the latest. One can also open beneath a message.</summary>
    private static CoveredTitle Top
    {
        get
        {
            var top = Open[0];
            foreach (var dialog in Open)
            {
                if (OrderOf(dialog.Node) >= OrderOf(top.Node))
                    top = dialog;
            }
            return top;
        }
    }

    protected override void OnEnable() => Open.Add(this);

    protected override void OnDisable() => Open.Remove(this);

    protected override void OnLateUpdate()
    {
        var alpha = ReferenceEquals(Top, this) ? 1 : 0;
        foreach (var part in parts)
            part.Alpha = Maths.MoveTowards(part.Alpha, alpha, Time.RealDelta / FadeSeconds);
    }

    /// <summary>A canvas without an order of its own is drawn with the one around it.</summary>
    private static int OrderOf(Node? node) =>
        node?.GetInParents<Canvas>() switch
        {
            null => 0,
            { SortingOrder: 0 } canvas => OrderOf(canvas.Node.Parent),
            var canvas => canvas.SortingOrder,
        };
}
