using static Vortelin.Content.Formations;
using static Vortelin.Game.EnemyType;
using static Vortelin.Game.EStarTarget;

namespace Vortelin.Content;

/// <summary>The story's authored maps, at "Maps/map_new_" with their stage and map numbers.</summary>
public sealed class AuthoredMaps : IContentModule
{
    public void Register()
    {
        Add(2, 3, "Forest", GradeType.Grade1, OverTheHives);
        Add(4, 3, "Reef", GradeType.Grade2, SandbarRun);
        Add(7, 3, "Peaks", GradeType.Grade3, ThePass);
        Add(9, 3, "Storm", GradeType.Grade4, ThroughTheThunder);
        Add(11, 3, "Ruins", GradeType.Grade5, TempleStairs);
    }

    private static void Add(int stage, int map, string setting, GradeType grade, Func<MapBuilder, MapBuilder> lay)
    {
        var name = $"map_new_{stage}_{map}";
        var template = new Template<LE_MapContent>(
            name,
            node => lay(new MapBuilder(node, setting, grade)).Finish(DONT_LOST_HP, CLEAR_ALL_MONSTER)
        );
        Catalog.Register("Maps/" + name, template);
    }

    private static MapBuilder OverTheHives(MapBuilder map) =>
        map.Fly(2)
            .Ambush(Monster01, Vee, gift: PowerUps.TeamLevelUp)
            .Fly(3)
            .Blockade(Monster01, Monster31)
            .Fly(2)
            .Passing(Monster08, Stairs)
            .Fly(14)
            .Ambush(Monster41, Pair, gift: PowerUps.SpreadShot)
            .Zoom(1.15f)
            .Fly(4)
            .Ambush(Monster08, Loop)
            .Fly(2)
            .Ambush(Monster13, Sentry.With(nameof(Monster01), Halo), gift: PowerUps.SpecialSkill)
            .Zoom(1)
            .Fly(4)
            .Showdown(Monster02, Pair.With(nameof(Monster31), Hedge));

    private static MapBuilder SandbarRun(MapBuilder map) =>
        map.Fly(2)
            .Passing(Monster32, Snake)
            .Fly(16)
            .Ambush(Monster14, Arc, gift: PowerUps.TeamLevelUp)
            .Fly(3)
            .Blockade(Monster31, Monster16, Monster41)
            .Zoom(1.2f)
            .Fly(5)
            .Ambush(Monster32, Braid, gift: PowerUps.HomingShot)
            .Fly(2)
            .Ambush(Monster15, Carousel)
            .Fly(2)
            .Ambush(Monster22, Wheel, gift: PowerUps.HpBonus)
            .Zoom(1)
            .Fly(4)
            .Blockade(Monster32, Monster14)
            .Fly(3)
            .Showdown(Monster12, Eight.With(nameof(Monster31), Hedge));

    private static MapBuilder ThePass(MapBuilder map) =>
        map.Fly(2)
            .Blockade(Monster33, Monster28)
            .Fly(3)
            .Ambush(Monster52, Pincer, gift: PowerUps.TeamLevelUp)
            .Fly(2)
            .Passing(Monster33, Gates)
            .Fly(18)
            .Ambush(Monster34, Corners, gift: PowerUps.DualGun)
            .Zoom(1.2f)
            .Fly(5)
            .Ambush(Monster35, Sentry.With(nameof(Monster33), Halo))
            .Fly(2)
            .Ambush(Monster52, Fountain, gift: PowerUps.HpBonus)
            .Zoom(1)
            .Fly(4)
            .Blockade(Monster31, Monster43, Monster23)
            .Fly(3)
            .Showdown(Monster36, Carousel.With(nameof(Monster33), Hedge));

    private static MapBuilder ThroughTheThunder(MapBuilder map) =>
        map.Zoom(1.2f)
            .Fly(3)
            .Ambush(Monster53, Cross, gift: PowerUps.TeamLevelUp)
            .Fly(3)
            .Ambush(Monster38, Eight)
            .Fly(3)
            .Ambush(Monster54, Diamond, gift: PowerUps.SuperShot)
            .Zoom(1)
            .Fly(5)
            .Passing(Monster53, Braid)
            .Fly(20)
            .Blockade(Monster52, Monster40, Monster39)
            .Fly(4)
            .Ambush(Monster42, Rank, gift: PowerUps.HpBonus)
            .Fly(4)
            .Blockade(Monster33, Monster54, Monster24)
            .Zoom(1.15f)
            .Fly(5)
            .Showdown(Monster39, Pair.With(nameof(Monster53), Halo));

    private static MapBuilder TempleStairs(MapBuilder map) =>
        map.Fly(3)
            .Blockade(Monster53, Monster44)
            .Fly(4)
            .Ambush(Monster52, Zigzag, gift: PowerUps.TeamLevelUp)
            .Fly(3)
            .Blockade(Monster33, Monster43, Monster46)
            .Fly(3)
            .Passing(Monster54, Stairs)
            .Fly(22)
            .Ambush(Monster45, Arc, gift: PowerUps.SpreadShot)
            .Zoom(1.2f)
            .Fly(6)
            .Ambush(Monster47, Sentry.With(nameof(Monster52), Halo), gift: PowerUps.HpBonus)
            .Fly(3)
            .Ambush(Monster53, Block)
            .Fly(3)
            .Showdown(Monster49, Corners.With(nameof(Monster24), Patrol).With(nameof(Monster33), Hedge));
}
