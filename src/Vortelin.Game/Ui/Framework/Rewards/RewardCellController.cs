/*
 * Draws one reward as a cell with picture, frame, stars and quantity, and remembers it so that a
 * tap can open the matching tooltip. The overload of SetData for WSRewardData picks the kind and
 * passes it on; the others store their reward, set rewardType and lead to Draw. Draw sets every
 * visual part anew, because cells are reused for rewards of other kinds. ShowPopupInfo later uses
 * rewardType to choose which stored reward to read.
 */
namespace Vortelin.Game;

/// <summary>The square that shows one reward everywhere in the game. A tap opens its tooltip.</summary>
public class RewardCellController : Component, IPressTarget
{
    public enum RewardType
    {
        Item = 0,
        Pet = 1,
        Equipment = 2,
        General = 3,
    }

    /// <summary>Chooses the frame, and whether the icon fills it.</summary>
    public enum IconType
    {
        iconNormal = 0,
        Soulstone = 1,
        PetFire = 2,
        PetWater = 3,
        PetWood = 4,
        PetShardFire = 5,
        PetShardWater = 6,
        PetShardWood = 7,
        FortuneToken = 8,
    }

    public required Image background;
    public required Image icon;
    /// <summary>
    /// Takes the place of icon for pets, shards and soulstones; Draw shows exactly one of the two.
    /// </summary>
    public required Image iconFull;

    /// <summary>What a pet or a shard leaves free below it for the cell's marks.</summary>
    public required float footHeight;
    public required Label txtQuantity;

    /// <summary>The marks of a reward for a video and for a VIP. They start hidden; the screen shows them.</summary>
    public required Image imgADS;
    public required Image imgVIP;
    public required Image imgBorder;
    public required IReadOnlyList<Node> stars;

    /// <summary>
    /// Tells which of the stored rewards is current. The properties of the other kinds may still
    /// hold what the cell showed before, so check this first.
    /// </summary>
    public RewardType rewardType { get; private set; }

    public StackableItemData? item { get; private set; }

    public PetDetail? petDetail { get; private set; }

    public EquipmentItemData? equipmentItemData { get; private set; }

    public string rewardName { get; private set; } = "";

    public string rewardDescription { get; private set; } = "";

    /// <summary>A mount leaves the cell as it is.</summary>
    public void SetData(
        WSRewardData rewardData,
        bool forceShowQuantity = false,
        bool forceHideBorderForSoulstone = false
    )
    {
        // The first kind that is present wins. If there is none, neither the picture nor
        // rewardType changes.
        if (rewardData.AsItem is { } stack)
            SetData(stack, forceShowQuantity, forceHideBorderForSoulstone);
        else if (rewardData.AsPet is { } pet)
            SetData(new PetDetail(pet, isNew: true), rewardData.petCount, forceShowQuantity);
        else if (rewardData.AsEquipment is { } piece)
            SetData(new EquipmentItemData(piece), rewardData.equipmentCount, forceShowQuantity);
    }

    public void SetData(
        StackableItemData item,
        bool forceShowQuantity = false,
        bool forceHideBorderForSoulstone = false
    )
    {
        (this.item, rewardType) = (item, RewardType.Item);
        // Without info there is nothing to draw, and ShowPopupInfo opens no tooltip for such an
        // item either.
        if (item.FindInfo() is { } info)
            Draw(
                info.icon,
                item.quantity,
                0,
                RewardLook.IconTypeOf(info),
                forceShowQuantity,
                forceHideBorderForSoulstone
            );
    }

    /// <summary>
    /// The default count of 0 leaves the quantity blank, which suits a single pet. The stars come
    /// from levelEvolution and the frame from the element in the pet's info.
    /// </summary>
    public void SetData(PetDetail pet, int petCount = 0, bool forceShowQuantity = false)
    {
        (petDetail, rewardType) = (pet, RewardType.Pet);
        if (GameInformation.instance.GetPetInfo(pet.petType) is { } info)
            Draw(
                pet.GetCurrentModelInfo().icon,
                petCount,
                pet.levelEvolution,
                RewardLook.IconTypeOf(info.element),
                forceShowQuantity
            );
    }

    /// <summary>
    /// The stars are worked out from the piece itself, while the picture comes from its info. As
    /// with pets, a count of 0 shows no number unless that is forced.
    /// </summary>
    public void SetData(EquipmentItemData equipment, int equipmentCount = 0, bool forceShowQuantity = false)
    {
        (equipmentItemData, rewardType) = (equipment, RewardType.Equipment);
        if (equipment.FindInfo() is { } info)
            Draw(info.icon, equipmentCount, RewardLook.StarsOf(equipment), IconType.iconNormal, forceShowQuantity);
    }

    /// <summary>Shows something that is no item, with a tooltip of the given name and description.</summary>
    public void SetData(
        Sprite? icon,
        string name,
        string description,
        int quantity,
        IconType iconType = IconType.iconNormal,
        bool forceShowQuantity = false,
        bool forceHideBorderForSoulstone = false
    ) => SetData(icon, name, description, quantity, 0, iconType, forceShowQuantity, forceHideBorderForSoulstone);

    public void SetData(
        Sprite? icon,
        string name,
        string description,
        int quantity,
        int numberOfStar,
        IconType iconType,
        bool forceShowQuantity = false,
        bool forceHideBorderForSoulstone = false
    )
    {
        (rewardName, rewardDescription, rewardType) = (name, description, RewardType.General);
        // This path needs no lookup, so it always draws, even with a null picture.
        Draw(icon, quantity, numberOfStar, iconType, forceShowQuantity, forceHideBorderForSoulstone);
    }

    /// <summary>
    /// Draw calls this for every reward, also with 0, so that a reused cell doesn't keep the stars
    /// of the last one. An override should call the base method to keep that.
    /// </summary>
    public virtual void SetStar(int numberOfStar) => stars.ShowFirst(numberOfStar);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!Loc.IsRightToLeft)
            ShowPopupInfo();
    }

    public void ShowPopupInfo()
    {
        var popups = PopupManager.Instance;
        switch (rewardType)
        {
            // A case whose data is missing matches nothing, and then no tooltip opens.
            case RewardType.Item when item?.FindInfo() != null:
                popups.CreatePopupInfo(item);
                break;
            case RewardType.Pet when petDetail != null:
                popups.CreatePopupInfo(petDetail);
                break;
            case RewardType.Equipment when equipmentItemData != null:
                popups.CreatePopupInfo(equipmentItemData);
                break;
            // The joined text is empty only when both parts are, so a name or a description alone
            // is enough.
            case RewardType.General when rewardName + rewardDescription != "":
                popups.CreatePopupInfo(rewardName, "", rewardDescription).ShowIcon(icon.Sprite);
                break;
        }
    }

    private void Draw(
        Sprite? picture,
        int quantity,
        int numberOfStar,
        IconType iconType,
        bool forceShowQuantity,
        bool hidesSoulstoneBorder = false
    )
    {
        SetStar(numberOfStar);
        // The season tree's own token picture goes first; without a tree or a sprite in it, the
        // caller's picture stays.
        if (iconType == IconType.FortuneToken)
            picture = RewardLook.SeasonTree?.TokenSprite ?? picture;

        // Normal icons and fortune tokens sit inside the frame; all other types fill it.
        var isFull = iconType is not (IconType.iconNormal or IconType.FortuneToken);
        // Both images get the picture, because ShowPopupInfo reads icon.Sprite even while iconFull
        // is the one on show.
        icon.Sprite = iconFull.Sprite = picture;
        icon.Node.SetActive(!isFull);
        iconFull.Node.SetActive(isFull);
        // Set on each drawing, since a cell that held a soulstone, which reaches the bottom edge,
        // may now hold a pet, which stops footHeight above it.
        iconFull.Node.Rect.Stretch(new Edges(Bottom: iconType == IconType.Soulstone ? 0 : footHeight));
        imgBorder.Sprite = RewardLook.FrameOf(iconType);
        // The flag matters for soulstones only: a pet drawn with it keeps its border and
        // background.
        imgBorder.Enabled = background.Enabled = !(iconType == IconType.Soulstone && hidesSoulstoneBorder);
        // A quantity of 5 is shown as it is formatted, while 0 leaves the label blank unless the
        // caller forces it.
        txtQuantity.Text = quantity > 0 || forceShowQuantity ? StringUtils.FormatNumberCurrency(quantity) : "";
    }
}
