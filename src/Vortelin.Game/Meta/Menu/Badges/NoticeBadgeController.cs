namespace Vortelin.Game;

/// <summary>Red is news; green is something to claim or do.</summary>
public enum NoticeBadgeType
{
    Green = 0,
    Red = 1,
}

/// <summary>One badge. Only a red one moves.</summary>
public sealed class NoticeBadgeController : Component
{
    public required Image imgBackground;
    public required Sprite? sprRedNotice;
    public required Sprite? sprGreenNotice;
    public required Animator breath;
    public Label? txtNumber;

    public void SetData(NoticeBadgeType type, int numb)
    {
        var isRed = type == NoticeBadgeType.Red;
        imgBackground.Sprite = isRed ? sprRedNotice : sprGreenNotice;
        (breath.Enabled, imgBackground.Node.Scale) = (isRed, Vector2.One);
        if (txtNumber == null)
            return;
        txtNumber.Node.SetActive(numb >= 1);
        txtNumber.Text = $"{numb}";
    }
}
