namespace Vortelin.Game;

/// <summary>The ring of an attack power-up. Its "Hide" clip must end by calling <see cref="HideFinished"/>.</summary>
public sealed class AuraAttackPowerUpController : AuraController
{
    public enum State
    {
        Show = 0,
        Hide = 1,
    }

    public State myState { get; private set; }

    public override void SetVisible()
    {
        myState = State.Show;
        Node.SetActive(true);
        myAnimator?.PlayNow("Show");
    }

    public override void Hide()
    {
        if (!Node.IsActive || myState == State.Hide)
            return;

        myState = State.Hide;
        myAnimator?.PlayNow("Hide");
    }

    public void HideFinished() => SetDisable();
}
