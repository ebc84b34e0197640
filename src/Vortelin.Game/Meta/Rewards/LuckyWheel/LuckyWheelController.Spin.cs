/*
 * Runs one spin from payment to prize popup. StartRolling starts the Roll animation and the
 * RollRoulet request side by side; Settle books the spin and stores the reply in result, for which
 * Roll waits before it slows down, blinks and calls Finish. A failed request goes to Abandon,
 * which stops the animation and puts the highlight back. isRolling bars a second spin meanwhile.
 */
namespace Vortelin.Game;

// A spin is settled and credited at its start; the running highlight only tells the result.
public sealed partial class LuckyWheelController
{
    // Speeds are in cells a second.
    private const float rollSpeed = 18;
    /// <summary>
    /// From a standstill the highlight reaches rollSpeed after 18 / 12 = 1.5 seconds, well within
    /// minRollTime.
    /// </summary>
    private const float accelerateSpeed = 12;
    private const float minRollTime = 3;
    private const float SkippingSpeed = 72;
    private const float SkipDelay = 0.5f;
    private const int SkippedStopDistance = 20;
    private const int Blinks = 8;
    private const float BlinkTime = 0.2f;

    /// <summary>
    /// Kept from 0 up to, but not including, the number of cells; the whole part is the cell, the
    /// fraction the way to the next.
    /// </summary>
    private float currentSelectedPosition;
    private float currentRollSpeed;
    private bool forceEnd;
    private double skipTime;
    /// <summary>
    /// Null until the reply is settled, which keeps Roll running however long the request takes.
    /// </summary>
    private WSRollRouletResponse? result;

    /// <summary>Whether the spin's VIP points have reached a level, whose gifts wait in the mail box.</summary>
    private bool hasVipGift;
    private Routine? roll;

    /// <summary>
    /// The number is sent to RollRoulet, so changing it changes the request.
    /// </summary>
    private enum SpinType
    {
        DiamondOrFree = 0,
        Video = 1,
    }

    public bool isRolling { get; private set; }

    /// <summary>The place on the ring of the cell under the highlight.</summary>
    public int SelectedCell => (int)currentSelectedPosition;

    public void ForceStopRollFromUI()
    {
        // Only the first tap counts; later ones would keep pushing skipTime back.
        if (forceEnd)
            return;
        forceEnd = true;
        skipTime = Time.RealNow + SkipDelay;
        // While the wheel runs freely, Roll replaces this with SkippingSpeed on its next frame. In
        // the run-up of SlowDownTo it stands until braking begins.
        currentRollSpeed = 2 * rollSpeed;
    }

    private void StartRolling(SpinType type)
    {
        if (isRolling)
            return;
        (isRolling, forceEnd, result, currentRollSpeed) = (true, false, null, 0);
        didRollLuckyWheelVideo |= type == SpinType.Video;
        SetInputBlocked(true);
        // The state is reset and roll assigned before the request goes out, because Abandon needs
        // the routine to stop and Settle writes the result.
        roll = StartRoutine(Roll());

        WebserviceHelper.Instance.RollRoulet(
            (int)type,
            (isSuccess, error, reply) =>
            {
                if (isSuccess)
                    Settle(type, reply);
                else
                    Abandon(error);
            }
        );
    }

    private void Settle(SpinType type, WSRollRouletResponse reply)
    {
        DataManager.Instance.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.RollLuckyWheel, 1);
        DataManager.Instance.achievementData.AddValueToAchievement(AchievementValueType.RollLuckyWheel, 1);
        ApplicationManager.instance.LogEvent(
            "lucky_wheel_spin",
            new() { ["pay_type"] = Pay(type), ["player_lv"] = Player.level }
        );
        data.spinLeft--;

        // The top bar shows the price now, and the prize only when the wheel has stopped.
        MainMenuScreenController.Current?.UpdateCashValue();
        // Read before ReceiveReward, so that the comparison after it shows whether this spin
        // raised the level.
        var vipLevel = Player.vipData.vipLevel;
        if (reply.reward is { } reward)
            ApplicationManager.instance.ReceiveReward(reward, updateCashValue: false);
        // The reply's gold and diamonds, set next, are final balances. They replace what Pay and
        // ReceiveReward made of them, so they must come last.
        hasVipGift = Player.vipData.vipLevel > vipLevel;
        (Player.gold, Player.Diamond) = (reply.gold, reply.diamond);
        // Stays set after the animation until RefreshUI, called by Finish, or OnDisable clears it.
        InGameNotiController.BlockingAllClicked = true;
        DataManager.SaveOrDefer();
        result = reply;
    }

    /// <returns>What the spin was paid with, for the analytics.</returns>
    private static string Pay(SpinType type)
    {
        if (type == SpinType.Video)
        {
            data.lastWatchAdsTime = Now;
            data.numberOfAdsWatched++;
            return "ads";
        }
        // Free spins go before diamonds, the same order in which the spin button checks them.
        if (data.numberOfFreeRoll > 0)
        {
            data.numberOfFreeRoll--;
            return "free";
        }
        Player.Diamond -= info.spinCost;
        return "diamond";
    }

    private void Abandon(WSError? error)
    {
        // Settle hasn't run, so no spin or diamond has been taken; the highlight returns to where
        // the last finished spin left it.
        roll?.Stop();
        isRolling = false;
        SetInputBlocked(false);
        currentSelectedPosition = data.currentSelectedPosition;
        UpdateSelectedPosition();
        if (error != null)
            PopupManager.Instance.CreatePopupMessage(Constant.kError, error.message, Constant.kClose);
    }

    private IEnumerator Roll()
    {
        // Without a reply neither the minimum time nor a skip ends the loop. A reply after five
        // seconds ends it at once, as minRollTime has passed.
        for (float rolled = 0; result == null || !IsTimeToStop(rolled); rolled += Time.Delta)
        {
            yield return null;
            currentRollSpeed = forceEnd
                ? SkippingSpeed
                : Math.Min(rollSpeed, currentRollSpeed + accelerateSpeed * Time.Delta);
            Advance(currentRollSpeed * Time.Delta);
        }
        yield return SlowDownTo(result.position);
        yield return Blink();
        Finish(result.reward);
    }

    private bool IsTimeToStop(float rolled) => rolled > minRollTime || (forceEnd && Time.RealNow >= skipTime);

    /// <summary>Counts the cells still to go rather than watching for one, so no frame is too long to land on it.</summary>
    private IEnumerator SlowDownTo(int destPosition)
    {
        int distance = forceEnd ? SkippedStopDistance : Rng.Range(32, 40);
        // The run-up makes the braking stretch end on the prize. With 12 cells, the highlight on
        // 5, the prize on 3 and a distance of 20, Repeat(3 - 20 - 5, 12) is 2; 5 + 2 + 20 = 27,
        // which is cell 3 again.
        var runUp = (int)Maths.Repeat(destPosition - distance - SelectedCell, rewardCells.Count);
        var toGo = runUp + distance - (currentSelectedPosition - SelectedCell);
        while (toGo > 0)
        {
            // Whole cells of the braking stretch already passed, zero or less during the run-up.
            // It never reaches distance while toGo is above 0, so the speed never falls to 0 and
            // the loop ends: with 20 cells the slowest is 18 * (1 - 0.95²), about 1.8.
            var passed = distance - MathF.Ceiling(toGo);
            if (passed > 0)
                currentRollSpeed = rollSpeed * (1 - EaseInQuad(passed / distance));
            var step = Math.Min(currentRollSpeed * Time.Delta, toGo);
            toGo -= step;
            Advance(step);
            yield return null;
        }
        // Rounding in the many small steps could leave the highlight just short, in the cell
        // before; Finish saves this position.
        currentSelectedPosition = destPosition;
        UpdateSelectedPosition();
    }

    private static float EaseInQuad(float t) => t * t;

    private void Advance(float cells)
    {
        var before = SelectedCell;
        currentSelectedPosition = Maths.Repeat(currentSelectedPosition + cells, rewardCells.Count);
        // Sounds at most once a frame, even when a fast step passes several cells.
        if (SelectedCell != before)
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.luckyWheelRolling);
        UpdateSelectedPosition();
    }

    private void UpdateSelectedPosition() =>
        selectedReward.Rect.AnchoredPosition = rewardCells[SelectedCell].Node.Rect.AnchoredPosition;

    private IEnumerator Blink()
    {
        for (var blink = 0; blink < Blinks; blink++)
        {
            yield return Wait.Seconds(BlinkTime);
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.luckWheelSuccess);
            // Even turns dim and odd ones restore, so Blinks must be even for the highlight to end
            // fully visible.
            selectedReward.Alpha = blink % 2 == 0 ? 0.5f : 1;
        }
        yield return Wait.Seconds(1.5f * BlinkTime);
    }

    private void Finish(WSRewardData? reward)
    {
        // Cleared first, because RefreshUI at the end returns early while a spin is running.
        isRolling = false;
        if (reward != null)
            Scheduler.Run(ShowPrize(reward));
        data.currentSelectedPosition = SelectedCell;
        MainMenuScreenController.Current?.UpdateCashValue();
        SetInputBlocked(false);
        MainMenuScreenController.Current?.StartCountDownEnergy();
        RefreshUI();
    }

    private IEnumerator ShowPrize(WSRewardData reward)
    {
        yield return UtilitiesForWebserviceOffline.CreatePopUpRewards([reward], hasVipGift, isHasVipReward: hasVipGift);
    }

    /// <summary>
    /// The back button setting is global, so each block needs a release: from Finish, Abandon or
    /// OnDisable.
    /// </summary>
    private void SetInputBlocked(bool isBlocked)
    {
        customOverlay.SetActive(isBlocked);
        GameSetting.backButtonDisabled = isBlocked;
        MainMenuScreenController.Current?.holdsStaminaShown = isBlocked;
    }
}
