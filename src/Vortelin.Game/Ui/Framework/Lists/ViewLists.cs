namespace Vortelin.Game;

/// <summary>For the rows, cells and stars that a screen keeps from one filling to the next.</summary>
public static class ViewLists
{
    /// <summary>Creates views below a parent until there are at least so many.</summary>
    public static void GrowTo<T>(this List<T> views, int count, ITemplate<T> template, Node parent)
        where T : Component
    {
        while (views.Count < count)
            views.Add(template.Create(parent));
    }

    /// <summary>Switches the first few on and the rest off.</summary>
    public static void ShowFirst(this IReadOnlyList<Node> nodes, int count)
    {
        for (var i = 0; i < nodes.Count; i++)
            nodes[i].SetActive(i < count);
    }

    /// <inheritdoc cref="ShowFirst(IReadOnlyList{Node}, int)"/>
    public static void ShowFirst(this IEnumerable<Component> views, int count) =>
        views.Select(view => view.Node).ToList().ShowFirst(count);

    /// <summary>Switches a view on and fills it for each entry, as far as the views go, and switches the rest off.</summary>
    public static void ShowEach<TView, TEntry>(
        this IEnumerable<TView> views,
        IReadOnlyList<TEntry> entries,
        Action<TView, TEntry> fill
    )
        where TView : Component
    {
        foreach (var (index, view) in views.Index())
        {
            view.Node.SetActive(index < entries.Count);
            if (index < entries.Count)
                fill(view, entries[index]);
        }
    }
}
