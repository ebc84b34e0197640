using System.Text.RegularExpressions;

namespace Vortelin.Content;

/// <summary>Keeps a rig showing the creature whose drawing an unseen image holds.</summary>
public sealed partial class LivePortrait(Image source, CreatureRig rig) : Component
{
    private Sprite? shown;

    /// <summary>The box that the creature fills at any stage. Without one it grows into the image's with its stages.</summary>
    public Vector2? Fills { get; init; }

    protected override void OnLateUpdate()
    {
        rig.Enabled = source.Sprite != null;
        (rig.Color, rig.FlashAmount) = (source.Color, source.FlashAmount);
        if (source.Sprite is not { } sprite || sprite == shown)
            return;

        shown = sprite;
        var drawing = sprite.Path.Split('?')[0];
        var stage = StageOption().Match(sprite.Path) is { Success: true } option ? int.Parse(option.Value) : 1;
        rig.Show(drawing, stage);
        if (
            Fills is { } box
            && rig.Sprite is { } whole
            && Sprite.Load($"{drawing}?stage={stage}&view=drawn") is { } drawn
        )
            Fill(box, whole, drawn);
    }

    private void Fill(Vector2 box, Sprite whole, Sprite drawn)
    {
        var unitsPerPixel = Math.Min(box.X / drawn.Size.X, box.Y / drawn.Size.Y);
        rig.Node.Scale = new Vector2(unitsPerPixel * whole.Size.X / rig.Size.X);
        rig.Node.LocalPosition = -unitsPerPixel * (drawn.Bounds.Center + whole.Bounds.Center);
    }

    [GeneratedRegex(@"(?<=stage=)\d+")]
    private static partial Regex StageOption();
}
