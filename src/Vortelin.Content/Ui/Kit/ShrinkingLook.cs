namespace Vortelin.Content;

/// <summary>A control that gives way a little under the pointer.</summary>
public sealed class ShrinkingLook : ControlLook
{
    private const float PressedScale = 0.95f;

    protected override void ShowPress(float amount) =>
        Body.Node.Scale = new Vector2(Maths.Lerp(1, PressedScale, amount));
}
