/*
 * Builds the sales side of the gifted road: a tab with exchange, pack and token offers, and two
 * dialogs that show the pack or the tokens alone. Register covers the dialogs, while RoadScreen
 * calls Tab directly and places the result beside the road. Pack and Tokens are used by both
 * routes: each fills the box it is given and attaches a controller to it, so the box may be a
 * panel in the tab or a dialog. TimeLimit appends to its box in the same way, which makes the
 * order of these calls the order on screen.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>What is sold around the gifted road: its packs, its tokens and its exchange.</summary>
public sealed class RoadShop : IContentModule
{
    private const int TokenPacks = 3;
    /// <summary>
    /// Tab names rows 0 to 3 one by one. With fewer than four, rows[3] would throw; a fifth would
    /// be built and given to the controller but never placed on screen.
    /// </summary>
    private const int ExchangeRows = 4;
    private const float FloatHeight = 7.5f;
    private const float FloatSeconds = 2;

    private static readonly Template<PopupEventGiftedRoadPack> PackDialog = new("RoadPack", BuildPackDialog);
    private static readonly Template<PopupBuyTokenEvent> TokenDialog = new("RoadTokens", BuildTokenDialog);

    public void Register()
    {
        MenuContent.AddScreen(UIKeys.EventGiftedRoadPack, PackDialog);
        MenuContent.AddScreen(UIKeys.BuyFortuneToken, TokenDialog);
    }

    /// <summary>
    /// RoadScreen.BuildScreen calls this once and keeps the result as its PromoTab.
    /// </summary>
    internal static GiftedRoadPromoPnl Tab()
    {
        // Each helper adds to the panel passed in, so the tokens' heading, already in its panel,
        // stays above the packs.
        var (pack, tokens) = (Pack(Panel()), Tokens(Panel(Heading("Road/MoreTokens"))));
        GiftedRoadShipRowController[] rows = [.. Enumerable.Range(0, ExchangeRows).Select(_ => Offer())];
        // The handler is static, so it can be connected at once, without waiting for a controller
        // to be attached.
        var info = IconButton(UiIcon.Help, Tone.Info, 56).OnClick(GiftedRoadPromoPnl.OnBtnInfo);
        // The offsets centre the burst on the goods of the first offer: 113 is half of the card's
        // width of 226, and 85 is half of the goods' height of 170. Changing either size in Offer
        // means changing these too.
        var sparkles = Widgets
            .Particles(140, Emitters.Twinkles(Color.White, perSecond: 6))
            .On(Anchor.TopLeft, 113, -85);
        // The last row stands in the first one's place.
        var exchange = Panel(
                Row(Heading("Road/Exchange"), info, Spacer(), Widgets.Countdown().As(out var countdown)),
                Note("Shop/PricesRise"),
                Row(gap: 10, rows[0], rows[3], rows[1], rows[2], sparkles).Named("Offers")
            )
            .Attach(
                new GiftedRoadShipPromoTabController
                {
                    packControllers = rows,
                    CDTimer = countdown,
                    squadronEffect = sparkles,
                }
            );
        var list = List(exchange, pack, tokens).Node;
        // Hidden at first because it shares a stack with the road. The controller's contentPanel
        // is the node it is attached to.
        return list.Hidden()
            .Named("RoadShop")
            .Attach(
                new GiftedRoadPromoPnl
                {
                    contentPanel = list,
                    exchangePnl = exchange,
                    giftedRoadPackView = pack,
                    iapPackPromo = tokens,
                }
            );
    }

    /// <summary>
    /// Also used by the road's gift nodes. The label goes out to the caller, while the returned
    /// node lets the whole badge be hidden when there are no points to show.
    /// </summary>
    internal static Node VipPoints(out Label text) =>
        Amount("Icons/Items/vipPoint", Caption().Tint(Palette.Gold).As(out text)).Hug();

    private static GiftedRoadShipRowController Offer()
    {
        var (model, cell, buy) = (Widgets.LivePicture(230, 200), Widgets.RewardCell(130), BuyButtons.Build());
        // The picture and the reward cell share one floating stack, so whichever is shown moves by
        // the same 7.5 over 2 seconds. Stars and amount are outside that stack and stay still.
        var goods = Stack(
            Glow(240).On(Anchor.Center),
            Stack(model.On(Anchor.Center), cell).Fill().Bobbing(FloatHeight, FloatSeconds),
            Widgets.StarRow(out var stars, 32).On(Anchor.Bottom, 0, 8),
            Text().On(Anchor.BottomRight, -24, 24).As(out var amount)
        );
        // The buy button and the sold-out text share a space 98 high, so the card keeps its size
        // when the controller swaps them.
        return Card(
                goods.Height(170),
                Caption(lines: 2).Height(60).As(out var name),
                Caption().Sized(22).Tint(Palette.Gold).As(out var stock),
                Stack(buy, Text("Error/709").Tint(Palette.Bad).As(out var soldOut)).Height(98)
            )
            .Gap(4)
            .Width(226)
            .Named("Offer")
            .Attach(
                new GiftedRoadShipRowController
                {
                    shopBuyButton = buy,
                    rewardCell = cell,
                    imgIcon = model,
                    txtAmount = amount,
                    stars = stars,
                    txtName = name,
                    txtStock = stock,
                    soldOut = soldOut,
                    spriteButtons = [ButtonSprite(Tone.Confirm), ButtonSprite(Tone.Main)],
                }
            );
    }

    /// <summary>
    /// Adds its content below whatever the box already holds, then attaches the view to that same
    /// box. In the dialog this puts the pack's controller on the inner box, apart from the modal's
    /// own controller.
    /// </summary>
    private static PopupEventDungeonPack Pack(Node box)
    {
        // The word before the video button belongs to this node, so hiding goOr removes the word
        // and the video offer together.
        var videos = Row(
            Caption("Road/Or"),
            Column(
                    gap: 4,
                    SmallButton(Tone.Info, Amount(UiIcon.Video, Text().As(out var remaining)))
                        .Named("Watch")
                        .As(out var watch),
                    Bar(Tone.Info, Caption().As(out var watched), 32).As(out var progress),
                    Caption().Sized(22).As(out var resetIn)
                )
                .Width(250)
        );
        // The videos are nested in the buttons row: hiding buyButtons hides both ways to get the
        // pack, and the sold-out text stands outside it for that case.
        var buttons = Row(Button(Tone.Confirm, Heading().As(out var price)).Named("BuyPack").As(out var buy), videos);
        box.Add(
            Row(Heading().As(out var title), Tag(Tone.Danger, Text().As(out var sale)).Rotated(6).As(out var badge)),
            Inset(Widgets.RewardFlow(out var cells), VipPoints(out var vipText).As(out var vip)).Gap(8),
            buttons,
            Text("Error/709").Tint(Palette.Bad).As(out var soldOut)
        );
        var view = box.Attach(
            new PopupEventDungeonPack
            {
                _textTitle = title,
                _textPrice = price,
                badgetHolder = badge,
                saleText = sale,
                cellControllers = cells,
                vipPoints = vip,
                vipPointText = vipText,
                buyButtons = buttons,
                soldOutButtons = soldOut,
                goOr = videos,
                btnUnlockByAds = watch,
                notiAdsUnlock = Widgets.VideoNotice(watch),
                txtRemainAds = remaining,
                txtAdsProgress = watched,
                sliderAdsUnlock = progress,
                txtUnlockAdsFreeIn = resetIn,
            }
        );
        buy.Clicked += view.Buy;
        watch.Clicked += view.OnWatchAdsClick;
        return view;
    }

    private static BuySVTokenController Tokens(Node box)
    {
        // Stored as an array since the row and ListSVPacks both read it and must refer to the same
        // packs.
        SVPackItem[] packs = [.. Enumerable.Range(0, TokenPacks).Select(TokenPack)];
        return box.With(Row(gap: 10, [.. packs.Select(pack => pack.Node)]))
            .Attach(new BuySVTokenController { ListSVPacks = packs });
    }

    /// <summary>
    /// Rank counts from 0 and enlarges the icon: 90, 115 and 140 for the three packs. The stack is
    /// 150 high, so a fourth pack at 165 would stick out of it. Three cards of 206 with two gaps of
    /// 10 take 638, which fits the dialog's 716.
    /// </summary>
    private static SVPackItem TokenPack(int rank) =>
        Card(
                Stack(
                        Glow(200, Palette.Gold).On(Anchor.Center),
                        Icon(size: 90 + 25 * rank).On(Anchor.Center).As(out var icon)
                    )
                    .Height(150),
                Heading().As(out var quantity),
                Caption().Sized(22).Tint(Palette.Gold).As(out var vip),
                BuyButtons.Build().As(out var buy)
            )
            .Gap(6)
            .Width(206)
            .Attach(
                new SVPackItem
                {
                    shopBuyButton = buy,
                    icon = icon,
                    quantityText = quantity,
                    vipPointText = vip,
                }
            );

    /// <summary>For the dialogs; the exchange has its own countdown in view.</summary>
    private static TokenTimeLimit TimeLimit(Node box)
    {
        // Appends the line to the box itself, so the moment of the call decides where the
        // countdown appears.
        var line = Row(Caption().As(out var label), Widgets.Countdown(24).As(out var countdown));
        box.Add(line);
        return line.Attach(new TokenTimeLimit { label = label, countdown = countdown });
    }

    private static PopupEventGiftedRoadPack BuildPackDialog(Node node)
    {
        var gift = Stack(Rays(320, Palette.Gold).On(Anchor.Center), Icon(UiIcon.Gift, 170).Bobbing()).Height(190);
        var box = Dialog(Heading("Road/Offer"), CloseButton().As(out var close), gift).Width(700);
        // Initialisers run in written order: Pack(box) first adds the offer, then TimeLimit(box)
        // adds the countdown under it. Swapping the two assignments would swap them on screen.
        return Widgets.Modal(
            node,
            close,
            new PopupEventGiftedRoadPack
            {
                contentPanel = box,
                view = Pack(box),
                timeLimit = TimeLimit(box),
            }
        );
    }

    private static PopupBuyTokenEvent BuildTokenDialog(Node node)
    {
        var box = Dialog(Heading().As(out var title), CloseButton().As(out var close)).Width(716);
        // The same rule of order holds here: the packs are added first and the countdown lands
        // below them. The title starts without text and is passed on as txtMedalTitle.
        return Widgets.Modal(
            node,
            close,
            new PopupBuyTokenEvent
            {
                contentPanel = box,
                buySVTokenController = Tokens(box),
                timeLimit = TimeLimit(box),
                txtMedalTitle = title,
            }
        );
    }
}
