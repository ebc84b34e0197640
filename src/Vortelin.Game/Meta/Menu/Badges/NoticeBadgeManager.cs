namespace Vortelin.Game;

/// <summary>Puts a red or green marker on the top right corner of whatever has something waiting; one at most.</summary>
public sealed class NoticeBadgeManager : Component
{
    private const string PoolName = "NoticeBadge";

    public required ITemplate<NoticeBadgeController> normalTemplate;
    public required ITemplate<NoticeBadgeController> smallTemplate;
    public Vector2 defaultAnchoredPosition = new(-10, -10);

    private readonly List<NoticeBadgeStoreData> currentNoticeBadgeStore = [];

    public enum Size
    {
        Normal = 0,
        Small = 1,
    }

    /// <summary>Replaces a node's badge with one of a colour, or with none when it isn't due.</summary>
    public void SetBadge(
        Node rect,
        NoticeBadgeType type,
        bool isDue,
        Vector2? anchoredPosition = null,
        Size size = Size.Normal
    )
    {
        HideAllBadgeOnPanel(rect);
        if (isDue)
            ShowBadgeOnPanel(rect, type, 0, anchoredPosition, size);
    }

    /// <returns>Null when the node has a badge already, which stays as it is.</returns>
    public NoticeBadgeController? ShowBadgeOnPanel(
        Node rect,
        NoticeBadgeType type,
        int numberOfNotice = 0,
        Vector2? anchoredPosition = null,
        Size size = Size.Normal
    )
    {
        if (IsShowingBadgeForPanel(rect))
            return null;
        var badge = GenerateBadge(size);
        badge.SetData(type, numberOfNotice);
        ShowOnPanel(badge, rect, anchoredPosition ?? defaultAnchoredPosition);
        return badge;
    }

    public bool IsShowingBadgeForPanel(Node rect) => BadgeOn(rect) != null;

    public NoticeBadgeController? BadgeOn(Node rect) =>
        currentNoticeBadgeStore.Find(entry => entry.rect == rect)?.badge;

    public void HideAllBadgeOnPanel(Node rect) => HideWhere(entry => entry.rect == rect || entry.rect == null);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void HideAllBadges() => HideWhere(_ => true);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void HideBadge(NoticeBadgeController badge) => HideWhere(entry => entry.badge == badge);

    public NoticeBadgeController GenerateBadge(Size size) =>
        Pool.Named(PoolName).Spawn(size == Size.Small ? smallTemplate : normalTemplate);

    public void ShowOnPanel(NoticeBadgeController badge, Node rect, Vector2 anchoredPosition)
    {
        rect.Add(badge);
        badge.Node.Scale = Vector2.One;
        badge.Node.Rect.AnchoredPosition = anchoredPosition;
        currentNoticeBadgeStore.Add(new(rect, badge));
    }

    private void HideWhere(Predicate<NoticeBadgeStoreData> matches)
    {
        currentNoticeBadgeStore.FindAll(matches).ForEach(entry => entry.DestroyBadge());
        currentNoticeBadgeStore.RemoveAll(matches);
    }

    private sealed record NoticeBadgeStoreData(Node rect, NoticeBadgeController badge)
    {
        public void DestroyBadge()
        {
            if (badge == null)
                return;
            badge.Node.SetParent(null, keepWorldPlacement: false);
            Pool.Release(badge);
        }
    }
}
