/*
 * Each button adds one more layer, canvas or room list, and nothing here removes them short of
 * leaving for the login scene. Canvases and lists share one sorting counter, while layers are put
 * under layerContainer without a number.
 */
namespace Vortelin.Game;

/// <summary>Piles up layers, canvases and long lists, to see what they cost.</summary>
public sealed class TestMultipleCanvasScrollRect : Component
{
    public required Node layerContainer;
    public required ITemplate emptyLayerTemplate;
    public required ITemplate<Canvas> emptyCanvasTemplate;
    public required ITemplate<ChatChangeRoomController> roomListTemplate;

    /// <summary>
    /// Read and then raised by one, so successive canvases and lists get 0, 1, 2 and so on,
    /// whichever button made them.
    /// </summary>
    private int currentSortingLayer;

    public void OnButtonEmptyLayerClick()
    {
        GameLoop.TargetFrameRate = ApplicationManager.HighFrameRate;
        emptyLayerTemplate.CreateNode(layerContainer);
    }

    public void OnButtonEmptyCanvasClick() => emptyCanvasTemplate.Create().SortingOrder = currentSortingLayer++;

    public void OnButtonScrollRectClick()
    {
        var rooms = roomListTemplate.Create();
        rooms.Node.Require<Canvas>().SortingOrder = currentSortingLayer++;
        rooms.Show(0, null);
    }

    public void OnButtonQuitClick() => Scenes.Load(SceneNames.Login);

    protected override void OnCreate()
    {
        GameLoop.TargetFrameRate = ApplicationManager.HighFrameRate;
        Log.Info($"{Screen.Size}");
    }
}
