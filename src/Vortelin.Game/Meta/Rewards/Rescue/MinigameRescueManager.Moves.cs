/*
 * Plays one move of the climb from tap to outcome. PlayerMoveTo starts DoPlayerMoveTo, which locks
 * input, records the new position, settles what the platform holds and then plays the jump.
 * HandleGachaChestEvent draws a chest's contents and sets isDie; HandleReward covers platforms
 * without a chest. The position is recorded first because SameLineNodes, IsOnLastLine and the
 * explode rate are read from playerPos.
 */
namespace Vortelin.Game;

// A jump to the next line, and what the player finds there.
public sealed partial class MinigameRescueManager
{
    private const float FallDelay = 0.25f;
    private const float CrouchSeconds = 0.15f;
    private const float JumpSeconds = 0.5f;

    /// <summary>From the middle of the last platform, where the freed pet stands, to the mount that lands beside it.</summary>
    private const float RoomForPet = 72;

    /// <summary>Stands in for the roll in a player's first game, and is above any sensible rate.</summary>
    private const int SafeThreshold = 200;

    /// <summary>The lines of chests, whose explode rate a remote value may replace.</summary>
    public static readonly int[] RemoteRateLines = [4, 6, 8];
    /// <summary>
    /// Paired by position with RemoteRateLines, so both need the same length and order.
    /// </summary>
    private static readonly RemoteKey[] remoteRates =
    [
        RemoteKeys.minigame_rescue_explode_rate_line_1,
        RemoteKeys.minigame_rescue_explode_rate_line_2,
        RemoteKeys.minigame_rescue_explode_rate_line_3,
    ];

    /// <summary>
    /// Must cover the crouch and the jump, 0.15 + 0.5 = 0.65 s, and outlast FallDelay, since
    /// DestroySameLineNodes reads playerPos when it runs and the next move changes that.
    /// </summary>
    public float playerMoveDuration = 0.7f;

    private bool IsOnLastLine => playerPos.y == NodeLines.Count - 1;

    public void PlayerMoveTo(MinigameRescueNode node)
    {
        if (!DisableMapInteraction && !isDie)
            StartRoutine(DoPlayerMoveTo(node));
    }

    private IEnumerator DoPlayerMoveTo(MinigameRescueNode node)
    {
        DisableUI = true;
        StepOn(node);
        // The figure still stands on the old platform, so this brings a map that was dragged away
        // back to it before the jump.
        var isScrolling = ScrollMapToPlayer(lockMapScroll: false);
        mapScrollRect.Vertical = false;
        if (isScrolling)
            yield return Wait.Seconds(autoScrollTime);
        foreach (var other in SameLineNodes)
            other.SetUpDisableNode();

        yield return node.visibleReward.GachaChest ? HandleGachaChestEvent(node) : HandleReward(node);
        if (!isDie)
            After(FallDelay, DestroySameLineNodes);
        var aside = IsOnLastLine ? new Vector2(RoomForPet, 0) : Vector2.Zero;
        StartRoutine(DoPlayerMoveAnimation(node.Node.Rect.AnchoredPosition - aside));
        yield return Wait.Seconds(playerMoveDuration);

        if (isDie)
        {
            yield return Explode(node);
        }
        else if (IsOnLastLine)
        {
            yield return node.DoPlayAnimRewardPickUp();
            yield return DoVictory();
        }
        else
        {
            EnableAllowNodes();
            EndMove();
        }
    }

    private void EndMove()
    {
        DisableUI = false;
        mapScrollRect.Vertical = true;
    }

    private IEnumerator Explode(MinigameRescueNode node)
    {
        node.RemoveRewardDisplay();
        yield return PlayFigure("user_explode");
        CallbackOnDie?.Invoke();
        EndMove();
        yield return ReviveOrLose();
    }

    /// <summary>
    /// With _currentLife at 1, the first death lowers it to 0 and offers a revive, and a second
    /// ends in defeat. The chest saves before this step, so resuming from that save takes the life
    /// once, not twice.
    /// </summary>
    private IEnumerator ReviveOrLose()
    {
        if (_currentLife < 1)
        {
            SetUpDefeated();
            yield break;
        }
        _currentLife--;
        ShowRevivePanel();
    }

    private IEnumerator HandleReward(MinigameRescueNode node)
    {
        if (node.visibleReward.RewardIndex >= 0)
        {
            Collect(node.visibleReward.rewardData);
            SaveGame();
            yield return IsOnLastLine ? node.DoDestroyCage() : node.DoPlayAnimRewardPickUp();
        }
        // The freed pet stays in view on the last line, where DoPlayerMoveTo plays its pick-up
        // after the jump.
        if (!IsOnLastLine)
            node.RemoveRewardDisplay();
        CallbackOnMove?.Invoke();
    }

    private void Collect(WSRewardData reward)
    {
        receivedRewards.Add(reward);
        UtilitiesForWebserviceOffline.CreateAndReceiveReward(reward);
    }

    private IEnumerator HandleGachaChestEvent(MinigameRescueNode node)
    {
        var (y, line) = (playerPos.y, NodeLines[playerPos.y]);
        var step = line.stepInfo;
        if (line.Nodes.Count < step.BombCount + step.rewards.Count)
        {
            Log.Warning("Not enough nodes to place rewards and bombs.");
            node.RemoveRewardDisplay();
            yield break;
        }

        var roll = Rng.Range(0, 100);
        // With a rate of 30, a roll of 30 explodes and 31 doesn't. A line without bombs can't
        // kill, whatever its rate.
        isDie = step.BombCount > 0 && (_isFirstPlay ? SafeThreshold : roll) <= ExplodeRateOf(y);
        var rewards = step.rewards.Select((_, index) => BlockOf(y, index)).Shuffled();
        var bombs = Enumerable
            .Range(0, step.BombCount)
            .Select(_ => new MinigameRescueNode.RewardBlock { IsBomb = true });
        // The wanted outcome goes to the front, to be taken as pool[0]. With 3 platforms, 1 bomb
        // and 1 reward, surviving gives [reward, bomb]: the player finds the reward, and the other
        // two get the bomb and nothing. Surviving a line without rewards finds null, not a bomb.
        List<MinigameRescueNode.RewardBlock?> pool = isDie ? [.. bombs, .. rewards] : [.. rewards, .. bombs];
        var found = isDie || rewards.Count > 0 ? pool[0] : null;
        pool.Remove(found);
        pool.Shuffle();

        foreach (var (i, other) in SameLineNodes.Index())
        {
            other.HighlightReward();
            StartRoutine(other.SetUpRewardBlockWithAnim(pool.ElementAtOrDefault(i), useMask: false));
        }
        // Started but not yet awaited, so that visibleReward is already set when Collect and
        // SaveGame use it below.
        var reveal = StartRoutine(node.SetUpRewardBlockWithAnim(found, useMask: false));
        var isReward = found is { RewardIndex: >= 0 };
        if (isDie)
            _currentHealthLost++;
        if (isReward)
            Collect(node.visibleReward.rewardData);
        // Stored before the reveal has played, so a game closed during it resumes with the same
        // outcome.
        SaveGame();
        AudioManager.PlaySound(Sounds.sfxRescueUnbox);
        yield return reveal;

        if (!isReward)
            yield break;
        yield return node.DoPlayAnimRewardPickUp();
        node.RemoveRewardDisplay();
        CallbackOnDodgeBomb?.Invoke();
    }

    private int ExplodeRateOf(int y) =>
        isABTestStage && Array.IndexOf(RemoteRateLines, y) is >= 0 and var index
            ? FirebaseInit.GetInt(remoteRates[index])
            : NodeLines[y].stepInfo.BombExplodeRate;

    private void DestroySameLineNodes()
    {
        foreach (var node in SameLineNodes.Where(node => !node.HasFallen))
            StartRoutine(node.DoPlayAnimPlatformFall());
    }

    private IEnumerator DoPlayerMoveAnimation(Vector2 place)
    {
        playerAnim.Play("user_start_move");
        yield return Wait.Seconds(CrouchSeconds);
        yield return player.Rect.TweenAnchored(place, JumpSeconds).Eased(Ease.InOutQuad).WaitForEnd();
        if (!isDie)
            playerAnim.Play("user_end_move");
    }

    /// <summary>
    /// Not an iterator: the state starts playing on the call itself, and the returned routine only
    /// waits for its end.
    /// </summary>
    private IEnumerator PlayFigure(string state)
    {
        playerAnim.Play(state);
        return playerAnim.WaitForFinish(state);
    }
}
