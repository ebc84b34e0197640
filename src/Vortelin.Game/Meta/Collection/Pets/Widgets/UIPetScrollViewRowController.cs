/*
 * Spreads one row's entries over its cells and swaps the first cell for the expand button when
 * asked. StartShow does all that StartChange does and then adds the fade, so the two differ only
 * in motion.
 */
namespace Vortelin.Game;

/// <summary>A row of the pet grid. The button for more room takes the place of its first cell.</summary>
public sealed class UIPetScrollViewRowController : Component
{
    public required IReadOnlyList<UIPetScrollViewItemController> listItemController;
    public required UIPetExpandButtonController expandButtonController;

    public void Bind(Action<PetDetail?>? callbackOnClickPet, Action? callbackOnClickExpand)
    {
        expandButtonController.callbackOnClickExpand = callbackOnClickExpand;
        foreach (var cell in listItemController)
            cell.callbackOnClickPet = callbackOnClickPet;
    }

    /// <summary>Fades the cells in from left to right.</summary>
    public void StartShow(IReadOnlyList<PetDetail?> list, bool isShowExpandButton)
    {
        StartChange(list, isShowExpandButton);
        // The fades must follow StartChange, which kills each cell's tweens and sets its alpha to
        // 1.
        expandButtonController.StartShow();
        foreach (var (column, cell) in listItemController.Index())
            CellGrid.FadeIn(cell.canvasGroup, column);
    }

    public void StartChange(IReadOnlyList<PetDetail?> list, bool isShowExpandButton)
    {
        listItemController[0].Node.SetActive(!isShowExpandButton);
        expandButtonController.Node.SetActive(isShowExpandButton);
        if (isShowExpandButton)
            expandButtonController.StartRefresh();
        // The list needs an entry for each cell, even for the first one while the button hides it.
        for (var i = 0; i < listItemController.Count; i++)
            listItemController[i].StartChange(list[i]);
    }
}
