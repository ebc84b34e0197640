/*
 * Registers handlers on the battle's callback manager that add gold, score and pet experience to
 * the battle's shared tally. RegisterBonuses runs at the end of the install, once equipment and
 * passive skills are in place, and captures the gold and score percentages as they stand then.
 * PayPetExperience instead looks up its percentages when it is called. The handlers reckon from
 * the basic amounts, so one bonus doesn't enlarge another.
 */
namespace Vortelin.Game;

public partial class PlayerManager
{
    /// <summary>Keeps a float's noise from rounding an exact bonus up by one.</summary>
    private const int BonusDecimals = 5;

    private static CollectionInfo Tally => Battle.collectionInfo;

    /// <summary>Has the team's bonuses paid when the battle ends. Mounts that take turns count their best, not their sum.</summary>
    private void RegisterBonuses(IMountController mount)
    {
        var takesTurns = Mode.canSetInterChange;
        if (takesTurns)
        {
            mount.isMountInterChange = true;
            SetUpListMountInterChange();
        }

        // The substitutes must have been listed by now, or their bonuses would be missing from the
        // team.
        List<CharactorParameterBonus> team =
        [
            mount.parameterBonus,
            .. listMountInterChange.Select(substitute => substitute.parameterBonus),
            .. dictPetControllers.Values.Select(pet => pet.parameterBonus),
        ];
        // With bonuses of 10, 25 and 5 percent, a team that takes turns gets 25 and any other gets
        // 40.
        float Total(Func<CharactorParameterBonus, float> read) => takesTurns ? team.Max(read) : team.Sum(read);

        var hub = Battle.callbackManager;
        var goldPercent = Total(bonus => bonus.percentGoldCollectedBonus);
        var scorePercent = Total(bonus => bonus.percentScoreCollectedBonus);
        if (goldPercent > 0)
            hub.callbackBonusGold += () => PayGoldBonus(goldPercent);
        if (scorePercent > 0)
            hub.callbackBonusScore += () => Tally.score += PercentOf(Tally.basicScore, scorePercent);
        hub.callbackBonusGold += PayGoldPerk;

        var waves = Battle.waveManager;
        if (takesTurns)
        {
            waves.percentDecreaseMagicalChestCountdown = team.Max(bonus => bonus.percentDecreaseMagicalChestCountdown);
            // Modes with turns stop here, so they register no pet experience and leave
            // percentValueDropEggEarly untouched.
            return;
        }

        waves.percentDecreaseMagicalChestCountdown = mount.parameterBonus.percentDecreaseMagicalChestCountdown;
        waves.percentValueDropEggEarly = mount.parameterBonus.percentValueDropEggEarly;
        if (dictPetControllers.Count > 0)
            hub.callbackBonusExpToPet += PayPetExperience;
    }

    private static void PayGoldBonus(float percent)
    {
        SLog.Log($"Total % of gold bonuses excluding the gold perk = {percent}%");
        Tally.equipmentBonusGold = PercentOf(Tally.basicGold, percent);
        Tally.gold += Tally.equipmentBonusGold;
    }

    /// <summary>
    /// GetBonusGold is a plain factor, not a percentage, and the cast drops the fraction: 0.1 of
    /// 205 gold pays 20, where PercentOf would pay 21 for 10 percent.
    /// </summary>
    private static void PayGoldPerk()
    {
        if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.Endless)
            Tally.gold += (int)(DataManager.Instance.playerData.GetBonusGold * Tally.basicGold);
    }

    /// <summary>Goes by the mount that flies when the battle ends.</summary>
    private void PayPetExperience()
    {
        var fromEvents = Math.Max(0, Battle.eventManager?.myData?.percentPetExpBonus ?? 0);
        var fromMount = mountController?.parameterBonus.percentExpBonusToPet ?? 0;
        Tally.exp += PercentOf(Tally.basicExp, fromEvents + fromMount);
    }

    /// <summary>
    /// Rounds up after trimming to five decimals: 20.5 becomes 21, but 20.000001 becomes 20.
    /// </summary>
    private static int PercentOf(int amount, float percent) =>
        (int)Math.Ceiling(Math.Round((decimal)percent * amount / 100, BonusDecimals));
}
