/*
 * Draws a chapter's reward box on the world map and decides what a tap on it does. SetData keeps
 * the data, writes the star count and passes the state to UpdateState, which brings the stored
 * state and the pictures into step. OnClick reads that stored state: an available box goes to the
 * callback from AssignEvent, while the others only show their rewards. SetIsClaimedReward changes
 * the box to claimed without a new SetData.
 */
namespace Vortelin.Game;

/// <summary>Whether a chapter's box can be opened.</summary>
public enum ChapterBoxState
{
    /// <summary>The chapter is reached, but the stars don't suffice.</summary>
    NONE = -1,
    AVAILABLE = 0,
    CLAIMED = 1,
    LOCKED = 2,
}

/// <summary>What a chapter's box shows.</summary>
public sealed record GuiChapterBoxItemData(int Chapter, int StarToUnlock, List<WSRewardData> Rewards)
{
    /// <summary>
    /// Starts as AVAILABLE, the zero value, so whoever builds the data has to set the state before
    /// SetData reads it.
    /// </summary>
    public ChapterBoxState State;
}

/// <summary>A chapter's box on the world map.</summary>
public sealed class GuiChapterBoxItem : Component
{
    private const float ShowDelay = 0.6f;
    private const float PopSeconds = 0.35f;

    public required Label txtStar;
    public required Node starPanel;
    public required Node effectAvailable;
    public required Image iconEffect;
    public required Image iconOpenEffect;

    private Action<GuiChapterBoxItem, GuiChapterBoxItemData>? onClaim;

    public GuiChapterBoxItemData Data { get; private set; } = new(0, 0, []);

    public void AssignEvent(Action<GuiChapterBoxItem, GuiChapterBoxItemData> claim) => onClaim = claim;

    public void SetData(GuiChapterBoxItemData data)
    {
        Data = data;
        Node.Name = $"ChapterBox{data.Chapter}";
        txtStar.Text = $"{DataManager.Instance.storyModeData.GetTotalStars()}/{data.StarToUnlock}";
        UpdateState(data.State);
    }

    public void SetIsClaimedReward() => UpdateState(ChapterBoxState.CLAIMED);

    public void Show()
    {
        Node.KillTweens();
        // Scale zero hides the box during the delay, so it pops up after 0.6 s and is at full size
        // after 0.95 s.
        Node.Scale = Vector2.Zero;
        Node.TweenScale(1, PopSeconds).Eased(Ease.OutBack).Delayed(ShowDelay);
    }

    public void OnClick()
    {
        if (Data.State == ChapterBoxState.AVAILABLE)
        {
            onClaim?.Invoke(this, Data);
            return;
        }

        var popups = PopupManager.Instance;
        popups.CreatePopupRewardInfo(Data.Rewards);
        // The toast names the chapter before this one: the locked box of chapter 5 asks for
        // chapter 4. A box in state NONE gets the reward popup without a toast.
        if (Data.State == ChapterBoxState.LOCKED)
            popups.CreateToast(Loc.Format("UI/Story/CompleteChapterToUnlockReward", Data.Chapter - 1));
        else if (Data.State == ChapterBoxState.CLAIMED)
            popups.CreateToast(Loc.Get("UI/Story/RewardClaimed"));
    }

    private void UpdateState(ChapterBoxState state)
    {
        // The record is the same object that was given to SetData, so its other holders see the
        // new state too.
        Data.State = state;
        var isClaimed = state == ChapterBoxState.CLAIMED;
        var isOpen = isClaimed || state == ChapterBoxState.AVAILABLE;
        iconEffect.Node.SetActive(!isOpen);
        iconOpenEffect.Node.SetActive(isOpen);
        iconOpenEffect.GreyAmount = isClaimed ? 1 : 0;
        effectAvailable.SetActive(state == ChapterBoxState.AVAILABLE);
        starPanel.SetActive(!isClaimed);
    }
}
