/*
 * Registers five story maps, each a chain of MapBuilder calls that is run when its template is
 * built. Add makes the name, hands a new builder to the map's method and finishes the builder that
 * comes back with the same two star targets for every map. The encounters take their shapes from
 * Formations, joined by Then, whose seconds count from the encounter's start and not from the step
 * before. Each map has one Passing, one Guard and one MagicChest_New, and closes with a Showdown.
 */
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

    /// <summary>
    /// Setting and grade go to the builder for the whole map; an encounter can still name a grade
    /// of its own, as some blockades do. The method has to return the builder, because Finish is
    /// called on what it returns.
    /// </summary>
    private static void Add(int stage, int map, string setting, GradeType grade, Func<MapBuilder, MapBuilder> lay)
    {
        // Stage 2 and map 3 give map_new_2_3, which is the template's name and, behind "Maps/",
        // its path.
        var name = $"map_new_{stage}_{map}";
        // The delegate makes a new builder for the node it is given, so no state passes from one
        // built map to another.
        var template = new Template<LE_MapContent>(
            name,
            node => lay(new MapBuilder(node, setting, grade)).Finish(DONT_LOST_HP, CLEAR_ALL_MONSTER)
        );
        Catalog.Register("Maps/" + name, template);
    }

    /// <summary>
    /// In the first ambush, Swoop starts at once and Wall at 0.5 seconds, while the Block's rows
    /// start at 4, 4.7 and 5.4. Then adds half of each joined formation's weight: 1 + 0.5 + 0.5 +
    /// 0.6 + 0.95 + 0.5 = 4.05. The short flights of 0.2 leave the encounters close together; the
    /// one of 5 follows the Passing and the zoom, which stays at 1.15 to the end.
    /// </summary>
    private static MapBuilder OverTheHives(MapBuilder map) =>
        map.Fly(0.2f)
            .Ambush(
                Monster08,
                Swoop
                    .Then(0.5f, Monster01, Wall)
                    .Then(1.5f, Monster13, Pair)
                    .Then(2, Monster31, Halo)
                    .Then(4, Monster01, Block)
                    .Then(6, Monster13, Corners),
                PowerUps.TeamLevelUp
            )
            .Fly(0.2f)
            .Blockade(Monster01, Monster31, Monster13)
            .Fly(0.2f)
            .Passing(Monster31, Stairs.Then(2, Monster01, Snake))
            .Zoom(1.15f)
            .Fly(5)
            .Ambush(
                Monster41,
                Pair.Then(0.5f, Monster33, Cross)
                    .Then(2.5f, Monster01, Wall)
                    .Then(4, Monster13, Sentry)
                    .Then(5, Monster31, Pincer),
                PowerUps.SpreadShot
            )
            .Fly(0.2f)
            .Ambush(
                Monster08,
                Loop.Then(1, Monster01, Block)
                    .Then(2, MagicChest_New, Bow)
                    .Then(4, Monster13, Corners)
                    .Then(5, Monster01, Crescent)
                    .Then(7, Monster31, Wheel)
            )
            .Fly(0.2f)
            .Guard(Monster31, Monster02, PowerUps.SpecialSkill)
            .Fly(0.2f)
            .Ambush(
                Monster31,
                Pincer
                    .Then(0.5f, Monster13, Sentry)
                    .Then(1.5f, Monster01, Crescent)
                    .Then(3, Monster31, Halo)
                    .Then(5, Monster01, Block)
                    .Then(6.5f, Monster13, Pair)
            )
            .Fly(0.2f)
            .Showdown(
                Monster31,
                Hedge
                    .Then(0.5f, Monster13, Arc)
                    .Then(1, Monster17, Patrol)
                    .Then(2, Monster01, Gates)
                    .Then(3, Monster13, Eight)
                    .Then(5, Monster31, Halo)
            );

    /// <summary>
    /// Equal seconds are allowed: in the Showdown, Halo and Sentry both join at 5. The joined
    /// formation keeps Stay, Advances and IsChain of the one it begins with, here the Hedge,
    /// whatever the later ones say. The zoom goes back to 1 before the last blockade, with a flight
    /// between, as after every change of zoom in these maps.
    /// </summary>
    private static MapBuilder SandbarRun(MapBuilder map) =>
        map.Fly(1)
            .Passing(Monster32, Snake.Then(1.5f, Monster32, Wall))
            .Fly(8)
            .Ambush(Monster14, Arc.Then(1, Monster32, Zigzag).Then(4, Monster31, Vee), PowerUps.TeamLevelUp)
            .Fly(2)
            .Blockade(Monster31, Monster16, Monster41)
            .Zoom(1.2f)
            .Fly(4)
            .Ambush(Monster32, Braid.Then(3, Monster16, Drift).Then(5, Monster08, Swoop), PowerUps.HomingShot)
            .Fly(1)
            .Ambush(Monster15, Carousel.Then(1, MagicChest_New, Bow).Then(2, Monster01, Gates))
            .Fly(1)
            .Ambush(Monster22, Wheel.Then(1, Monster01, Block))
            .Fly(1)
            .Guard(Monster32, Monster13, PowerUps.IcePierce)
            .Zoom(1)
            .Fly(3)
            .Blockade(Monster32, Monster14)
            .Fly(3)
            .Showdown(Monster31, Hedge.Then(1, Monster12, Eight).Then(5, Monster32, Halo).Then(5, Monster14, Sentry));

    /// <summary>
    /// The first blockade names Grade4U, though the map is built with Grade3; the second names
    /// none. Then(0, ...) brings the Halo in together with the Sentry, whose station at (0, 2.9)
    /// lies inside the ring. As in the other maps, the longest flight, 11 here, comes after the
    /// Passing, and the first power-up is TeamLevelUp.
    /// </summary>
    private static MapBuilder ThePass(MapBuilder map) =>
        map.Fly(1)
            .Blockade(GradeType.Grade4U, Monster33, Monster28)
            .Fly(3)
            .Ambush(Monster33, Pincer.Then(2, Monster52, Column).Then(4, Monster28, Strafe), PowerUps.TeamLevelUp)
            .Fly(2)
            .Passing(Monster33, Gates.Then(2, Monster32, Snake))
            .Fly(11)
            .Ambush(Monster34, Corners.Then(1, Monster31, Diamond).Then(5, Monster33, Vee), PowerUps.DualGun)
            .Zoom(1.2f)
            .Fly(4)
            .Ambush(Monster35, Sentry.Then(0, Monster32, Halo).Then(2, MagicChest_New, Bow).Then(4, Monster43, Flanks))
            .Fly(1)
            .Ambush(Monster52, Fountain.Then(3, Monster33, Shower))
            .Fly(1)
            .Guard(Monster33, Monster02, PowerUps.Thorn)
            .Zoom(1)
            .Fly(3)
            .Blockade(Monster31, Monster43, Monster23)
            .Fly(3)
            .Showdown(Monster33, Hedge.Then(1, Monster36, Carousel).Then(6, Monster34, Pair));

    /// <summary>
    /// This map sets its zoom before anything else, then returns to 1 and ends at 1.15. The Guard
    /// takes a further delegate, which calls SeftDestruction on what it is given. In the Showdown,
    /// Pair and Halo start together, and the two Corners follow at 7 and 7.4 seconds, the second by
    /// the formation's own lag.
    /// </summary>
    private static MapBuilder ThroughTheThunder(MapBuilder map) =>
        map.Zoom(1.2f)
            .Fly(2)
            .Ambush(Monster53, Cross.Then(3, Monster53, Loop).Then(4, Monster40, Flanks), PowerUps.TeamLevelUp)
            .Fly(2)
            .Ambush(Monster38, Eight.Then(1, MagicChest_New, Bow).Then(2, Monster33, Stairs))
            .Fly(2)
            .Guard(Monster54, Monster13, PowerUps.SuperShot, guard => guard.SeftDestruction())
            .Fly(1)
            .Ambush(Monster53, Coil.Then(2, Monster33, Crescent))
            .Zoom(1)
            .Fly(4)
            .Passing(Monster53, Braid)
            .Fly(10)
            .Blockade(Monster52, Monster33, Monster39)
            .Fly(4)
            .Ambush(Monster42, Rank.Then(3, Monster53, Swoop), PowerUps.FireAir)
            .Fly(3)
            .Blockade(GradeType.Grade4S, Monster33, Monster54, Monster24)
            .Zoom(1.15f)
            .Fly(5)
            .Showdown(Monster39, Pair.Then(0, Monster53, Halo).Then(7, Monster38, Corners));

    /// <summary>
    /// BreakRanks is passed as a method, without a call, in the place where another map gives its
    /// Guard a lambda. Sentry alone could shift by 1.5, but joined with Halo and Fountain it keeps
    /// the smallest Play of the three, 0.3. In the Showdown, the last Sentry comes at 8 seconds to
    /// the middle of the Patrol's round, above the Hedge.
    /// </summary>
    private static MapBuilder TempleStairs(MapBuilder map) =>
        map.Fly(2)
            .Blockade(Monster53, Monster33, Monster44)
            .Fly(4)
            .Ambush(Monster52, Zigzag.Then(2, Monster46, Patrol).Then(4, Monster33, Vee), PowerUps.TeamLevelUp)
            .Fly(3)
            .Blockade(GradeType.Grade4S, Monster33, Monster32, Monster46)
            .Fly(3)
            .Passing(Monster54, Stairs.Then(2, Monster53, Snake))
            .Fly(13)
            .Ambush(Monster45, Arc.Then(3, Monster53, Cross))
            .Fly(1)
            .Guard(Monster55, Monster55, PowerUps.SpreadShot, MapBuilder.BreakRanks)
            .Zoom(1.2f)
            .Fly(5)
            .Ambush(Monster47, Sentry.Then(0, Monster52, Halo).Then(4, Monster31, Fountain), PowerUps.ThunderBall)
            .Fly(2)
            .Ambush(Monster53, Block.Then(1, MagicChest_New, Bow).Then(3, Monster44, Strafe))
            .Fly(2)
            .Showdown(
                Monster33,
                Hedge.Then(1, Monster49, Corners).Then(2, Monster24, Patrol).Then(8, Monster47, Sentry)
            );
}
