/*
 * Stages the mount's detail screen and its equipment. Every picture goes through Open, which fills
 * the save with Furnish, applies an optional change, opens the screen and then taps its way to the
 * state to show. The taps rely on what Furnish gives, so its mounts, soul stones and pieces can't
 * be changed without looking at the pictures. Upgrade goes furthest, as it submits a real upgrade
 * and waits for it to end.
 */
namespace Vortelin.Playtest;

/// <summary>The mount's screens and its equipment.</summary>
internal sealed class MountGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            Picture("stats"),
            Picture("fed", "@MountStats/Feed") with
            {
                SettleTime = 0.5f,
            },
            Picture("unsummoned", "@Next"),
            Picture("quick-summon", "@Next", "@Next", "@Summon"),
            Picture("skills", "@Tabs/Skills"),
            Picture("skill-up", "@Tabs/Skills", "@SkillRow/Upgrade[2]"),
            Picture("evolution", "@MountStats/Evolve"),
            new("mount-grown", session => Open(session, Grow)),
            new(
                "mount-no-gear",
                session => Open(session, data => data.inventoryData.equipments.Clear(), "@Tabs/Equipment")
            ),
            Picture("gear", "@Tabs/Equipment"),
            Picture("gear-detail", "@Weapon/Piece"),
            Picture("gear-upgrade", "@Weapon/Piece", "@EquipmentDetail/Upgrade"),
            Picture("gear-chance", "@Weapon/Piece", "@EquipmentDetail/Upgrade", "@Candidates/Piece[3]"),
            new("mount-gear-upgraded", Upgrade),
        ];

    /// <summary>
    /// For pictures that need nothing beyond Furnish; the taps run in the given order.
    /// </summary>
    private static GalleryPicture Picture(string name, params string[] taps) =>
        new($"mount-{name}", session => Open(session, null, taps));

    private static void Open(Session session, Action<DataManager>? prepare, params string[] taps)
    {
        // Adding the delegates runs Furnish first and prepare second, so prepare can override what
        // was furnished, as the emptied equipment does. A null prepare adds nothing.
        session.OpenMenu(maps: 6, level: 5, Furnish + prepare).TriggerShowUI(UIKeys.MountDetail);
        session.Wait(1.5f);
        foreach (var target in taps)
        {
            session.Tap(target);
            // Lets each tap take effect before the next one looks for its target.
            session.Wait(0.8f);
        }
    }

    private static void Furnish(DataManager data)
    {
        (data.playerData.gold, data.playerData.Diamond) = (24000, 300);
        var mount = data.mountData.listMountDetail[0];
        (mount.level, mount.soulStone) = (7, 84);
        data.mountData.listMountDetail[2].soulStone = 12;
        // Gives twelve weapons with the rarities going round from 0 to 4, and marks every fourth
        // as new: numbers 0, 4 and 8. Number 7 gets rarity 7 % 5 = 2 and isn't new. The weapon ids
        // have to be consecutive for the addition to work.
        for (var i = 0; i < 12; i++)
            MenuCheats.GiveEquipment(ItemInfo.ItemID.Equipment_Weapon_00 + i, (Rarity)(i % 5)).isNew = i % 4 == 0;
        MenuCheats.GiveEquipment(ItemInfo.ItemID.Equipment_Clothes_02, Rarity.Rare);
        MenuCheats.GiveEquipment(ItemInfo.ItemID.Equipment_Jewelry_05, Rarity.Rare);
        // Needs at least five pieces in the list, which the gifts above provide.
        var weapon = data.inventoryData.equipments[4];
        weapon.level = 2;
        mount.EquipEquipment(weapon);
    }

    /// <summary>
    /// Runs after Furnish and overrides its level. Both maxima are read before either value is
    /// written, so levelMax is the one that holds before the evolution is raised.
    /// </summary>
    private static void Grow(DataManager data)
    {
        var mount = data.mountData.listMountDetail[0];
        (mount.level, mount.levelEvolution) = (mount.levelMax, mount.levelEvolutionMax);
    }

    /// <summary>
    /// Picks four candidates by tapping the same path four times, then submits them.
    /// </summary>
    private static void Upgrade(Session session)
    {
        string[] pieces = [.. Enumerable.Repeat("@Candidates/Piece", 4)];
        Open(session, null, ["@Weapon/Piece", "@EquipmentDetail/Upgrade", .. pieces, "@Submit"]);
        // Without this pause the next wait could end at once, since the overlay also counts as
        // gone before it has appeared.
        session.Wait(3.5f);
        session.WaitUntil(() => !ScreenOverlayCanvasManager.Instance.IsVisible(), "the upgrade to end");
    }
}
