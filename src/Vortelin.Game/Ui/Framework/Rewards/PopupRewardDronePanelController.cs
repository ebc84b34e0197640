/*
 * Fills a reward popup with a pet's picture, element, name, kind and stars, then sizes and colours
 * the light behind it by the number of stars. ShowWithPetData is the way in: it stores the star
 * count in _numberOfStar, which ShowLight reads, and hands back the routine from Reveal. OnCreate
 * has to keep the light's own colour before that, because ShowLight overwrites it.
 */
using Element = Vortelin.Game.ICharacterController.Element;

namespace Vortelin.Game;

/// <summary>Presents a new pet, before a light that grows with its stars.</summary>
public sealed class PopupRewardDronePanelController : AnimatedRewardPopup
{
    private static readonly Color FourStarLight = Color.FromBytes(255, 235, 4);

    public required Label txtTitle;
    public required Image _imgItemIcon;
    public required Label _txtReward;
    public required Label _txtDescription;
    public required IReadOnlyList<Node> _listStars;
    public required Image _imgElement;
    public required Sprite? _sprElementFire;
    public required Sprite? _sprElementWater;
    public required Sprite? _sprElementWood;
    public required Image _lightBack;

    /// <summary>
    /// Without this copy, a five-star pet shown after a four-star one would keep the yellow light.
    /// </summary>
    private Color _cacheColorLightBack;

    public IEnumerator ShowWithPetData(PetDetail pet, Action? onCloseCallback, int rewardsCount)
    {
        _numberOfStar = pet.levelEvolution;
        SetData(pet.GetCurrentModelInfo().modelSprite, pet.element, pet.myInfo.petName, pet.myInfo.kind, _numberOfStar);
        txtTitle.Key = RewardLook.TitleOf(pet);
        ShowLight();
        return Reveal(onCloseCallback, IsRareInSeries(_numberOfStar, rewardsCount));
    }

    public void SetData(Sprite? icon, Element element, string name, string description, int numberOfStar)
    {
        _listStars.ShowFirst(numberOfStar);
        _imgItemIcon.Sprite = icon;
        // Any element other than water and wood gets the fire picture.
        _imgElement.Sprite = element switch
        {
            Element.water => _sprElementWater,
            Element.wood => _sprElementWood,
            _ => _sprElementFire,
        };
        _txtReward.Text = name;
        _txtDescription.Text = description;
    }

    protected override void OnCreate() => _cacheColorLightBack = _lightBack.Color;

    private void ShowLight()
    {
        // Four stars give a yellow light at 2.5 times the size and five give 4 times in its own
        // colour; any other count gives 1, which hides the light below.
        var (scale, color) = _numberOfStar switch
        {
            4 => (2.5f, FourStarLight),
            5 => (4f, _cacheColorLightBack),
            _ => (1f, _cacheColorLightBack),
        };
        _lightBack.Node.SetActive(scale > 1);
        _lightBack.Node.Scale = new Vector2(scale);
        _lightBack.Color = color;
    }
}
