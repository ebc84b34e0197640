namespace Vortelin.Content;

/// <summary>Takes the sun off a picture for as long as this is on show.</summary>
public sealed class RainLight(Image picture) : Component
{
    protected override void OnEnable() => (picture.GreyAmount, picture.Color) = (0.5f, Color.Hex("#9aa6cc"));

    protected override void OnDisable() => (picture.GreyAmount, picture.Color) = (0, Color.White);
}
