/*
 * Marks a tab as chosen by switching its background and title line together;
 * SpecialOfferListController sets this for each tab whenever it refreshes.
 */
namespace Vortelin.Game;

/// <summary>A tab of the special offers.</summary>
public sealed class ButtonOffer : Component
{
    public required Image _imageBG;
    public required Node _imageDecorTitleLine;

    public void SetEnable() => SetChosen(true);

    public void SetDisable() => SetChosen(false);

    private void SetChosen(bool isChosen)
    {
        _imageBG.Enabled = isChosen;
        _imageDecorTitleLine.SetActive(isChosen);
    }
}
