namespace Vortelin.Game;

/// <summary>The two boxes of a character, in world units.</summary>
public sealed class BodyCharInfo
{
    /// <summary>The box that decides whether the character is on screen.</summary>
    public Vector2 sizeOnCamera = Vector2.One;
    public Vector2 bodySize = Vector2.One;

    /// <summary>Offset of both boxes from the character's position.</summary>
    public Vector2 centerPos;
}
