namespace Vortelin.Game;

// The pin that bobs over the map at which the player stands.
public sealed partial class UIStoryMode_WorldMap_Controller
{
    private const float IndicatorFadeSeconds = 0.2f;
    private const float IndicatorTravelSeconds = 0.8f;
    private const float IndicatorDrop = 200;
    private const float BobHeight = 7;
    private const float BobSeconds = 0.8f;

    public required Image imgIndicator;

    private bool _isShowedIndicator;
    private bool isIndicatorOverdue;

    public IEnumerator UpdateIndicator()
    {
        var item = ItemOf(storyModeData.currentMap);
        isIndicatorOverdue = item == null;
        if (item == null)
        {
            // The current map is out of view, or the last one has been won.
            SLog.Log($"Không tìm thấy node mapIndex= {storyModeData.currentMap}");
            yield break;
        }

        var dropsIn = _isShowedIndicator || ControlUIGameOver_StoryMode.justLose;
        _isShowedIndicator = true;
        yield return dropsIn ? FocusIndicator(item.GetIndicatorPoint()) : MoveIndicator(item.GetIndicatorPoint());
    }

    private void SetPosIndicator(Vector2 position)
    {
        if (storyModeData.HasClearedAllMapInStage())
            return;
        isIndicatorOverdue = false;
        FadeIndicatorIn(IndicatorPlace(position));
        Bob();
    }

    /// <summary>Walks from the previous map, or from the locker before a stage's first.</summary>
    private IEnumerator MoveIndicator(Vector2 to)
    {
        var from =
            storyModeData.subCurrentMap > 0
                ? ItemOf(storyModeData.currentMap - 1)?.GetIndicatorPoint()
                : LockerOf(storyModeData.currentStage)?.GetIndicatorPoint();
        return from is { } start
            ? Travel(IndicatorPlace(start), IndicatorPlace(to), IndicatorTravelSeconds)
            : FocusIndicator(to);
    }

    private IEnumerator FocusIndicator(Vector2 to) =>
        Travel(IndicatorPlace(to).MoveY(IndicatorDrop), IndicatorPlace(to), IndicatorFadeSeconds);

    /// <summary>A world position in the map's own space, in which it stays true while the map scrolls.</summary>
    private Vector2 IndicatorPlace(Vector2 position) => scrollRect.Content.Node.ToLocal(position);

    private IEnumerator Travel(Vector2 from, Vector2 to, float seconds)
    {
        FadeIndicatorIn(from);
        yield return imgIndicator.Node.TweenLocalPosition(to, seconds).WaitForEnd();
        Bob();
    }

    private void FadeIndicatorIn(Vector2 place)
    {
        imgIndicator.Node.KillTweens();
        imgIndicator.Node.SetActive(true);
        imgIndicator.Node.LocalPosition = place;
        imgIndicator.Alpha = 0;
        imgIndicator.TweenAlpha(1, IndicatorFadeSeconds);
    }

    private void Bob() => imgIndicator.Node.TweenLocalY(BobHeight, BobSeconds).Relative().Eased(Ease.InOutSine).Yoyo();
}
