namespace Vortelin.Engine;

// A picture can be wider than the screen. What the screen shows is cut off at its edges, but a flat colour that covers all of
// it, such as the shade behind a dialog, covers its sides too. If nothing of them shines through, what follows has room there.
public sealed partial class DrawList
{
    /// <summary>Where the screen lies in the picture.</summary>
    private PixelBox screen;

    private bool HasSides => screen.Width < Width;

    /// <summary>Draws what lies beside the screen, if the picture shows that, over whatever is there already.</summary>
    public void AddSides(SideScenery scenery)
    {
        if (!HasSides)
            return;
        EndBatch();
        var toPixels = worldToPixels;
        AddSide(scenery, new PixelBox(0, 0, screen.Left, Height), screen.Left, side: -1);
        AddSide(scenery, new PixelBox(screen.Right, 0, Width, Height), screen.Right, side: 1);
        (worldToPixels, clip) = (toPixels, screen);
    }

    /// <summary>
    /// Has a picture that is as wide as the screen, and drawn there by the same arguments, go on beside it: it follows itself,
    /// mirrored each time.
    /// </summary>
    internal void GoOnBeside(Sprite sprite, Rect rect, in Matrix3x2 toWorld, in Paint paint)
    {
        if (!HasSides || clip != screen)
            return;
        EndBatch();
        clip = new PixelBox(0, 0, Width, Height);
        for (var copy = 1; copy <= (screen.Left + screen.Width - 1) / screen.Width; copy++)
        {
            var mirror = Matrix3x2.CreateScale(copy % 2 == 0 ? 1 : -1, 1, rect.Center);
            Stretched(sprite, rect, mirror * Matrix3x2.CreateTranslation(-copy * rect.Width, 0) * toWorld, paint);
            Stretched(sprite, rect, mirror * Matrix3x2.CreateTranslation(copy * rect.Width, 0) * toWorld, paint);
        }
        EndBatch();
        clip = screen;
    }

    private void AddSide(SideScenery scenery, PixelBox box, int edge, int side)
    {
        var scale = Height / (2 * Camera.DefaultSize);
        (worldToPixels, clip) = (new Matrix3x2(side * scale, 0, 0, -scale, edge, Height), box);
        var area = new Rect(0, 0, box.Width / scale, Height / scale);
        Log.Guard(static part => part.scenery.Draw(part.list, part.area, part.side), (scenery, list: this, area, side));
        EndBatch();
    }

    /// <summary>Whether a rectangle, placed by the last matrix, hides the whole screen.</summary>
    private bool CoversScreen(Rect rect)
    {
        const float Tolerance = 1;
        var box = rect.Transformed(localToPixels).Expanded(Tolerance);
        return clip.Width >= screen.Width
            && clip.Height == Height
            && box.Contains(new Vector2(screen.Left, screen.Top))
            && box.Contains(new Vector2(screen.Right, screen.Bottom));
    }

    /// <summary>Fills the whole picture with the sprite whose passes have been chosen.</summary>
    private void AddEverywhere(bool isOpaque)
    {
        EndBatch();
        var before = clip;
        (localToPixels, clip) = (Matrix3x2.Identity, new PixelBox(0, 0, Width, Height));
        AddPatch(Vector2.Zero, new Vector2(Width, Height), Vector2.Zero, Vector2.One);
        EndBatch();
        if (!isOpaque)
            clip = before;
    }
}
