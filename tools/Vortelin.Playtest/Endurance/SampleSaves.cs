/*
 * Makes starting points for long runs by playing the game itself into the wanted state, so the
 * saves come from the game's own code. Write starts the game, opens the menu at a given map and
 * level, lets a callback furnish the data, and quits. CopyOf does the same in a session of its own
 * and hands back a copy of the folder. The late player gets all that the middle one gets, and
 * more.
 */
namespace Vortelin.Playtest;

/// <summary>Players at different points of the game, for the long runs to start from.</summary>
internal static class SampleSaves
{
    private const int MailSeconds = 7 * 24 * 3600;

    /// <summary>
    /// MonkeyCommand picks from these by seed, so a new order changes what a seed replays. Each
    /// name needs a case in Write.
    /// </summary>
    public static readonly string[] Names = ["new", "middle", "late"];

    private static readonly (ItemInfo.ItemID, int)[] Possessions =
    [
        (ItemInfo.ItemID.silverEgg, 2),
        (ItemInfo.ItemID.petEgg1, 3),
        (ItemInfo.ItemID.equipmentEgg1, 3),
        (ItemInfo.ItemID.FortuneToken, 2000),
        (ItemInfo.ItemID.ConsumableSpecialSkill, 3),
    ];

    /// <summary>Leaves a save in the session's data folder, and the game closed.</summary>
    public static void Write(Session session, string name)
    {
        switch (name)
        {
            case "new":
                // The game is not even started: whoever uses the session next makes the first
                // start.
                return;
            case "middle":
                session.StartGame().OpenMenu(maps: 20, level: 18, data => Furnish(data, gold: 30_000, diamonds: 300));
                break;
            case "late":
                session.StartGame().OpenMenu(maps: 59, level: 50, FurnishVeteran);
                break;
            default:
                throw new PlaytestFailure($"\"{name}\" is none of {string.Join(", ", Names)}.");
        }
        session.QuitGame();
    }

    public static FolderCopy CopyOf(string name)
    {
        using var session = new Session(new Arguments(), seed: 1);
        Write(session, name);
        // The copy is made before the using statement disposes of the session.
        return new FolderCopy(session);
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
        // Goes first because it assigns gold and diamonds outright, and would wipe out what later
        // gifts add.
        Furnish(data, gold: 3_000_000, diamonds: 20_000);
        MenuCheats.StartSeason();
        DungeonCheats.SummonEveryMount();
        // Relies on the summoning above. Without a current mount the late save would not be what
        // it claims, so the run stops here.
        var mount = data.mountData.currentMountDetail ?? throw new PlaytestFailure("There is no mount.");
        mount.level = mount.levelMax;

        // Something to claim, open or spend on every screen.
        var mission = data.missionData.dailyMissions[0];
        // Progress equal to the target leaves the mission complete but its reward unclaimed.
        mission.Progress = mission.GetRealTargetValue();
        data.playerData.seasonPassData.AddPoints(240);
        data.mailBoxData.CreateAndAddNewMail(
            "Veza",
            MailDetail.MailType.Event,
            new(ItemInfo.ItemID.gold, 500),
            MailSeconds
        );
        foreach (var (item, count) in Possessions)
            ApplicationManager.instance.ReceiveReward(new WSRewardData(item, count));
    }
}
