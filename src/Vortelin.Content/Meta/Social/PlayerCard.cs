namespace Vortelin.Content;

/// <summary>The card that opens when a row of a ranking is tapped.</summary>
public static class PlayerCard
{
    private static readonly string[] VipPalettes =
    [
        "stone",
        "bronze",
        "bronze",
        "steel",
        "steel",
        "gold",
        "gold",
        "teal",
        "teal",
        "violet",
        "red",
    ];

    public static readonly Template<ViewPlayerInfoController> Template = new(
        "PlayerCard",
        node =>
        {
            var who = Kit.Row(
                gap: 16,
                LeagueRows.Avatar(96).As(out var avatar),
                Kit.Column(
                        gap: 0,
                        Kit.Text().Align(Anchor.Left).As(out var level),
                        Kit.Heading().Align(Anchor.Left).Tint(Palette.Gold).As(out var score)
                    )
                    .Grow(),
                Kit.Icon(size: 72).As(out var vip),
                Kit.Icon(size: 96).As(out var league)
            );
            var (left, mount, right) = (Creature(140), Creature(270), Creature(140));
            var (weapon, hat, jewel) = (Piece(), Piece(), Piece());
            var box = Kit.Dialog(
                Kit.Heading().As(out var name),
                Kit.CloseButton().As(out var close),
                who,
                Kit.Inset(Kit.Row(gap: 0, left, mount, right).Align(Anchor.Bottom)),
                Kit.Row(gap: 40, weapon, hat, jewel),
                Kit.Note().As(out var id)
            );
            return LeaguePopups.Frame(
                node,
                box,
                close,
                (canvas, dimmer) =>
                    new ViewPlayerInfoController
                    {
                        mainCanvas = canvas,
                        backgroundImg = dimmer,
                        contentPanel = box,
                        vipLevelSprites =
                        [
                            .. VipPalettes
                                .Select(palette => Sprite.Load($"Sprites/Emblems/crown?palette={palette}"))
                                .OfType<Sprite>(),
                        ],
                        avatar = avatar,
                        imgVipLevel = vip,
                        txtName = name,
                        txtLevel = level,
                        txtScore = score,
                        txtId = id,
                        imgLeagueCurrentSeason = league,
                        mountCtrl = mount,
                        leftPetCtrl = left,
                        rightPetCtrl = right,
                        weaponCtrl = weapon,
                        hatCtrl = hat,
                        jewelCtrl = jewel,
                    }
            );
        }
    );

    private static TeamSlotView Creature(float size) =>
        Slot(Kit.Stack(Kit.Icon(size: size).As(out var icon)).Size(size, size), icon);

    private static TeamSlotView Piece()
    {
        var (shine, empty) = (Kit.Rays(190), Kit.Icon(UiIcon.Minus, 40).On(Anchor.Center).Tint(Palette.Muted));
        var slot = Slot(Kit.Stack(shine, Kit.Cell(CellFrame.Plain, Kit.Icon().As(out var icon)), empty), icon);
        (slot.defaultIcon, slot.effect5Stars) = (empty, shine);
        return slot;
    }

    private static TeamSlotView Slot(Node picture, Image icon)
    {
        Node[] stars = [.. Enumerable.Range(0, PetData.levelEvolutionMax).Select(_ => Kit.Icon(UiIcon.Star, 24).Node)];
        return Kit.Column(
                gap: 2,
                picture,
                Kit.Row(gap: 0, stars).Height(24),
                Kit.Caption().Height(28).As(out var level)
            )
            .Attach(
                new TeamSlotView
                {
                    imageIcon = icon,
                    stars = stars,
                    txtLevel = level,
                }
            );
    }
}
