/*
 * Moves, scales and tints the mount's picture. Flying and landing share MoveTo, which kills
 * running tweens so that old and new ones don't pull at the same values.
 */
namespace Vortelin.Game;

/// <summary>The picture of a mount on offer, which flies when picked and lands when not.</summary>
public sealed class ChooseBrivelSelectionItem_Panel : Component
{
    public const float MoveDuration = 0.4f;

    private const float FlightHeight = 160;
    private const float DipHeight = 120;
    private const float FlightScale = 1.2f;
    private static readonly Color Dimmed = new(0.5f, 0.5f, 0.5f);

    /// <summary>Rests at the origin of its parent.</summary>
    public required Image imageAvatar;

    public void StartFly() => MoveTo(FlightHeight, FlightScale, Color.White);

    public void StartLand() => MoveTo(0, 1, Dimmed);

    public void StartDarken() => imageAvatar.TweenColor(Dimmed, MoveDuration);

    /// <summary>
    /// Starts from 160, where StartFly ends, and swings to 120 and back. Called before the flight
    /// is over, it would make the picture jump.
    /// </summary>
    public void StartFloat() =>
        imageAvatar.Node.TweenLocalY(DipHeight, MoveDuration).From(FlightHeight).Eased(Ease.InOutSine).Yoyo();

    protected override void OnDisable() => KillTweens();

    private void MoveTo(float height, float scale, Color colour)
    {
        KillTweens();
        imageAvatar.Node.TweenLocalY(height, MoveDuration);
        imageAvatar.Node.TweenScale(scale, MoveDuration);
        imageAvatar.TweenColor(colour, MoveDuration);
    }

    private void KillTweens()
    {
        // Movement and scale are tweened on the node but colour on the image, so both targets are
        // cleared.
        imageAvatar.Node.KillTweens();
        Tween.KillAll(imageAvatar);
    }
}
