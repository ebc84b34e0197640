/*
 * Grows a pet's level either from battle experience or by feeding it other pets. AddExp works
 * locally and at once, while Leveling waits for the service and takes over the level and exp it
 * replies with. CheckLeveling estimates that outcome beforehand from CalculateExpLeveling,
 * changing nothing. Throughout, exp counts progress within the current level only, so each level
 * gained uses up that level's requirement.
 */
using Status = Vortelin.Game.LevelingPetResult.Status;

namespace Vortelin.Game;

public sealed partial class PetDetail
{
    /// <summary>What a one-star sacrifice is worth before its own experience; each further star doubles it.</summary>
    private const int OneStarSacrificeExp = 500;
    private const int ExpPerGold = 10;

    /// <summary>Adds experience from a battle. What goes beyond the level cap is dropped.</summary>
    public void AddExp(int expBonus, Action? onExpUp = null, Action? onLevelUp = null, Action? onCanEvolve = null)
    {
        var levelBefore = level;
        while (expBonus > 0 && !PetData.IsMaxLevel(level))
        {
            // Tested on every pass, so a pet that becomes ready to evolve partway through loses
            // the rest of the bonus.
            if (PetData.CanEvolve(levelEvolution, level))
            {
                onCanEvolve?.Invoke();
                break;
            }
            // A bonus that exactly fills the level falls through to the level-up, leaving exp at 0
            // and onExpUp uncalled.
            if (exp + expBonus < expLimit)
            {
                exp += expBonus;
                onExpUp?.Invoke();
                break;
            }
            // Must run before exp and level change, since expLimit depends on level. With a limit
            // of 100, exp 80 and a bonus of 50, 20 are used and 30 carry on.
            expBonus -= expLimit - exp;
            exp = 0;
            level++;
            onLevelUp?.Invoke();
        }
        if (level > levelBefore)
            LogLevelUp(levelBefore);
    }

    /// <summary>The experience that these pets give when they are fed to this one.</summary>
    public int CalculateExpLeveling(List<PetDetail> listPetSacrifice)
    {
        var total = listPetSacrifice.Sum(SacrificeValue);
        // The event bonus is rounded down: 15 percent of 1050 is 157.5, so 157 is added.
        return total + (int)MathF.Floor(EventBonusPercent() * total / 100);
    }

    /// <summary>Previews the level and price that these sacrifices lead to.</summary>
    public void CheckLeveling(List<PetDetail>? listPetSacrifice, Action<LevelingPetResult>? result) =>
        result?.Invoke(PreviewLevelling(listPetSacrifice));

    public void Leveling(List<PetDetail> listPetSacrifice, Action<Status, WSError?>? result) =>
        WebserviceHelper.Instance.LevelingPet(
            id,
            IdsOf(listPetSacrifice),
            ServiceReply.BehindOverlay<WSLevelingPetResponse>(
                reply =>
                {
                    level = reply.level;
                    exp = reply.exp;
                    Pay(reply.gold, listPetSacrifice);
                    result?.Invoke(Status.Successful, null);
                },
                error => result?.Invoke(Status.ErrorFromServer, error)
            )
        );

    /// <summary>
    /// Experience food passes on everything it earned, other pets half. A three-star pet that
    /// earned 301 gives (500 &lt;&lt; 3) / 2 + 150 = 2150.
    /// </summary>
    private static int SacrificeValue(PetDetail pet)
    {
        var earned = PetData.TotalExpEarned(pet.level, pet.exp);
        return pet.petType == IPetInfo.PetType.PetFoodExp
            ? earned
            : (OneStarSacrificeExp << pet.levelEvolution) / 2 + earned / 2;
    }

    private static float EventBonusPercent() =>
        DataManager.Instance.GetAvailableMetaEventWithType(IEventData.Type.MetaEvent_09)
            is { IsInForce: true, eventDetail: WSEventMeta_09_Data bonus }
            ? bonus.percentEXPReceivedInLevelingIncrease
            : 0;

    private LevelingPetResult PreviewLevelling(List<PetDetail>? sacrifices)
    {
        if (sacrifices is not { Count: > 0 })
            return new(Status.NotEnoughPetSacrifice, level, exp, 0);
        if (level >= levelCap)
            return new(Status.CanEvolve, level, exp, 0);

        var gained = CalculateExpLeveling(sacrifices);
        var (newLevel, newExp) = (level, exp + gained);
        // The increment happens after the argument is read, so the subtraction uses the
        // requirement of the level being left.
        while (newLevel < levelCap && newExp >= PetData.ExpNeedToUpLevel(newLevel))
            newExp -= PetData.ExpNeedToUpLevel(newLevel++);

        // Charged on everything gained, including what the cap discards, and rounded down: 1259
        // experience costs 125 gold.
        var price = gained / ExpPerGold;
        var status = Player.gold < price ? Status.NotEnoughGold : Status.Successful;
        return new(status, newLevel, newLevel < levelCap ? newExp : 0, price);
    }

    private void LogLevelUp(int levelBefore) =>
        ApplicationManager.instance.LogEvent(
            "pet_level_up_play",
            new()
            {
                ["pet_type"] = petType,
                ["level"] = levelBefore,
                ["player_lv"] = Player.level,
                ["game_mode"] = GameSetting.gamePlayMode,
            }
        );
}
