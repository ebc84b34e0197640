/*
 * Supplies the parts that item templates are assembled from: falling bodies with a touch box,
 * pictures on the item layer, a swaying prize figure, glints and rising notices. The helpers run
 * inside the items' build functions, so each item gets its own nodes and clips, while the glint
 * templates are shared. Both forms of Notice rest on RisingSign, which moves and fades the sign
 * and shifts its node into view.
 */
namespace Vortelin.Content;

/// <summary>The pieces that every collectible is made of.</summary>
internal static class Collectible
{
    /// <summary>
    /// Followed by the template's name, as in "Prefabs/GamePlay/Items/ItemGem". Note the capital P,
    /// which the paths of mounts and skills don't have.
    /// </summary>
    private const string CatalogFolder = "Prefabs/GamePlay/Items/";
    /// <summary>
    /// Both the length of the rise and the life of the notice, so the sign is removed just as it
    /// has faded out.
    /// </summary>
    private const float NoticeSeconds = 1.1f;

    /// <summary>
    /// The colour tints the ring alone. The sparks of both glints are gold.
    /// </summary>
    public static readonly Template<EffectController> CoinGlint = Glint("CoinGlint", 0.6f, Palette.Gold, sparks: 4);
    public static readonly Template<EffectController> PickUpGlint = Glint("PickUpGlint", 1.5f, Color.White, sparks: 12);

    /// <summary>
    /// Names serve as keys, so they must differ within the folder. The notices all share one name
    /// and are passed to items by reference instead.
    /// </summary>
    public static void Register(params Template[] items)
    {
        foreach (var item in items)
            Catalog.Register(CatalogFolder + item.Name, item);
    }

    /// <param name="weight">Multiplies the gravity.</param>
    public static MyPhysic2DController Falling(Node node, float size, float weight, float startSpeed = 0) =>
        node.Attach(
            new MyPhysic2DController
            {
                myTransform = node,
                myCollider = WeaponParts.TouchBox(node, size),
                mass = weight,
                baseVelocity = Vector2.Down * startSpeed,
            }
        );

    /// <summary>The slow fall of anything that the player should have time to reach.</summary>
    public static MyPhysic2DController Drifting(Node node) =>
        Falling(node, size: 0.7f, weight: 0.55f, startSpeed: 1.1f);

    /// <summary>
    /// A null path leaves the sprite empty, to be filled in later. A given size makes a square, and
    /// without one Size stays null.
    /// </summary>
    public static SpriteRenderer Picture(Node parent, string? path, int order = 0, float? size = null) =>
        parent.Attach(
            new SpriteRenderer
            {
                Sprite = path == null ? null : Sprite.Load(path),
                SortingLayer = SortingLayer.Item,
                SortingOrder = order,
                Size = size is { } side ? new(side) : null,
            }
        );

    /// <summary>A halo and twinkles, around a child that sways and breathes. The item's pictures go on that child.</summary>
    public static Node Prize(Node node, Color light, out SpriteRenderer halo)
    {
        // Order 1 puts the halo behind the pictures, which Items places at order 2 and up.
        halo = Picture(node, "Effects/Particles/glow", order: 1, size: 1.7f);
        (halo.Color, halo.Additive) = (light.SetAlpha(0.7f), true);
        node.Attach(Emitters.Twinkles(Color.White, perSecond: 5));
        // The clip moves this child only, so the halo and the touch box on the node don't sway
        // with it.
        var figure = node.AddChild("Figure");
        // First and last keys agree, so the loop has no seam. The figure swells twice, at 0.3 and
        // 0.9 seconds, in each full sway.
        var sway = new Clip("Idle", 1.2f)
            .Rotate(figure, (0, -7), (0.6f, 7), (1.2f, -7))
            .Scale(figure, (0, 1), (0.3f, 1.1f), (0.6f, 1), (0.9f, 1.1f), (1.2f, 1));
        figure.Attach(new Animator()).Add(sway.Loop());
        return figure;
    }

    /// <summary>Rises from a pick-up and names it.</summary>
    public static Template<EffectController> Notice(string key, string picture) =>
        new(
            "Notice",
            node =>
            {
                RisingSign(node, key, picture);
                return node.Attach(new EffectController { selfDestructionTime = NoticeSeconds });
            }
        );

    /// <summary>The same for a kind whose picture the notice knows.</summary>
    public static Template<EffectController> Notice(string key, PowerUp_NotificationController.Type type) =>
        new(
            "Notice",
            node =>
            {
                var notice = new PowerUp_NotificationController
                {
                    mySprite = RisingSign(node, key, null),
                    superShotPowerUpSprite = Sprite.Load("Items/PowerUps/SuperShot"),
                    doubleScorePowerUpSprite = Sprite.Load("Items/PowerUps/DoubleScore"),
                    specialSkillPowerUpSprite = Sprite.Load("Items/PowerUps/BrivelSpecialSkill"),
                    collectEggSprite = Sprite.Load("Items/Loot/egg"),
                    teamLevelUpSprite = Sprite.Load("Items/PowerUps/TeamLevelUp"),
                    selfDestructionTime = NoticeSeconds,
                };
                // Comes after the sprite fields are filled, so that the picture for the type is
                // there to be chosen.
                notice.Init(type);
                return node.Attach(notice);
            }
        );

    private static SpriteRenderer RisingSign(Node node, string key, string? picture)
    {
        var sign = node.AddChild("Sign");
        var icon = Picture(sign.AddChild("Icon", new(0, 0.46f)), picture, size: 0.6f);
        // Picture puts everything on the item layer, so the icon is moved up to join its text.
        icon.SortingLayer = SortingLayer.Lettering;
        var text = sign.Attach(FieldHints.Lettering(34, Color.White));
        text.Text = Loc.Get(key);
        // The sign pops up within 0.25 seconds, stays opaque until 0.8 and is gone at 1.1. The
        // node is shifted when the clip starts, because it may not yet be at the pick-up while the
        // template is being built.
        var rise = new Clip("Rise", NoticeSeconds)
            .MoveY(sign, (0, 0.4f), (NoticeSeconds, 1.3f, Ease.OutCubic))
            .Scale(sign, (0, 0.3f), (0.25f, 1, Ease.OutBack))
            .Track(alpha => icon.Alpha = text.Alpha = alpha, (0.8f, 1), (NoticeSeconds, 0))
            .Event(0, () => node.Position = WithRoomToRise(node.Position));
        node.Attach(new Animator()).Add(rise);
        return icon;
    }

    /// <summary>Keeps a sign in view, and out of the score at the top, until it has faded.</summary>
    private static Vector2 WithRoomToRise(Vector2 start)
    {
        // The sign travels above its node, so the cap is applied to a point 1.6 higher and the
        // offset is then taken off again. If the cap lowers that point by 0.5, the node drops by
        // 0.5 too. A point that the cap leaves alone gives back the start.
        var middle = new Vector2(0, 1.6f);
        return Constant.CapPositionInsideCamera(start + middle, new(2.8f, 2.6f)) - middle;
    }

    private static Template<EffectController> Glint(string name, float size, Color color, int sparks) =>
        new(
            name,
            node =>
            {
                // Scaling the node lets one number size the ring and the sparks together.
                node.Scale = new(size);
                node.Attach(Emitters.Ring(color));
                node.Attach(Emitters.Sparks(Palette.Gold, sparks));
                return node.Attach(new EffectController { selfDestructionTime = 0.4f });
            }
        );
}
