/*
 * Defines the four result screens and registers them with the catalog and the menu. Each Build
 * method creates its scenery, passes it to a ResultLayout that fills the node, adds an emblem and
 * the extras of its mode, and finally attaches the controller wired to those parts. The templates
 * run these methods only when a screen is created. Story alone has a scene for defeat, stars and a
 * gold offer; Endless and Raid have gift boxes.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The screens that the menu shows after a battle.</summary>
public sealed class ResultScreens : IContentModule
{
    /// <summary>
    /// One set serves both the catalog and the menu, so both create a screen from the same
    /// template.
    /// </summary>
    private static readonly MainMenuScreenController.ResultTemplates Templates = new(
        new Template<ControlUIGameOver_StoryMode>("StoryResult", BuildStory),
        new Template<ControlUIGameOver_EndLessMode>("EndlessResult", BuildEndless),
        new Template<ControlUIGameOver_DungeonEventMode>("DungeonResult", BuildDungeon),
        new Template<ControlUIGameOver_BossRaid>("RaidResult", BuildRaid)
    );

    public void Register()
    {
        // The template's name becomes part of the key, for example "Prefabs/UI/StoryResult".
        // Renaming a template therefore changes the path under which it is found.
        foreach (var screen in (ITemplate[])[Templates.Story, Templates.Endless, Templates.Dungeon, Templates.Raid])
            Catalog.Register($"Prefabs/UI/{screen.Name}", screen);
        MenuContent.AddScreen(
            UIKeys.GameplayResult,
            (MainMenuScreenController _, BaseUIData data) =>
                MainMenuScreenController.ShowGamePlayResult(Templates, data),
            ScreenRule.Moment,
            (hub, data) => hub.PrepareResult(data)
        );
    }

    private static ControlUIGameOver_StoryMode BuildStory(Node node)
    {
        // Both scenes are built every time and given to the controller as panel_win and
        // panel_lose, as the outcome isn't known here.
        var (win, lose) = (Triumph("Hud/Victory"), Defeat());
        var layout = new ResultLayout(node, "Result/Tower", win, lose);
        // Both components sit on the defeat scene, so the creature droops and the island turns
        // grey while that scene is enabled, and both recover when it is disabled. They need the
        // layout's team, so the layout must come first, and its mount must already contain a
        // CreatureRig.
        lose.Attach(new Dejection(layout.Team.mount.Node.GetInChildren<CreatureRig>()!));
        lose.Attach(new RainLight(layout.Island));
        // The emblem and the stars occupy the same place. The star controller gets the emblem so
        // that a mode without stars can show it there.
        var emblem = Emblem("Menu/Home/tower");
        var stars = ResultLayout.Stars(emblem);
        layout.Results.Add(emblem, stars, ResultLayout.GoldOffer().As(out var offer));
        return node.Attach(
            new ControlUIGameOver_StoryMode
            {
                _mainCanvas = layout.Canvas,
                panelResults = layout.Results,
                panelResult = layout.Score,
                panelCharacter = layout.Team,
                panelReward = layout.Loot,
                panelButton = layout.Buttons,
                additionalRewardNoticePanelPrefab = ChestNotice.Template,
                panelStarController = stars,
                coinDropPanel = offer,
                panel_win = win,
                panel_lose = lose,
            }
        );
    }

    /// <summary>
    /// The gift box is added to the screen's node after the layout, so it lies outside Results and
    /// over the tap area. It can stay visible while the panels are hidden.
    /// </summary>
    private static ControlUIGameOver_EndLessMode BuildEndless(Node node)
    {
        var layout = new ResultLayout(node, "Result/Endless", Triumph("Result/FlightOver"));
        layout.NameBest("Result/WeeksBest", "Result/NewWeeksBest");
        layout.Results.Add(Emblem("Menu/Home/endless"));
        return node.Attach(
            new ControlUIGameOver_EndLessMode
            {
                _mainCanvas = layout.Canvas,
                panelResults = layout.Results,
                panelResult = layout.Score,
                panelCharacter = layout.Team,
                panelReward = layout.Loot,
                panelButton = layout.Buttons,
                additionalRewardNoticePanelPrefab = ChestNotice.Template,
                panelGiftBox = GiftBoxes.Endless(node),
            }
        );
    }

    private static ControlUIGameOver_BossRaid BuildRaid(Node node)
    {
        var layout = new ResultLayout(node, "Result/Raid", Triumph("Result/RaidOver"));
        layout.NameBest("Result/DaysBest", "Result/NewDaysBest");
        layout.Results.Add(Emblem(GiftBoxes.Art + "boss"));
        // The general words for an empty list are replaced for this screen only, as each layout
        // has its own loot panel.
        layout.Loot.panelTextEmpty.Key = "Result/NoRaidCoins";
        return node.Attach(
            new ControlUIGameOver_BossRaid
            {
                _mainCanvas = layout.Canvas,
                panelResults = layout.Results,
                panelResult = layout.Score,
                panelCharacter = layout.Team,
                panelReward = layout.Loot,
                panelButton = layout.Buttons,
                additionalRewardNoticePanelPrefab = ChestNotice.Template,
                panelGiftBox = GiftBoxes.Raid(node),
            }
        );
    }

    /// <summary>
    /// Has neither a gift box nor the offer of an extra chest, and keeps the default words for the
    /// best score.
    /// </summary>
    private static ControlUIGameOver_DungeonEventMode BuildDungeon(Node node)
    {
        var layout = new ResultLayout(node, "Result/Dungeon", Triumph("Result/FlightOver"));
        layout.Results.Add(Emblem(UiIcon.Trophy));
        return node.Attach(
            new ControlUIGameOver_DungeonEventMode
            {
                _mainCanvas = layout.Canvas,
                panelResults = layout.Results,
                panelResult = layout.Score,
                panelCharacter = layout.Team,
                panelReward = layout.Loot,
                panelButton = layout.Buttons,
            }
        );
    }

    private static Image Emblem(string icon) => Icon(icon, 120).On(Anchor.Top, 0, ResultLayout.EmblemY);

    /// <summary>
    /// Stacked from back to front: the dawn picture, the rays, the sparkles and the banner, whose
    /// ribbon needs no change here and is discarded.
    /// </summary>
    private static Node Triumph(string titleKey) =>
        Stack(
                Surface(GiftBoxes.Art + "dawn").Fill(),
                Rays(1500, Palette.Gold.SetAlpha(0.45f)).On(Anchor.Center, 0, 60),
                Sparkles(),
                Banner(titleKey, out _)
            )
            .Fill();

    private static Node Sparkles()
    {
        var twinkles = Emitters.Twinkles(Palette.Gold, 10);
        twinkles.Area = new(3.4f, 3.4f);
        return Widgets.Particles(200, twinkles).On(Anchor.Center, 0, 200);
    }

    /// <summary>
    /// Uses the same banner as a victory, but takes 0.75 of the colour out of its ribbon. This is
    /// why Banner hands the ribbon out.
    /// </summary>
    private static Node Defeat()
    {
        var rain = Surface(GiftBoxes.Art + "rain").Fill();
        var scene = Stack(rain.With(Beside.Sky(rain)), Banner("Result/Defeat", out var ribbon)).Fill();
        ribbon.GreyAmount = 0.75f;
        return scene;
    }

    /// <summary>
    /// The ribbon's picture is an Image on the banner's own node; Require relies on it being there.
    /// </summary>
    private static Node Banner(string key, out Image ribbon)
    {
        var banner = Ribbon(Title(key).Sized(60)).Size(580, 124).On(Anchor.Top, 0, -92).Popping();
        ribbon = banner.Require<Image>();
        return banner;
    }
}
