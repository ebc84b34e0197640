using System.Text.RegularExpressions;

namespace Vortelin.Content;

/// <summary>Keeps a rig showing the creature whose drawing an unseen image holds.</summary>
public sealed partial class LivePortrait(Image source, CreatureRig rig) : Component
{
    private Sprite? shown;

    protected override void OnLateUpdate()
    {
        rig.Enabled = source.Sprite != null;
        (rig.Color, rig.FlashAmount) = (source.Color, source.FlashAmount);
        if (source.Sprite is not { } sprite || sprite == shown)
            return;

        shown = sprite;
        var stage = StageOption().Match(sprite.Path);
        rig.Show(sprite.Path.Split('?')[0], stage.Success ? int.Parse(stage.Value) : 1);
    }

    [GeneratedRegex(@"(?<=stage=)\d+")]
    private static partial Regex StageOption();
}
