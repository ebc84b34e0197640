/*
 * Shows one achievement in a list row and reports taps on it through two callbacks that the list
 * assigns. SetData chooses between progress with a way to go there and rewards with their claim
 * state.
 */
namespace Vortelin.Game;

/// <summary>One achievement: its progress and a way there, or its rewards once it is completed.</summary>
public sealed class AchievementRowController : Component
{
    public required Image imagePicture;
    public required Label textName;
    public required Label textDescription;
    public required Node rewardContainer;
    public required IReadOnlyList<MissonRowRewardController> listGroupReward;
    public required ProgressBar sliderProgress;
    public required Label txtProgress;
    public required Node buttonGo;
    public required Node buttonClaim;
    public required Node buttonClaimed;
    public Action<AchievementRowController>? onGoClicked;
    public Action<AchievementRowController>? onClaimClicked;

    public WSAchievementDetail achievementDetail { get; private set; } = new();

    public void SetData(WSAchievementDetail detail)
    {
        // Stored before the lookup, so a tap refers to the new achievement even when no info is
        // found for it.
        achievementDetail = detail;
        if (detail.GetAchievementInfo() is not { } info)
            return;

        var isCompleted = detail.IsCompleted();
        imagePicture.Sprite = info.picture;
        textName.Text = info.myName;
        textDescription.Text = Loc.Format(info.descriptionTerm, info.valueTarget);
        rewardContainer.SetActive(isCompleted);
        MissonRowRewardController.Fill(listGroupReward, info.rewards, enabled: !detail.isClaimedReward);
        sliderProgress.Node.SetActive(!isCompleted);
        // The cast keeps the fraction, so 3 of 4 gives 0.75, and the clamp holds 5 of 4 at a full
        // bar, though the text still reads 5/4.
        sliderProgress.Value = Maths.Clamp01((float)detail.currentValue / info.valueTarget);
        txtProgress.Text = $"{detail.currentValue:N0}/{info.valueTarget:N0}";
        // Exactly one of the three shows: go while unfinished, claim when completed but unclaimed,
        // claimed once both are true.
        buttonGo.SetActive(!isCompleted);
        buttonClaim.SetActive(isCompleted && !detail.isClaimedReward);
        buttonClaimed.SetActive(isCompleted && detail.isClaimedReward);
    }

    public void OnClickButtonGo() => onGoClicked?.Invoke(this);

    public void OnClickButtonClaim() => onClaimClicked?.Invoke(this);
}
