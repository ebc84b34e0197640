namespace Vortelin.Engine;

/// <summary>Something that a <see cref="Canvas"/> draws in its node's rectangle.</summary>
public abstract class Graphic : UiComponent
{
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color.SetAlpha(value);
    }

    /// <inheritdoc cref="Paint.FlashAmount"/>
    public float FlashAmount { get; set; }

    /// <inheritdoc cref="Paint.GreyAmount"/>
    public float GreyAmount { get; set; }

    /// <inheritdoc cref="Paint.Shine"/>
    public float Shine { get; set; }

    /// <summary>Whether its rectangle stops the pointer, even while it is transparent.</summary>
    public bool CatchesPointer { get; set; }

    internal void DrawInCanvas(DrawList list, Rect area, float inheritedGrey)
    {
        if (Alpha <= 0)
            return;
        var paint = new Paint(Color)
        {
            FlashAmount = FlashAmount,
            GreyAmount = Math.Max(GreyAmount, inheritedGrey),
            Shine = Shine,
        };
        Draw(list, area, Node.DrawnMatrix, paint);
    }

    protected abstract void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint);
}
