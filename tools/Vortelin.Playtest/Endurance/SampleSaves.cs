namespace Vortelin.Playtest;

/// <summary>Players at different points of the game, for the long runs to start from.</summary>
internal static class SampleSaves
{
    public static readonly string[] Names = ["new", "middle", "late"];

    /// <summary>Leaves a save in the session's data folder, and the game closed.</summary>
    public static void Write(Session session, string name)
    {
        switch (name)
        {
            case "new":
                return;
            case "middle":
                session.StartGame().OpenMenu(maps: 20, level: 14, data => Furnish(data, gold: 30_000, diamonds: 300));
                break;
            case "late":
                session.StartGame().OpenMenu(maps: 59, level: 50, FurnishVeteran);
                break;
            default:
                throw new PlaytestFailure($"\"{name}\" is none of {string.Join(", ", Names)}.");
        }
        session.QuitGame();
    }

    private static void Furnish(DataManager data, int gold, int diamonds)
    {
        PetCheats.FillCollection();
        foreach (var rarity in new[] { Rarity.Common, Rarity.Common, Rarity.Rare, Rarity.Rare })
            MenuCheats.GiveEquipment(ItemInfo.ItemID.Equipment_Weapon_00, rarity);
        (data.playerData.gold, data.playerData.diamond) = (gold, diamonds);
        data.playerData.ResetStaminaInfo();
    }

    private static void FurnishVeteran(DataManager data)
    {
        Furnish(data, gold: 3_000_000, diamonds: 20_000);
        MenuCheats.StartSeason();
    }
}
