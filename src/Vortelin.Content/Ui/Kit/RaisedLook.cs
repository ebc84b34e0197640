namespace Vortelin.Content;

/// <summary>A face that sinks onto its lip, which is the same picture in shadow.</summary>
public sealed class RaisedLook(Image face, Image lip) : ControlLook
{
    public const float LipHeight = 12;

    private const float Travel = 9;
    private static readonly Color Shadow = new(0.74f, 0.66f, 0.74f);

    protected override void ShowPress(float amount) =>
        Body.Padding(new Edges(Top: amount * Travel, Bottom: LipHeight - amount * Travel));

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        lip.Sprite = face.Sprite;
        lip.GreyAmount = face.GreyAmount;
        lip.Color = face.Color * Shadow;
    }
}
