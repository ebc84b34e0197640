namespace Vortelin.Game;

// Tests against the battle camera's rectangle. A box is given by its centre and its size.
public static partial class Constant
{
    private const float SameSpotDistanceSquared = 0.0001f;

    /// <summary>The position that stands for a missing hit.</summary>
    public static readonly Vector2 posOfHitNull = new(-99, -99);

    private static bool hasFirstCache;
    private static Vector2 _sizeOfCamera;
    private static Vector2 _posCam;

    static Constant() =>
        GameLoop.ResetOnShutdown(() => (hasFirstCache, _sizeOfCamera, _posCam) = (false, default, default));

    public static Vector2 SizeOfCamera()
    {
        if (!hasFirstCache)
            cachedCamPos();
        return _sizeOfCamera;
    }

    public static Vector2 HalfSizeOfCamera() => _sizeOfCamera / 2;

    /// <summary>Notes the camera's size and place for the tests below. A battle calls it every physics step.</summary>
    public static void cachedCamPos()
    {
        _sizeOfCamera = Camera.Main.ViewSize;
        _posCam = CameraController.CameraPosition;
        hasFirstCache = true;
    }

    /// <summary>Whether the box lies wholly outside the view.</summary>
    public static bool IsOutOfCamera(Vector2 _point, Vector2 _size) => IsOutOfRange(_point, _sizeOfCamera, _size);

    public static bool IsOutOfSceneGamePlay(Vector2 _point, Vector2 _size) => IsOutOfCamera(_point, _size);

    /// <summary>As <see cref="IsOutOfCamera"/>, with the top edge's distance from the centre multiplied.</summary>
    public static bool IsOutOfCameraForItem(Vector2 _point, Vector2 _size, float _plusYPercent)
    {
        var extraHeight = new Vector2(0, HalfSizeOfCamera().Y * (_plusYPercent - 1));
        return IsOutOfRange(_point - extraHeight / 2, _sizeOfCamera + extraHeight, _size);
    }

    public static bool IsNotFullyInsideCamera(Vector2 _point, Vector2 _size) => IsOutOfCamera(_point, -_size);

    /// <summary>Whether the box lies wholly outside a rectangle of the size <paramref name="_range"/> around the camera.</summary>
    public static bool IsOutOfRange(Vector2 _point, Vector2 _range, Vector2 _size) =>
        AreApart(_point - _posCam, _range + _size);

    /// <summary>The nearest place at which the box is wholly in view.</summary>
    public static Vector2 CapPositionInsideCamera(Vector2 _point, Vector2 _size) =>
        Rect.FromCenter(CameraController.CameraPosition, _sizeOfCamera - _size).Clamp(_point);

    /// <summary>Whether two boxes overlap or touch. A rectangle's X and Y are its centre's offset from the position.</summary>
    public static bool IsOverLap(Vector2 posA, Rect a, Vector2 posB, Rect b) =>
        !AreApart(posB + b.Min - (posA + a.Min), a.Size + b.Size);

    public static bool IsInsideViewPort(Vector2 worldPos) => Camera.Main.View.Contains(worldPos);

    public static bool V2Equal(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < SameSpotDistanceSquared;

    /// <summary>Turns the node's up direction towards a point, by one physics step at a speed in degrees a second.</summary>
    public static void TweenLookAt(Node _myTransform, Vector2 _des, float _rotSpeed)
    {
        var target = (_des - _myTransform.Position).Angle - 90;
        _myTransform.Rotation = Maths.RotateTowards(_myTransform.Rotation, target, _rotSpeed * Time.FixedDelta);
    }

    /// <summary>Moves the node one physics step along the compass's up direction.</summary>
    public static void TweenMoveAtObjBaseOnCompass(Node _myTransform, Node _compass, float _speedMove) =>
        _myTransform.Move(new Vector2(0, _speedMove * Time.FixedDelta).Rotated(_compass.Rotation));

    private static bool AreApart(Vector2 offset, Vector2 summedSizes) =>
        Math.Abs(offset.X) > summedSizes.X / 2 || Math.Abs(offset.Y) > summedSizes.Y / 2;
}
