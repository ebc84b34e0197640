namespace Vortelin.Game;

/// <summary>A layer of an authored map's background. It slides against the camera, or rides on it and scrolls.</summary>
public sealed class LE_BackgroundLayerEditor : Component
{
    public List<Renderer> _listRenderers = [];

    /// <summary>The size within which the tiles of a riding layer wrap.</summary>
    public Vector2 _partSize;
    public bool _isFixedDistanceFromCamera;

    // The shares of the camera's step by which the layer moves back.
    public float _ratioParallaxVertical = 0.1f;
    public float _ratioParallaxHorizontal = 0.05f;
    public Vector2 _cameraAutoScrollDirection;
    public float _cameraAutoScrollSpeed;

    public void HandlingCameraMovement(Vector2 step)
    {
        if (!_isFixedDistanceFromCamera)
            Node.Move(-step * new Vector2(_ratioParallaxHorizontal, _ratioParallaxVertical));
    }

    public void DoAutoScroll(Node tile, Vector2 delta)
    {
        tile.Move(delta);
        var place = tile.LocalPosition;
        var overrun = new Vector2(Overrun(place.X, _partSize.X), Overrun(place.Y, _partSize.Y));
        tile.Move(-overrun * tile.WorldScale);
    }

    protected override void OnStart()
    {
        if (!_isFixedDistanceFromCamera)
            return;
        Node.SetParent(Camera.Main.Node);
        Node.LocalPosition = Vector2.Zero;
    }

    protected override void OnUpdate()
    {
        if (!_isFixedDistanceFromCamera)
            return;
        foreach (var tile in _listRenderers)
            DoAutoScroll(tile.Node, _cameraAutoScrollDirection * (_cameraAutoScrollSpeed * Time.Delta));
    }

    private static float Overrun(float place, float size) => Math.Abs(place) > size / 2 ? size * Math.Sign(place) : 0;
}
