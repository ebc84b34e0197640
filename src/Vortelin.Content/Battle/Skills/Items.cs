/*
 * Declares the templates of the collectibles that are counted and registers them by name. Gold and
 * Treasure produce the kinds that share a build, while the token, the letter and the bubble are
 * put together one by one. Apart from the gold holder, which only carries a drop table, each item
 * combines pictures, a falling body and a controller that knows that body and the effect of
 * collecting it. Gold drops fast, the prizes drift, and the bubble sinks at an almost steady
 * speed.
 */
using static Vortelin.Content.Collectible;

namespace Vortelin.Content;

/// <summary>The collectibles that go into the tally: gold, gems, eggs, chests and the items of events.</summary>
public sealed class Items : IContentModule
{
    /// <summary>
    /// Used for the Disappear clip and as the longest life of a splash drop, so drops released as
    /// the clip starts are gone before it destroys the item.
    /// </summary>
    private const float BurstSeconds = 0.4f;

    public static readonly Template<ItemGoldController> Gold01 = Gold(1, "coin", worth: 1);
    public static readonly Template<ItemGoldController> Gold02 = Gold(2, "starCoin", worth: 10);
    public static readonly Template<ItemGoldController> Gold03 = Gold(3, "stack", worth: 20);
    public static readonly Template<ItemGoldController> Gold04 = Gold(4, "ingot", worth: 30);
    public static readonly Template<ItemGoldController> Gold05 = Gold(5, "purse", worth: 50);

    /// <summary>
    /// The drop table is loaded when the template is built, not when this class is initialised.
    /// </summary>
    public static readonly Template<ItemHolderController> GoldHolder = new(
        "ItemGoldHolder",
        node =>
            node.Attach(
                new ItemHolderController { listItemInfo = Tables.Load<List<ItemCanDropInfo>>("battle/gold-drops") }
            )
    );

    /// <summary>
    /// The lambda lets the concrete controller take the body that Treasure makes. No notice is
    /// passed, so collecting a gem has none to show.
    /// </summary>
    public static readonly Template<ItemGemController> Gem = Treasure(
        "ItemGem",
        "gem",
        Palette.Sky,
        body => new ItemGemController { myPhysic2DController = body }
    );

    /// <summary>
    /// The egg is among the pictures that PowerUp_NotificationController holds, so the notice needs
    /// only its type.
    /// </summary>
    public static readonly Template<ItemEggController> Egg = Treasure(
        "ItemEgg",
        "egg",
        Palette.Gold,
        body => new ItemEggController { myPhysic2DController = body },
        Notice("Pickup/Egg", PowerUp_NotificationController.Type.CollectEgg)
    );

    /// <summary>
    /// That controller is given no picture of a chest, so this notice names the path itself.
    /// </summary>
    public static readonly Template<ItemAddtionalRewardChestController> RewardChest = Treasure(
        "ItemAddtionalRewardChest",
        "chest",
        Palette.Gold,
        body => new ItemAddtionalRewardChestController { myPhysic2DController = body },
        Notice("Pickup/Chest", "Items/Loot/chest")
    );

    /// <summary>
    /// The halo variable gets its value while myTextSprite is being set, so that line must stay
    /// ahead of myGlowSprite.
    /// </summary>
    public static readonly Template<ItemEventToken> EventToken = new(
        "ItemEventToken",
        node =>
            node.Attach(
                new ItemEventToken
                {
                    myTextSprite = Picture(
                        Prize(node, Palette.Gold, out var halo),
                        "Icons/Items/FortuneToken",
                        order: 2,
                        size: 0.6f
                    ),
                    myGlowSprite = halo,
                    myPhysic2DController = Drifting(node),
                    effectCollectedPrefab = PickUpGlint,
                }
            )
    );

    public static readonly Template<ItemWordEventController> WordLetter = new(
        "ItemWordEvent",
        node =>
        {
            var tile = Prize(node, Palette.Gold, out _);
            Picture(tile, "Items/Loot/tile", order: 2);
            // The lettering is moved to the item layer, one order above its tile, so the two are
            // sorted together among other items. Its text is left to the controller, which
            // receives it as myText.
            var letter = tile.AddChild("Letter", new(0, 0.03f)).Attach(FieldHints.Lettering(44, Color.Orange));
            (letter.SortingLayer, letter.SortingOrder) = (SortingLayer.Item, 3);
            return node.Attach(
                new ItemWordEventController
                {
                    myText = letter,
                    myPhysic2DController = Drifting(node),
                    effectCollectedPrefab = PickUpGlint,
                }
            );
        }
    );

    public static readonly Template<ItemEventController> EventItem = new("ItemEvent", BuildBubble);

    /// <summary>
    /// Declaring a template doesn't put it in the catalog, so a new one must be added here too. The
    /// class name is written out because plain Register would mean this method itself.
    /// </summary>
    public void Register() =>
        Collectible.Register(
            Gold01,
            Gold02,
            Gold03,
            Gold04,
            Gold05,
            GoldHolder,
            Gem,
            Egg,
            RewardChest,
            EventToken,
            WordLetter,
            EventItem
        );

    /// <summary>
    /// The number goes into the name, as in "ItemGold01". The worth sets the bonus and also picks
    /// the animation.
    /// </summary>
    private static Template<ItemGoldController> Gold(int number, string art, int worth) =>
        new(
            $"ItemGold{number:00}",
            node =>
            {
                // The picture has its own child, so the rocking doesn't turn the touch box on the
                // item's node.
                var figure = node.AddChild("Figure");
                var picture = Picture(figure, $"Items/Loot/{art}");
                // The coin (1) and starCoin (10) play drawn stages of their art. The stack, ingot
                // and purse (20, 30 and 50) rock between -12 and 12 instead. Raising a coin's
                // worth above 10 would therefore change how it moves, and lowering a purse's to 10
                // would call for staged art.
                if (worth <= 10)
                    figure.Attach(
                        new SimpleSpriteAnimation
                        {
                            spriteRenderer = picture,
                            sprites = CoinFrames(art),
                            speed = 12,
                        }
                    );
                else
                    figure.Attach(new RotateZOvertime { range = new(-12, 12), speed = 68 });
                // Gold starts from rest, but at a weight of 7 against the 0.55 of drifting prizes
                // it soon overtakes them.
                return node.Attach(
                    new ItemGoldController
                    {
                        goldBonus = worth,
                        canAddForce = true,
                        myPhysic2DController = Falling(node, size: 0.36f, weight: 7),
                        effectCollectedPrefab = CoinGlint,
                    }
                );
            }
        );

    /// <summary>A coin rocks and glints. It never turns edge-on, where it would look like a bullet.</summary>
    private static List<Sprite?> CoinFrames(string art) =>
        [.. new[] { 1, 2, 2, 1, 3, 4, 4, 1 }.Select(stage => Sprite.Load($"Items/Loot/{art}?stage={stage}"))];

    /// <summary>
    /// Builds what prizes have in common and leaves the concrete controller to create. The
    /// constraint on T is what lets the shared fields be set here.
    /// </summary>
    private static Template<T> Treasure<T>(
        string name,
        string art,
        Color light,
        Func<MyPhysic2DController, T> create,
        Template<EffectController>? notice = null
    )
        where T : ItemController =>
        new(
            name,
            node =>
            {
                Picture(Prize(node, light, out _), $"Items/Loot/{art}", order: 2);
                // Drifting is evaluated first, so the body and its touch box are on the node
                // before the controller is. The notice stays null for items that were given none.
                var item = node.Attach(create(Drifting(node)));
                (item.effectCollectedPrefab, item.notificationController) = (PickUpGlint, notice);
                return item;
            }
        );

    private static ItemEventController BuildBubble(Node node)
    {
        var figure = node.AddChild("Figure");
        // Drawn at order 2, inside the bubble at order 3 and under the progress ring at 4.
        Picture(figure, GiftBoxes.Art + "firefly", order: 2, size: 0.7f);
        Picture(figure, "Items/Loot/bubble", order: 3);
        // The ring is on a node beside the figure, so the wobble and the burst don't distort it.
        // This one renderer fills both progress fields of the controller.
        var bar = Picture(node.AddChild("Progress"), "Ui/Kit/ring", order: 4, size: 1.15f);
        (bar.FillMethod, bar.Color) = (FillMethod.Clockwise, Palette.Gold);
        var splash = node.AddChild("Splash");
        var drops = Emitters.Debris(Palette.Sky, "dot", 14);
        drops.StartLifetime = (0.25f, BurstSeconds);
        // The drops are attached first, and the component that watches them then goes on the same
        // node, which the controller receives as effectBubbleBreak.
        splash.Attach(new ParticleAutoUnActive { myParticleSystem = splash.Attach(drops) });

        // Set up to be collected over time, with 1.5 to complete and 3 away before a reset, while
        // the distance for automatic absorption is 0. The tiny weight of 0.05 adds little to the
        // starting speed of 0.9, which leaves time to stay close.
        var item = node.Attach(
            new ItemEventController
            {
                myAnimator = node.Attach(new Animator()),
                effectBubbleBreak = splash,
                line = node.Attach(
                    new LineRenderer
                    {
                        StartWidth = 0.06f,
                        EndWidth = 0.06f,
                        Color = Palette.Gold,
                        SortingLayer = SortingLayer.Item,
                    }
                ),
                progressBar = bar,
                myRendererProgressBar = bar,
                myPhysic2DController = Falling(node, size: 0.9f, weight: 0.05f, startSpeed: 0.9f),
                effectCollectedPrefab = PickUpGlint,
                distanceAutoAbsorbed = 0,
                timeToCollectComplete = 1.5f,
                timeAwayToResetProgress = 3,
            }
        );
        // Added once the item exists, because Disappear ends in its SelfDestruction. In Idle,
        // width and height move against each other: 1.06 by 0.94 at the start and the reverse at
        // 0.5 seconds. In Disappear the figure has shrunk to nothing at 0.2 seconds, and the other
        // 0.2 let the splash play before the item goes. The trigger "DisAppear" and the clip
        // "Disappear" differ in case, so keep both spellings.
        item.myAnimator.Add(
                new Clip("Idle", 1)
                    .ScaleX(figure, (0, 1.06f), (0.5f, 0.94f), (1, 1.06f))
                    .ScaleY(figure, (0, 0.94f), (0.5f, 1.06f), (1, 0.94f))
                    .Loop()
            )
            .Add(
                new Clip("Disappear", BurstSeconds)
                    .Scale(figure, (0, 1), (0.1f, 1.4f), (0.2f, 0))
                    .AtEnd(item.SelfDestruction)
            )
            .OnTrigger("DisAppear", "Disappear");
        return item;
    }
}
