/*
 * Shows a chapter number on a button that slides into place, and hands the stored data back on a
 * tap. A tap does nothing before AssignEvent, and passes chapter 0 if SetData hasn't been called.
 */
namespace Vortelin.Game;

/// <summary>What the chapter packs' button shows.</summary>
public sealed record GuiChapterPackItemData(int Chapter);

/// <summary>The button on the world map that leads to the chapter packs.</summary>
public sealed class GuiChapterPackItem : Component
{
    private const float ShowDelay = 0.6f;
    private const float SlideSeconds = 0.5f;
    private const float SlideFrom = 150;

    public required Label txtChapter;
    public required Image imgIcon;

    private GuiChapterPackItemData data = new(0);
    private Action<GuiChapterPackItemData>? onClick;

    public void AssignEvent(Action<GuiChapterPackItemData> click) => onClick = click;

    public void SetData(GuiChapterPackItemData newData)
    {
        data = newData;
        txtChapter.Text = $"{data.Chapter}";
    }

    public Node GetIconTransform() => imgIcon;

    public void Show()
    {
        Node.KillTweens();
        // The button waits here, 150 to the side, for 0.6 s and then slides to 0 in half a second.
        Node.Rect.AnchoredPosition = new Vector2(SlideFrom, 0);
        Node.Rect.TweenAnchoredX(0, SlideSeconds).Eased(Ease.OutBack).Delayed(ShowDelay);
    }

    public void OnClick() => onClick?.Invoke(data);
}
