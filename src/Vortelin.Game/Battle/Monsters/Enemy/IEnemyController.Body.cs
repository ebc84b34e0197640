/*
 * Colours the enemy's renderers and sets their drawing order. The lasting tint is kept in
 * currentColor and currentflashAmount, while a hit flash writes only to the renderers, so
 * RefreshBodyColor can bring the tint back when DoActionHit ends. The subState field keeps one
 * flash from starting during another.
 */
namespace Vortelin.Game;

// The body's tint, hit flash and drawing order.
public abstract partial class IEnemyController
{
    protected const float TintStrength = 0.5f;
    private const float HitFlashSeconds = 0.05f;

    protected static readonly Color ColdTint = new(0, 0, 1);
    protected static readonly Color PoisonTint = new(0, 1, 0);
    protected static readonly Color BurnTint = new(1, 0, 0);

    public List<Renderer> myBodyPartRenderers = [];

    private int[] originalBodyPartsSortingLayerOrder = [];

    public Color currentColor { get; private set; } = Color.White;
    public float currentflashAmount { get; private set; }

    public virtual void SetUpEffectHitToBody()
    {
        // A hit during a flash neither restarts nor lengthens it.
        if (!isInstalled || !canBeDamaged || subState == SubState.hit)
            return;
        subState = SubState.hit;
        foreach (var part in myBodyPartRenderers)
            part.FlashAmount = TintStrength;
        StartRoutine(DoActionHit(HitFlashSeconds));
    }

    public void ChangeBodyColor(Color color, float flashAmount)
    {
        // Compares with the stored tint, not with what the renderers show, so a direct write to
        // them is undone by RefreshBodyColor and not by repeating the same tint here.
        if (color == currentColor && Maths.Approximately(flashAmount, currentflashAmount))
            return;
        (currentColor, currentflashAmount) = (color, flashAmount);
        RefreshBodyColor();
    }

    public void RefreshBodyColor()
    {
        foreach (var part in myBodyPartRenderers)
            (part.FlashColor, part.FlashAmount) = (currentColor, currentflashAmount);
    }

    public void ResetBodyColor()
    {
        (currentColor, currentflashAmount) = (Color.White, 0);
        RefreshBodyColor();
    }

    protected virtual IEnumerator DoActionHit(float time)
    {
        yield return Wait.Seconds(time);
        subState = SubState.none;
        RefreshBodyColor();
    }

    protected void SortBodyParts(int offset)
    {
        // Counts from the original orders, so offsets don't add up: a part at 3 goes to 13 with
        // offset 10, and back to 3 with offset 0. The renderer list must keep the order and at
        // least the length of that array.
        for (var i = 0; i < originalBodyPartsSortingLayerOrder.Length; i++)
            myBodyPartRenderers[i].SortingOrder = originalBodyPartsSortingLayerOrder[i] + offset;
    }

    /// <summary>When one status effect has ended, shows one of those that remain.</summary>
    protected void ShowRemainingTint(bool prefersPoison = false)
    {
        // Cold comes first. An enemy both poisoned and burned shows the burn, unless the caller
        // prefers poison.
        if (isFreeze || isSlow)
            ChangeBodyColor(ColdTint, TintStrength);
        else if (isPoisoned && (prefersPoison || !isBurned))
            ChangeBodyColor(PoisonTint, TintStrength);
        else if (isBurned)
            ChangeBodyColor(BurnTint, TintStrength);
        else
            ResetBodyColor();
    }
}
