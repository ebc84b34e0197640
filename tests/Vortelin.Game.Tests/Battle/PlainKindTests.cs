/*
 * Checks what the base pet, gun and weapon classes do when a subclass adds nothing, along with the
 * plain explosion, silent gas, the life bar and the rage effect. The constructor starts an empty
 * battle before each test, which is where the shared Mount and Battle come from. Put then places a
 * component in the running scene, the test calls its hooks directly, and simulated time passes
 * before the outcome is read. Bare nested subclasses make the inherited behaviour reachable, and
 * ListeningPet records the calls that reach its overrides.
 */
namespace Vortelin.Tests;

/// <summary>Kinds that add nothing to what all of their sort do.</summary>
public class PlainKindTests : BattleTest
{
    public PlainKindTests() => StartEmptyBattle();

    [Fact]
    public void A_plain_pet_stays_at_its_mounts_side_whatever_befalls_it()
    {
        // The level of 1 given to the detail is the one expected at the end, although a level-up
        // is among the turns.
        var pet = Put(new PlainPet());
        pet.Install(new PetDetail(IPetInfo.PetType.Pet_06, "", 1), Mount);
        pet.SetUpFollow(Mount.slotPetOnLeft);

        Action[] turns =
        [
            pet.SetUpFly,
            pet.SetUpSilent,
            pet.SetUpFinishSilent,
            pet.GetItemLevelUp,
            pet.SetUpStopAction,
            pet.HideAndWaitToRevive,
            pet.SetUpRevive,
        ];
        foreach (var turn in turns)
        {
            // Throwing the pet back to the origin makes each turn prove itself: following must
            // still work afterwards and bring the pet to its slot within a second.
            pet.Position = Vector2.Zero;
            turn();
            RunSeconds(1);
            Assert.True(Vector2.Distance(Mount.slotPetOnLeft.Position, pet.Position) < 0.1f);
        }
        Assert.Equal((1, 0, true), (pet.CurrentLevel, pet.PowerUpCollected, pet.isInstalled));
    }

    [Fact]
    public void A_plain_gun_never_fires_and_keeps_its_own_pace_and_no_bullets()
    {
        // The flag is switched on so that it cannot be the reason why the bullet is left alone.
        var gun = Put(new PlainGun { canAddBulletToSaveList = true });
        gun.Install(Mount, 1);
        var bullet = Put(new BulletController());

        gun.StartOrResumeShot();
        gun.SetAttackSpeedMultiplier(3);
        gun.SetSpeedOfBulletMultiplier(3);
        gun.AddBulletToSaveList(bullet);
        gun.RefreshCurrentBullet();
        gun.RemoveAllBulletFromSaveList();
        gun.RemoveBulletFromSaveList(bullet);

        Assert.Equal((false, 1, 1), (gun.IsShooting, gun.attackSpeedMultiplier, gun.speedOfBulletMultiplier));
        Assert.True(bullet.Node.IsActive);
        (gun.attackSpeedMultiplier, gun.speedOfBulletMultiplier) = (2, 0.5f);
        // The setters have no effect on this gun, so the fields are written directly to give the
        // resets something to undo.
        gun.ResetAttackSpeedMultiplier();
        gun.ResetSpeedOfBulletMultiplier();
        Assert.Equal((1, 1), (gun.attackSpeedMultiplier, gun.speedOfBulletMultiplier));
    }

    [Fact]
    public void A_plain_explosion_stays_where_it_went_off()
    {
        // The target stands away from the origin, so either following it or moving to it would
        // show in the position.
        var target = Dummy.Place(2, Mount.Position.Y + 3);
        var explosion = Put(new ExplosionController());
        explosion.Install();
        explosion.SetUpExplode();
        explosion.SetUpFollow(target);
        explosion.SetUpMove(target.Position, 9);
        RunSeconds(0.2f);
        Assert.Equal((false, Vector2.Zero), (explosion.canFollowTarget, explosion.Position));
    }

    /// <summary>
    /// Without immunity the gas silences both; with it neither, so the pet's silence depends on its
    /// mount's immunity.
    /// </summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Silent_gas_holds_up_riders_and_pets_while_they_are_in_it(bool isImmune)
    {
        var pet = Put(new ListeningPet());
        pet.Install(new PetDetail(IPetInfo.PetType.Pet_06, "", 1), Mount);
        var gas = Put(new CircleCollider());
        gas.Node.Tag = Tags.SilentGas;
        Mount.isImmune = isImmune;

        Mount.OnEventTriggerEnter2D(gas);
        pet.OnEventTriggerEnter2D(gas);
        Assert.Equal((!isImmune, isImmune, !isImmune), (Mount.isSilent, Mount.IsCanAttack(), pet.IsSilent));

        Mount.OnEventTriggerExit2D(gas);
        pet.OnEventTriggerExit2D(gas);
        Assert.Equal((false, true, false), (Mount.isSilent, Mount.IsCanAttack(), pet.IsSilent));
    }

    [Fact]
    public void A_plain_weapon_stays_when_another_takes_its_place()
    {
        var weapon = Put(new PlainWeapon { isInstalled = true });
        weapon.OnDispose();
        Assert.Equal((true, true), (weapon.isInstalled, weapon.Node.IsActive));
        weapon.ResetData();
        Assert.False(weapon.isInstalled);
    }

    [Fact]
    public void A_bar_that_counts_lives_burns_none()
    {
        var hp = Mount.hp;
        Assert.Null(Battle.collectObject.mountHealthBar?.BurningLife(Mount));
        // Waiting lets a loss that builds up over time show as well.
        RunSeconds(3);
        Assert.Equal(hp, Mount.hp);
    }

    [Fact]
    public void Rage_shows_on_mounts_and_pets_but_not_on_monsters()
    {
        var monster = Dummy.Place(0, Mount.Position.Y + 3);
        var speed = monster.animatorSpeed;
        monster.SetUpEffectStatusBerserk();
        Assert.Equal(speed, monster.animatorSpeed);
        // A speed of 3 would be lost if finishing the effect restored a default.
        monster.animatorSpeed = 3;
        monster.SetUpFinishEffectStatusBerserk();
        Assert.Equal(3, monster.animatorSpeed);
    }

    /// <summary>
    /// The component is attached before its node joins the scene, and the same instance comes back
    /// so that the test can go on driving it.
    /// </summary>
    private static T Put<T>(T component)
        where T : Component
    {
        var node = new Node(typeof(T).Name);
        node.Attach(component);
        Scenes.Root.Add(node);
        return component;
    }

    private sealed class PlainPet : IPetController;

    private sealed class ListeningPet : IPetController
    {
        public bool IsSilent { get; private set; }

        public override void SetUpSilent() => IsSilent = true;

        public override void SetUpFinishSilent() => IsSilent = false;
    }

    private sealed class PlainGun : IGunController;

    private sealed class PlainWeapon : IWeaponXController;
}
