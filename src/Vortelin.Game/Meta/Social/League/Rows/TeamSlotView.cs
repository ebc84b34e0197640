/*
 * Fills one slot of a player's card with a picture, stars and a level text. The subclasses turn a
 * raw type number into game data through Info and pass the outcome to the shared Show, where a
 * missing picture also blanks the stars and the level.
 */
namespace Vortelin.Game;

/// <summary>A place on a player's card. What the tables don't know shows as empty.</summary>
public abstract class TeamSlotView : Component
{
    public required Image imageIcon;
    public required IReadOnlyList<Node> stars;
    public required Label txtLevel;

    protected static GameInformation Info => GameInformation.instance;

    public static string LevelText(int level) => $"{Loc.Get("Leaderboard/Leaderboard_Level2")} {level}";

    protected void Show(Sprite? picture, int starCount, string level)
    {
        imageIcon.Sprite = picture;
        imageIcon.Node.SetActive(picture != null);
        stars.ShowFirst(picture == null ? 0 : starCount);
        txtLevel.Text = picture == null ? "" : level;
    }
}

/// <summary>A pet on a player's card, or the mount between the two.</summary>
public sealed class ViewPlayerInfoPetController : TeamSlotView
{
    public void SetData(int type, int evolution, int level) =>
        ShowForm(Info.GetPetInfo((IPetInfo.PetType)type)?.models, evolution, level);

    public void SetMount(int type, int evolution, int level) =>
        ShowForm(Info.GetMountInfo((IMountInfo.MountType)type)?.models, evolution, level);

    /// <summary>
    /// Evolution counts from 1, so evolution 1 takes the first model; 0 or a number past the last
    /// model yields null and the slot shows empty.
    /// </summary>
    private void ShowForm(IEnumerable<ModelInfo>? forms, int evolution, int level) =>
        Show(forms?.ElementAtOrDefault(evolution - 1)?.modelSprite, evolution, LevelText(level));
}

/// <summary>A piece of equipment on a player's card.</summary>
public sealed class ViewPlayerInfoEquipmentController : TeamSlotView
{
    public required Node defaultIcon;
    public required Node effect5Stars;

    public void SetData(int type, int rarity, int level)
    {
        var icon = type > 0 ? Info.GetItemInfo((ItemInfo.ItemID)type)?.icon : null;
        // Rarity counts from 0, so rarity 0 gives one star. Level 3 reads "+3", and a level below
        // 1 gives no text.
        Show(icon, rarity + 1, level < 1 ? "" : $"+{level}");
        defaultIcon.SetActive(icon == null);
        effect5Stars.SetActive(icon != null && rarity == (int)Rarity.Legendary);
    }
}
