namespace Vortelin.Game;

/// <summary>Says beside the road's tokens that are sold how long they can be spent.</summary>
public sealed class TokenTimeLimit : Component
{
    public required Label label;
    public required CDTimeView countdown;

    public void Refresh()
    {
        label.Text = Loc.Format("Road/TokensVanishIn", GiftedRoad.TokenName);
        GiftedRoad.CountDown(countdown);
    }

    // The next road may begin while the offer is open.
    protected override void OnEnable() =>
        EventSystemServiceStatic.AddListener(this, EventNames.RefreshRoadGiftUi, Refresh);

    protected override void OnDisable() =>
        EventSystemServiceStatic.RemoveListener(this, EventNames.RefreshRoadGiftUi, Refresh);
}
