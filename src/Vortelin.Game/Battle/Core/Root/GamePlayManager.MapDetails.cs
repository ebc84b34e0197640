namespace Vortelin.Game;

// A story map's details over the field. Players read them on the world map, so only the developer panel asks here.
public partial class GamePlayManager
{
    private UIMapDetails_Controller? mapDetails;

    public Routine StartShowMapDetails(int showMapIndex) => StartRoutine(ShowMapDetails(showMapIndex));

    public void HideMapDetails() => mapDetails.OrNull()?.OnClickButtonClose();

    private IEnumerator ShowMapDetails(int showMapIndex)
    {
        if (mapDetails == null)
            mapDetails = hud.assetMapDetails.Create(myCanvas.Node);
        return mapDetails.PresentStoryMap(showMapIndex, HideMapDetails);
    }
}
