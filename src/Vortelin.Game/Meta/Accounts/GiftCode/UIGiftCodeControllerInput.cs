namespace Vortelin.Game;

/// <summary>The row of boxes that together hold a gift code.</summary>
public sealed class UIGiftCodeControllerInput : Component
{
    public List<UIGiftCodeControllerInputItem> listInputItem = [];

    public string GetCode() => string.Concat(listInputItem.Select(item => item.inputCode.Text));

    /// <summary>Empties the boxes and puts the caret into the first.</summary>
    public void ClearInput()
    {
        foreach (var item in listInputItem)
            item.ClearText();
        listInputItem.FirstOrDefault()?.inputCode.Focus();
    }

    /// <summary>Takes the boxes from the children, and lets typing run on from each full box into the next, and erasing back.</summary>
    public void AssignItems()
    {
        listInputItem =
        [
            .. Node
                .Children.Select(child => child.Get<UIGiftCodeControllerInputItem>())
                .OfType<UIGiftCodeControllerInputItem>(),
        ];
        foreach (var (item, following) in listInputItem.Zip(listInputItem.Skip(1)))
            (item.next, following.previous) = (following, item);
    }
}
