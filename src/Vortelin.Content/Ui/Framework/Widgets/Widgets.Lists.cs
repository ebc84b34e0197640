using static Vortelin.Content.Kit;

namespace Vortelin.Content;

public static partial class Widgets
{
    /// <summary>An upright list of any length, of rows that are all as tall as their template.</summary>
    public static OptimizedScrollRect LongList(ITemplate row) =>
        List(content => new OptimizedScrollRect { Content = content, prefabItem = row });

    /// <summary>A sideways list of any length.</summary>
    public static OptimizedScrollRect LongStrip(ITemplate item, float height) =>
        Scroller(
                content => new OptimizedScrollRect { Content = content, prefabItem = item },
                Row(gap: 12),
                Axis.Horizontal
            )
            .Height(height);

    /// <summary>An upright list of any length for a ranking, which can be pulled down to reload it.</summary>
    public static ScrollViewOptimizer RankingList(ITemplate row, bool pullsToRefresh = false)
    {
        var list = List(RefreshIndicator().As(out var indicator));
        return list.Node.Attach(
            new ScrollViewOptimizer
            {
                scrollRect = list,
                prefabItem = row,
                dragToRefreshIndicator = indicator,
                isDragToRefreshEnable = pullsToRefresh,
            }
        );
    }

    /// <summary>Floats above the content of a list.</summary>
    public static DragToRefreshIndicatorController RefreshIndicator()
    {
        var arrows = Icon(UiIcon.Refresh, 72);
        var sign = Stack(arrows).Hug();
        sign.Scale = Vector2.Zero;
        var node = Stack(sign).On(Anchor.Top, 0, 56).Named("RefreshIndicator");
        var animator = node.Attach(new Animator { UsesRealTime = true })
            .Add(new Clip("Idle", 1))
            .Add(new Clip("Play", 0.8f).Rotate(arrows, (0, 0), (0.8f, -360)).Loop());
        return node.Attach(new DragToRefreshIndicatorController { indicator = sign, indicatorAnim = animator });
    }
}
