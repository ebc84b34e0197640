using static Vortelin.Game.IPetInfo.PetType;

namespace Vortelin.Tests;

/// <summary>
/// Takes every weapon of the player's side to every boss as it fights: what fires at the firing range may still miss a
/// boss that is larger, moves about or hides.
/// </summary>
public sealed class DamageOnBossesTests : BattleTest
{
    /// <summary>The seconds within which a weapon must have hurt the boss. Some bosses can't be reached for half of that.</summary>
    private const float Patience = 45;

    /// <summary>By their texts these don't shoot, or scorch only the neighbours of what they hit.</summary>
    private static readonly IPetInfo.PetType[] HarmlessToBosses = [Pet_30, Pet_47, Pet_50, Pet_52];

    private IBossController? boss;
    private double lastTap;

    public static TheoryData<string> Bosses => [.. BossArena.Names];

    /// <summary>A machine without hit points of its own is hurt through its forms.</summary>
    private static List<IEnemyController> Targets =>
        Battle.enemyContainer.listEnemies.FindAll(enemy => enemy is IBossController or Boss06FormController);

    [Theory]
    [MemberData(nameof(Bosses))]
    public void Every_pet_gun_and_power_up_hurts_the_boss(string name)
    {
        StartEmptyBattle(BossArena.PlanFor(name));
        Mount.StopShooting();
        Mount.BecomeImmortal();
        boss = BossArena.Summon(name, hpLevel: 300);
        RunUntil(() => Targets.Exists(target => target.canBeDamaged));

        List<string> harmless = [];
        foreach (var info in PetRange.Kinds.Where(info => !HarmlessToBosses.Contains(info.petType)))
        {
            var pet = Summon(info);
            Expect(info.petType.ToString(), reach: info.petType == Pet_59 ? 0.8f : 3);
            pet.SelfDestruction();
            Sweep();
        }

        var weapons = Battle.playerManager.additionalGunLauncher;
        foreach (var weapon in weapons.TemporaryWeapons.Select(entry => entry.controller))
        {
            var armed = Assert.IsAssignableFrom<WeaponTemporaryController>(weapon);
            armed.Install(Mount, 50, 2 * Patience, onFinished: null);
            armed.SetUpShot();
            Expect(armed.type.ToString());
            armed.SetUpStopShot();
            Sweep();
        }

        foreach (var kind in new[] { IWeaponXController.Type.SpreadShot, IWeaponXController.Type.HomingShot })
        {
            var weapon = Mount.GetItemWeapon(kind);
            Expect(kind.ToString());
            weapon?.OnDispose();
            Sweep();
        }
        ITemplate<EquipmentWeaponController>[] gear =
        [
            Weapons.DancingSabre,
            Weapons.MagicalBolts,
            Weapons.PiercingSword,
        ];
        foreach (var template in gear)
        {
            var weapon = template.Create(Mount);
            weapon.InitFirst(Mount, 20);
            weapon.Install();
            weapon.SetUpShot();
            Expect(template.Name, reach: 0.8f);
            weapon.OnDispose();
            Sweep();
        }

        Mount.Shoot();
        Expect("the mount's gun");
        Assert.Empty(harmless);

        void Expect(string weapon, float reach = 3)
        {
            if (!Hurts(reach))
                harmless.Add(weapon);
        }
    }

    private static IPetController Summon(IPetInfo info)
    {
        var record = new PetDetail(info.petType, "", info.rarityValue);
        var template =
            record.GetCurrentModelInfo().prefab ?? throw new InvalidOperationException("It has no template.");
        var pet = Pools.Other.SpawnNode(template, Mount.slotPetOnLeft.Position).Require<IPetController>();
        Battle.playerManager.dictPetControllers[PlayerManager.LeftSlot] = pet;
        pet.Install(record, Mount);
        pet.SetUpFollow(Mount.slotPetOnLeft);
        pet.InstallGun();
        pet.SetUpFly();
        return pet;
    }

    /// <summary>
    /// Weaves below the boss and taps, as a player would, until it has lost hit points. Others of the team see to what
    /// it hides behind.
    /// </summary>
    private bool Hurts(float reach)
    {
        foreach (var target in Targets)
            target.hp = target.maxHp;
        for (var end = Time.Now + Patience; Time.Now < end; RunFrames(1))
        {
            var targets = Targets;
            if (targets.Exists(target => target.hp < target.maxHp))
                return true;

            var place =
                (
                    targets.Find(target => target.canBeDamaged && Vortelin.Game.Targets.IsOnScreen(target)) ?? boss
                )?.Position
                ?? default;
            var sway = 0.6f * MathF.Sin((float)Time.Now * 2);
            Mount.Position = new(
                Math.Clamp(place.X + 0.5f + sway, -2.5f, 2.5f),
                Math.Clamp(place.Y - reach + sway, -4.5f, 2)
            );
            if (Time.Now < lastTap + 1)
                continue;
            lastTap = Time.Now;
            Battle.callbackManager.callbackEnemyDie?.Invoke();
            Input.SendPress(Screen.Size / 2);
            Input.SendRelease(Screen.Size / 2);
            foreach (var shield in Battle.enemyContainer.listEnemies.Except(targets).ToArray())
                shield.TakeDamage(null, shield.hp);
        }
        return false;
    }

    /// <summary>Removes what the last weapon has left in the air and on the boss.</summary>
    private static void Sweep()
    {
        foreach (var shot in Pools.BulletsOfPlayer.SubPools.SelectMany(pool => pool.Spawned).ToList())
            shot.Get<IBulletController>()?.SelfDestruction();
        Pools.Explosions.DespawnAll();
        Targets.ForEach(target => target.ClearAllStatusEffect());
    }
}
