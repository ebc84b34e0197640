/*
 * Builds the nodes of the passive skills and puts all but one of them in the Catalog. Register
 * hands each build method to Add, which wraps it in a template. A build method hangs guns,
 * pictures or emitters on its node first and attaches the skill's controller last, with references
 * to those parts. Four of the skills with guns end in Armed, which must run once the guns are in
 * place. The golden fleece is not registered here and is reached through its static field.
 */
namespace Vortelin.Content;

/// <summary>The passive skills that are objects in the battle, and the berserk aura.</summary>
public sealed class PassiveSkills : IContentModule
{
    private const int Souls = 4;
    private const float NearRing = 1.1f;
    private const float FarRing = 2.4f;
    private const int BurstBullets = 7;

    private static readonly Vector2 Muzzle = new(0, 0.4f);

    /// <summary>
    /// The template's own name is PushTheLimit, so a search for the field's name will not find it
    /// in the built nodes.
    /// </summary>
    public static readonly Template<SkillGoldenFleeceController> GoldenFleece = new("PushTheLimit", BuildFleece);

    public void Register()
    {
        Add("Fireball", Fireball);
        Add("DiagonalIce", DiagonalIce);
        Add("HomingLeaves", HomingLeaves);
        Add("ExtraGuns", ExtraGuns);
        Add("ElementSwitch", ElementSwitch);
        Add("BodyDivision", BodyDivision);
        Add("WanderingSouls", WanderingSouls);
        Add("BerserkAura", BerserkAura);
    }

    /// <summary>
    /// T follows from the build method's return type. The name is used twice, as the template's
    /// name and as the end of its path, so "Fireball" is found at
    /// Prefabs/Gameplay/Skills/Passive/Fireball and renaming it moves the skill.
    /// </summary>
    private static void Add<T>(string name, Func<Node, T> build)
        where T : Component =>
        Catalog.Register($"Prefabs/Gameplay/Skills/Passive/{name}", new Template<T>(name, build));

    /// <summary>Attaches a skill once its guns are on the node, and has their bullets made ahead.</summary>
    private static T Armed<T>(Node node, T skill)
        where T : IBrivelSkillController
    {
        // The needs are read from the node at this moment, so a gun attached later would be
        // missing from the list.
        skill.listPrefabNeedToCreateInPool = Guns.PoolNeeds(node);
        return node.Attach(skill);
    }

    private static SkillFireBallController Fireball(Node node)
    {
        var ball = new Shot("flame", "fire", 0.85f)
        {
            HasTrail = true,
            Explosion = Explosions.Blast("fire", radius: 1),
        };
        // The lambda makes a new FireballController on each call, so bullets do not share one. The
        // other guns here fire plain bullets.
        var gun = Guns.Friend(
            node,
            new GunNormalController(),
            Bullets.Of(ball, _ => new FireballController()),
            speed: 7,
            at: Muzzle
        );
        return Armed(node, new SkillFireBallController { gun = gun });
    }

    private static SkillDiagonalIceController DiagonalIce(Node node)
    {
        var pair = new GunSpreadController { numerOfBulletPerWave = 2, dDegree = 44 };
        var icicle = Bullets.Plain(new Shot("icicle", "water", 0.58f) { HasTrail = true, Pierces = true });
        return Armed(node, new SkillDiagonalIceController { gun = Guns.Friend(node, pair, icicle, at: Muzzle) });
    }

    private static SkillHomingLeavesController HomingLeaves(Node node)
    {
        var pair = new GunSpreadController
        {
            numerOfBulletPerWave = 2,
            dDegree = 90,
            isPursue = true,
        };
        var leaf = Bullets.Plain(new Shot("leaf", "wood", 0.44f) { HasTrail = true, ChaseSeconds = 2.5f });
        return Armed(node, new SkillHomingLeavesController { gun = Guns.Friend(node, pair, leaf, speed: 7) });
    }

    private static SkillExtraGunsController ExtraGuns(Node node)
    {
        var gun = Guns.Mount(node, at: Muzzle, isMain: false);
        // The active count is raised to all the guns of this second mount before ArrangeEmitters
        // uses it, so these two lines must keep their order.
        gun.numGunActive = gun.guns.Count;
        gun.ArrangeEmitters(gun.numGunActive, spacing: 0.9f);
        return node.Attach(new SkillExtraGunsController { gun = gun });
    }

    private static SkillElementSwitchController ElementSwitch(Node node)
    {
        var rings = node.AddChild("Rings");
        // The duration equals the one-second clip made in ElementRing; change the two together.
        var aura = new AuraRingLifeController
        {
            duration = 1,
            fire = ElementRing(rings, "fire"),
            water = ElementRing(rings, "water"),
            wood = ElementRing(rings, "wood"),
        };
        // The arguments are evaluated before Armed runs, so the three burst guns are already on
        // the node when their bullets are counted.
        return Armed(
            node,
            new SkillElementSwitchController
            {
                aura = rings.Attach(aura),
                gunFireElement = BurstGun(node, "flame", "fire"),
                gunWaterElement = BurstGun(node, "icicle", "water"),
                gunWoodElement = BurstGun(node, "leaf", "wood"),
            }
        );
    }

    /// <summary>Closes in on the mount while the burst is being charged.</summary>
    private static Node ElementRing(Node parent, string palette)
    {
        var ring = parent.AddChild(palette);
        var scene = new SkillScene(ring, seconds: 1);
        var circle = scene.Picture($"circle?palette={palette}", fadesFrom: 0.85f);
        // The ring springs open from 0.3 to full size in 0.2 seconds and spends the other 0.8
        // shrinking back to 0.3. It turns faster and faster up to 300 degrees, and fades only from
        // 0.85 on.
        scene
            .Clip.Scale(circle, (0, 0.3f), (0.2f, 1, Ease.OutBack), (1, 0.3f, Ease.InCubic))
            .Rotate(circle, (0, 0), (1, 300, Ease.InSine));
        return ring;
    }

    /// <summary>
    /// The three guns of the element switch differ only in the shape and palette of their bullets,
    /// so a change here reaches every element.
    /// </summary>
    private static GunSpreadController BurstGun(Node node, string shape, string palette) =>
        Guns.Friend(
            node,
            new GunSpreadController
            {
                numberOfShot = 1,
                numerOfBulletPerWave = BurstBullets,
                dDegree = 11,
            },
            Bullets.Plain(new Shot(shape, palette, 0.75f) { HasTrail = true, Pierces = true }),
            at: Muzzle
        );

    /// <summary>
    /// The two places mirror each other, 0.45 to either side and 0.85 below. Both nodes are called
    /// Place, so only their order in the list tells them apart.
    /// </summary>
    private static SkillBodyDivisionController BodyDivision(Node node) =>
        node.Attach(
            new SkillBodyDivisionController
            {
                miniPetPrefab = Pets.Mini,
                placeHolders =
                [
                    node.AddChild("Place", new(-0.45f, -0.85f)),
                    node.AddChild("Place", new(0.45f, -0.85f)),
                ],
            }
        );

    private static WanderingSoulsController WanderingSouls(Node node)
    {
        var wisp = Bullets.Plain(new Shot("Effects/Skills/wisp", "water", 0.75f) { HasTrail = true, Pierces = true });
        var ring = new WanderingSoulsController { rotSpeedWhenBeNearHost = 220, rotSpeedWhenBeFarHost = 130 };
        for (var i = 0; i < Souls; i++)
        {
            // Starting from 360f keeps the division out of whole numbers. Four souls stand at 0,
            // 90, 180 and 270 degrees.
            var angle = 360f * i / Souls;
            var soul = wisp.Create(node);
            // Head first along its clockwise way.
            soul.Node.LocalRotation = angle + 180;
            // The three lists grow in step, so one index stands for a soul and both its places.
            // The soul with i = 1 has them at 90 degrees, 1.1 and 2.4 from the middle.
            ring.souls.Add(soul);
            ring.nearHolders.Add(Vector2.FromAngle(angle) * NearRing);
            ring.farHolders.Add(Vector2.FromAngle(angle) * FarRing);
        }
        return node.Attach(ring);
    }

    private static SkillGoldenFleeceController BuildFleece(Node node)
    {
        var (wool, scraps) = (node.AddChild("Wool"), node.AddChild("Scraps"));
        wool.Attach(new SpriteRenderer("Effects/Skills/fleece", SortingLayer.Player, order: -3));
        wool.Attach(Emitters.Twinkles(Palette.Gold, perSecond: 16));
        scraps.Scale = new(2);
        scraps.Attach(Emitters.Puffs(Palette.Gold, 12));
        // Both parts start hidden and are shown by the clips: Ready turns on the wool, Break the
        // scraps. ResetAnim has a length but no tracks, so it shows neither.
        wool.SetActive(false);
        scraps.SetActive(false);
        // In Ready the wool swells to 1.15 halfway and is back at 1 at the end, so its size does
        // not jump when the clip loops.
        var animator = node.Attach(new Animator())
            .Add(new Clip("ResetAnim", 1))
            .Add(
                new Clip("Ready", 0.9f)
                    .Visible(wool, 0)
                    .Rotate(wool, (0, 0), (0.9f, 120, Ease.Linear))
                    .Scale(wool, (0, 1), (0.45f, 1.15f), (0.9f, 1))
                    .Loop()
            )
            .Add(new Clip("Break", 0.7f).Visible(scraps, 0));
        return node.Attach(new SkillGoldenFleeceController { myAnimator = animator });
    }

    private static AuraParticleController BerserkAura(Node node)
    {
        // A count of 0 leaves out the single burst; the flames come steadily from the Rate of 45
        // set below.
        var flames = node.Attach(Emitters.Puffs(Color.Red, count: 0));
        (flames.Rate, flames.Radius, flames.StartSpeed, flames.SpreadsEvenly) = (
            45,
            (0.15f, 0.35f),
            (0.6f, 1.4f),
            false
        );
        (flames.StartColors, flames.Additive) = (Gradient.Between(Color.Orange, Color.Red), true);
        (flames.SortingLayer, flames.SortingOrder) = (SortingLayer.Player, -7);
        return node.Attach(new AuraParticleController { myParticleSystem = flames });
    }
}
