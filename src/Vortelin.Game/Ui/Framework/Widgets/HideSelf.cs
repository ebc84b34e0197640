namespace Vortelin.Game;

/// <summary>A box that animates itself away.</summary>
public sealed class HideSelf : Component
{
    /// <summary>The state that ends by calling <see cref="hide"/>.</summary>
    public const string HideState = "Box_Hide";

    public required Animator hideSelfAnim;

    public void onHide() => hideSelfAnim.Play(HideState);

    public void hide() => Node.SetActive(false);
}
