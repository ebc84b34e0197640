/*
 * Credits gold to the battle tally, both as a total and as a count of pieces by size. It lives in
 * the gold container rather than the general item container.
 */
namespace Vortelin.Game;

/// <summary>A coin, or a larger piece of gold.</summary>
public sealed class ItemGoldController : ItemController
{
    public int goldBonus = 1;

    public int Worth => goldBonus * ratioValue;

    protected override string CollectSound => Sounds.collectCoint;

    public override void Install(Vector2 moveToFirstPoint = default)
    {
        // Set before the base call, which may start the item moving.
        myPhysic2DController.gravity = ItemManager.goldGravity;
        base.Install(moveToFirstPoint);
    }

    /// <summary>Gold flies by its toss alone, unless a pet aimed it.</summary>
    protected override Vector2? FirstPointFor(Vector2 wanted) => base.FirstPointFor(isFromPet30 ? wanted : default);

    protected override void JoinRegistry() => Battle.itemGoldContainer.AddItemGold(this);

    protected override void LeaveRegistry() => Battle.itemGoldContainer.RemoveGold(this);

    protected override void Apply(IMountController mount)
    {
        // Sorted by goldBonus, not Worth: a 10 piece with ratio 3 counts as one 10 piece but adds
        // 30 gold. Other sizes add only to the total.
        _ = goldBonus switch
        {
            1 => Tally.gold01Count++,
            10 => Tally.gold10Count++,
            20 => Tally.gold20Count++,
            30 => Tally.gold30Count++,
            50 => Tally.gold50Count++,
            _ => 0,
        };
        Tally.gold += Worth;
    }
}
