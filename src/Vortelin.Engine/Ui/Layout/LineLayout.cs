namespace Vortelin.Engine;

/// <summary>
/// A row or a column. Along it each child gets its preferred size, and those that <see cref="UiRect.Grow"/> share the
/// rest. Across it a child is stretched, unless it has a size of its own or <see cref="UiRect.Hugs"/>.
/// </summary>
public sealed class LineLayout(Axis axis) : LayoutGroup
{
    /// <summary>The items' sizes along the axis.</summary>
    private readonly List<float> lengths = [];

    public Axis Axis => axis;

    public float Spacing
    {
        get;
        set => SetLayoutValue(ref field, value);
    }

    private bool IsRow => axis == Axis.Horizontal;

    private float AllGaps => Spacing * Math.Max(0, Items.Count - 1);

    protected override float MeasureInnerWidth()
    {
        float width = IsRow ? AllGaps : 0;
        for (var i = 0; i < Items.Count; i++)
            width = IsRow ? width + Items[i].PreferredWidth : Math.Max(width, Items[i].PreferredWidth);
        return width;
    }

    protected override float MeasureInnerHeight(float innerWidth)
    {
        if (IsRow)
            ShareOut(new Vector2(innerWidth, 0));

        float height = IsRow ? 0 : AllGaps;
        for (var i = 0; i < Items.Count; i++)
        {
            var item = Items[i];
            height = IsRow
                ? Math.Max(height, item.PreferredHeightAt(lengths[i]))
                : height + item.PreferredHeightAt(item.WidthWithin(innerWidth));
        }
        return height;
    }

    protected override void ArrangeItems(Vector2 room)
    {
        var along = (int)axis;
        var next = Align(new Vector2(ShareOut(room)), room)[along];
        for (var i = 0; i < Items.Count; i++)
        {
            var item = Items[i];
            var size = IsRow
                ? new Vector2(lengths[i], HeightInRow(item, lengths[i], room.Y))
                : new Vector2(item.WidthWithin(room.X), lengths[i]);
            var corner = Align(size, room);
            corner[along] = next;
            Place(item, corner, size);
            next += lengths[i] + Spacing;
        }
    }

    private static float HeightInRow(UiRect item, float width, float room) =>
        item.Hugs || item.IsSizedByHand(Axis.Vertical) ? item.PreferredHeightAt(width) : room;

    /// <summary>Fills <see cref="lengths"/> and returns the length of the whole line.</summary>
    private float ShareOut(Vector2 room)
    {
        lengths.Clear();
        var used = AllGaps;
        float allGrowth = 0;
        float allSlack = 0;
        for (var i = 0; i < Items.Count; i++)
        {
            lengths.Add(StartingLength(Items[i], room.X));
            used += lengths[i];
            allGrowth += Items[i].Grow;
            allSlack += Slack(i);
        }

        var spare = room[(int)axis] - used;
        float shares = spare > 0 ? allGrowth : allSlack;
        if (shares <= 0)
            return used;

        spare = Math.Max(spare, -allSlack);
        for (var i = 0; i < Items.Count; i++)
            lengths[i] += spare * (spare > 0 ? Items[i].Grow : Slack(i)) / shares;
        return used + spare;
    }

    // Growing items start from nothing, so that equal shares give equal sizes whatever they hold.
    private float StartingLength(UiRect item, float innerWidth)
    {
        if (item.Grow > 0 && !item.IsSizedByHand(axis))
            return item.MinSize[(int)axis];
        return IsRow ? item.PreferredWidth : item.PreferredHeightAt(item.WidthWithin(innerWidth));
    }

    /// <summary>What an item can give up when the line is too long. Text in a row can wrap; nothing in a column can.</summary>
    private float Slack(int index)
    {
        var item = Items[index];
        var canShrink = item.Grow > 0 || (IsRow && !item.IsSizedByHand(axis));
        return canShrink ? Math.Max(0, lengths[index] - item.MinSize[(int)axis]) : 0;
    }
}
