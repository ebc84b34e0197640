namespace Vortelin.Game;

/// <summary>Tells of a rewarded video, in a form of its own for players whose card spares them the video.</summary>
public abstract class VideoSign : Component
{
    protected abstract void Show(bool isSpared);

    protected override void OnEnable() => StartRoutine(FollowCard());

    private IEnumerator FollowCard()
    {
        while (true)
        {
            var isSpared = AdsMediation.SkipsRewardedAds;
            Show(isSpared);
            yield return Wait.Until(() => AdsMediation.SkipsRewardedAds != isSpared);
        }
    }
}
