/*
 * Turns sprites and rectangles into textured quads in picture pixels. Each public call sets the
 * shared matrix localToPixels, gives up early if nothing can show within the clip, chooses the
 * passes and then the shine, and only then adds patches. AddPatch reads what those steps left
 * behind, so it must follow them within the same call. A patch becomes one quad for each chosen
 * pass.
 */
namespace Vortelin.Engine;

public sealed partial class DrawList
{
    private Matrix3x2 localToPixels;

    /// <summary>Adds a sprite at its own size, pivot at the origin. The matrix takes art pixels to world units.</summary>
    public void Sprite(Sprite sprite, in Matrix3x2 toWorld, in Paint paint)
    {
        localToPixels = toWorld * worldToPixels;
        // Only a measured sprite is tested against the clip here; for others the bounds are not
        // read until ChoosePasses has succeeded.
        if (sprite.IsMeasured && !Shows(sprite.Bounds, localToPixels))
            return;

        var scale = ScaleOf(localToPixels, Vector2.One);
        if (!ChoosePasses(sprite, scale, paint))
            return;

        var bounds = sprite.Bounds;
        ChooseShine(sprite, scale, bounds, paint);
        AddPatch(bounds.Min, bounds.Max, Vector2.Zero, Vector2.One);
    }

    /// <summary>Adds a sprite stretched over a rectangle.</summary>
    public void Stretched(Sprite sprite, Rect rect, in Matrix3x2 toWorld, in Paint paint)
    {
        if (!BeginRect(sprite, rect, rect.Size / sprite.Size, toWorld, paint))
            return;
        // An uncut white rectangle that hides the screen is widened to the whole picture. If its
        // alpha times Opacity reaches 1, AddEverywhere also leaves the clip that wide, so later
        // drawing can show at the sides.
        if (HasSides && sprite == Engine.Sprite.White && cutCount == 0 && CoversScreen(rect))
            AddEverywhere(isOpaque: paint.Color.A * Opacity >= 1);
        else
            AddPatch(rect.Min, rect.Max, Vector2.Zero, Vector2.One);
    }

    /// <summary>Adds a rectangle of flat colour.</summary>
    public void Box(Rect rect, in Matrix3x2 toWorld, in Paint paint) =>
        Stretched(Engine.Sprite.White, rect, toWorld, paint);

    /// <summary>Adds a nine-slice sprite: its border keeps its size, or shrinks evenly where the rectangle is too small.</summary>
    /// <param name="borderScale">The rectangle's units to an art pixel.</param>
    public void Sliced(Sprite sprite, Rect rect, in Matrix3x2 toWorld, in Paint paint, float borderScale = 1)
    {
        var border = sprite.Border;
        if (border.IsEmpty)
        {
            Stretched(sprite, rect, toWorld, paint);
            return;
        }

        var (low, high) = (new Vector2(border.Left, border.Bottom), new Vector2(border.Right, border.Top));
        // The scale at which opposite borders would just meet. A rectangle 30 wide with borders of
        // 20 and 20 gives 0.75, so each border is drawn 15 wide.
        var room = rect.Size / (low + high);
        var scale = Math.Min(borderScale, Math.Min(room.X, room.Y));
        var stretch = new Vector2(scale);
        // Written as a negation so that NaN, which an empty side over a zero border gives, is
        // turned away too.
        if (!(scale > 0) || !BeginRect(sprite, rect, stretch, toWorld, paint))
            return;

        // Four grid lines on each axis bound the nine patches. Only the points follow the scale;
        // the texture lines stay at the border's share of the sprite, so a shrunken border still
        // shows all its art.
        ReadOnlySpan<Vector2> points = [rect.Min, rect.Min + low * scale, rect.Max - high * scale, rect.Max];
        ReadOnlySpan<Vector2> uvs = [Vector2.Zero, low / sprite.Size, Vector2.One - high / sprite.Size, Vector2.One];
        for (var row = 0; row < 3; row++)
        for (var column = 0; column < 3; column++)
        {
            var (min, max) = (Cross(points, column, row), Cross(points, column + 1, row + 1));
            // A zero border, or a middle squeezed to nothing, leaves an empty patch that needs no
            // quad.
            if (max.X > min.X && max.Y > min.Y)
                AddPatch(min, max, Cross(uvs, column, row), Cross(uvs, column + 1, row + 1));
        }

        static Vector2 Cross(ReadOnlySpan<Vector2> lines, int column, int row) => new(lines[column].X, lines[row].Y);
    }

    /// <summary>
    /// Prepares the state for AddPatch; on false nothing may be added. The stretch is the
    /// rectangle's units to an art pixel, from which ScaleOf gets the scale for choosing passes.
    /// </summary>
    private bool BeginRect(Sprite sprite, Rect rect, Vector2 stretch, in Matrix3x2 toWorld, in Paint paint)
    {
        localToPixels = toWorld * worldToPixels;
        if (!Shows(rect, localToPixels))
            return false;

        var scale = ScaleOf(localToPixels, stretch);
        if (!ChoosePasses(sprite, scale, paint))
            return false;

        ChooseShine(sprite, scale, rect, paint);
        return true;
    }

    /// <summary>Adds one upright rectangle of the sprite whose passes have been chosen.</summary>
    private void AddPatch(Vector2 min, Vector2 max, Vector2 uvMin, Vector2 uvMax)
    {
        if (cutCount > 0 || shine is not null)
        {
            AddCutPatch(min, max, uvMin, uvMax);
            return;
        }

        var bottomLeft = Vector2.Transform(min, localToPixels);
        var bottomRight = Vector2.Transform(new Vector2(max.X, min.Y), localToPixels);
        var topRight = Vector2.Transform(max, localToPixels);
        var topLeft = Vector2.Transform(new Vector2(min.X, max.Y), localToPixels);
        foreach (ref readonly var pass in passes.AsSpan(0, passCount))
        {
            var color = Clamp(pass.Color);
            var (from, to) = (pass.Region.At(uvMin), pass.Region.At(uvMax));
            // The span points into the vertex array, which the next AddQuad may replace by a
            // larger one, so all four corners must be written before then.
            var quad = AddQuad(pass.Region.Page);
            quad[0] = new Vertex(bottomLeft, color, from);
            quad[1] = new Vertex(bottomRight, color, new Vector2(to.X, from.Y));
            quad[2] = new Vertex(topRight, color, to);
            quad[3] = new Vertex(topLeft, color, new Vector2(from.X, to.Y));
        }
    }
}
