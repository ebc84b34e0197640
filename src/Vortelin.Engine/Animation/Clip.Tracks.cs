/*
 * Gives a clip its tracks, which drive values over time by keys. The public methods differ in the
 * getter, setter and blend that they choose, and all end in the private Add, which returns the
 * clip so that calls can be chained. Moves and rotations are relative to the value found, while
 * the other tracks take their keys as the values themselves. An Animator enters the clip before it
 * first shows a pose, and leaves it when another state takes over.
 */
namespace Vortelin.Engine;

public sealed partial class Clip
{
    /// <summary>Drives any number. It is not put back when the clip is left; give a getter for that.</summary>
    public Clip Track(Action<float> set, params Keyframe<float>[] keys) => Add(null, set, keys, Blend.Number);

    public Clip Track(Func<float> get, Action<float> set, params Keyframe<float>[] keys) =>
        Add(get, set, keys, Blend.Number);

    public Clip Track(Func<Vector2> get, Action<Vector2> set, params Keyframe<Vector2>[] keys) =>
        Add(get, set, keys, Blend.Vector);

    public Clip Track(Func<Color> get, Action<Color> set, params Keyframe<Color>[] keys) =>
        Add(get, set, keys, Blend.Tint);

    /// <summary>Moves a node by offsets from where the clip finds it.</summary>
    public Clip Move(Node node, params Keyframe<Vector2>[] offsets) =>
        Add(() => node.LocalPosition, value => node.LocalPosition = value, offsets, Blend.Vector, isRelative: true);

    /// <summary>
    /// The setter reads the position afresh and replaces X alone, so a MoveY track on the same node
    /// keeps its own part. Found at X 10, an offset of 5 gives 15.
    /// </summary>
    public Clip MoveX(Node node, params Keyframe<float>[] offsets) =>
        Add(
            () => node.LocalPosition.X,
            x => node.LocalPosition = node.LocalPosition with { X = x },
            offsets,
            Blend.Number,
            isRelative: true
        );

    public Clip MoveY(Node node, params Keyframe<float>[] offsets) =>
        Add(
            () => node.LocalPosition.Y,
            y => node.LocalPosition = node.LocalPosition with { Y = y },
            offsets,
            Blend.Number,
            isRelative: true
        );

    /// <summary>Rotates a node by degrees from where the clip finds it.</summary>
    public Clip Rotate(Node node, params Keyframe<float>[] degrees) =>
        Add(() => node.LocalRotation, value => node.LocalRotation = value, degrees, Blend.Number, isRelative: true);

    /// <summary>
    /// Each key's number serves both axes, with its time and ease kept: 1.5 becomes (1.5, 1.5). The
    /// scale is absolute, so 1 means a scale of 1, whatever the node had before.
    /// </summary>
    public Clip Scale(Node node, params Keyframe<float>[] scales) =>
        Track(
            () => node.Scale,
            value => node.Scale = value,
            Array.ConvertAll(scales, key => new Keyframe<Vector2>(key.Time, new(key.Value), key.Ease))
        );

    /// <summary>
    /// Leaves Y as it is at that moment, so ScaleX and ScaleY can run side by side with different
    /// keys.
    /// </summary>
    public Clip ScaleX(Node node, params Keyframe<float>[] scales) =>
        Track(() => node.Scale.X, x => node.Scale = node.Scale with { X = x }, scales);

    public Clip ScaleY(Node node, params Keyframe<float>[] scales) =>
        Track(() => node.Scale.Y, y => node.Scale = node.Scale with { Y = y }, scales);

    /// <summary>Keeps a node active from one time until another, and inactive in the rest of the clip.</summary>
    public Clip Visible(Node node, float from, float until = float.PositiveInfinity) =>
        Track(
            () => node.ActiveSelf ? 1 : 0,
            value => node.SetActive(value > 0),
            until > Length ? [(from, 0), (from, 1)] : [(from, 0), (from, 1), (until, 1), (until, 0)]
        );

    /// <summary>
    /// A null getter means that there is no found value to put back. A relative track needs one,
    /// and each caller that asks for that passes it.
    /// </summary>
    private Clip Add<T>(Func<T>? get, Action<T> set, Keyframe<T>[] keys, Blend<T> blend, bool isRelative = false)
    {
        // Without a key there is no value to show, so this fails while the clip is built and names
        // it.
        if (keys.Length == 0)
            throw new ArgumentException($"A track of clip '{Name}' has no keys.", nameof(keys));
        tracks.Add(new Track<T>(get, set, keys, blend) { IsRelative = isRelative });
        return this;
    }
}
