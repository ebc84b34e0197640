/*
 * Registers a template for every kind of mount at every star level. When one is built, BuildParts
 * first makes the figure, colliders, pet slots, gun template and revive blast, and Create then
 * passes them to the controller of that kind. The gun keeps hold of the mount's rig, so that its
 * shots can kick the figure. Elements are looked up in GameInformation during the build, not at
 * registration.
 */
namespace Vortelin.Content;

/// <summary>The battle template of every form of every mount, at the paths that the mount table names.</summary>
public sealed class Mounts : IContentModule
{
    /// <summary>
    /// Kinds run from 0 to 9. A higher number also needs a case in Create and a matching MountType
    /// in sequence after Brivel_00.
    /// </summary>
    private const int Kinds = 10;

    /// <summary>The drawings are shown smaller than drawn, to leave room for dodging.</summary>
    private const float ModelScale = 0.74f;

    /// <summary>Far smaller than the picture, so that a near miss is a miss.</summary>
    private const float BodyRadius = 0.15f;

    /// <summary>
    /// The left slot is this one with X negated, (-0.98, -0.32), so a change here moves both.
    /// </summary>
    private static readonly Vector2 RightSlot = new(0.98f, -0.32f);

    /// <summary>Gentler than a pet's recoil, since a mount fires several times a second.</summary>
    private static readonly Pose Kick = new() { Forward = -0.018f, Squash = 0.03f };

    public void Register()
    {
        for (var kind = 0; kind < Kinds; kind++)
        {
            // Stars start at 1 and include the maximum. Kind 3 with 2 stars is registered under a
            // path ending in "Mount03/Mount_03_2Star".
            for (var stars = 1; stars <= MountData.levelEvolutionMax; stars++)
            {
                var form = Form(kind, stars);
                Catalog.Register($"Prefabs/Gameplay/Characters/Mounts/Mount{kind:00}/{form.Name}", form);
            }
        }
    }

    /// <summary>
    /// Taking kind and stars as parameters gives each template its own copies. A lambda written
    /// straight into the loops would capture the loop variables, which have moved on by the time a
    /// mount is built.
    /// </summary>
    private static Template<IMountController> Form(int kind, int stars) =>
        new(
            $"Mount_{kind:00}_{stars}Star",
            node =>
            {
                // BuildParts runs before the controller is constructed, so the parts are already
                // on the node by then.
                var mount = node.Attach(Create(kind, BuildParts(node, kind, stars)));
                mount.characterData = new() { element = ElementOf(kind) };
                // Separate from the main collider, whose radius is 0.15, so changing one leaves
                // the other as it is.
                mount.bodyCharInfo.bodySize = new(1.2f, 1.2f);
                (mount.shakeCameraInfo.timeShake, mount.shakeCameraInfo.shakeIntensity) = (0.5f, 0.18f);
                return mount;
            }
        );

    private static MountParts BuildParts(Node node, int kind, int stars)
    {
        var figure = node.AddChild("Figure");
        // Only the figure is scaled. The colliders and pet slots hang from the mount's own node
        // and keep their sizes and places.
        figure.Scale = new Vector2(ModelScale);
        var rig = Creature.Friend(figure, $"Creatures/Mounts/Brivel_{kind:00}_Back", stars);
        var core = node.AddChild("Core")
            .Attach(new SpriteRenderer("Effects/Player/core", SortingLayer.Player, order: 4));

        node.Tag = Tags.Player;
        return new MountParts
        {
            movermentController = node.Attach(new MountMovermentController()),
            myCallbackManager = node.Attach(new IMountCallbackManager()),
            myAnimator = rig.Animator,
            myBodyPartRenderers = [rig, core],
            bound = new() { yBottom = -4.6f, yTop = 4.2f },
            slotPetOnLeft = AddSlot(node, RightSlot.SetX(-RightSlot.X)),
            slotPetOnRight = AddSlot(node, RightSlot),
            myMainCollider = Guards.AddBody(node, Layers.Player, BodyRadius, Tags.Player),
            myVirtualCollider = AddCollector(node, Tags.Player, size: 1.1f),
            myMagnetAura = AddCollector(node, Tags.MagnetAura, size: 2.8f),
            gunPrefab = new Template("MainGun", gun => BuildGun(gun, kind, rig)),
            posOfGun = new(0, 0.55f),
            explosionReviveLauncher = AddReviveBlast(node),
            effects = new()
            {
                effDiePrefab = MountEffects.Death,
                effHitPrefab = MountEffects.Hit,
                effCollectItemLevelUp = MountEffects.LevelUp,
                effectTakeNewPet = MountEffects.Puff,
            },
        };
    }

    /// <summary>
    /// Captures the rig of the mount being built, so that a shot moves that mount's figure and no
    /// other.
    /// </summary>
    private static void BuildGun(Node node, int kind, CreatureRig rig)
    {
        // With Burst at 0 the flash waits for the Emit call in showShot. Its palette is the name
        // of the mount's element.
        var flash = WeaponParts.Pop($"Effects/Blasts/impact?palette={ElementOf(kind)}", size: 0.42f, seconds: 0.09f);
        (flash.Burst, flash.SortingLayer, flash.SortingOrder) = (0, SortingLayer.Player, -1);
        node.AddChild("Flash", new(0, 0.08f)).Attach(flash);
        Guns.Mount(node, IMountInfo.MountType.Brivel_00 + kind).showShot = () =>
        {
            flash.Emit();
            rig.React(Kick);
        };
    }

    /// <summary>
    /// The type is found by counting from Brivel_00, so the enum must keep the order of the kinds.
    /// A kind without info gets the default element instead of an exception.
    /// </summary>
    private static ICharacterController.Element ElementOf(int kind) =>
        GameInformation.instance.GetMountInfo(IMountInfo.MountType.Brivel_00 + kind)?.element ?? default;

    /// <summary>Each slot has a pivot of its own, so that a circling pet doesn't take the other along.</summary>
    private static Node AddSlot(Node mount, Vector2 place) => mount.AddChild("Pivot").AddChild("PetSlot", place);

    /// <summary>
    /// The tag marks the child and also goes into its name, so the two boxes on a mount can be told
    /// apart.
    /// </summary>
    private static MyCollider2D AddCollector(Node mount, string tag, float size)
    {
        var node = mount.AddChild($"{tag}Box");
        node.Tag = tag;
        return WeaponParts.TouchBox(node, size);
    }

    /// <summary>
    /// One blast of radius 4.5, which is thirty times that of the mount's body.
    /// </summary>
    private static ExplosionLauncherController AddReviveBlast(Node mount) =>
        Guns.Friend(
            mount,
            new ExplosionLauncherController { numberOfShot = 1 },
            Explosions.Blast("gold", radius: 4.5f)
        );

    /// <summary>
    /// Called when a mount is built, so a kind without a case registers normally and throws only on
    /// its first build. Kind 7 is the one that needs an extra prefab.
    /// </summary>
    private static IMountController Create(int kind, MountParts links) =>
        kind switch
        {
            0 => new Mount00Controller(links),
            1 => new Mount01Controller(links),
            2 => new Mount02Controller(links),
            3 => new Mount03Controller(links),
            4 => new Mount04Controller(links),
            5 => new Mount05Controller(links),
            6 => new Mount06Controller(links),
            7 => new Mount07Controller(links) { goldenFleece = PassiveSkills.GoldenFleece },
            8 => new Mount08Controller(links),
            9 => new Mount09Controller(links),
            _ => throw new ArgumentOutOfRangeException(nameof(kind), kind, "This kind of mount has no controller."),
        };
}
