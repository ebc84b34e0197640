/*
 * Checks the map detail and floor list screens by building each one straight on the hub, running
 * the game for a second and then reading the visible texts or tapping.
 */
namespace Vortelin.Tests;

public sealed class MapScreensTests : MenuTest
{
    [Theory]
    [InlineData(MapInfo.StyleMap.Normal, true)]
    [InlineData(MapInfo.StyleMap.BurningLife, false)]
    public void A_styles_description_takes_the_place_of_the_trials(MapInfo.StyleMap style, bool showsTrials)
    {
        OpenMenu();
        MapInfo floor = new() { styleMap = style, increasePoisonResistance = true };
        MapScreens.Details.Create(Hub).StartShowDungeon(new() { listMapInfo = [floor] }, 0, null);
        RunSeconds(1);

        Assert.Equal(showsTrials, Texts.Contains("Monsters can't be poisoned."));
        Assert.Equal(!showsTrials, Texts.Contains(Loc.Get("Dungeons/BurningLife_Description")));
        Assert.DoesNotContain(Loc.Get("Dungeons/Trial_ArmoredMonster_Description"), Texts);
    }

    [Fact]
    public void Only_the_current_floor_can_be_fought_also_after_a_change()
    {
        OpenMenu();
        List<int> chosen = [];
        var list = MapScreens.FloorList.Create(Hub);
        list.StartShow([new(), new(), new()], 1, chosen.Add, isFirstLoad: true);
        RunSeconds(1);
        Finger.Tap("Fight");

        // StartChange is given no callback, so the 3 that lands in chosen shows that the one
        // passed to StartShow still serves the new floors. One entry per tap, the current floor's
        // index, is all that may arrive.
        list.StartChange([new(), new(), new(), new()], 3);
        RunSeconds(1);
        Finger.Tap("Fight");
        Assert.Equal([1, 3], chosen);
    }
}
