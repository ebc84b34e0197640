namespace Vortelin.Content;

/// <summary>What a clip or a script adds to one named piece of a creature, and mirrored to its twin.</summary>
public sealed class PieceControl
{
    /// <summary>Degrees that raise a limb; clockwise for a piece in the middle.</summary>
    public float Lift { get; set; }

    /// <summary>In art pixels, y up.</summary>
    public Vector2 Offset { get; set; }

    public float Scale { get; set; } = 1;

    /// <summary>0 hides the piece and those that hang from it.</summary>
    public float Alpha { get; set; } = 1;
}
