/*
 * Lays out a dialog with a large chest above it, over a dimmer, and attaches the controller that
 * fills in the texts and rewards. Build runs through the template, on the node it is given, and
 * collects each control with As or Grouped before passing it on. The open and close buttons report
 * to that controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The offer to open the extra chest.</summary>
internal static class ChestNotice
{
    public static readonly Template<AdditionalRewardNoticePanelController> Template = new("ChestNotice", Build);

    private static AdditionalRewardNoticePanelController Build(Node node)
    {
        var cells = Flow(new Vector2(CellSize), DefaultGap);
        // Chest and place both have size 0, so each is a mere point around which the art is
        // centred. The controller gets both, the chest as icon and its holder as iconPlaceHolder.
        var chest = Stack(Rays(620), Glow(420), Icon(GiftBoxes.Chest, 260).On(Anchor.Center)).Size(0).On(Anchor.Center);
        var place = Stack(chest).Size(0).On(Anchor.Center, 0, 400);
        var dialog = Dialog(
                Heading("Result/ChestTitle"),
                CloseButton().As(out var close),
                Body().ForVideo("Result/ChestText"),
                LootPanels.In(Inset(cells), cells, CellSize).As(out var rewards),
                Button(Tone.Info, "Result/OpenChest", UiIcon.Video).Width(340).ShiningForVideo().As(out var open),
                Caption().As(out var limit),
                Note().As(out var vip),
                Checkbox("Result/NotAgainToday").Hug().As(out var notAgain),
                Caption().Hidden().As(out var timer)
            )
            .Gap(18)
            .At(Anchor.Center, 0, -120)
            .Grouped(out var contents);
        // The chest is a sibling of the dialog, not a child, so changes to the contents group
        // leave it alone. The dimmer comes first and therefore lies behind both.
        var notice = node.Fill()
            .With(Dimmer(0.85f).As(out var dimmer), place, dialog)
            .Attach(
                new AdditionalRewardNoticePanelController
                {
                    icon = chest,
                    iconPlaceHolder = place,
                    txtVipBenefit = vip,
                    txtDailyLimit = limit,
                    txtTimer = timer,
                    toggleDontShowAgain = notAgain,
                    panelReward = rewards,
                    panelContents = contents,
                    imageBackground = dimmer,
                }
            );
        // The handlers are methods of the controller, so they can be connected only once it
        // exists.
        open.Clicked += notice.OnGetClicked;
        close.Clicked += notice.OnCloseClicked;
        return notice;
    }
}
