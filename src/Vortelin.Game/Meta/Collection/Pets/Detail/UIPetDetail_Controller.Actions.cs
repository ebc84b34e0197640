/*
 * Carries out what the buttons of the pet screen ask for, acting on petDetail. Most actions pass a
 * callback to the pet data or the web service, and the screen changes only when it is called.
 * Equipping, removing and selling end by closing the screen, while locking and summoning keep it
 * open and refresh it. Summoning also replaces petDetail with the pet from the reply.
 */
namespace Vortelin.Game;

// Taking the pet along or leaving it at home, selling, locking and summoning it.
public sealed partial class UIPetDetail_Controller
{
    /// <summary>
    /// Slot choices for OnClickButtonUsePet. AnySlot leaves the side to SetEquipPetSlot, and an
    /// index other than these three does nothing.
    /// </summary>
    public const int AnySlot = 0;
    public const int LeftSlot = -1;
    public const int RightSlot = 1;

    private static PlayerData Player => DataManager.Instance.playerData;

    public void OnClickButtonUsePet(int index)
    {
        if (Pets.IsInBattleSlot(petDetail))
            return;
        var onEquipped = Welcome(OnClickButtonClose);
        if (index == AnySlot)
            Pets.SetEquipPetSlot(petDetail, onEquipped);
        else if (index == LeftSlot)
            Pets.SetPetOnLeftSlot(petDetail, onEquipped);
        else if (index == RightSlot)
            Pets.SetPetOnRightSlot(petDetail, onEquipped);
    }

    /// <summary>Places the pet without asking the service. No button does this at present.</summary>
    public void OnClickButtonUsePetFake(int index)
    {
        if (index == LeftSlot)
            Pets.SetPetOnLeftSlot(petDetail, isFakeService: true);
        else if (index == RightSlot)
            Pets.SetPetOnRightSlot(petDetail, isFakeService: true);
        else
            return;
        OnClickButtonClose();
    }

    /// <summary>
    /// A pet in neither slot changes nothing, and the screen stays open.
    /// </summary>
    public void OnClickButtonRemove()
    {
        if (petDetail == Pets.currentPetOnLeftDetail)
            Pets.SetUnEquipPetOnLeft(OnClickButtonClose);
        else if (petDetail == Pets.currentPetOnRightDetail)
            Pets.SetUnEquipPetOnRight(OnClickButtonClose);
    }

    /// <summary>Selling is the dialog's answer "yes", so that the back key, which cancels, never sells.</summary>
    public void OnClickButtonSell() =>
        PopupManager.Instance.CreatePopupDialog(
            Constant.kWarning,
            Loc.Format("MountPetDetail/SellPet", petDetail.GetSalePrice()),
            Loc.Get("UI/Sell"),
            Constant.kCancel,
            () => Pets.Sell(petDetail, OnSold),
            null
        );

    public void OnClickButtonLock() =>
        petDetail.SetLockStatus(() =>
        {
            // The lock state is read inside the callback, after the change, so the toast names the
            // new state.
            PopupManager.Toast(petDetail.isLocked ? "MountPetDetail/PetLocked" : "MountPetDetail/PetUnlocked");
            StartRefresh();
        });

    public void OnClickButtonSummon()
    {
        var kind = petDetail.myInfo;
        // With 500 gold and a price of 800 the player is prompted to buy gold and no request is
        // sent. Shards are not compared here; RefreshSummon disables the button when there are too
        // few.
        if (Player.gold < kind.summonPrice)
            ApplicationManager.instance.PromptForBuyGold(kind.summonPrice);
        else
            WebserviceHelper.Instance.SummonPet(
                kind.petType,
                ServiceReply.BehindOverlay<WSSummonPet>(OnSummoned, ServiceReply.ShowError)
            );
    }

    private void OnSold(SellPetResult result)
    {
        // After an unsuccessful sale the screen stays open on the same pet.
        if (result.status != SellPetResult.Status.Successful)
            return;
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.shopCoin);
        Hub.UpdateCashValue();
        OnClickButtonClose();
    }

    private void OnSummoned(WSSummonPet reply)
    {
        var kind = petDetail.myInfo;
        // Without a pet in the reply, or a shard record to charge, nothing is deducted or added.
        if (reply.pet == null || Pets.ShardsOf(kind.petType) is not { } shards)
            return;
        // Gold and shards are taken from the local data only now that the reply has brought a pet,
        // so a failed request costs nothing here.
        Player.gold -= kind.summonPrice;
        shards.quantity -= kind.shardRequired;
        // From here on the screen's actions apply to the owned pet and no longer to the entry that
        // stood for its kind.
        petDetail = new PetDetail(reply.pet, isNew: true);
        Pets.AddNewPet(petDetail);
        ApplicationManager.instance.LogEvent(
            "pet_summon_shard",
            new() { ["pet_type"] = petDetail.petType, ["player_lv"] = Player.level }
        );
        StartRoutine(ScreenOverlayCanvasManager.During(SummonEffect()));
    }

    private IEnumerator SummonEffect()
    {
        var view = mainController.viewObject;
        // The refresh waits for the effect to finish, so the silhouette, the summon button and the
        // old gold amount are not replaced while it plays.
        yield return GrowthEffects.Transform(view.imageAvatar, view.particleEvolution);
        StartRefresh();
        Hub.UpdateCashValue();
    }
}
