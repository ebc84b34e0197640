/*
 * Opens tooltips and the popups for reward lists, login and purchase validation. Each popup is
 * spawned from its template in the shared pool, given a closing callback built by Closer, and
 * passed to AddPopupActive, which lists it and puts it on top. Running that callback takes the
 * popup off the list again. The shorter tooltip overloads fill in the full one, while equipment
 * has a template of its own.
 */
namespace Vortelin.Game;

// Tooltips, and the popups of accounts and purchases.
public sealed partial class PopupManager
{
    public required ITemplate<PopupInfoController> popupInfoPrefab;
    public required ITemplate<PopupInfoEquipmentController> popupInfoEquipmentPrefab;
    public required ITemplate<PopupRewardInfoController> popupRewardInfoPrefab;
    public required ITemplate<PopupLoginController> popupLoginPrefab;
    public required ITemplate<PopupIAPValidate> popupIAPValidate;

    /// <summary>A tooltip; empty texts are left out.</summary>
    /// <param name="position">Insets of the area that the box is centred in: top, bottom, left, right.</param>
    public PopupInfoController CreatePopupInfo(
        string name,
        string nameDescription,
        string desciption = "",
        string youHaveValue = "",
        string note = "",
        Vector4 position = default,
        Vector2 size = default,
        PopupInfoController.Alignment alignment = PopupInfoController.Alignment.Left
    )
    {
        var box = Spawn(popupInfoPrefab);
        box.SetPosition(position);
        box.SetSize(size);
        box.SetAlignment(alignment);
        box.Init(name, nameDescription, desciption, youHaveValue, note, Closer(box));
        AddPopupActive(box);
        return box;
    }

    public PopupInfoController CreatePopupInfo(string description) => CreatePopupInfo("", "", description);

    public PopupInfoController CreatePopupInfo(PetDetail petDetail) =>
        CreatePopupInfo(petDetail.myInfo.petName, "", petDetail.myInfo.description)
            .ShowIcon(petDetail.GetCurrentModelInfo().icon);

    /// <summary>
    /// A perk gets the expiry text under its name and a centred layout; other items leave that line
    /// empty and align left.
    /// </summary>
    public PopupInfoController CreatePopupInfo(StackableItemData item, Vector4 position = default)
    {
        var isPerk = ItemInfo.IsItemAPerk(item.infoId);
        return CreatePopupInfo(
                RewardLook.NameOf(item.myInfo),
                isPerk ? Loc.Get("UI/BattlePassPerkExpirePopUp") : "",
                item.myInfo.description,
                ItemTooltip.OwnedAmountOf(item.infoId),
                ItemTooltip.NoteOf(item.infoId),
                position,
                alignment: isPerk ? PopupInfoController.Alignment.Center : PopupInfoController.Alignment.Left
            )
            .ShowIcon(RewardLook.IconOf(item.myInfo));
    }

    public void CreatePopupInfo(EquipmentItemData equipmentItemData)
    {
        // Nothing opens in a right-to-left language, and the method returns no box that a caller
        // could rely on.
        if (Loc.IsRightToLeft)
            return;

        var box = Spawn(popupInfoEquipmentPrefab);
        box.Init(equipmentItemData, Closer(box));
        AddPopupActive(box);
    }

    /// <summary>Lists rewards without giving them. Nothing opens for an empty list.</summary>
    public void CreatePopupRewardInfo(List<WSRewardData>? data, Action? _onClose = null)
    {
        if (data is null or [])
            return;

        var popup = Spawn(popupRewardInfoPrefab);
        // The caller's callback runs first here, while the popup is still in the list;
        // Closer(popup, _onClose) would remove the popup before calling it. With a null callback,
        // the sum is just the closer.
        popup.Init(data, _onClose + Closer(popup));
        popup.Show();
        AddPopupActive(popup);
    }

    public void CreatePopupLogin(Action? _onLoginSuccess)
    {
        var popup = Spawn(popupLoginPrefab);
        // Success and closing are separate callbacks, so closing alone doesn't report a login.
        popup.Init(_onLoginSuccess, Closer(popup));
        AddPopupActive(popup);
    }

    public void CreatePopupValidateIAP()
    {
        var popup = Spawn(popupIAPValidate);
        // No Init call hands over the closer here, so it must be set on the popup directly.
        popup.onClose = Closer(popup);
        AddPopupActive(popup);
    }
}
