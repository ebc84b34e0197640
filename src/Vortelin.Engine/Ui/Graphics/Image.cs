namespace Vortelin.Engine;

/// <summary>A sprite drawn over a rectangle, in nine slices if it has a border. A new one is a white box.</summary>
public sealed class Image : Graphic, ILayoutContent
{
    public Image() => CatchesPointer = true;

    /// <summary>Null draws nothing.</summary>
    public Sprite? Sprite
    {
        get;
        set => SetLayoutValue(ref field, value);
    } = Sprite.White;

    /// <summary>Fits the sprite into the middle of the rectangle without distorting it.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>The size of the border, in canvas units to an art pixel.</summary>
    public float ArtScale { get; set; } = 1;

    /// <summary>For a picture as wide as the screen: a wide window shows more of the same to both sides.</summary>
    public bool GoesOnBeside { get; set; }

    public FillMethod FillMethod { get; set; }

    /// <summary>The share that shows, held from 0 to 1.</summary>
    public float FillAmount
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Maths.Clamp01(value);
    } = 1;

    internal Outline? Outline { get; set; }

    /// <summary>A picture that is made to be stretched asks for no room.</summary>
    private Vector2 NaturalSize =>
        Sprite is { Border.IsEmpty: true } && Sprite != Sprite.White ? Sprite.Size : Vector2.Zero;

    float ILayoutContent.MeasureWidth() => NaturalSize.X;

    float ILayoutContent.MeasureHeight(float width) =>
        KeepAspect && NaturalSize.X > 0 ? NaturalSize.Y * width / NaturalSize.X : NaturalSize.Y;

    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint)
    {
        if (Sprite is not { } sprite || FillAmount <= 0 || !list.IsVisible(area, toWorld))
            return;
        if (KeepAspect)
        {
            var room = area.Size / sprite.Size;
            area = Engine.Rect.FromCenter(area.Center, sprite.Size * Math.Min(room.X, room.Y));
        }

        if (Outline is { } rim)
        {
            var shape = sprite.Outline;
            var rimArea = Engine.Rect.FromCenter(area.Center, area.Size * shape.Size / sprite.Size);
            list.Stretched(shape, rimArea, toWorld, rim.Color.SetAlpha(rim.Color.A * paint.Color.A));
        }

        if (GoesOnBeside)
            list.GoOnBeside(sprite, area, toWorld, paint);
        if (FillAmount >= 1)
            list.Sliced(sprite, area, toWorld, paint, ArtScale);
        else if (FillMethod == FillMethod.FromLeft && !sprite.Border.IsEmpty)
            DrawShortened(list, sprite, area, toWorld, paint);
        else
            list.Filled(sprite, area, toWorld, paint, FillMethod, FillAmount, ArtScale);
    }

    /// <summary>A bar keeps its rounded end, until it is too short to have two.</summary>
    private void DrawShortened(DrawList list, Sprite sprite, Rect area, in Matrix3x2 toWorld, in Paint paint)
    {
        var shown = area.Width * FillAmount;
        var width = Math.Max(shown, Math.Min(area.Height, area.Width));
        if (width > 0)
            list.Filled(sprite, area with { Width = width }, toWorld, paint, FillMethod, shown / width, ArtScale);
    }
}
