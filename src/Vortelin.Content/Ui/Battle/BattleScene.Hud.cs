/*
 * Builds the battle display and the manager of floating texts for the battle scene. BuildHud adds
 * the widgets to one canvas and gathers the references to them in a single controller. Most of the
 * widgets come from Hud helpers, each of which builds one part.
 */
namespace Vortelin.Content;

public sealed partial class BattleScene
{
    /// <summary>
    /// The shadow renderer is not part of the display. It is just passed on to the offer of
    /// consumables.
    /// </summary>
    private static CanvasGameplayController BuildHud(Node node, SpriteRenderer shadow)
    {
        var canvas = Kit.Canvas(node);
        // HealthBar returns the boss bar and gives out the raid bar, which is then added as a
        // sibling. Arguments are evaluated from left to right, so raidBar has to stay after that
        // call. The order of this list is also the order of the children.
        node.Add(
            HudGauges.HitFlash().As(out var hitFlash),
            HudBoss.Warning().As(out var warning),
            HudTally.Panel().As(out var tally),
            HudTally.Loot().As(out var loot),
            HudTally.Combo().As(out var combo),
            HudBoss.Progress().As(out var progress),
            HudBoss.HealthBar(out var raidBar).As(out var bossBar),
            raidBar,
            GiftBoxes.BeforeBattle().As(out var giftBox),
            HudRaidTimer.Build().As(out var raidTimer),
            HudPartners.TimeBar().As(out var partnerTime),
            HudPause.Button().As(out var pauseButton),
            HudSkillButton.Build(out var skillButton),
            HudPartners.Announcement().As(out var partnerAppear),
            HudVersus.Panel().As(out var versus),
            HudPartners.List().As(out var partnerList),
            HudConsumables.Offer(shadow).As(out var consumables),
            HudVictory.Banner().As(out var victory),
            HudRevive.Offer().As(out var revive),
            HudPause.Screen().As(out var pause)
        );
        // The controller is returned without being attached here, so that step is left to the
        // caller. The last two fields are taken from other classes and are not children of this
        // canvas.
        return new CanvasGameplayController
        {
            myCanvas = canvas,
            leaguePanel = versus,
            collectObject = tally,
            lootItemIndicatorController = loot,
            comboCounter = combo,
            btnPause = pauseButton,
            btnSkill = skillButton,
            fightBossProgressBar = progress,
            bossHealthBar = bossBar,
            bossWarning = warning,
            bossRaidHealthBar = raidBar,
            consumableItemPanel = consumables,
            panelListPartnerController = partnerList,
            panelPartnerAppear = partnerAppear,
            timePartnerActiveBar = partnerTime,
            panelAskForRevive = revive,
            panelPause = pause,
            panelVictory = victory,
            panelGiftBox = giftBox,
            bossRaidTimer = raidTimer,
            panelPlayerHit = hitFlash,
            handGuidePrefab = FieldHints.HandGuide,
            assetMapDetails = MapScreens.Details,
        };
    }

    /// <summary>
    /// Unlike BuildHud, this attaches its component itself. The manager gets a template, from which
    /// the texts can be created later.
    /// </summary>
    private static FloatingTextManager BuildFloatingTextManager(Node node) =>
        node.Attach(new FloatingTextManager { floatingText = FieldHints.FloatingText });
}
