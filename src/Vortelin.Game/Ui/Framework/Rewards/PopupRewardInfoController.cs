/*
 * Lists rewards in a popup that Init fills and binds to the back key, Show tweens in and Close
 * tweens out.
 */
namespace Vortelin.Game;

/// <summary>Lists what a box or a prize holds.</summary>
public sealed class PopupRewardInfoController : IPopupController
{
    public required Node panel;
    public required RewardCellList _listRewards;

    public void Init(List<WSRewardData> data, Action? _onClose = null)
    {
        onClose = _onClose;
        RegisterBackKey(nameof(PopupRewardInfoController), Close);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.popupMessage);
        _listRewards.Show(data);
    }

    public void Show() => StartRoutine(CommonTweenFunction.Show(panel, null));

    public override void Close()
    {
        // Removed before the tween starts, so a second press of the key can't run Close again
        // while the panel is still hiding.
        RemoveBackKey();
        StartRoutine(CommonTweenFunction.Hide(panel, null, onFinished: CloseNow));
    }
}
