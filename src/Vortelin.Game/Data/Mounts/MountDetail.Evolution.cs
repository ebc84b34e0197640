/*
 * Takes a mount from one evolution level to the next. CheckEvolve and CanFeedToEvolve test whether
 * it is summoned, has a next model and can be paid for, and neither changes the level, stones or
 * gold. Evolve then asks the service and copies the level, soul stones and gold from its reply, so
 * no price is deducted here. Both the preview and the outcome reach the caller through a callback.
 */
using Status = Vortelin.Game.EvolveMountResult.Status;

namespace Vortelin.Game;

public sealed partial class MountDetail
{
    public int numSoulStoneNeedToEvolve => MountData.NumSoulStonesNeedToEvolve(levelEvolution);
    public int goldNeedToEvolve => MountData.GoldNeedToEvolve(levelEvolution);

    /// <summary>
    /// The model list has one entry for each evolution level from 1, so the next level's entry
    /// exists only while the count exceeds the current level. With five models, level 4 passes and
    /// level 5 does not.
    /// </summary>
    private bool HasNextModel => myInfo.models.Count > levelEvolution;

    public bool IsMaxLevelEvolution() => levelEvolution >= levelEvolutionMax;

    /// <summary>
    /// The light form of the check: it gives only a status, without the preview's power or skills.
    /// A mount with no next model, as at the last level, gets Unknown.
    /// </summary>
    public bool CanFeedToEvolve(Action<Status>? result = null)
    {
        var status =
            !hasSummoned ? Status.NotBeSummonedYet
            : HasNextModel ? EvolutionPriceStatus()
            : Status.Unknown;
        result?.Invoke(status);
        return status == Status.Successful;
    }

    /// <summary>Previews the next evolution and says whether the player can afford it.</summary>
    public void CheckEvolve(Action<EvolveMountResult>? result)
    {
        var preview = PreviewEvolution();
        result?.Invoke(preview);
    }

    /// <summary>Evolves without checking: call <see cref="CheckEvolve"/> first.</summary>
    public void Evolve(Action<EvolveMountResult>? result) =>
        WebserviceHelper.Instance.EvolveMount(
            mountType,
            ServiceReply.BehindOverlay<WSEvolveMountResponse>(
                reply =>
                {
                    // The new level has to be stored first, since the achievement test and the
                    // reported result below both read it.
                    levelEvolution = reply.levelEvolution;
                    soulStone = reply.soulStone;
                    Player.gold = reply.gold;
                    if (levelEvolution == levelEvolutionMax)
                        CountAchievement(AchievementValueType.Brivel5Stars);
                    var unlocked = UnlockPassiveSkill();
                    result?.Invoke(new(Status.Successful, levelEvolution, currentAtkPower, unlocked));
                },
                error => result?.Invoke(new(Status.ErrorFromServer, levelEvolution, currentAtkPower, [], error))
            )
        );

    private EvolveMountResult PreviewEvolution()
    {
        if (!CheckSummoned())
            return new(Status.NotBeSummonedYet, 0, 0);
        if (!HasNextModel)
        {
            Log.Info("Thiếu model của cấp tiến hóa tiếp theo!!!"); // The next evolution has no model.
            return new(Status.Unknown, levelEvolution, currentAtkPower);
        }
        if (IsMaxLevelEvolution())
            return new(Status.MaxLevelEvolution, levelEvolution, currentAtkPower);

        // Works out the next level's values without touching the mount. They are filled in even
        // when the price can't be met, so the status alone tells whether evolving is possible.
        var next = levelEvolution + 1;
        var power = MountData.GetAtkPowerOfMountAtLevel(this, level, next);
        return new(EvolutionPriceStatus(), next, power, GetListPassiveSkillCanBeUnlocked(next));
    }

    /// <summary>
    /// Call only while there is a next model: at the last level both prices are -1, which even an
    /// empty purse would cover. Stones are tested first, so a player short of both is told about
    /// the stones.
    /// </summary>
    private Status EvolutionPriceStatus()
    {
        if (soulStone < numSoulStoneNeedToEvolve)
            return Status.NotEnoughSoulStone;
        return Player.gold < goldNeedToEvolve ? Status.NotEnoughGold : Status.Successful;
    }
}
