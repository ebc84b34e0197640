namespace Vortelin.Engine;

/// <summary>
/// An orthographic view, centred on its node and always upright. The viewport runs from (0, 0) at the bottom left to
/// (1, 1); the <see cref="Screen"/> is the same area in canvas units.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Shows the whole field, 5.76 by 10.24 units.</summary>
    public const float DefaultSize = 5.12f;

    private static readonly List<Camera> Active = [];
    private static Camera? standIn;

    static Camera() => GameLoop.ResetOnShutdown(() => standIn = null);

    /// <summary>The camera enabled last. A scene without one is seen through a default camera at the origin.</summary>
    public static Camera Main => Active.Count > 0 ? Active[^1] : standIn ??= new Node("Camera").Attach(new Camera());

    /// <summary>Half the height of the view, in world units.</summary>
    public float Size { get; set; } = DefaultSize;

    /// <summary>Width over height. Only a camera that takes snapshots differs from the screen.</summary>
    public float Aspect { get; set; } = Screen.Aspect;

    public Vector2 ViewSize => new Vector2(Aspect, 1) * (2 * Size);

    /// <summary>The part of the world that shows.</summary>
    public Rect View => Rect.FromCenter(Position, ViewSize);

    /// <summary><see cref="View"/> as it is drawn this frame, between two physics steps.</summary>
    public Rect DrawnView => Rect.FromCenter(Node.DrawnMatrix.Translation, ViewSize);

    internal Matrix3x2 DrawnWorldToViewport =>
        Matrix3x2.CreateTranslation(-DrawnView.Min) * Matrix3x2.CreateScale(Vector2.One / ViewSize);

    public Vector2 ViewportToWorld(Vector2 point) => View.PointAt(point);

    public Vector2 WorldToViewport(Vector2 point) => (point - View.Min) / ViewSize;

    public Vector2 ScreenToWorld(Vector2 point) => ViewportToWorld(point / Screen.Size);

    public Vector2 WorldToScreen(Vector2 point) => WorldToViewport(point) * Screen.Size;

    protected override void OnEnable() => Active.Add(this);

    protected override void OnDisable() => Active.Remove(this);
}
