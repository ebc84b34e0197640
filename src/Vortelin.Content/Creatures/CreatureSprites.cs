namespace Vortelin.Content;

/// <summary>Maps the portrait and icon paths that the mount and pet tables use onto the creatures' drawings.</summary>
public sealed class CreatureSprites : IContentModule
{
    public void Register()
    {
        Sprite.AliasFamily("Sprites/Avatars/Mounts/Avatar_", MountDrawing);
        Sprite.AliasFamily("Sprites/MountIcons/Icon_", form => $"{MountDrawing(form)}&view=face");
        Sprite.AliasFamily("Sprites/Avatars/Pets/Avatar_", kind => $"Creatures/Pets/{kind}");
        Sprite.AliasFamily(
            "Sprites/PetIcons/Icon_",
            kind => $"Creatures/Pets/{kind}{(kind.Contains('?') ? '&' : '?')}view=drawn"
        );
    }

    /// <summary>A mount's form is named like "Brivel_03_2Star".</summary>
    private static string MountDrawing(string form)
    {
        var split = form.LastIndexOf('_');
        return $"Creatures/Mounts/{form[..split]}?stage={form[split + 1]}";
    }
}
