namespace Vortelin.Game;

/// <summary>One row of the road's map: its number, and a slot for each last digit of a node's number.</summary>
public sealed class RowNodeView : Component
{
    public required Label txtNode;
    public required Node label;
    public required IReadOnlyList<PathNode> ListNodes;
}

/// <summary>The place of a node. Lines leave it at its start marker and enter it at its end marker.</summary>
public sealed record PathNode(Node holder, Node startPosition, Node endPosition);
