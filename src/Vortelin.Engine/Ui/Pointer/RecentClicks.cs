namespace Vortelin.Engine;

/// <summary>
/// Where the player has clicked lately, and on what. Whoever does the same to thing after thing soon clicks without looking,
/// and would buy what has come to lie where the next click of the round falls.
/// </summary>
internal sealed class RecentClicks
{
    private const int MostRemembered = 10;

    private readonly Queue<Click> clicks = new();

    /// <summary>Where they were made. Nobody has habits yet in a scene that has just begun.</summary>
    private Node? scene;

    public void Add(Vector2 point, Node target)
    {
        if (!ReferenceEquals(scene, Scenes.Root))
            clicks.Clear();
        else if (clicks.Count == MostRemembered)
            clicks.Dequeue();
        scene = Scenes.Root;
        clicks.Enqueue(new Click(point, target, target.Path, OfferOf(target)));
    }

    /// <summary>
    /// Whether the player is used to clicking something else at the place of a target: has done so twice, or once if the
    /// target now stands in for it.
    /// </summary>
    /// <param name="spread">How far beside a target a click may lie that would have been for it.</param>
    public bool AreForAnotherAt(Node target, float spread)
    {
        if (target.ExistingRect is not { } rect || !ReferenceEquals(scene, Scenes.Root))
            return false;
        var (place, path, offer) = (rect.ScreenArea.Expanded(spread), target.Path, OfferOf(target));
        var others = 0;
        foreach (var click in clicks)
        {
            if (!place.Contains(click.Point))
                continue;
            if (click.Path != path)
                others += click.HasGivenWayTo(target) ? 2 : 1;
            else
                others = Equals(click.Offer, offer) ? 0 : 2;
        }
        return others > 1;
    }

    private static object? OfferOf(Node target) => target.Get<Button>()?.Offer;

    private sealed record Click(Vector2 Point, Node Target, string Path, object? Offer)
    {
        public bool HasGivenWayTo(Node target) => !Target.IsActive && Target.Parent?.Path == target.Parent?.Path;
    }
}
