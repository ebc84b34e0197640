namespace Vortelin.Game;

/// <summary>The pause button. In a mode without bosses it takes the place of the progress gauge.</summary>
public sealed class ButtonPauseController : HudPart
{
    public enum State
    {
        Show = 0,
        Hide = 1,
    }

    public required Button myButton;

    public State currentState { get; private set; }

    public bool canBeTouched => allowsPause && currentState == State.Show;

    /// <summary>
    /// Whether the battle can be paused without the button. It hides from a steering pointer, which is nearly always,
    /// and the keyboard and other windows still have to stop the battle.
    /// </summary>
    public bool allowsPause => IsAvailable && myButton.Interactable;

    public override void Show(bool setNow)
    {
        if (!IsAvailable)
            return;
        myButton.Interactable = true;
        currentState = State.Show;
        if (Battle.currentGamePlayInfo is not { canAttack: true, canSummonBoss: true })
            Node.Rect.AnchoredPosition = Battle.fightBossProgressBar.Node.Rect.AnchoredPosition;
        base.Show(setNow);
    }

    public override void Hide(bool setNow)
    {
        if (IsAvailable)
            currentState = State.Hide;
        base.Hide(setNow);
    }

    public void SetUninteractable() => myButton.Interactable = false;

    public void OnButtonPauseClicked()
    {
        if (canBeTouched)
            Battle.OpenPauseScreen();
    }
}
