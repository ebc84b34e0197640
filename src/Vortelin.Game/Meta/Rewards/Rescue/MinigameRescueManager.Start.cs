/*
 * Brings a stage to the point where the player can move. Initialize binds the stage's data to the
 * lines in SetUpStage, then LoadRemainGame tries to lay a stored climb over it; its result picks
 * the short resume or the full intro, which deals the rewards. Both routes end in BeginPlay, which
 * lifts the lock that Initialize sets. SaveGame and LoadRemainGame mirror each other through
 * Record.currentGameData, so a value added to one belongs in the other too.
 */
namespace Vortelin.Game;

// Laying out a new game, saving it, and taking it up again.
public sealed partial class MinigameRescueManager
{
    private const int TimeTick = 6;

    public required DataDialogueList dialogueBeforeIntro;
    public required DataDialogueList dialogueAfterIntro;
    public float introAutoScrollTime = 1.5f;
    public float introPauseTime = 0.5f;
    public float rewardSpawnTimePerStep = 0.25f;

    private bool isABTestStage;
    private bool _isFirstPlay;
    private int _currentLife;
    private int _currentHealthLost;
    private int _currentTimePlayed;

    private static MapStoryModeInfo mapStoryModeInfo => GameInformation.instance.mapStoryModeInfo;

    private void Initialize()
    {
        Data.ResetDataSubmitScore();
        Record.isLastGameWin = false;
        StageID = Record.SelectedStageIndex;
        _isFirstPlay = Record.lastClearedStageIndex < 1;
        _currentLife = Math.Max(1, FirebaseInit.GetInt(RemoteKeys.minigame_rescue_life));
        AudioManager.PlayMusic(Sounds.bgmRescue);
        HandleCostText();
        SetUpStage();

        // Needs the stepInfo and the reset platforms from SetUpStage, and replaces the life count
        // set above when it succeeds.
        var isResumed = LoadRemainGame();
        playerImage.Sprite = Data.mountData.currentMountDetail?.GetCurrentModelInfo().modelSprite;
        player.Rect.AnchoredPosition = CurrentNode.Node.Rect.AnchoredPosition;
        SetLocked(true);
        mapScrollRect.VerticalPosition = 0;
        FadeInScreen(fadeTime);
        StartRoutine(isResumed ? DoInitializeRemainGame() : DoInitialize());
        StartRoutine(TrackTimePlayed());
    }

    private void SetUpStage()
    {
        var rescueInfo =
            mapStoryModeInfo.listStageInfo[StageID - 1].GetMapRescueInfo()
            ?? throw new InvalidOperationException($"Stage {StageID} has no rescue.");
        isABTestStage = rescueInfo.useABTest;
        foreach (var (line, step) in NodeLines.Skip(1).Zip(rescueInfo.steps))
            line.stepInfo = step;
        victoryPanelPetImage.Sprite = evilCapturedPetImage.Sprite = rescueInfo.GetRewardPetModelSprite();
        var pet = rescueInfo.GetRewardPet();
        victoryPanelPetName.Text = pet?.myInfo.petName ?? "";
        victoryPanelPetStars.ShowFirst(pet?.levelEvolution ?? 0);

        // Comes before StepOn, since a reset would give the start platform its disabled look
        // again.
        foreach (var node in AllNodes)
            node.ResetNode();
        StepOn(startNode);
    }

    private void StepOn(MinigameRescueNode node)
    {
        playerPos = node.NodePos;
        movePath.Add(node.NodePos);
        node.SetUpAlreadyMoveNode();
    }

    /// <summary>
    /// Counts whole ticks only: 20 seconds of play are recorded as 18. Initialize starts it after
    /// the stored time is restored, so the count goes on from there.
    /// </summary>
    private IEnumerator TrackTimePlayed()
    {
        while (true)
        {
            yield return Wait.Seconds(TimeTick);
            _currentTimePlayed += TimeTick;
        }
    }

    private IEnumerator DoInitialize()
    {
        yield return Wait.Seconds(fadeTime * 0.75f);
        if (_isFirstPlay)
        {
            // With the wait above this makes 0.75 + 0.4 of the fade time, so the dialogue opens
            // just after the fade has ended.
            yield return Wait.Seconds(fadeTime * 0.4f);
            yield return Dialogue_Manager.StartShowDialogueList(dialogueBeforeIntro);
        }

        // Runs beside the scroll. With 9 lines the dealing takes 8 x 0.25 = 2 s, as long as the
        // intro's 0.9 + 0.5 + 0.6; with more lines, waiting for it below holds play back until it
        // is done.
        var dealing = StartRoutine(SetUpRewards());
        yield return ScrollMapIntro();
        yield return dealing;
        if (_isFirstPlay)
            yield return Dialogue_Manager.StartShowDialogueList(dialogueAfterIntro);
        BeginPlay();
    }

    private IEnumerator DoInitializeRemainGame()
    {
        yield return Wait.Seconds(fadeTime * 0.9f);
        ScrollMapToPlayer(lockMapScroll: true);
        yield return Wait.Seconds(autoScrollTime);
        BeginPlay();
        // The next platforms are already marked as movable here, but PlayerMoveTo refuses while
        // isDie is set.
        if (isDie)
            yield return ReviveOrLose();
    }

    private void BeginPlay()
    {
        SetLocked(false);
        EnableAllowNodes();
        ShowTopBar();
    }

    private IEnumerator SetUpRewards()
    {
        for (var y = 1; y < NodeLines.Count; y++)
        {
            var nodes = NodeLines[y].Nodes;
            // Each platform of a line gets a different index, and those past the last reward stay
            // empty. On an open line with 4 platforms, 2 rewards and the order 2, 0, 3, 1, the
            // second and fourth platforms hold rewards.
            var order = Enumerable.Range(0, nodes.Count).Shuffled();
            foreach (var (node, rewardIndex) in nodes.Zip(order))
                StartRoutine(node.SetUpRewardBlockWithAnim(DealtBlock(y, rewardIndex), useMask: true));
            yield return Wait.Seconds(rewardSpawnTimePerStep);
        }
    }

    /// <summary>What a platform holds before the player gets to its line: a chest, a reward or nothing.</summary>
    private MinigameRescueNode.RewardBlock? DealtBlock(int y, int rewardIndex) =>
        NodeLines[y].HiddenRewardLine ? new() { GachaChest = true } : BlockOf(y, rewardIndex);

    /// <summary>
    /// Null for an index outside the rewards, negative ones included, which stands for an empty
    /// platform.
    /// </summary>
    private MinigameRescueNode.RewardBlock? BlockOf(int y, int rewardIndex) =>
        NodeLines[y].stepInfo.rewards.ElementAtOrDefault(rewardIndex) is { } reward
            ? new()
            {
                StepIndex = y,
                RewardIndex = rewardIndex,
                rewardData = reward,
            }
            : null;

    private IEnumerator ScrollMapIntro()
    {
        mapScrollRect.Vertical = false;
        yield return ScrollMap(1, introAutoScrollTime * 0.6f).WaitForEnd();
        yield return Wait.Seconds(introPauseTime);
        yield return ScrollMap(0, introAutoScrollTime * 0.4f).WaitForEnd();
        mapScrollRect.Vertical = true;
    }

    private void SaveGame()
    {
        var game = Record.currentGameData ??= new MinigameRescueGameData();
        game.currentPlayerPos = playerPos;
        game.remainLife = _currentLife;
        game.isDie = isDie;
        game.healthLost = _currentHealthLost;
        game.timePlayed = _currentTimePlayed;
        game.receivedRewards = [.. receivedRewards];
        game.CacheNodes(NodeLines.Select(line => line.Nodes), movePath);
        DataManager.Save();
    }

    /// <summary>False when no game is stored, or one that has not left the start or doesn't fit the map.</summary>
    private bool LoadRemainGame()
    {
        if (Record.currentGameData is not { currentPlayerPos.y: > 0 } game)
            return false;
        var stored = game.GetCacheNodesMap();
        // Checked before any platform is touched, so a refusal leaves the fresh layout from
        // SetUpStage whole.
        var fits = NodeLines.Index().All(line => stored.GetValueOrDefault(line.Index)?.Count == line.Item.Nodes.Count);
        if (!fits || stored.Count != NodeLines.Count)
            return false;

        for (var y = 1; y < NodeLines.Count; y++)
        {
            foreach (var (node, entry) in NodeLines[y].Nodes.Zip(stored[y]))
            {
                // Lines ahead keep their stored reward index but take the reward itself from the
                // stage's current data.
                if (y > game.currentPlayerPos.y)
                    node.SetUpRewardBlock(DealtBlock(y, entry.rewardData.RewardIndex), useMask: true);
                else if (entry.isPlayerPath)
                    StepOn(node);
                else
                    node.SetUpDestroyNode();
            }
        }
        (playerPos, isDie, _currentLife) = (game.currentPlayerPos, game.isDie, game.remainLife);
        (_currentHealthLost, _currentTimePlayed) = (game.healthLost, game.timePlayed);
        // Only the list comes back; Collect handed the rewards out when they were found.
        receivedRewards = [.. game.receivedRewards];
        return true;
    }
}
