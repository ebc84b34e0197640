namespace Vortelin.Game;

/// <summary>Marks the way to the special offers for as long as any kind of them has something new.</summary>
public sealed class NotificationSpecialOffer : Component
{
    public readonly List<SpecialOfferPackType> hasNotify = [];

    private static NotificationSpecialOffer? current;

    static NotificationSpecialOffer() => GameLoop.ResetOnShutdown(() => current = null);

    /// <summary>Null outside the menu.</summary>
    public static NotificationSpecialOffer? Instance => current.OrNull();

    /// <summary>Nothing in the game uses it at present.</summary>
    public void AddNotify(SpecialOfferPackType type)
    {
        hasNotify.Add(type);
        Refresh();
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void RemoveNotify(SpecialOfferPackType type)
    {
        hasNotify.Remove(type);
        Refresh();
    }

    protected override void OnCreate() => current = this;

    private void Refresh() =>
        MainMenuScreenController.instance.noticeBadgeManager.SetBadge(
            Node,
            NoticeBadgeType.Red,
            hasNotify.Count > 0,
            Vector2.Zero
        );
}
