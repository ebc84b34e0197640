namespace Vortelin.Content;

/// <summary>What a clip or a script adds to one named piece of a creature, and mirrored to its twin.</summary>
public sealed class PieceControl
{
    /// <summary>In art pixels, y up.</summary>
    public Vector2 Offset { get; set; }

    public float Scale { get; set; } = 1;
}
