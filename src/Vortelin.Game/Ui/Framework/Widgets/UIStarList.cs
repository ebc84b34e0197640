namespace Vortelin.Game;

/// <summary>A row of stars that grows as it is asked for more.</summary>
public class UIStarList : Component
{
    public required ITemplate<UIStarItem> prefabStarPanel;
    public int amount;
    public readonly List<UIStarItem> listStarPanel = [];

    public void StartShow(int newAmount)
    {
        amount = newAmount;
        StartRefresh();
    }

    /// <summary>Shows <see cref="amount"/> stars and hides the rest.</summary>
    public virtual void StartRefresh()
    {
        Grow();
        listStarPanel.ShowFirst(amount);
    }

    /// <summary>Lights <see cref="amount"/> stars and greys the rest. Nothing in the game uses it at present.</summary>
    public virtual void StartRefreshNew()
    {
        Grow();
        foreach (var (i, star) in listStarPanel.Index())
            star.SetActive(i < amount);
    }

    public void ResetAll() => listStarPanel.ForEach(star => star.Node.SetActive(false));

    private void Grow() => listStarPanel.GrowTo(amount, prefabStarPanel, Node);
}

/// <summary>A row of stars that was never finished: it shows none. Nothing in the game uses it at present.</summary>
public class UIStarListV3 : UIStarList
{
    public override void StartRefresh() => StartRefreshNew();

    public override void StartRefreshNew() => Log.Error("[FORTUNE] StartRefreshNew");

    protected override void OnCreate() => listStarPanel.Clear();
}

/// <summary>One star of a <see cref="UIStarList"/>.</summary>
public sealed class UIStarItem : Component
{
    public required Image imageStar;
    public Color colorActive = Color.White;
    public Color colorInactive = Color.Grey;

    /// <summary>Lights or greys it.</summary>
    public void SetActive(bool _active)
    {
        imageStar.GreyAmount = _active ? 0 : 1;
        imageStar.Color = _active ? colorActive : colorInactive;
    }
}

/// <summary>A number of stars, written as a figure beside one star.</summary>
public sealed class UIStarList2 : Component
{
    public required Label txtStar;

    public void SetStar(int star) => txtStar.Text = $"{star}";
}
