namespace Vortelin.Game;

/// <summary>A cell of the equipment upgrade, which flips over whenever the choice changes.</summary>
public abstract class SacrificeCell : MountScreenPart
{
    /// <summary>Also the time from one cell's unfolding to its neighbour's.</summary>
    public const float FlipSeconds = 0.1f;

    public required EquipmentCell viewObject;

    public EquipmentItemData? equipmentDetail { get; private set; }

    /// <param name="delay">The wait before it unfolds; null shows it at once.</param>
    public void StartShow(EquipmentItemData? piece, float? delay)
    {
        viewObject.Show(equipmentDetail = piece);
        Tween.KillAll(this);
        Node.Scale = Vector2.One;
        if (delay is { } seconds)
            Node.TweenScaleX(1, FlipSeconds).From(0).Delayed(seconds).For(this);
    }

    public void StartChange(EquipmentItemData? piece)
    {
        equipmentDetail = piece;
        // Or a double tap would pick a piece that the player hasn't seen yet.
        viewObject.canvasGroup.BlocksPointer = false;
        Tween.KillAll(this);
        Tween
            .Sequence(this)
            .Then(Node.TweenScale(Vector2.UnitX, FlipSeconds))
            .Then(() => viewObject.Show(piece))
            .Then(Node.TweenScale(1, FlipSeconds));
    }

    public void OnClickButton()
    {
        if (equipmentDetail is { } piece && Host.mountDetailEquipmentUpgrade is { } screen)
            Move(piece, screen);
    }

    protected abstract void Move(EquipmentItemData piece, UIMountDetailEquipmentUpgrade_Controller screen);
}

/// <summary>A piece that can be picked as a sacrifice.</summary>
public sealed class UIMountDetailEquipmentUpgradeScrollviewRowItem_Controller : SacrificeCell
{
    protected override void Move(EquipmentItemData piece, UIMountDetailEquipmentUpgrade_Controller screen) =>
        screen.StartAddEquipment(piece);
}

/// <summary>A piece that has been picked, and can be put back.</summary>
public sealed class UIMountDetailEquipmentUpgradeSelectedListItem_Controller : SacrificeCell
{
    protected override void Move(EquipmentItemData piece, UIMountDetailEquipmentUpgrade_Controller screen) =>
        screen.StartRemoveEquipment(piece);
}
