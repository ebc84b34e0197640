namespace Vortelin.Game;

/// <summary>A gift box at the end of a bar, with a marker that travels towards it.</summary>
public sealed class GiftBoxView : Component
{
    private const float PauseAfterOpening = 0.1f;

    public required Animator anim;
    public required Image imageGiftBox;
    public required ProgressBar imageProgress;
    public required UiRect rectTransformIndicator;

    /// <summary>Opens a box over the screen, and then presents its rewards one by one. It credits nothing.</summary>
    public static IEnumerator Open(PanelGiftBoxOpenerController opener, IEnumerable<WSRewardData> rewards)
    {
        var isOpen = false;
        opener.Show(() => isOpen = true);
        yield return Wait.Until(() => isOpen);
        yield return Wait.Seconds(PauseAfterOpening);

        var popups = PopupManager.Instance;
        foreach (var reward in rewards)
        {
            // By the stack, or random soul stones would open the picker that credits them.
            if (reward.AsItem is { } stack)
                yield return popups.CreatePopupReward(stack);
            else if (reward.AsPet != null || reward.AsEquipment != null)
                yield return popups.CreatePopupReward(reward);
        }
    }

    public void SetProgress(float share)
    {
        var (marker, x) = (rectTransformIndicator, Maths.Clamp01(share));
        imageProgress.Value = x;
        (marker.AnchorMin, marker.AnchorMax) = (marker.AnchorMin with { X = x }, marker.AnchorMax with { X = x });
        marker.AnchoredPosition = marker.AnchoredPosition with { X = 0 };
    }

    /// <summary>A box that can't be won stands still and grey.</summary>
    public void SetAvailable(bool isAvailable)
    {
        anim.Play(isAvailable ? "Idle" : "Stop");
        imageGiftBox.GreyAmount = isAvailable ? 0 : 1;
        rectTransformIndicator.Node.SetActive(isAvailable);
        if (!isAvailable)
            SetProgress(0);
    }
}
