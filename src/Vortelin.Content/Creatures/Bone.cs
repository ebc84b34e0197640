namespace Vortelin.Content;

/// <summary>The ways in which a piece of a creature moves by itself.</summary>
internal enum Motion
{
    Still,
    Flap,
    Swing,
    Paddle,
    Sway,
    Nod,
    Blink,
    Open,
    Flicker,
    Pulse,
    Hover,
    Spin,
    Orbit,
}

/// <summary>One piece of a creature's drawing, or its mirrored twin, with the pieces that hang from it.</summary>
internal sealed partial class Bone
{
    private readonly Motion motion;
    private readonly float amount;
    private readonly float rate;
    private readonly float phase;
    private readonly Vector2 joint;

    /// <summary>Drawn on the right of the creature, so that lifting it is a turn the other way.</summary>
    private readonly bool isDrawnRight;

    private Bone(SpritePiece piece, Vector2 joint, bool isTwin, Bone[] children)
    {
        (Name, Sprite, Children) = (piece.Name, piece.Sprite, children);
        (this.joint, IsTwin, isDrawnRight) = (joint, isTwin, piece.Position.X > 0);
        motion =
            !piece.Data.TryGetValue("motion", out var named) ? MotionOf(Name)
            : Enum.TryParse<Motion>(named, true, out var known) ? known
            : throw SpriteData.Misspelled(piece.Sprite, "motion", named);
        amount = piece.DataNumber("amount", 1);
        rate = piece.DataNumber("rate", 1);
        phase = piece.DataNumber("phase", 0);
        IsLight = piece.Data.ContainsKey("light") || motion == Motion.Pulse;
    }

    public string Name { get; }

    public bool IsTwin { get; }

    public Sprite Sprite { get; }

    public Bone[] Children { get; }

    /// <summary>An aura or flame that a hit flash would turn into a white blot.</summary>
    public bool IsLight { get; }

    /// <summary>The bones of a drawing's outermost pieces, back to front.</summary>
    public static Bone[] Assemble(Sprite drawing) => [.. Below(null, drawing.Pieces)];

    private static IEnumerable<Bone> Below(SpritePiece? parent, IReadOnlyList<SpritePiece> pieces)
    {
        var origin = parent?.Position ?? Vector2.Zero;
        foreach (var piece in pieces.Where(piece => piece.Parent == parent?.Name))
        {
            Bone[] children = [.. Below(piece, pieces)];
            yield return new(piece, piece.Position - origin, isTwin: false, children);
            if (piece.MirrorPosition is { } mirrored)
                yield return new(piece, mirrored - origin, isTwin: true, children);
        }
    }

    /// <summary>By the first word of the name, so that "wing-low" and "wing2" are wings too.</summary>
    private static Motion MotionOf(string name) =>
        string.Concat(name.TakeWhile(char.IsAsciiLetterLower)) switch
        {
            "wing" or "fin" => Motion.Flap,
            "arm" or "claw" or "ear" or "gill" => Motion.Swing,
            "leg" or "foot" => Motion.Paddle,
            "tail" or "leaf" or "antenna" or "tentacle" or "cape" or "hair" or "scarf" => Motion.Sway,
            "head" or "hat" => Motion.Nod,
            "eye" or "eyes" => Motion.Blink,
            "mouth" or "jaw" => Motion.Open,
            "flame" => Motion.Flicker,
            "aura" or "glow" => Motion.Pulse,
            "halo" or "hand" => Motion.Hover,
            "rotor" or "wheel" or "ring" => Motion.Spin,
            "orbiter" => Motion.Orbit,
            _ => Motion.Still,
        };
}
