namespace Vortelin.Game;

/// <summary>The picture of one stage in the list, greyed while the stage is shut.</summary>
public sealed class UIStageListItem_Controller : Component
{
    private static readonly Color Greyed = new(0.5f, 0.5f, 0.5f);

    public required Image imageStageMap;

    public UIStageInfo? uiStageInfo { get; private set; }

    public void StartShow(UIStageInfo? newUIStageInfo, bool setInactive)
    {
        uiStageInfo = newUIStageInfo;
        imageStageMap.Sprite = uiStageInfo?.spriteStageAvatar;
        imageStageMap.Color = setInactive ? Greyed : Color.White;
    }

    public void StartUnlock() => imageStageMap.TweenColor(Color.White, 0.4f);

    /// <summary>Takes over one of the list's markers.</summary>
    public void Carry(Node marker)
    {
        var place = marker.Rect.AnchoredPosition;
        marker.SetParent(Node, keepWorldPlacement: false);
        marker.Rect.AnchoredPosition = place;
    }
}
