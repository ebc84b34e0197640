/*
 * Takes each kind of pet through one life in an empty battle: summoned, powered up, silenced by
 * gas, hidden, revived, sent to its pool and summoned again. One PetRange serves the whole run and
 * its Damage counter is the evidence, so ExpectDamage and ExpectQuiet each set it to zero before
 * they let time pass. The steps must keep their order, since each starts from the state that the
 * one before has left. Sweep clears what earlier fire has left, so that damage is not blamed on
 * the wrong stage or pet.
 */
using static Vortelin.Game.IPetInfo;
using static Vortelin.Game.IPetInfo.PetType;

namespace Vortelin.Tests;

public sealed class EveryPetTests : BattleTest
{
    /// <summary>What these do instead is tested in <see cref="SpecialPetTests"/>.</summary>
    private static readonly PetType[] Peaceful = [Pet_30, Pet_47, Pet_50];

    /// <summary>
    /// A peaceful pet's pool may hold these skills only, and a fighter's pool must hold at least
    /// one other. An empty pool counts as peaceful, because TrueForAll is true for an empty list.
    /// </summary>
    private static readonly IPassiveSkillInfo.Type[] WorksWithoutAttacks =
    [
        IPassiveSkillInfo.Type.Alchemy,
        IPassiveSkillInfo.Type.WealthyMagic,
        IPassiveSkillInfo.Type.Medalist,
        IPassiveSkillInfo.Type.QuickCooldown,
    ];

    private static readonly IPassiveSkillInfo.Type[] AilmentSkills =
    [
        IPassiveSkillInfo.Type.TormentBoost,
        IPassiveSkillInfo.Type.TormentExtender,
        IPassiveSkillInfo.Type.TormentReimburser,
    ];

    /// <summary>Gas has no hold on a blade or an anchor, and puts out only Beaconet's beam.</summary>
    private static readonly PetType[] FightInGas = [Pet_55, Pet_59, Pet_88];

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    public void Each_kind_fights_falls_silent_revives_and_comes_back_clean_from_the_pool(int rarity)
    {
        StartEmptyBattle();
        var range = PetRange.Open();
        foreach (var info in PetRange.Kinds.Where(info => info.rarityValue == rarity))
        {
            var record = new PetDetail(info.petType, "", rarity);
            var pet = Summon(record);
            // The runtime type must match by name, so Pet_30 needs exactly a Pet30Controller and a
            // base class won't do.
            Assert.Equal(info.petType.ToString().Replace("_", "") + "Controller", pet.GetType().Name);
            ExpectDamage(range, pet, "at first");
            ExpectRowToSuit(pet, info);

            // The power-up gives the second summon something to undo: level 1 and no collected
            // power-ups are expected there.
            pet.GetItemLevelUp();
            pet.SetUpSilent();
            if (!FightInGas.Contains(info.petType))
                ExpectQuiet(range, pet, "in gas");
            pet.SetUpFinishSilent();
            ExpectDamage(range, pet, "after the gas");

            pet.HideAndWaitToRevive();

            // Those that answer a touch do so even then; in a battle they wait out of reach.
            if (pet is not CounterPetController)
                ExpectQuiet(range, pet, "while hidden");
            pet.SetUpRevive();
            ExpectDamage(range, pet, "after a revive");

            pet.SelfDestruction();
            ExpectQuiet(range, pet, "in its pool");
            // The pool has to hand back the very same instance, or the checks that follow would
            // say nothing about leftover state.
            Assert.Same(pet, Summon(record));
            Assert.Equal((1, 0), (pet.CurrentLevel, pet.PowerUpCollected));
            ExpectDamage(range, pet, "on its second outing");
            pet.SelfDestruction();
            Sweep();
        }
    }

    private static IPetController Summon(PetDetail record)
    {
        var template =
            record.GetCurrentModelInfo().prefab
            ?? throw new InvalidOperationException($"{record.petType} has no template.");
        var pet = Pools.Other.SpawnNode(template, Mount.slotPetOnLeft.Position).Require<IPetController>();
        Battle.playerManager.dictPetControllers[PlayerManager.LeftSlot] = pet;
        pet.Install(record, Mount);
        pet.SetUpFollow(Mount.slotPetOnLeft);
        pet.InstallGun();
        pet.SetUpFly();
        return pet;
    }

    /// <summary>A kind shows no attack that it lacks, and learns no skill for an ailment that it can't improve.</summary>
    private static void ExpectRowToSuit(IPetController pet, IPetInfo info)
    {
        var isPeaceful = Peaceful.Contains(info.petType);
        // Both comparisons work in two directions: a peaceful kind with damage fails, and so does
        // a fighter without any.
        Assert.Equal(isPeaceful, info.mainStat.basicDamage == 0);
        Assert.Equal(isPeaceful, info.poolSkill.TrueForAll(WorksWithoutAttacks.Contains));
        if (!info.poolSkill.Exists(AilmentSkills.Contains))
            return;

        var gun = pet.gunController;
        var chance = gun.basicBurnChance + gun.basicSlowChance + gun.basicPoisonChance;
        Assert.True(chance > 0, $"{pet.Node.Name} causes no ailment.");
        // With a total chance of 60 the pool must offer TormentBoost; from 100 upwards it must
        // not, as there is nothing left to raise.
        Assert.Equal(chance < 100, info.poolSkill.Contains(IPassiveSkillInfo.Type.TormentBoost));
        Assert.False(gun is GunLaserController && info.poolSkill.Contains(IPassiveSkillInfo.Type.TormentReimburser));

        // Ten ticks a second. Skills for damage do nothing for them.
        var poison = gun.basicPoisonChance / 100 * gun.basicTimePoison * 10 * gun.basicDamagePoison;
        // A chance of 100 for 2 seconds at 3 damage gives 1 * 2 * 10 * 3 = 60, which counts as
        // living on poison if the basic damage is below 20.
        var livesOnPoison = poison > 3 * gun.basicDamage;
        Assert.False(livesOnPoison && info.poolSkill.Contains(IPassiveSkillInfo.Type.GreatAmmunition), pet.Node.Name);
    }

    private static void ExpectDamage(PetRange range, IPetController pet, string when)
    {
        if (Peaceful.Contains(pet.petDetail?.petType ?? default))
            return;

        range.Damage = 0;
        // The wait ends by itself after ten seconds of battle time, so that a failure is reported
        // below with the pet's name and the stage.
        var deadline = Time.Now + 10;
        RunUntil(() => range.Damage > 0 || Time.Now > deadline);
        Assert.True(range.Damage > 0, $"{pet.Node.Name} deals no damage {when}.");
    }

    private static void ExpectQuiet(PetRange range, IPetController pet, string when)
    {
        // A volley or a ram under way may finish; an anchor at rest can still be flown into.
        RunSeconds(1.2f);
        // Sweeping comes after the grace period and before the counter is cleared, so only damage
        // from the next two seconds counts.
        Sweep();
        range.Damage = 0;
        RunSeconds(2);
        Assert.True(
            range.Damage == 0 || pet is Pet59Controller { Node.IsActive: true },
            $"{pet.Node.Name} deals damage {when}."
        );
    }

    /// <summary>Removes the shots, clouds and poisons that earlier fire has left.</summary>
    private static void Sweep()
    {
        // The list is copied first, because destroying a shot can change the collection that is
        // being walked.
        foreach (var shot in Pools.BulletsOfPlayer.SubPools.SelectMany(pool => pool.Spawned).ToList())
            shot.Get<IBulletController>()?.SelfDestruction();
        Pools.Explosions.DespawnAll();
        foreach (var target in Battle.enemyContainer.listEnemies)
        {
            // The reset is followed by setting both flags, so that the targets can be hit again at
            // the next stage.
            target.ResetData();
            (target.isInstalled, target.canBeDamaged) = (true, true);
        }
    }
}
