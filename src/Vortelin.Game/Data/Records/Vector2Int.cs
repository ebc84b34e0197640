namespace Vortelin.Game;

/// <summary>A pair of whole numbers. Its two fields are the save format.</summary>
public record struct Vector2Int
{
    private int m_X;
    private int m_Y;

    public Vector2Int(int x, int y) => (m_X, m_Y) = (x, y);

    public readonly int x => m_X;
    public readonly int y => m_Y;
}
