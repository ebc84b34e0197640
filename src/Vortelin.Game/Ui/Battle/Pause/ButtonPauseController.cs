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

    public bool canBeTouched => IsAvailable && myButton.Interactable && currentState == State.Show;

    /// <summary>
    /// Whether the battle can be paused without the button. It hides from a steering pointer, which is nearly always,
    /// and a player's first battles lack it, but the keyboard and other windows still have to stop the battle. Only the
    /// tutorial's own battle can't be stopped.
    /// </summary>
    public bool allowsPause =>
        myButton.Interactable
        && (IsAvailable || (disableForever && GameSetting.gamePlayMode != GameSetting.GamePlayMode.Tutorial));

    public override void Show(bool setNow)
    {
        myButton.Interactable = true;
        if (!IsAvailable)
            return;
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
