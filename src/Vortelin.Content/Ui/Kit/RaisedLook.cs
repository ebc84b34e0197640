namespace Vortelin.Content;

/// <summary>A face that sinks onto its lip, which is the same picture in shadow.</summary>
/// <param name="dimFace">Covers the face while the button is off, so that all such buttons look alike.</param>
public sealed class RaisedLook(Image face, Image lip, Image dimFace) : ControlLook
{
    public const float LipHeight = 12;

    private const float Travel = 9;
    private static readonly Color Shadow = new(0.74f, 0.66f, 0.74f);

    /// <summary>A button that only explains why it can't be used has a grey face, though it takes clicks.</summary>
    protected override bool IsDim => base.IsDim || face.GreyAmount == 1;

    protected override void ShowPress(float amount) =>
        Body.Padding(new Edges(Top: amount * Travel, Bottom: LipHeight - amount * Travel));

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        dimFace.Enabled = IsDim;
        lip.Sprite = IsDim ? dimFace.Sprite : face.Sprite;
        lip.Color = face.Color * Shadow;
    }
}
