/*
 * Restyles the boss's bar for a raid and shows the score and the count of broken bars. Show swaps
 * the sprites and zeroes both numbers, which hides their labels until SetScore or SetMultiplier
 * receives at least 1.
 */
namespace Vortelin.Game;

/// <summary>What a boss raid adds to the boss's bar: the score, the number of bars broken, and its own colours.</summary>
public sealed class BossRaidHealthBarController : Component
{
    private const float ExtraWidth = 6;
    private const float RaidFillHeight = 9;
    private const float PunchScale = 2;
    private const float PunchTime = 0.15f;

    public required Label _txtScore;
    public required Label _txtMultiplier;
    public required Node _rectMultiplier;
    public required Image _imageBar;
    public required Image _imageProgress;
    public Sprite? _replaceBar;
    public Sprite? _replaceProgress;

    public void Show()
    {
        _rectMultiplier.SetActive(true);
        // The bar's sprite tells whether the restyling was done, so the check must precede the
        // swap below. Without it, each further Show would widen the fill by another 6.
        if (_imageBar.Sprite != _replaceBar)
            _imageProgress.Rect.SizeDelta = new(_imageProgress.Rect.SizeDelta.X + ExtraWidth, RaidFillHeight);
        (_imageBar.Sprite, _imageProgress.Sprite) = (_replaceBar, _replaceProgress);
        SetMultiplier(0);
        SetScore(0);
    }

    public void Hide()
    {
        _txtScore.Node.SetActive(false);
        _rectMultiplier.SetActive(false);
    }

    public void SetScore(int score)
    {
        _txtScore.Node.SetActive(score >= 1);
        _txtScore.Text = StringUtils.FormatNumberScore(score);
    }

    public void SetMultiplier(int multiplier)
    {
        _txtMultiplier.Node.SetActive(multiplier >= 1);
        _txtMultiplier.Text = $"x{multiplier}";
        // A punch cut short leaves the label enlarged, so the new one starts from scale one.
        _txtMultiplier.Node.KillTweens();
        _txtMultiplier.Node.TweenScale(PunchScale, PunchTime).From(Vector2.One).Yoyo(2);
    }
}
