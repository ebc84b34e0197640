namespace Vortelin.Content;

/// <summary>Maps the portrait and icon paths that the mount and pet tables use onto the creatures' drawings.</summary>
public sealed class CreatureSprites : IContentModule
{
    private const string FaceView = "view=face";
    private const int RoomPerStar = 25;

    public void Register()
    {
        Sprite.AliasFamily("Sprites/Avatars/Mounts/Avatar_", MountDrawing);
        Sprite.AliasFamily("Sprites/MountIcons/Icon_", form => $"{MountDrawing(form)}&{FaceView}");
        Sprite.AliasFamily("Sprites/Avatars/Pets/Avatar_", kind => $"Creatures/Pets/{kind}");
        Sprite.AliasFamily("Sprites/PetIcons/Icon_", PetIcon);
    }

    /// <summary>A pet's icon is let out with each star, since what grows does so around its face.</summary>
    private static string PetIcon(string kind)
    {
        if (kind.Split("?stage=") is not [var name, var text] || !int.TryParse(text, out var stage))
            return $"Creatures/Pets/{kind}?{FaceView}";
        return $"Creatures/Pets/{name}?stage={stage}&{FaceView}&room={Math.Min((stage - 1) * RoomPerStar, 100)}";
    }

    /// <summary>A mount's form is named like "Brivel_03_2Star".</summary>
    private static string MountDrawing(string form)
    {
        var split = form.LastIndexOf('_');
        return $"Creatures/Mounts/{form[..split]}?stage={form[split + 1]}";
    }
}
