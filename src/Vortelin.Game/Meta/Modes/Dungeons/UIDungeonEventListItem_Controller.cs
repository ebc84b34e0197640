/*
 * StartShow binds the card to an event and draws it in one of two ways. A locked event is drawn
 * once, while an unlocked one gets a routine that recounts keys and redraws the card every second
 * until the event is no longer active. Both go through ShowStatus, which also decides whether the
 * card is grey and whether it can be entered.
 */
namespace Vortelin.Game;

/// <summary>The card of one dungeon event: whether it is open, for how long, and the player's keys.</summary>
public sealed class UIDungeonEventListItem_Controller : Component
{
    private const float SlideSeconds = 0.1f;

    public required Label textName;
    public required Label textDescription;
    public required Label textTime;
    public required Label textKey;
    public required Label textStatus;
    public required Image imgStatus;
    public required Sprite? sprPreparing;
    public required Sprite? sprOpenning;
    public required Sprite? sprClosed;
    public required Image imageBackground;
    public required Button buttonEnter;
    public required UiRect panelContent;
    public required Node panelLock;
    public Action<DungeonEventData>? callbackOnClickEnter;

    private DungeonEventData dungeonEventData = new();
    private Routine? updating;

    private bool HasLevel => DataManager.Instance.playerData.level >= dungeonEventData.levelUnlocked;

    public void StartShow(DungeonEventData dungeon, bool isAnimated)
    {
        Node.SetActive(true);
        dungeonEventData = dungeon;
        // Has to come before isLocked is read below, as it brings the lock up to date.
        dungeon.CheckUnLockAgain();
        imageBackground.Sprite = dungeon.spriteBg;
        (textName.Text, textDescription.Text) = (dungeon.myName, dungeon.mySlogan);

        // The card is reused on a refresh, perhaps for another event. Without this stop the
        // earlier routine would go on redrawing beside the new one.
        updating?.Stop();
        if (dungeon.isLocked)
            ShowLocked();
        else
            updating = StartRoutine(UpdateTime());

        if (!isAnimated)
            return;
        // Starts one card's width to the right and slides back into place.
        panelContent.AnchoredPosition = new(Node.Rect.Width, 0);
        panelContent.TweenAnchored(Vector2.Zero, SlideSeconds);
    }

    public void OnClickEnter() => callbackOnClickEnter?.Invoke(dungeonEventData);

    private void ShowLocked()
    {
        // An event can be locked though the player's level is high enough, so the hint about the
        // level is given only when the level is what is missing.
        textKey.Text = HasLevel
            ? Loc.Get("Error/Dungeon not available")
            : ModeLock.LevelHint(dungeonEventData.levelUnlocked);
        ShowStatus("UI/Closed", sprClosed, "");
    }

    private IEnumerator UpdateTime()
    {
        while (true)
        {
            dungeonEventData.RecalculateEventKey();
            // Read before drawing, so the loop can't end on a stale picture: if the event ends
            // between this line and the drawing, one more pass follows.
            var isActive = dungeonEventData.isStillActive;
            StartRefreshTime();
            if (!isActive)
                yield break;
            yield return Wait.Seconds(1);
        }
    }

    private void StartRefreshTime()
    {
        var dungeon = dungeonEventData;
        var isTower = dungeon.myType == IEventData.Type.DungeonEvent_04;
        textKey.Text = Loc.Format(
            isTower ? "UI/RefreshCount" : "UI/EventTicket",
            dungeon.currentKey,
            dungeon.maxCurrentKey
        );

        // The end is checked before the start, so an event that is no longer active reads as
        // closed whether or not it had started.
        if (!dungeon.isStillActive)
            ShowStatus("UI/Closed", sprClosed, Loc.Get("UI/EventDungeon_Closed").ToUpperInvariant());
        else if (!dungeon.hasStarted)
            ShowStatus("UI/EventDungeon_ComingSoon", sprPreparing, TimeUntil("UI/OpenIn", dungeon.timeToActive));
        else
            ShowStatus("UI/Opening", sprOpenning, isTower ? "" : TimeUntil("UI/CloseIn", dungeon.timeToInActive));
    }

    private void ShowStatus(string statusKey, Sprite? picture, string time)
    {
        // Level and opening are separate. Too low a level hides the button and shows the lock,
        // while an event that is not in force keeps its button, greyed out and without effect.
        var isOpen = !dungeonEventData.isLocked && dungeonEventData.IsInForce;
        textStatus.Text = Loc.Get(statusKey).ToUpperInvariant();
        imgStatus.Sprite = picture;
        textTime.Text = time;
        imageBackground.GreyAmount = isOpen ? 0 : 1;
        buttonEnter.Node.SetActive(HasLevel);
        buttonEnter.Interactable = isOpen;
        panelLock.SetActive(!HasLevel);
    }

    private static string TimeUntil(string formatKey, DateTime moment) =>
        TimeText.ToTheMinute(EventTime.Until(moment), formatKey);
}
