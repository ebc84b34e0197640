/*
 * Draws the panel that compares a pet's stars, level cap and passive skill count before and after
 * an evolution. Estimate fills both sides from a forecast, StartShow takes the right-hand side
 * away before the request is sent, and Animate puts in the figures of the final result. All three
 * go through ShowStars, where the presence of a next value decides if the arrow and the second
 * counter are seen.
 */
namespace Vortelin.Game;

/// <summary>What an evolution will bring, and afterwards what it has brought.</summary>
public sealed class UIPetDetailUpgrade_EvolutionEstimate_Controller : Component
{
    public required UIEstimateControllerStars2 starsController;
    public required UIEstimateControllerNumber maxLevelController;
    public required UIEstimateControllerNumber skillCountController;
    public required UIEstimateControllerSkills possibleSkills;

    /// <summary>The skill that was learned.</summary>
    public required UIIconLabelController skillController;
    public required Label textCost;

    public void Estimate(PetDetail pet, EvolvePetResult result)
    {
        ShowStars(pet.levelEvolution, result.newLevelEvolution);
        maxLevelController.Show($"{pet.levelCap}", $"{result.newLevelCap}");
        // The count afterwards is worked out here, not read from the result: two skills now read
        // as 2 and 3.
        skillCountController.Show($"{pet.passiveSkills.Count}", $"{pet.passiveSkills.Count + 1}");
        possibleSkills.Show(pet.SkillsOfNextStar());
        textCost.Text = $"{pet.goldNeedToEvolve:N0}";
    }

    /// <summary>Takes the forecast away as the evolution begins.</summary>
    public void StartShow(PetDetail pet)
    {
        ShowStars(pet.levelEvolution);
        maxLevelController.Show($"{pet.levelCap}");
        skillCountController.Show("");
    }

    public void Animate(EvolvePetResult result)
    {
        ShowStars(result.newLevelEvolution);
        maxLevelController.Show($"{result.newLevelCap}");
        skillCountController.Node.SetActive(false);
        possibleSkills.Show([]);
        // Needs a first entry with its myInfo set. A null or empty list fails the pattern and
        // leaves the skill icon untouched; with several entries, the first one is shown.
        if (result.listPassiveSkillUnlocked is not [{ myInfo: { } skill }, ..])
            return;
        skillController.Node.SetActive(true);
        skillController.Show(skill.avatar, skill.myName);
    }

    private void ShowStars(int now, int? next = null)
    {
        var counters = starsController.listStarsController;
        counters[0].SetStar(now);
        // The second counter gets a valid number even when there is no next value, since it is
        // hidden just below in that case.
        counters[1].SetStar(next ?? now);
        counters[1].Node.SetActive(next != null);
        starsController.imageArrow.Node.SetActive(next != null);
    }
}
