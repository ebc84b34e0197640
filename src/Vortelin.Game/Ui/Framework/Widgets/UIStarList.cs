namespace Vortelin.Game;

/// <summary>A row of stars that grows as it is asked for more.</summary>
public class UIStarList : Component
{
    public required ITemplate prefabStarPanel;
    public int amount;
    public readonly List<Node> listStarPanel = [];

    public void StartShow(int newAmount)
    {
        amount = newAmount;
        StartRefresh();
    }

    /// <summary>Shows <see cref="amount"/> stars and hides the rest.</summary>
    public virtual void StartRefresh()
    {
        while (listStarPanel.Count < amount)
            listStarPanel.Add(prefabStarPanel.CreateNode(Node));
        listStarPanel.ShowFirst(amount);
    }

    public void ResetAll() => listStarPanel.ForEach(star => star.SetActive(false));
}

/// <summary>A number of stars, written as a figure beside one star.</summary>
public sealed class UIStarList2 : Component
{
    public required Label txtStar;

    public void SetStar(int star) => txtStar.Text = $"{star}";
}
