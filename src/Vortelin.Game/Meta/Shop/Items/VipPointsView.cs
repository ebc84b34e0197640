namespace Vortelin.Game;

/// <summary>The VIP points that come with a pack, and the plain figure while an event raises them.</summary>
public sealed class VipPointsView : Component
{
    public required Label txtVipPoint;
    public required Label txtOriginalVipPoint;

    public void Show(int points) => Show(points, points);

    public void ShowWithBonus(int points) => Show(IAPManager.VipPointsWithBonus(points), points);

    private void Show(int points, int plain)
    {
        Node.SetActive(points > 0);
        (txtVipPoint.Text, txtOriginalVipPoint.Text) = ($"(+{points:N0}", $"{plain:N0}");
        txtOriginalVipPoint.Node.SetActive(points != plain);
    }
}
