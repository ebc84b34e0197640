/*
 * Shows one partner as a row of the list and passes taps on to that list. Init stores the list and
 * the partner, so it must run before a tap can count. OnSelected then hands the row to
 * PanelListPartnerController.Toggle, which owns the selection and switches imgSelected.
 */
namespace Vortelin.Game;

/// <summary>One partner on offer: the player's name, and their mount with its level and stars.</summary>
public sealed class PanelPartnerInfoController : Component
{
    public required Button myButton;
    public required Label txtName;
    public required Label txtLevel;
    public required Image imgAvatarBrivel;
    public required Image imgBoderAvatarBrivel;
    public required Node imgSelected;

    /// <summary>Covers a partner who can't be called today.</summary>
    public required Node shadow;
    public required IReadOnlyList<Node> stars;
    public Sprite? imgBoderStyleFire;
    public Sprite? imgBoderStyleWood;
    public Sprite? imgBoderStyleWater;

    private PanelListPartnerController? listManager;

    public PartnerInfo? partnerInfo { get; private set; }

    public void Init(PanelListPartnerController listManager, PartnerInfo partnerInfo)
    {
        (this.listManager, this.partnerInfo) = (listManager, partnerInfo);
        // The name is a player's own text, so it is escaped to keep it from being read as markup.
        // A null name gives an empty label.
        txtName.Text = TextMarkup.Escape(partnerInfo.myName ?? "");
        imgSelected.SetActive(false);
        myButton.Interactable = partnerInfo.canUseInGame;
        shadow.SetActive(!partnerInfo.canUseInGame);
        // Without mount details, the level, pictures and stars stay as they were.
        if (partnerInfo.mountDetail is { } mount)
            ShowMount(mount);
    }

    public void OnSelected()
    {
        // The pattern also fails on null, so a tap before Init does nothing. A partner who can't
        // be used is refused here as well as by the disabled button.
        if (partnerInfo is { canUseInGame: true })
            listManager?.Toggle(this);
    }

    private void ShowMount(MountDetail mount)
    {
        // At least two digits are shown: 7 becomes 07, and 105 stays 105.
        txtLevel.Text = $"{mount.level:00}";
        imgAvatarBrivel.Sprite = mount.GetCurrentModelInfo().icon;
        // The fire border also serves any element other than wood and water.
        imgBoderAvatarBrivel.Sprite = mount.myInfo.element switch
        {
            ICharacterController.Element.wood => imgBoderStyleWood,
            ICharacterController.Element.water => imgBoderStyleWater,
            _ => imgBoderStyleFire,
        };
        stars.ShowFirst(mount.levelEvolution);
    }
}
