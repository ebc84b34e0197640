using System.Globalization;

namespace Vortelin.Game;

/// <summary>The cell of something picked up in battle. A tap says what it is.</summary>
public abstract class CollectedCellController : Component
{
    public abstract void OnClick();

    protected static string Count(int quantity) => StringUtils.FormatNumberCurrency(Math.Max(0, quantity));

    protected static void Explain(string name, string description) =>
        PopupManager.Instance.CreatePopupInfo(name, "", description);

    protected static void Explain(ItemInfo.ItemID itemId) =>
        PopupManager.Instance.CreatePopupInfo(new StackableItemData(itemId, 0));
}

/// <summary>The egg, which is pale when the nest had no room for it.</summary>
public sealed class EggCollectedController : CollectedCellController
{
    private const float LostAlpha = 0.5f;

    public required Image image;
    public required Node panelQuantityInfo;

    public void Set(bool isFull)
    {
        image.Alpha = isFull ? LostAlpha : 1;
        panelQuantityInfo.SetActive(isFull);
    }

    public override void OnClick() => Explain(Loc.Get("UI/Egg Collected"), Loc.Get("UI/Egg Collected Desc"));
}

/// <summary>The diamonds.</summary>
public sealed class GemCollectedController : CollectedCellController
{
    public required Label txtQuantity;

    public void Set(int quantity) => txtQuantity.Text = Count(quantity);

    public override void OnClick() => Explain(ItemInfo.ItemID.diamond);
}

/// <summary>The gold, with what perks and equipment added to it.</summary>
public sealed class GoldCollectedController : CollectedCellController
{
    public required Label txtQuantity;

    public void Set(int quantity, int bonus) =>
        txtQuantity.Text = bonus > 0 ? $"{Count(quantity)}\n<color=#48FF00FF>+{Count(bonus)}</color>" : Count(quantity);

    /// <summary>Counts from the number on show to another.</summary>
    public void SetWithAnim(int quantity, float animDuration, Action? callback)
    {
        var shown = int.TryParse(txtQuantity.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var n)
            ? n
            : 0;
        Tween
            .Count(shown, quantity, animDuration, value => txtQuantity.Text = Count(value))
            .For(this)
            .Eased(Ease.InOutSine)
            .OnComplete(callback);
    }

    public override void OnClick() => Explain(ItemInfo.ItemID.goldCollected);
}

/// <summary>The fireflies of a dungeon event.</summary>
public sealed class ItemEventCollectedController : CollectedCellController
{
    public required Label txtQuantity;

    public void Set(int quantity) => txtQuantity.Text = Count(quantity);

    public override void OnClick() => Explain(Loc.Get("UI/Firefly"), Loc.Get("UI/Firefly Desc"));
}

/// <summary>The tokens of the season's gifted road.</summary>
public sealed class ItemTokenCollectedController : CollectedCellController
{
    public required Image icon;
    public required Label txtQuantity;

    private ItemInfo? token;

    public void Set(ItemInfo.ItemID itemId, int quantity)
    {
        token = DOListItem.Instance.GetItemInfo(itemId);
        (icon.Sprite, txtQuantity.Text) = (RewardLook.IconOf(token), Count(quantity));
    }

    public override void OnClick()
    {
        if (token != null)
            Explain(token.id);
    }
}

/// <summary>The bonus chest. It opens only on the way out of the result, which a tap explains.</summary>
public sealed class AdditionalChestCollectedController : CollectedCellController
{
    public override void OnClick()
    {
        var isOffered = !DataManager.Instance.gamePlayAdditionalRewardData.dontShowNoticeAgainToday;
        Explain(Loc.Get("Result/ChestTitle"), Loc.Get(isOffered ? "Result/ChestHint" : "Result/ChestDeclined"));
    }
}
