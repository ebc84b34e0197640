/*
 * Shows the weapon, amulet and ring of the mount on screen and fades the three in or out together.
 * StartChange hands each slot its piece from the mount, and the slot decides whether to redraw in
 * place or to fade over to another piece. Call it whenever the mount or what it wears has changed,
 * as the slots don't look for themselves.
 */
namespace Vortelin.Game;

/// <summary>The three pieces that the shown mount wears.</summary>
public sealed class UIMountDetailEquipmentUsingList_Controller : MountScreenPart
{
    public required UIMountDetailEquipmentUsingListItem_Controller weapon;
    public required UIMountDetailEquipmentUsingListItem_Controller amulet;
    public required UIMountDetailEquipmentUsingListItem_Controller ring;
    public required CanvasGroup canvasGroup;

    public void StartShow()
    {
        StartChange();
        Fade(isShown: true);
    }

    public void StartHide() => Fade(isShown: false);

    public void StartChange()
    {
        weapon.StartChange(Mount.weaponData);
        amulet.StartChange(Mount.clothesData);
        ring.StartChange(Mount.jewelryData);
    }

    private void Fade(bool isShown)
    {
        // Alpha alone would leave the unseen slots clickable, so pointers are let through as soon
        // as hiding starts.
        canvasGroup.BlocksPointer = isShown;
        canvasGroup.TweenAlpha(isShown ? 1 : 0, MoveSeconds);
    }
}

/// <summary>A slot of the mount: the piece in it, or a faint picture of what belongs there.</summary>
public sealed class UIMountDetailEquipmentUsingListItem_Controller : MountScreenPart
{
    private const float FadeSeconds = 0.1f;

    public required EquipmentCell viewObject;
    public required Image imageType;
    public required CanvasGroup canvasGroupContent;

    public EquipmentItemData? equipmentData { get; private set; }

    public void StartChange(EquipmentItemData? piece)
    {
        // The same piece may have new values, so it is redrawn without a fade. An empty slot that
        // stays empty also takes this path, and so gets its picture on the first call.
        var isSame = piece == equipmentData;
        // Set before the fade, so a click during it already reports the new piece.
        equipmentData = piece;
        if (isSame)
            StartRefresh();
        else
            Restart(Change());
    }

    public void StartRefresh()
    {
        viewObject.Show(equipmentData);
        // An empty slot must take clicks too, since OnClick then passes null to the host.
        viewObject.canvasGroup.BlocksPointer = true;
        imageType.Node.SetActive(equipmentData == null);
    }

    public void OnClick() => Host.OnClickEquipment(equipmentData);

    private IEnumerator Change()
    {
        yield return canvasGroupContent.TweenAlpha(0, FadeSeconds).WaitForEnd();
        // The content is swapped while its alpha is 0, so the change itself isn't seen.
        StartRefresh();
        yield return Wait.Seconds(FadeSeconds);
        yield return canvasGroupContent.TweenAlpha(1, FadeSeconds).WaitForEnd();
    }
}
