namespace Vortelin.Game;

/// <summary>The stars of a map; those not won are dimmed.</summary>
public sealed class UIStarList_Controller : Component
{
    private const float MissingAlpha = 0.3f;

    public required IReadOnlyList<Image> listItemController;

    public void StartShow(int amount)
    {
        Node.SetActive(true);
        foreach (var (index, star) in listItemController.Index())
            star.Alpha = index < amount ? 1 : MissingAlpha;
    }
}
