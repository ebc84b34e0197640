using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The small parts that the screens of packs and offers share.</summary>
public static class OfferWidgets
{
    public const string Piles = "Shop/Piles/";

    /// <summary>Rounds a banner's frame to follow the corners of its picture.</summary>
    private const float BannerCornerScale = 1.4f;

    /// <summary>Dark enough for light figures to stand out from it.</summary>
    private static readonly Color StrikeColor = Color.Hex("#e0244a");

    /// <summary>The points in brackets, with a crown.</summary>
    public static VipPointsView VipPoints()
    {
        var plain = Struck(Caption().Sized(22)).Hidden();
        return Row(gap: 6, plain, VipFigure(out var points))
            .Hug()
            .Attach(new VipPointsView { txtVipPoint = points, txtOriginalVipPoint = plain });
    }

    public static Node VipFigure(out Label points) =>
        Row(
                gap: 2,
                Caption().Sized(22).Tint(Palette.Gold).As(out points),
                Icon("Icons/Items/vipPoint", 28),
                Caption().Sized(22).Tint(Palette.Gold).Showing(")")
            )
            .Hug();

    /// <summary>Crosses a figure out.</summary>
    public static Label Struck(Label figure)
    {
        figure.Style = figure.Style with { Strike = StrikeColor };
        return figure.Tint(Palette.Soft).Hug();
    }

    public static OfferTimer Timer() =>
        Row(gap: 8, Icon(UiIcon.Clock, 34), Caption().As(out var time)).Hug().Attach(new OfferTimer { txtTime = time });

    /// <summary>A pulsing rosette that says how much a pack is worth.</summary>
    public static Node Rosette(float size, params Node[] lines) =>
        Stack(Stack(Icon(Piles + "rosette", size), Column(gap: -4, lines).Fill(size * 0.14f)).Breathing(1.1f, 1.2f))
            .Size(size)
            .Rotated(-10);

    /// <summary>A buy button with the former price beside the store's. The caller places its badge.</summary>
    public static SalePriceView SalePrice(Tone tone, float badgeSize, out Node badge)
    {
        badge = Rosette(
            badgeSize,
            Text().Sized(badgeSize * 0.26f).As(out var bonus),
            Caption("Offers/Value").Sized(22)
        );
        var button = Button(
                tone,
                Row(gap: 14, Struck(Caption().Sized(28)).As(out var former), Heading().As(out var price))
            )
            .Named("Buy");
        var view = button.Node.Attach(
            new SalePriceView
            {
                txtPrice = price,
                txtOriginalPrice = former,
                imgSale = badge,
                txtBonus = bonus,
            }
        );
        Widgets.ShineOf(button);
        button.Clicked += view.OnClickBuyBtn;
        return view;
    }

    public static IapRemoveAdsInfo RemoveAdsNote() =>
        Tappable(Row(gap: 10, Icon(UiIcon.Info, 36), Caption("UI/purchaseWillRemoveAds")))
            .OnClick(IapRemoveAdsInfo.OnClickButtonRemoveAdsInfo)
            .Node.Attach(new IapRemoveAdsInfo());

    public static RewardPetCell PetReward(float size)
    {
        var (frame, icon) = (Cell(size: size), CellMarks.Picture(size, hasFoot: false));
        var button = Tappable(frame.With(icon, Widgets.RimOf(frame)));
        var cell = button.Node.Attach(new RewardPetCell { imgIcon = icon, imgBorder = frame });
        button.Clicked += cell.OnClick;
        return cell;
    }

    /// <summary>A picture that covers its parent, in a frame of ink.</summary>
    public static Node Banner(out Image picture, string? path = null)
    {
        var frame = Patch(Palette.Ink).Fill();
        frame.ArtScale = BannerCornerScale;
        picture = new Node("Banner").Attach(new Image { Sprite = path == null ? null : Sprite.Load(path) }).Fill(4);
        return Stack(frame, picture).Fill();
    }
}
