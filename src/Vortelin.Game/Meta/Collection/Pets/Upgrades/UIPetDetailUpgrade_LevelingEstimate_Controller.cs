/*
 * Shows the experience bar, level, main stat and cost of feeding a pet. Refresh draws the pet as
 * it stands; Estimate does that first and then writes the forecast over it; Animate moves the bar
 * frame by frame once the pet has really changed. Progress is one number counted in levels from a
 * starting level: its whole part is the levels gained, its fraction the filled share of the bar.
 */
namespace Vortelin.Game;

/// <summary>The experience, level and attack that feeding leads to.</summary>
public sealed class UIPetDetailUpgrade_LevelingEstimate_Controller : Component
{
    private const float AnimationSeconds = 2;

    public required UIMountProgessController expController;
    public required UIEstimateControllerNumber levelController;
    public required UIEstimateControllerNumber mainStatController;
    public required Label textCost;

    /// <summary>Shows the pet as it is.</summary>
    public void Refresh(PetDetail pet, int price)
    {
        ShowPet(pet);
        textCost.Text = $"{price:N0}";
    }

    public void Estimate(PetDetail pet, LevelingPetResult result)
    {
        Refresh(pet, result.goldNeedToLeveling);
        // The whole number is passed on, without the remainder taken in Animate, so a forecast of
        // 2.5 levels reads 250 %. It must follow Refresh, which writes the present share.
        ShowExp(LevelsGained(pet.level, result.newLevel, result.newExp));
        levelController.Show($"{pet.level}", $"{result.newLevel}");
        mainStatController.Show(StatAt(pet, pet.level).value, StatAt(pet, result.newLevel).value);
    }

    /// <summary>Runs the bar up to what the pet has now, once round for every level.</summary>
    public IEnumerator Animate(PetDetail pet, float fromGainRate, int fromLevel, Action callbackOnLevelUp)
    {
        // The pet must already hold its new level and experience here, so the caller has to keep
        // the old ones and pass them in.
        var target = LevelsGained(fromLevel, pet.level, pet.exp);
        var shownLevel = fromLevel;
        for (var progress = 0f; progress < 1; )
        {
            progress += Time.Delta / AnimationSeconds;
            // The last step takes target itself, so the bar ends exactly there however far
            // progress overshoots 1.
            var gained = progress < 1 ? Maths.SmoothStep(fromGainRate, target, progress) : target;
            ShowExp(gained % 1);
            // Compares whole levels, so a slow frame that takes gained from 0.9 to 2.1 raises the
            // shown level by two but calls back once.
            if (fromLevel + (int)gained > shownLevel)
            {
                shownLevel = fromLevel + (int)gained;
                levelController.Show($"{shownLevel}");
                callbackOnLevelUp();
            }
            yield return null;
        }
        // Brings in what the loop leaves out: the main stat, and the MAX text at the level cap.
        ShowPet(pet);
    }

    /// <summary>
    /// From level 3 to level 5 with 50 of 200 experience this gives 2 + 0.25 = 2.25. The cast
    /// applies to exp before the division, which keeps the fraction.
    /// </summary>
    private static float LevelsGained(int fromLevel, int level, int exp) =>
        level - fromLevel + (float)exp / PetData.ExpNeedToUpLevel(level);

    private static PetStat StatAt(PetDetail pet, int level) => pet.myInfo.MainStat(pet.levelEvolution, level);

    private void ShowPet(PetDetail pet)
    {
        ShowExp(PetLook.ExpShareOf(pet));
        // Has to come after ShowExp, which would otherwise write its percentage over the MAX text.
        if (pet.level >= pet.levelCap)
            expController.textQuantity.Text = Loc.Get("MountPetDetail/MAX");
        var stat = StatAt(pet, pet.level);
        levelController.Show($"{pet.level}");
        // Some pets never attack.
        mainStatController.Node.SetActive(stat.basicDamage > 0);
        mainStatController.textLabel.Text = $"{stat.myName} :";
        mainStatController.Show(stat.value);
    }

    private void ShowExp(float share)
    {
        expController.imageValue.fillAmount = share;
        // Rounds down, so a share of 0.999 reads 99 % and 100 % appears only for a full level.
        expController.textQuantity.Text = $"{MathF.Floor(share * 100):N0} %";
    }
}
