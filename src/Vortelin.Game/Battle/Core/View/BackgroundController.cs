namespace Vortelin.Game;

/// <summary>A column of tiles that slide down and wrap round, so that the world seems to pass below a still camera.</summary>
public sealed class BackgroundController : Component
{
    private const float ScrollFactor = 0.9f;

    public required List<SpriteRenderer> bgDetails;
    public Vector2 sizeOfBg = new(7.68f, 10.24f);
    public float speedNormal = 2;
    public float speedFightBoss = 1;
    public float speedAfterFightBoss = 10;
    public float currentSpeed;
    public bool canroll = true;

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

    public void tweenSpeed(float from, float to, float time)
    {
        Tween.KillAll(this);
        currentSpeed = time > 0 ? from : to;
        if (time > 0)
            Tween.Value(from, to, time, speed => currentSpeed = speed).For(this);
    }

    protected override void OnCreate() => currentSpeed = speedNormal;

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
