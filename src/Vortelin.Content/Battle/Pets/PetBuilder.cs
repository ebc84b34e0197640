namespace Vortelin.Content;

/// <summary>A pet's template in the making: it has its creature and its body, and wants a controller and a gun.</summary>
internal sealed partial class PetBuilder
{
    private const float ModelScale = 0.8f;
    private const float BodyRadius = 0.3f;
    private const float ShotSize = 0.46f;

    private static readonly Vector2 Muzzle = new(0, 0.2f);

    private readonly string drawing;

    /// <param name="node">The template's node.</param>
    /// <param name="drawing">The creature.</param>
    /// <param name="element">Of the pet and of its shots.</param>
    /// <param name="look">The shot: a symbol of "Bullets/Pets".</param>
    public PetBuilder(Node node, string drawing, ICharacterController.Element element, string look)
    {
        (Node, this.drawing, Element) = (node, drawing, element);
        Shot = ShotOf(look, ShotSize);
        Figure = node.AddChild("Figure");
        Figure.Scale = new Vector2(ModelScale);
        Rig = Creature.Friend(Figure, drawing);
        Rig.SortingOrder = -2;
        Body = Guards.AddBody(node, Layers.Pet, BodyRadius, Tags.Pet);
    }

    public Node Node { get; }
    public Node Figure { get; }
    public CreatureRig Rig { get; }
    public CircleCollider Body { get; }
    public ICharacterController.Element Element { get; }
    public Shot Shot { get; }

    private string Paint => Shot.Palette;

    public Shot ShotOf(string look, float size) =>
        new($"Bullets/Pets/{look}", Element, size) { Shines = true, HasTrail = true };

    /// <summary>The pet's shot at another size, turning as it flies if need be.</summary>
    public Shot Sized(float size, float spin = 0) => Shot with { Size = size, Spin = spin };

    public Shot Bursting(float size, float radius) => Sized(size) with { Explosion = Explosions.Blast(Paint, radius) };

    /// <summary>Finishes a pet whose controller has no settings.</summary>
    public IPetController Is<T>(IGunController gun)
        where T : IPetController, new() => Is(new T(), gun);

    /// <summary>Finishes the pet.</summary>
    public T Is<T>(T pet, IGunController? gun = null)
        where T : IPetController
    {
        if (gun != null)
            (pet.gunController, gun.showShot) = (gun, Rig.Recoil);
        pet.myAnimator = Rig.Animator;
        pet.showEvolution = stage => Rig.Show(drawing, stage);
        pet.characterData = new() { element = Element, listPrefabNeedToCreateInPool = Guns.PoolNeeds(Node) };
        return Node.Attach(pet);
    }

    public T Gun<T>(T gun, Template bullet, float speed = 9)
        where T : GunController
    {
        gun.effShot = Effects.Muzzle(Paint);
        return Guns.Friend(Node, gun, bullet, speed, at: Muzzle);
    }

    public T Gun<T>(T gun, Shot? shot = null, float speed = 9)
        where T : GunController => Gun(gun, Bullets.Plain(shot ?? Shot), speed);

    /// <summary>Shots side by side, straight ahead.</summary>
    public GunNormalController Straight(Shot? shot = null, float speed = 9, int count = 1, float range = 0) =>
        Straight(Bullets.Plain(shot ?? Shot), speed, count, range);

    public GunNormalController Straight(Template bullet, float speed = 9, int count = 1, float range = 0) =>
        Gun(new GunNormalController { numerOfBulletPerWave = count, rangeShot = range }, bullet, speed);

    /// <summary>Shots from the left and the right by turns.</summary>
    public OddsGunNormalController Alternating()
    {
        var (left, right) = (Straight(), Straight());
        (left.Node.LocalPosition, right.Node.LocalPosition) = (Muzzle.SetX(-0.16f), Muzzle.SetX(0.16f));
        return Gun(new OddsGunNormalController { gunControllers = [left, right] });
    }

    public GunSpreadController Fan(int count, float degrees, Shot? shot = null, float speed = 8, float range = 0) =>
        Gun(
            new GunSpreadController
            {
                numerOfBulletPerWave = count,
                dDegree = degrees,
                rangeShot = range,
            },
            shot,
            speed
        );

    /// <summary>A fan that is fired once each time its pet starts it.</summary>
    public GunSpreadController Burst(int count, float degrees, int waves) =>
        Gun(
            new GunSpreadController
            {
                numberOfShot = 1,
                numerOfBulletPerWave = count,
                dDegree = degrees,
                numWavePerShot = waves,
                timeDelayForEachWave = 0.09f,
            },
            Shot,
            speed: 9
        );

    public GunPursueController Chasing(Shot shot, float speed = 7) =>
        Gun(new GunPursueController { numerOfBulletPerWave = 1 }, shot, speed);

    /// <summary>Lobs shots that explode where they land, if they meet nothing first.</summary>
    public Template Bomb(float size, float radius) =>
        Bullets.Of(Bursting(size, radius), _ => new BulletBombController());

    /// <summary>A shot that leaves flames behind it.</summary>
    public Template Smouldering(float size) =>
        Bullets.Of(
            Sized(size, spin: 160),
            parts =>
            {
                var flames = parts.Node.Attach(WeaponParts.Motes(Color.White, 0.6f * size, perSecond: 18));
                flames.Sprite = Sprite.Load("Bullets/Pets/flame");
                parts.Node.Attach(new TrailParticleOfBulletController { myTrail = flames, parent = parts.Node });
                return new BulletController();
            }
        );

    public Template Piercing(int enemies, Shot shot) =>
        Bullets.Of(shot, _ => new BulletOfPet93Controller { numHitToTransform = enemies });

    public T Lightning<T>(T gun, Template? bolt = null)
        where T : LightningGun => Gun(gun, bolt ?? Beams.Lightning(Paint));
}
