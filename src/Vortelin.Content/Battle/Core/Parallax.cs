namespace Vortelin.Content;

/// <summary>
/// Strews a land's drawings over its ground, in layers of which the upper ones move faster. It only watches one ground
/// tile: the land is the one that the tile's drawing names, and it moves as the tile moves past the camera.
/// </summary>
public sealed class Parallax : Renderer
{
    /// <summary>Half the height that is kept filled: the view with the camera zoomed out, and half a drawing.</summary>
    private const float Reach = 1000;

    private readonly List<Strip> strips = [];
    private Sprite? shownGround;
    private float lastY;

    public required SpriteRenderer Ground { get; init; }

    private Vector2 GroundFromCamera => Ground.Position - Camera.Main.Position;

    public override void Draw(DrawList list)
    {
        foreach (var strip in strips)
            strip.Draw(list, GroundFromCamera.X, Paint);
    }

    protected override void OnLateUpdate()
    {
        var y = GroundFromCamera.Y;
        if (Ground.Sprite != shownGround)
            EnterLand();
        else if (shownGround != null)
        {
            // A tile that wraps round has not moved.
            var step = (float)Math.IEEERemainder(y - lastY, shownGround.WorldSize.Y) * Sprite.PixelsPerUnit;
            foreach (var strip in strips)
                strip.Move(step);
        }
        lastY = y;
    }

    private void EnterLand()
    {
        shownGround = Ground.Sprite;
        strips.Clear();
        if (shownGround?.Data("land") is not { } land)
            return;
        foreach (var layer in LandLayer.Of(land))
            strips.Add(new Strip(layer, layer.drawings.ConvertAll(name => Sprite.Load($"Lands/{land}/{name}"))));
    }

    /// <summary>One layer. Its drawings are placed above the view as it moves, and forgotten below.</summary>
    private sealed class Strip
    {
        private readonly LandLayer layer;
        private readonly List<Sprite?> drawings;
        private readonly List<Placed> placed = [];

        /// <summary>The drawings' numbers, from the one that has been away longest.</summary>
        private readonly List<int> rested;
        private float next = -Reach;
        private bool isLeft = Rng.Cosmetic.Value < 0.5f;

        public Strip(LandLayer layer, List<Sprite?> drawings)
        {
            (this.layer, this.drawings) = (layer, drawings);
            rested = [.. Enumerable.Range(0, drawings.Count).OrderBy(_ => Rng.Cosmetic.Value)];
            Move(0);
        }

        public void Move(float step)
        {
            step *= layer.speed;
            next += step;
            foreach (ref var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(placed))
                item.Y += step;
            if (placed.Count > 0 && placed[0].Y < -Reach)
                placed.RemoveAt(0);
            for (; next < Reach; next += layer.gap * Rng.Cosmetic.Range(0.75f, 1.25f))
                placed.Add(PlaceNext());
        }

        /// <summary>From the top down, since what is nearer hides what is behind it.</summary>
        public void Draw(DrawList list, float groundX, in Paint paint)
        {
            for (var i = placed.Count - 1; i >= 0; i--)
            {
                var item = placed[i];
                if (drawings[item.Drawing] is not { } sprite)
                    continue;
                var place = new Vector2(item.X, item.Y) / Sprite.PixelsPerUnit;
                var toWorld = Matrix3x2.CreateScale(
                    new Vector2(item.IsMirrored ? -item.Size : item.Size, item.Size) / Sprite.PixelsPerUnit
                );
                toWorld.Translation = Camera.Main.Position + place + new Vector2(groundX * layer.speed, 0);
                list.Sprite(sprite, toWorld, paint);
            }
        }

        private Placed PlaceNext()
        {
            var choice = Rng.Cosmetic.Range(0, Math.Max(1, rested.Count / 5));
            var drawing = rested[choice];
            rested.RemoveAt(choice);
            rested.Add(drawing);
            isLeft = !isLeft;
            var x = Rng.Cosmetic.Range(layer.side[0], layer.side[1]);
            return new Placed
            {
                Drawing = drawing,
                X = isLeft && layer.side[0] >= 0 ? -x : x,
                Y = next,
                Size = Rng.Cosmetic.Range(layer.size[0], layer.size[1]),
                IsMirrored = Rng.Cosmetic.Value < 0.5f,
            };
        }

        private struct Placed
        {
            public int Drawing;
            public float X;
            public float Y;
            public float Size;
            public bool IsMirrored;
        }
    }
}
