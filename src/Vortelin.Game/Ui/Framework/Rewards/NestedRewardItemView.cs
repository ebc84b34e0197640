namespace Vortelin.Game;

/// <summary>A cell that stands for several rewards, and lists them when it is tapped.</summary>
public sealed class NestedRewardItemView : Component
{
    private const string BackKeyEntry = "NestedRewardItemView_Hide";

    public required Node rectInfo;
    public required RewardCellList _listRewards;

    private bool _isShowingInfo;

    public List<WSRewardData> Data { get; private set; } = [];

    public void Load(List<WSRewardData> _data)
    {
        Data = _data;
        _listRewards.Show(_data);
        HideInfo();
    }

    public void OnClick()
    {
        if (!_isShowingInfo)
            ShowInfo();
    }

    /// <summary>Opens the list in the middle of the screen's width.</summary>
    public void ShowInfo()
    {
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, HideInfo, CanvasOrder.RewardBubble);
        rectInfo.SetActive(true);
        rectInfo.Position = rectInfo.Position.SetX(0);
        _isShowingInfo = true;
    }

    public void HideInfo()
    {
        rectInfo.SetActive(false);
        if (_isShowingInfo)
            PressBackKeyController.Current?.RemoveCallback(BackKeyEntry);
        _isShowingInfo = false;
    }

    protected override void OnDisable() => HideInfo();
}
