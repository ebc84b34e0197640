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
        var stage = StageOption().Match(sprite.Path);
        rig.Show(sprite.Path.Split('?')[0], stage.Success ? int.Parse(stage.Value) : 1);
        if (Fills is { } box)
            Fill(box);
    }

    private void Fill(Vector2 box)
    {
        if (
            rig.Sprite is not { } whole
            || Sprite.Load($"{whole.Path}{(whole.Path.Contains('?') ? '&' : '?')}view=drawn") is not { } drawn
        )
            return;
        var unitsPerPixel = Math.Min(box.X / drawn.Size.X, box.Y / drawn.Size.Y);
        rig.Node.Scale = new Vector2(unitsPerPixel * whole.Size.X / rig.Size.X);
        rig.Node.LocalPosition = -unitsPerPixel * (drawn.Bounds.Center + whole.Bounds.Center);
    }

    [GeneratedRegex(@"(?<=stage=)\d+")]
    private static partial Regex StageOption();
}
