/*
 * SetStar grows the row when needed, clears what earlier effects left on the stars, then lights
 * the first ones and hides or empties the others. Blink, RunMoveInAnim and RunDropOutAnim then
 * animate single stars, all working on the activeStar image inside the socket.
 */
namespace Vortelin.Game;

/// <summary>A row of stars that can be animated one by one.</summary>
public sealed class StarsHelper : Component
{
    public required ITemplate<Star> starPrefab;

    /// <summary>False leaves the empty sockets of the stars not yet earned.</summary>
    public bool hideStarWhenDeactive = true;

    private readonly List<Star> _stars = [];

    public IReadOnlyList<Star> Stars => _stars;

    public void SetStar(int star, int totalStar)
    {
        _stars.GrowTo(totalStar, starPrefab, Node);

        // Restores the scale as well, which Active leaves alone.
        Reset();
        // Runs over the whole list and not just totalStar, so stars left from a longer row are
        // updated too. With star at 2, indexes 0 and 1 are lit.
        for (var i = 0; i < _stars.Count; i++)
        {
            _stars[i].Active(i < star);
            _stars[i].Node.SetActive(i < star || !hideStarWhenDeactive);
        }
    }

    /// <param name="star">Counted from 1.</param>
    public void Blink(int star) => _stars[star - 1].Blink();

    public void Reset() => _stars.ForEach(star => star.ResetEffect());
}

/// <summary>A socket and the star that pops into it.</summary>
public sealed class Star : Component
{
    private const float MoveInScale = 5;
    private const float MoveInSeconds = 0.1f;
    private const float DropDistance = 100;
    private const float DropSeconds = 0.2f;

    public required Image activeStar;
    public float blinkOpacity = 0.7f;
    public float blinkDuration = 0.5f;

    private Tween? blinkTween;

    public void Active(bool isActive)
    {
        activeStar.Node.SetActive(isActive);
        activeStar.Node.LocalPosition = Vector2.Zero;
        StopBlinking();
    }

    public void Blink()
    {
        // Puts the colour back to white, so that a repeated call starts from full opacity and not
        // from the middle of a blink.
        StopBlinking();
        blinkTween = activeStar.TweenAlpha(blinkOpacity, blinkDuration).Linear().Yoyo(Tween.Forever);
    }

    /// <summary>
    /// Starts at five times the size and shrinks to normal.
    /// </summary>
    public void RunMoveInAnim(Action? callback = null) =>
        activeStar.Node.TweenScale(1, MoveInSeconds).From(new Vector2(MoveInScale)).Linear().OnComplete(callback);

    /// <summary>
    /// Leaves the image transparent and displaced; Active or ResetEffect brings it back.
    /// </summary>
    public void RunDropOutAnim()
    {
        activeStar.Node.TweenLocalY(-DropDistance, DropSeconds);
        activeStar.TweenAlpha(0, DropSeconds);
    }

    public void ResetEffect()
    {
        activeStar.Color = Color.White;
        activeStar.Node.Scale = Vector2.One;
        activeStar.Node.LocalPosition = Vector2.Zero;
    }

    private void StopBlinking()
    {
        blinkTween?.Kill();
        activeStar.Color = Color.White;
    }
}
