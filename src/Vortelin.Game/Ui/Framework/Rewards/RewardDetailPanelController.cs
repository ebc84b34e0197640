/*
 * Fills a large reward popup and starts its reveal for items, pets, mounts, equipment, perks and
 * season points. The public show methods turn their reward into a picture, texts, stars and a
 * layout, and lead to one of the two ShowWithData overloads, which call SetData and then Reveal.
 * SetData puts title, frame and images back to their defaults, so the methods for pets, mounts and
 * mail make their own changes only after it has run. Frames links the layouts here to the frames
 * of the reward cell and is searched in both directions.
 */
using static Vortelin.Game.RewardCellController;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>Presents one received reward, large and shining. Each show routine ends when the popup has closed.</summary>
public sealed class RewardDetailPanelController : AnimatedRewardPopup
{
    /// <summary>The layout of the picture.</summary>
    public enum Type
    {
        Normal = 0,
        Soulstone = 1,
        PetFire = 2,
        PetWater = 3,
        PetWood = 4,
        Letter = 5,
        PetShardFire = 6,
        PetShardWater = 7,
        PetShardWood = 8,
    }

    /// <summary>
    /// The two enums can't be cast into each other: 5 is Letter here but PetShardFire in IconType.
    /// Letter and FortuneToken have no pair; Array.Find then returns the default pair of zeros,
    /// which means Normal and iconNormal.
    /// </summary>
    private static readonly (Type Layout, IconType Frame)[] Frames =
    [
        (Type.Normal, IconType.iconNormal),
        (Type.Soulstone, IconType.Soulstone),
        (Type.PetFire, IconType.PetFire),
        (Type.PetWater, IconType.PetWater),
        (Type.PetWood, IconType.PetWood),
        (Type.PetShardFire, IconType.PetShardFire),
        (Type.PetShardWater, IconType.PetShardWater),
        (Type.PetShardWood, IconType.PetShardWood),
    ];

    private const float PictureSize = 250;
    private const float PetPictureSize = 360;

    public required Label txtTitle;

    /// <summary>Holds the frame and what is in it.</summary>
    public required UiRect picture;
    public required Image imgBG;
    public required Image imgBorder;
    public required Image imgItemIcon;
    public required Image imgItemLargeIcon;
    public required Image imgLetter;

    /// <summary>A pet that steps out of its frame, or a mount, which has none.</summary>
    public required Image imgCreature;
    public required Label txtReward;
    public required Label txtDescription;
    public required Label txtRewardQuantity;
    public required IReadOnlyList<Node> stars;
    public required Node effect4Stars;
    public required Node effect5Stars;
    public required Node panelRemoveAds;
    public required Button btnShowAll;
    public required Sprite? seasonPointImage;
    public required Sprite? _sprEggEquipment2;

    /// <summary>
    /// Set on each showing of a stackable item, also to null, so that an action from an earlier
    /// item doesn't stay behind.
    /// </summary>
    private Action? OnClickRemoveAds;

    /// <summary>
    /// For rewards that bring their own sprite: pets, mounts, perks and season points. It reveals
    /// them without the check for a rare reward in a series.
    /// </summary>
    public IEnumerator ShowWithData(
        Sprite? icon,
        string name,
        string description,
        int quantity,
        int numberOfStar,
        Type type,
        Action? _onClose
    )
    {
        SetData(icon, name, description, quantity, numberOfStar, type);
        return Reveal(_onClose);
    }

    /// <summary>
    /// For rewards with an item info, which supplies the picture. It also passes on whether the
    /// star count is rare among rewardsCount rewards, which the overload for sprites doesn't do.
    /// </summary>
    public IEnumerator ShowWithData(
        ItemInfo? _itemInfo,
        string name,
        string description,
        int quantity,
        int numberOfStar,
        Type type,
        Action? _onClose,
        int rewardsCount = 1,
        bool isCheckRemoveAds = false
    )
    {
        SetData(RewardLook.IconOf(_itemInfo), name, description, quantity, numberOfStar, type, isCheckRemoveAds);
        _numberOfStar = numberOfStar;
        return Reveal(_onClose, IsRareInSeries(numberOfStar, rewardsCount), _sprEggEquipment2);
    }

    public IEnumerator ShowWithPetData(PetDetail pet, Action? _onClose)
    {
        var model = pet.GetCurrentModelInfo();
        // SetData has finished when this call returns, so the title and the creature set below
        // aren't overwritten.
        var reveal = ShowWithData(
            model.icon,
            pet.myInfo.petName,
            pet.myInfo.kind,
            quantity: 0,
            pet.levelEvolution,
            LayoutOf(RewardLook.IconTypeOf(pet.element)),
            _onClose
        );
        txtTitle.Key = RewardLook.TitleOf(pet);
        ShowCreature(model.modelSprite);
        return reveal;
    }

    public IEnumerator ShowWithMountData(IMountInfo mount, string titleKey, string description, Action? _onClose)
    {
        // Uses the mount's first model and basic star count, as there is no owned mount to read
        // them from. The layout follows from the element, as it does for a pet.
        var reveal = ShowWithData(
            mount.GetFirstModelInfo().icon,
            mount.mountName,
            description,
            quantity: 0,
            mount.basicLevelEvolution,
            LayoutOf(RewardLook.IconTypeOf(mount.element)),
            _onClose
        );
        txtTitle.Key = titleKey;
        ShowCreature(mount.GetFirstModelInfo().modelSprite);
        // The layout for an element switches the frame on, so it has to be switched off after
        // ShowWithData.
        imgBG.Enabled = imgBorder.Enabled = false;
        return reveal;
    }

    /// <summary>
    /// Goes through the overload for item infos, because the rare check needs rewardsCount. The
    /// rarity's translated name is put into the description, and a quantity of 0 keeps the number
    /// hidden.
    /// </summary>
    public IEnumerator ShowWithEquipmentData(EquipmentItemData equipment, Action? _onClose, int rewardsCount) =>
        ShowWithData(
            equipment.myInfo,
            equipment.myInfo.myName,
            Loc.Format("Item/RewardPopUp_Equipment Item", Loc.Get($"Rarity/{equipment.rarity}")),
            quantity: 0,
            RewardLook.StarsOf(equipment),
            Type.Normal,
            _onClose,
            rewardsCount
        );

    public IEnumerator ShowWithPerkData(ItemID perkType, Action? _onClose)
    {
        // An ID that is no perk is shown with the picture of EggHatchPerk; the name is the same
        // for every perk. If the lookup finds nothing, the picture is null.
        var perk = GameInformation.instance.GetItemInfo(
            ItemInfo.IsItemAPerk(perkType) ? perkType : ItemID.EggHatchPerk
        );
        return ShowWithData(perk?.icon, Loc.Get("Item/Season Perk"), "", 0, 0, Type.Normal, _onClose);
    }

    public IEnumerator ShowWithSeasonPointData(int quantity, Action? _onClose) =>
        ShowWithData(seasonPointImage, Loc.Get("Item/SeasonPoint"), "", quantity, 0, Type.Normal, _onClose);

    /// <summary>
    /// The null stands for the remove-ads action, and the false keeps that panel hidden.
    /// </summary>
    public IEnumerator ShowWithStackableItemData(
        StackableItemData item,
        Action? _onClose,
        string? overrideDescription
    ) => ShowWithStackableItemAndCheckRemoveAds(item, _onClose, null, overrideDescription, isCheckRemoveAds: false);

    /// <summary>Announces an item that waits in the mail box.</summary>
    public IEnumerator ShowWithMailedItem(StackableItemData item, Action? _onClose)
    {
        var reveal = ShowWithStackableItemData(item, _onClose, overrideDescription: null);
        // Must follow the call above, in which SetData writes the usual title.
        txtTitle.Key = "Reward/InMail";
        return reveal;
    }

    public IEnumerator ShowWithStackableItemAndCheckRemoveAds(
        StackableItemData item,
        Action? _onClose,
        Action? onClickRemoveAds,
        string? overrideDescription,
        bool isCheckRemoveAds
    )
    {
        // Stored before the popup is filled, so the action is in place by the time the panel with
        // its button can appear.
        OnClickRemoveAds = onClickRemoveAds;
        var info = item.FindInfo();
        var type = LayoutOf(info);
        // A text from the caller wins even when it is empty, since only null falls through. After
        // that soulstones get a line of their own and other items none.
        var description =
            overrideDescription ?? (type == Type.Soulstone ? Loc.Get("Item/RewardPopUp_Brivel Soulstone") : "");
        return ShowWithData(
            info,
            RewardLook.NameOf(info),
            description,
            item.quantity,
            0,
            type,
            _onClose,
            1,
            isCheckRemoveAds
        );
    }

    public void SetData(
        Sprite? icon,
        string name,
        string description,
        int quantity,
        int numberOfStar,
        Type type,
        bool isCheckRemoveAds = false
    )
    {
        // Shards don't count as pets here: they keep the picture size of 250, and only whole pets
        // get 360.
        var isPet = type is Type.PetFire or Type.PetWater or Type.PetWood;
        txtTitle.Key = "Reward/Title";
        picture.Size = new Vector2(isPet ? PetPictureSize : PictureSize);
        stars.ShowFirst(numberOfStar);
        effect4Stars.SetActive(numberOfStar == 4);
        effect5Stars.SetActive(numberOfStar == 5);

        // A letter has no pair in Frames and so gets the normal frame.
        imgBorder.Sprite = RewardLook.FrameOf(Array.Find(Frames, pair => pair.Layout == type).Frame);
        // Also brings the frame back after a mount, which switched it off.
        imgBG.Enabled = imgBorder.Enabled = type != Type.Soulstone;
        // Undoes ShowCreature from an earlier pet or mount; the large icon that it hid is set
        // again below.
        imgCreature.Node.SetActive(false);
        // All three images get the picture, but the conditions below let exactly one of them show:
        // the normal icon, the letter or, for every other layout, the large icon.
        imgItemIcon.Sprite = imgItemLargeIcon.Sprite = imgLetter.Sprite = icon;
        imgItemIcon.Node.SetActive(type == Type.Normal);
        imgLetter.Node.SetActive(type == Type.Letter);
        imgItemLargeIcon.Node.SetActive(type is not (Type.Normal or Type.Letter));

        // Below 1 the number is left out, which is why pets, mounts and equipment pass 0. A letter
        // shows none whatever its quantity.
        txtRewardQuantity.Text = type == Type.Letter || quantity < 1 ? "" : StringUtils.FormatNumberCurrency(quantity);
        txtReward.Text = name;
        txtDescription.Text = description;
        panelRemoveAds.SetActive(isCheckRemoveAds);
        // Checked once per filling, so ShowAll has to be set before the popup is filled for the
        // button to appear.
        btnShowAll.Node.SetActive(PopupManager.Instance.ShowAll != null);
    }

    /// <summary>
    /// Call it after SetData, which hides the creature. Only the large icon needs hiding, because
    /// the layouts for pets and mounts by element use that one.
    /// </summary>
    private void ShowCreature(Sprite? creature)
    {
        imgCreature.Sprite = creature;
        imgCreature.Node.SetActive(true);
        imgItemLargeIcon.Node.SetActive(false);
    }

    /// <summary>Leaves for the offer, which takes over from the caller's closing callback.</summary>
    public void OnButtonRemoveAdsClicked() =>
        RunThen(Take(ref OnClickRemoveAds), () => PopupManager.Instance.RemovePopupActive(this));

    public void OnButtonShowAllClicked()
    {
        // Runs before the popup starts to close. The button is shown only when there was an action
        // at filling time, and the null check covers one that has gone since.
        PopupManager.Instance.ShowAll?.Invoke();
        CloseOnPress();
    }

    /// <summary>
    /// A frame that isn't in the table, such as FortuneToken, gives Normal.
    /// </summary>
    private static Type LayoutOf(IconType frame) => Array.Find(Frames, pair => pair.Frame == frame).Layout;

    /// <summary>
    /// Letters are recognised by their item type, as no frame stands for them. An item without info
    /// gets the normal layout, so it can still be shown.
    /// </summary>
    private static Type LayoutOf(ItemInfo? item) =>
        item switch
        {
            null => Type.Normal,
            { ItemType: ItemType.Letter } => Type.Letter,
            _ => LayoutOf(RewardLook.IconTypeOf(item)),
        };
}
