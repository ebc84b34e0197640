namespace Vortelin.Game;

/// <summary>An authored map's background: it tells its layers how far the camera moved in each frame.</summary>
public sealed class LE_BackgroundEditor : Component
{
    public List<LE_BackgroundLayerEditor> _listLayers = [];

    private Vector2 cameraPos;

    private static Vector2 CameraPosition => CameraController.CameraPosition;

    public void UpdateLayers() => _listLayers = Node.GetAllInChildren<LE_BackgroundLayerEditor>(includeInactive: true);

    protected override void OnStart() => cameraPos = CameraPosition;

    protected override void OnLateUpdate()
    {
        var step = CameraPosition - cameraPos;
        cameraPos = CameraPosition;
        foreach (var layer in _listLayers)
            layer.OrNull()?.HandlingCameraMovement(step);
    }
}
