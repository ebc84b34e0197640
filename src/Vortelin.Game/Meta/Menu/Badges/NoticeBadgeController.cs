namespace Vortelin.Game;

/// <summary>Red is news; green is something to claim or do.</summary>
public enum NoticeBadgeType
{
    Green = 0,
    Red = 1,
}

/// <summary>One badge.</summary>
public sealed class NoticeBadgeController : Component
{
    public required Image imgBackground;
    public required Sprite? sprRedNotice;
    public required Sprite? sprGreenNotice;
    public Label? txtNumber;

    public void SetData(NoticeBadgeType type, int numb)
    {
        imgBackground.Sprite = type == NoticeBadgeType.Red ? sprRedNotice : sprGreenNotice;
        if (txtNumber == null)
            return;
        txtNumber.Node.SetActive(numb >= 1);
        txtNumber.Text = $"{numb}";
    }
}
