namespace Vortelin.Game;

/// <summary>The game's tooltip: a name, a description, and how much of the thing the player has.</summary>
public sealed class PopupInfoController : IPopupController
{
    public enum Alignment
    {
        Left = 0,
        Center = 1,
        Right = 2,
    }

    private const float ScreenMargin = 24;

    /// <summary>The area that the box is centred in: the whole screen, unless a caller narrows it.</summary>
    public required UiRect area;
    public required UiRect panel;
    public required Image imgIcon;
    public required Label txtName;
    public required Label txtExtraDescription;
    public required Label txtDescription;
    public required Label txtYouHaveValue;
    public required Label noteText;
    public required Node imageNameDescriptionSeparator;
    public required Node txtYouHaveContainer;
    public required Node youhaveText;

    private float usualWidth;

    /// <param name="position">Insets from the top, the bottom, the left and the right.</param>
    public void SetPosition(Vector4 position) =>
        area.Stretch(new Edges(Top: position.X, Bottom: position.Y, Left: position.Z, Right: position.W));

    /// <summary>With zero the box has its usual width and the height of its texts.</summary>
    public void SetSize(Vector2 size)
    {
        panel.Width = size == Vector2.Zero ? usualWidth : size.X;
        if (size == Vector2.Zero)
            panel.ClearHeight();
        else
            panel.Height = size.Y;
    }

    public void SetAlignment(Alignment alignment) =>
        txtName.Alignment =
            txtExtraDescription.Alignment =
            txtDescription.Alignment =
            noteText.Alignment =
                alignment switch
                {
                    Alignment.Center => Anchor.Center,
                    Alignment.Right => Anchor.Right,
                    _ => Anchor.Left,
                };

    /// <summary>Brings the box level with something, as far as it stays on the screen.</summary>
    public void MoveToHeightOf(Node target)
    {
        var reach = Math.Max(0, (Screen.Height - panel.Height) / 2 - ScreenMargin);
        var height = Node.Rect.FromScreen(target.Rect.ScreenArea.Center).Y;
        area.AnchoredPosition = area.AnchoredPosition.SetY(Math.Clamp(height, -reach, reach));
    }

    public void Init(
        string name,
        string nameDescription,
        string desciption,
        string youHaveValue,
        string note,
        Action? _onClose = null
    )
    {
        ShowIcon(null);
        Fill(txtName, name);
        Fill(txtExtraDescription, nameDescription);
        Fill(txtDescription, desciption);
        Fill(txtYouHaveValue, youHaveValue);
        Fill(noteText, note);
        imageNameDescriptionSeparator.SetActive(nameDescription != "");
        youhaveText.SetActive(youHaveValue != "");
        txtYouHaveContainer.SetActive(youHaveValue != "" || note != "");
        onClose = _onClose;
        RegisterBackKey("PopupInfoController_Close", Close);
    }

    public PopupInfoController ShowIcon(Sprite? icon)
    {
        imgIcon.Sprite = icon;
        imgIcon.Node.SetActive(icon != null);
        return this;
    }

    public override void Close() => CloseOnPress();

    protected override void OnCreate() => usualWidth = panel.Width;

    private static void Fill(Label label, string text)
    {
        label.Text = text;
        label.Node.SetActive(text != "");
    }
}
