namespace Vortelin.Game;

/// <summary>A column of tiles that slide down and wrap round, so that the world seems to pass below a still camera.</summary>
public sealed class BackgroundController : ScrollingScenery
{
    private const float ScrollFactor = 0.9f;

    public required List<SpriteRenderer> bgDetails;
    public Vector2 sizeOfBg = new(7.68f, 10.24f);
    public bool canroll = true;

    public BackgroundController() => (speedNormal, speedFightBoss, speedAfterFightBoss) = (2, 1, 10);

    /// <summary>A path without a picture leaves the old one.</summary>
    public void ChangeSpriteBg(string path)
    {
        if (Sprite.Load(path) is not { } sprite)
        {
            Log.Error($"Cannot load background at path: {path}");
            return;
        }
        foreach (var tile in bgDetails)
            tile.Sprite = sprite;
    }

    protected override void OnUpdate()
    {
        if (!canroll)
            return;

        // The view's middle keeps half a tile in hand above and below it, so that a shake shows no edge.
        var column = sizeOfBg.Y * bgDetails.Count;
        var lowest = Camera.Main.Position.Y - column / 2;
        var step = ScrollFactor * currentSpeed * Time.Delta;
        var first = bgDetails[0].Position.Y - step;
        for (var i = 0; i < bgDetails.Count; i++)
        {
            var y = lowest + Maths.Repeat(first + i * sizeOfBg.Y - lowest, column);
            bgDetails[i].Position = bgDetails[i].Position.SetY(y);
        }
    }
}
