/*
 * Bursts pooled icons out from a start point and sends them to a UI target, with a sound and an
 * effect as each arrives. Play spawns them through Burst and gives the list to FlyToTarget, which
 * launches them at intervals; OnFlyToTargetCompleted then returns each one to the pool.
 * OnRegistered creates that pool under the name by which Icons finds it, so it has to run before
 * Play. Start and target are both converted from screen positions into the space of
 * resourceHolder.
 */
namespace Vortelin.Game;

/// <summary>The celebration of a gain: its icons burst out, hang a moment, and fly into their counter one by one.</summary>
public sealed class ResourceFlyController : Singleton<ResourceFlyController>
{
    private const string PoolName = "ResourceFly";
    private const float LeastRadius = 40;
    private const float ArrivalScale = 0.8f;
    private const float EffectSeconds = 1;

    public required ITemplate<ResourceFlyItem> itemPrefab;
    public required ITemplate takeEffectPrefab;
    public required Node resourceHolder;

    /// <summary>The most icons of one play.</summary>
    public int resourceAmount = 10;
    public float explodeRadius = 120;
    public float explodeDuration = 0.3f;
    public float flyToTargetDuration = 0.5f;
    public float delayBetweenEach = 0.06f;
    /// <summary>
    /// Counts from the start of the burst, so with 0.3 seconds of bursting the icons hang for the
    /// other 0.3. A value below explodeDuration would launch them while the burst still moves them.
    /// </summary>
    public float delayFlyToTarget = 0.6f;

    private static Pool Icons => Pool.Named(PoolName);

    /// <param name="startScreenPos">By default the middle of the screen.</param>
    public void Play(ItemInfo.ItemID itemId, Node targetUI, int amount, Vector2? startScreenPos = null)
    {
        var icon = RewardLook.IconOf(GameInformation.instance.GetItemInfo(itemId));
        var start = resourceHolder.Rect.FromScreen(startScreenPos ?? Screen.Size / 2);
        // An amount of 3 gives 3 icons, 250 gives 10, and zero or less gives none, though the
        // sound still plays. A negative resourceAmount would make Clamp throw.
        var items = Enumerable.Range(0, Math.Clamp(amount, 0, resourceAmount)).Select(_ => Burst(icon, start)).ToList();
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.collectReward);
        StartRoutine(FlyToTarget(items, resourceHolder.Rect.FromScreen(targetUI.Rect.ScreenArea.Center)));
    }

    protected override void OnRegistered() => Pool.Create(resourceHolder, PoolName);

    private Node Burst(Sprite? icon, Vector2 start)
    {
        var item = Icons.Spawn(itemPrefab);
        item.imgIcon.Sprite = icon;
        item.Node.LocalPosition = start;
        var spot = start + Rng.Cosmetic.Direction * Rng.Cosmetic.Range(LeastRadius, explodeRadius);
        item.Node.TweenLocalPosition(spot, explodeDuration).Eased(Ease.OutQuart);
        // Growing from zero also clears the 0.8 scale that an icon from the pool kept from its
        // last flight.
        item.Node.TweenScale(1, explodeDuration).From(Vector2.Zero).Eased(Ease.OutBack);
        return item;
    }

    private IEnumerator FlyToTarget(List<Node> items, Vector2 target)
    {
        yield return Wait.Seconds(delayFlyToTarget);
        foreach (var item in items)
        {
            item.TweenScale(ArrivalScale, flyToTargetDuration).Eased(Ease.InOutSine);
            item.TweenLocalPosition(target, flyToTargetDuration)
                .Eased(Ease.InOutSine)
                .OnComplete(() => OnFlyToTargetCompleted(item));
            // With ten icons the last one leaves after 0.6 + 9 × 0.06 = 1.14 seconds and arrives
            // at about 1.64.
            yield return Wait.Seconds(delayBetweenEach);
        }
    }

    private void OnFlyToTargetCompleted(Node item)
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.collectCoint);
        // Needs the icon's position, so it comes before the icon goes back to the pool.
        ParticleSystemManager.CreateEffect(takeEffectPrefab, item.Position, resourceHolder, EffectSeconds);
        Icons.Despawn(item);
    }
}

/// <summary>One flying icon.</summary>
public sealed class ResourceFlyItem : Component
{
    public required Image imgIcon;
}
