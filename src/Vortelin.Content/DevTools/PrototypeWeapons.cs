/*
 * Arms the player's mount with extra weapons and two pets once it starts shooting, then sends a
 * whale into the scene on a timer. ArmAtTakeOff drives it all as a coroutine: it waits for the
 * mount, hands it to the Add methods one after another, and then stays in the spawning loop. The
 * Add methods share an order: build the node, give it its place in the scene, install against the
 * mount, and then start with a SetUp call. No state is kept between runs apart from the whale's
 * template, which the bullet pool spawns from.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Content;

/// <summary>The guns, pets and skill shot that no table hands out, all put on one mount for a look.</summary>
internal static class PrototypeWeapons
{
    private const float SecondsBetweenCrossings = 4;
    private const float ShieldDelay = 3;

    /// <summary>
    /// Trail and splash are children of the body, so they move with it, and the controller is
    /// handed all three as references.
    /// </summary>
    private static readonly Template<OrrowenSkillController> CrossingWhale = new(
        "CrossingWhale",
        node =>
        {
            var body = node.AddChild("Body");
            WeaponParts.Picture(body, "Effects/Skills/whale", 2.4f, SortingLayer.BulletOfPlayer);
            var trail = body.AddChild("Trail");
            trail.Attach(WeaponParts.Motes(Paints.ColorOf("fire"), 0.8f, perSecond: 40));
            var splash = body.AddChild("Splash");
            WeaponParts.Particles(splash, 2.4f, Emitters.Flash(Color.White), Emitters.Ring(Paints.ColorOf("fire")));
            return node.Attach(
                new OrrowenSkillController
                {
                    body = body.Attach(new OrrowenSkillBodyController()),
                    trail = trail,
                    explosion = splash,
                }
            );
        }
    );

    /// <summary>
    /// The loop has no exit of its own, so the coroutine runs until its scheduler drops it.
    /// </summary>
    public static IEnumerator ArmAtTakeOff()
    {
        // While there is no manager or no mount the chain yields null, which is not true, so the
        // wait simply goes on.
        yield return Wait.Until(() => GamePlayManager.Current?.Mount?.gunController.IsShooting == true);
        // The mount is read again after the wait, and without one the coroutine ends before
        // anything is added.
        if (GamePlayManager.instance.Mount is not { } mount)
            yield break;

        AddSuperGun(mount);
        AddParticleWeapon(mount);
        AddGunner(mount);
        AddShieldBearer(mount);
        while (true)
        {
            Pools.BulletsOfPlayer.Spawn(CrossingWhale, CameraController.CameraPosition);
            yield return Wait.Seconds(SecondsBetweenCrossings);
        }
    }

    private static void AddSuperGun(IMountController mount)
    {
        var node = new Node(nameof(SuperGunController));
        var gun = Guns.Particle(node, new Shot("orb", "gold"), headings: [0, 0]);
        var super = node.Attach(new SuperGunController { myGunController = gun });
        mount.Node.Add(node);
        // The cast requires the mount's own gun to be a GunParticleController and throws for
        // another kind.
        super.Install((GunParticleController)mount.gunController, null);
        super.InstallAgain();
        super.SetUpShot();
    }

    private static void AddParticleWeapon(IMountController mount)
    {
        var node = new Node(nameof(WeaponParticleController));
        var gun = Guns.Particle(node, new Shot("icicle", "water"), headings: [-15, 15, -30, 30]);
        // The highest entry, 4, equals the number of headings given to the gun above.
        var weapon = node.Attach(new WeaponParticleController { gun = gun, configNumberGunActive = [2, 2, 4] });
        mount.Node.Add(node);
        weapon.Initialize(mount, mount.parameterBonus);
        weapon.Install();
        weapon.SetUpShot();
    }

    private static void AddGunner(IMountController mount) =>
        Summon(new PetTemp01Controller(), IPetInfo.PetType.Pet_04, mount, side: -1).SetUpFly();

    private static void AddShieldBearer(IMountController mount)
    {
        var pet = new PetTemp00Controller { timeDelayToCreateShieldAgain = ShieldDelay };
        Summon(pet, IPetInfo.PetType.Pet_50, mount, side: 1);

        // Pet and shield call each other: a broken shield tells the pet, and the pet's
        // OnCreateShield sets the shield up again. Both links are made before SetUpFly, so they
        // are in place when the pet sets off. The shield needs pet.Node, hence it comes after
        // Summon.
        var shield = Guards.Shield(pet.Node);
        shield.Install(mount);
        shield.callbackBreakShield = pet.SetUpBreakShield;
        pet.OnCreateShield = shield.SetUpCreateShield;
        pet.SetUpFly();
    }

    /// <summary>Puts a pet in a kind's shape behind the mount, clear of the team's own two.</summary>
    private static IPetController Summon(IPetController pet, IPetInfo.PetType kind, IMountController mount, int side)
    {
        // The slot is a child of the mount and moves with it, while the pet goes under the scene
        // root and follows the slot by itself. A side of -1 puts the slot at x = -1.5 and 1 puts
        // it at 1.5, both 0.9 below the mount's origin.
        var slot = mount.Node.AddChild("PrototypeSlot", new(1.5f * side, -0.9f));
        var node = new Node(pet.GetType().Name) { LocalPosition = slot.Position };
        var builder = new PetBuilder(node, $"Creatures/Pets/{kind}", Element.wood, "leaf");
        builder.Is(pet, builder.Straight());
        Scenes.Root.Add(node);
        pet.Install(new PetDetail(kind, ""), mount);
        pet.SetUpFollow(slot);
        pet.InstallGun();
        return pet;
    }
}
