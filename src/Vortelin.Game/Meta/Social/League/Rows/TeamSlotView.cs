namespace Vortelin.Game;

/// <summary>A mount, a pet or a piece of equipment on a player's card. What the tables don't know shows as empty.</summary>
public sealed class TeamSlotView : Component
{
    public required Image imageIcon;
    public required IReadOnlyList<Node> stars;
    public required Label txtLevel;
    public Node? defaultIcon;
    public Node? effect5Stars;

    private static GameInformation Info => GameInformation.instance;

    public static string LevelText(int level) => $"{Loc.Get("Leaderboard/Leaderboard_Level2")} {level}";

    public void ShowMount(int type, int evolution, int level) =>
        Show(
            Info.GetMountInfo((IMountInfo.MountType)type)?.models.ElementAtOrDefault(evolution - 1)?.modelSprite,
            evolution,
            LevelText(level)
        );

    public void ShowPet(int type, int evolution, int level) =>
        Show(
            Info.GetPetInfo((IPetInfo.PetType)type)?.models.ElementAtOrDefault(evolution - 1)?.modelSprite,
            evolution,
            LevelText(level)
        );

    public void ShowEquipment(int type, int rarity, int level)
    {
        var icon = type > 0 ? Info.GetItemInfo((ItemInfo.ItemID)type)?.icon : null;
        Show(icon, rarity + 1, level < 1 ? "" : $"+{level}");
        effect5Stars?.SetActive(icon != null && rarity == (int)Rarity.Legendary);
    }

    private void Show(Sprite? picture, int starCount, string level)
    {
        imageIcon.Sprite = picture;
        imageIcon.Node.SetActive(picture != null);
        defaultIcon?.SetActive(picture == null);
        stars.ShowFirst(picture == null ? 0 : starCount);
        txtLevel.Text = picture == null ? "" : level;
    }
}
