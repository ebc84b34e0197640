namespace Vortelin.Game;

/// <summary>The icon of a weekly mission that was claimed this season.</summary>
public sealed class MissionCellCompletedPropController : Component
{
    public required Image missionIcon;
    public Action<WSOrderedMissionDetail>? onClicked;

    private WSOrderedMissionDetail missionDetail = new();

    public void SetData(WSOrderedMissionDetail detail)
    {
        missionDetail = detail;
        missionIcon.Sprite = detail.GetMissionInfo()?.missionIcon;
    }

    public void OnClickButtonDetailPanel() => onClicked?.Invoke(missionDetail);
}
