namespace Vortelin.Content;

/// <summary>
/// Shows a creature's drawing alive: its pieces move according to their names (docs/content.md), and the whole bobs
/// and takes poses. It is a single renderer, so its colour, flash and sorting cover the whole creature. It never
/// moves a node, so colliders and muzzles stay where the template put them.
/// </summary>
public sealed partial class CreatureRig : Renderer
{
    private const float DefaultGrowth = 0.06f;
    private const int LastStage = 6;
    private const float DefaultTempo = 1.7f;

    private const float LightTintStrength = 1.45f;

    /// <summary>For the pure colours that tell of ailments, which would turn most creatures to mud.</summary>
    private static readonly Dictionary<Color, Color> LightTints = new()
    {
        [new(0, 0, 1)] = Color.Hex("#5cbcff"),
        [new(0, 1, 0)] = Color.Hex("#7ce850"),
        [new(1, 0, 0)] = Color.Hex("#ff6038"),
    };

    private readonly Dictionary<string, PieceControl> controls = [];
    private Bone[] bones = [];
    private float growth = 1;
    private float fullGrowth = 1;
    private float tempo = DefaultTempo;
    private float bob = 1;

    /// <summary>Plays the creature's actions. Its speed and real-time setting also pace the idle motion.</summary>
    public required Animator Animator { get; init; }

    /// <summary>Up the screen for friends, down for foes.</summary>
    public bool FacesUp { get; set; }

    /// <summary>Leans into sideways movement.</summary>
    public bool Banks { get; set; }

    /// <summary>The share of a white hit flash that it shows. What is hit without a pause would look washed out by the whole.</summary>
    public float HitGlow { get; set; } = 1;

    /// <summary>A box in the node's units that the last stage fills; without one, 100 art pixels are a unit.</summary>
    public Vector2? Fit { get; set; }

    /// <summary>The whole drawing at its present stage.</summary>
    public Sprite? Sprite { get; private set; }

    /// <summary>The size of the drawing's box as shown, in the node's units.</summary>
    public Vector2 Size => (Sprite?.Size ?? Vector2.Zero) * UnitsPerPixel;

    private float UnitsPerPixel =>
        Fit is { } box && Sprite != null
            ? MathF.Min(box.X / Sprite.Size.X, box.Y / Sprite.Size.Y) * growth / fullGrowth
            : growth / Sprite.PixelsPerUnit;

    /// <summary>Changes the drawing, its stage or its colours. Actions and piece controls carry over.</summary>
    public CreatureRig Show(string drawing, int stage = 1, string? palette = null)
    {
        Sprite = Sprite.Load($"{drawing}?stage={stage}" + (palette == null ? "" : $"&palette={palette}"));
        bones = Sprite == null ? [] : Bone.Assemble(Sprite);

        var perStage = Sprite.DataNumber("grow", DefaultGrowth);
        (growth, fullGrowth) = (1 + perStage * (stage - 1), 1 + perStage * (LastStage - 1));
        tempo = Sprite.DataNumber("tempo", DefaultTempo);
        bob = Sprite.DataNumber("bob", 1);
        return this;
    }

    /// <summary>The handle on a piece, for clip tracks.</summary>
    public PieceControl Piece(string name)
    {
        if (Sprite is { } drawing && drawing.Pieces.All(piece => piece.Name != name))
            Log.Missing("creature piece", $"{name} of {drawing}");
        return controls.GetValueOrDefault(name) ?? (controls[name] = new());
    }

    /// <summary>Where a piece's pivot rests, in the node's units: the place for a muzzle.</summary>
    public Vector2 PlaceOf(string piece)
    {
        if (Sprite?.Pieces.FirstOrDefault(candidate => candidate.Name == piece) is { } found)
            return found.Position * UnitsPerPixel;
        Log.Missing("creature piece", $"{piece} of {Sprite}");
        return Vector2.Zero;
    }

    public override void Draw(DrawList list)
    {
        if (Sprite == null)
            return;

        var pose = ShownPose();
        var paint = Paint;
        paint.Color = paint.Color.SetAlpha(paint.Color.A * Maths.Clamp01(1 - pose.Fade));
        if (LightTints.TryGetValue(paint.FlashColor, out var tint))
            (paint.FlashColor, paint.FlashAmount) = (tint, paint.FlashAmount * LightTintStrength);
        else
            paint.FlashAmount *= HitGlow;
        if (pose.Glow > paint.FlashAmount)
            (paint.FlashAmount, paint.FlashColor) = (Maths.Clamp01(pose.Glow), Color.White);

        var toWorld = BodyPlacement(pose, Sprite.Size.Y) * Matrix3x2.CreateScale(UnitsPerPixel) * Node.DrawnMatrix;
        if (bones.Length == 0)
            list.Sprite(Sprite, toWorld, paint);
        else
            DrawBones(list, bones, toWorld, paint, new(beat, Blink, pose), isMirrored: false);
    }

    private void DrawBones(
        DrawList list,
        Bone[] level,
        in Matrix3x2 parent,
        in Paint inherited,
        in RigMoment moment,
        bool isMirrored
    )
    {
        foreach (var bone in level)
        {
            var control = controls.GetValueOrDefault(bone.Name);
            var paint = inherited;
            paint.Color = paint.Color.SetAlpha(paint.Color.A * bone.Opacity(moment.Beat));
            if (paint.Color.A <= 0)
                continue;
            if (bone.IsLight)
                paint.FlashAmount = 0;

            var toWorld = bone.Placement(moment, isMirrored, control) * parent;
            list.Sprite(bone.Sprite, toWorld, paint);
            DrawBones(list, bone.Children, toWorld, paint, moment, isMirrored ^ bone.IsTwin);
        }
    }
}
