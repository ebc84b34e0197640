namespace Vortelin.Game;

/// <summary>An upright box that is tested for overlap by hand, without the engine's contacts.</summary>
public sealed class MyCollider2D : Component
{
    /// <summary>X and Y are the offset of the box's centre from the node.</summary>
    public Rect rect;

    public string Tag => Node.Tag;

    public bool IsOverLap(MyCollider2D _colliderOther) => IsOverLap(_colliderOther.Node, _colliderOther.rect);

    public bool IsOverLap(Node _other, Rect _rect) => Constant.IsOverLap(Position, rect, _other.Position, _rect);
}
