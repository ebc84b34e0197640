namespace Vortelin.Game;

/// <summary>Plays a conversation in speech boxes, two rows of them, and then hands out its rewards.</summary>
public sealed class Dialogue_Manager : Singleton<Dialogue_Manager>
{
    public required Canvas canvas;

    /// <summary>The shade behind the boxes.</summary>
    public required Image image;
    public required Dialogue_Controller panelDialogueTopLeft;
    public required Dialogue_Controller panelDialogueTopRight;
    public required Dialogue_Controller panelDialogueBottomLeft;
    public required Dialogue_Controller panelDialogueBottomRight;

    public static Dialogue_Manager instance => Instance;

    /// <summary>Whether a conversation is playing, or its rewards are being shown.</summary>
    public bool IsPlaying => canvas.TakesInput;

    /// <summary>Whether a line is on screen. It takes every key, the back key too.</summary>
    public bool IsSpeaking => image.Enabled;

    /// <summary>
    /// Starts a conversation, once any that is under way has ended. The result ends when it and its rewards are over.
    /// </summary>
    /// <param name="stopTime">Whether the game stands still meanwhile.</param>
    /// <param name="toIndex">The last line to play; negative for the end.</param>
    /// <param name="onHeard">
    /// Notes that the last line was heard. It runs as the rewards are credited, so that a game that closes over them doesn't
    /// give them again.
    /// </param>
    public static Routine StartShowDialogueList(
        DataDialogueList dataDialogueList,
        bool stopTime = false,
        int fromIndex = 0,
        int toIndex = -1,
        Action? onHeard = null
    )
    {
        instance.Node.SetActive(true);
        return instance.StartRoutine(
            instance.ShowDialogueList(dataDialogueList, stopTime, fromIndex, toIndex, onHeard)
        );
    }

    protected override void OnRegistered() => Clear();

    private static List<Dialogue> LinesBetween(List<Dialogue> lines, int fromIndex, int toIndex)
    {
        if (lines.Count == 0)
            return lines;

        var last = lines.Count - 1;
        var first = Math.Clamp(fromIndex, 0, last);
        var final = toIndex < 0 ? last : Math.Clamp(toIndex, first, last);
        return lines[first..(final + 1)];
    }

    private static IEnumerator GiveRewards(List<MissionRewardInfo> rewards)
    {
        var given = rewards.ConvertAll(reward => reward.RewardData).FindAll(reward => !reward.IsEmpty);
        given.ForEach(RewardClaim.Keep);
        foreach (var reward in given)
            yield return PopupManager.Instance.CreatePopupReward(reward);
    }

    private IEnumerator ShowDialogueList(
        DataDialogueList list,
        bool stopTime,
        int fromIndex,
        int toIndex,
        Action? onHeard
    )
    {
        while (IsPlaying)
            yield return null;

        var timeScale = Time.Scale;
        if (stopTime)
        {
            // The last step of a battle's slow motion would set time going again.
            GamePlayManager.Current?.timeScaleManager.StopTweenTimeScale();
            Time.Scale = 0;
        }
        canvas.TakesInput = true;
        try
        {
            foreach (var line in LinesBetween(list.listDialogue, fromIndex, toIndex))
                yield return ShowOneDialogue(line);
            onHeard?.Invoke();
            yield return GiveRewards(list.rewards);
        }
        finally
        {
            if (stopTime)
                Time.Scale = timeScale;
            Clear();
        }
    }

    private IEnumerator ShowOneDialogue(Dialogue line)
    {
        Dialogue_Controller[] top = [panelDialogueTopLeft, panelDialogueTopRight];
        Dialogue_Controller[] bottom = [panelDialogueBottomLeft, panelDialogueBottomRight];
        var (ownRow, otherRow) = line.dialogPosition == Dialogue.DialogPosition.Top ? (top, bottom) : (bottom, top);
        foreach (var other in otherRow)
        {
            if (line.isDestroyLastDialogue)
                other.Node.SetActive(false);
            else
                other.StartFade(true);
        }

        var box = ownRow[(int)line.avatarPosition];
        foreach (var candidate in ownRow)
            candidate.Node.SetActive(candidate == box);

        image.Enabled = true;
        yield return box.ShowDialogue(line);
        image.Enabled = false;
    }

    private void Clear()
    {
        canvas.TakesInput = image.Enabled = false;
        foreach (var box in Node.GetAllInChildren<Dialogue_Controller>(includeInactive: true))
            box.Node.SetActive(false);
    }
}
