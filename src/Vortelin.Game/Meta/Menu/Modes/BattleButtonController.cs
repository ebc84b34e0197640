namespace Vortelin.Game;

/// <summary>The button of a battle mode. The story's shows the next stage, and pulses when that has moved on.</summary>
public sealed class BattleButtonController : Component
{
    private const int NoLevel = -1;
    private const float PulseDelay = 0.5f;
    private const float PulseSeconds = 0.5f;
    private const float PulseScale = 1.5f;

    // Static, so that the menu remembers across a battle which number it showed before.
    private static int cachedLevel = NoLevel;
    private static int nextLevelToPlay = NoLevel;

    public required Label playText;
    public Label? stageText;
    public Animator? anim;
    public Node? lockIcon;

    /// <summary>Names the place to which the button leads instead of to the next stage; null while it does.</summary>
    public Func<string?>? findOtherPlace;

    static BattleButtonController() => GameLoop.ResetOnShutdown(() => cachedLevel = nextLevelToPlay = NoLevel);

    public enum State
    {
        Normal = 0,
        Highlighted = 1,
    }

    public State currentState { get; private set; }

    public void SetTabState(State state)
    {
        currentState = state;
        anim?.SetTrigger(state == State.Highlighted ? "Highlight" : "Normal");
    }

    public void SetLocked(bool isLocked)
    {
        lockIcon?.SetActive(isLocked);
        Node.Get<Button>()?.Image?.GreyAmount = isLocked ? 1 : 0;
    }

    /// <summary>Shows the number from before the battle, and keeps the new one for <see cref="updateStageLevel"/>.</summary>
    public void SetStageFirst(int getCurrentLevel)
    {
        // Whoever has just signed in may go on with another save.
        if (cachedLevel == NoLevel || DataManager.Instance.mainMenuDefaultScreen == MainMenuDefaultScene.None)
            cachedLevel = getCurrentLevel;
        nextLevelToPlay = getCurrentLevel;
        ShowStage(cachedLevel);
    }

    public void updateStageLevel() => SetStage(nextLevelToPlay);

    public void SetStage(int getCurrentLevel)
    {
        if (getCurrentLevel <= 0 || stageText == null)
            return;
        ShowStage(getCurrentLevel);
        if (cachedLevel != NoLevel && cachedLevel != getCurrentLevel && !Tween.IsTweening(this))
            Pulse();
        cachedLevel = nextLevelToPlay = getCurrentLevel;
    }

    protected override void OnDisable()
    {
        Tween.KillAll(this);
        playText.Node.Scale = Vector2.One;
    }

    /// <summary>Adds the name that the map has on the world map, as in "Stage 7 (2-2)".</summary>
    private void ShowStage(int level)
    {
        var story = DataManager.Instance.storyModeData;
        level = Math.Min(level, story.stars.Count);
        var place = $"{story.GetStageIndexByMapIndex(level - 1) + 1}-{story.GetSubMapIndexByMapIndex(level - 1) + 1}";
        stageText?.Text = findOtherPlace?.Invoke() ?? $"{Loc.Get("STAGE")} {level} ({place})";
    }

    private void Pulse() =>
        Tween
            .Sequence(this)
            .Rest(PulseDelay)
            .Then(playText.Node.TweenScale(PulseScale, PulseSeconds).Eased(Ease.OutBack))
            .Then(playText.Node.TweenScale(1, PulseSeconds).Eased(Ease.InBack));
}
