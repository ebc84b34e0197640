namespace Vortelin.Game;

/// <summary>A bar with a text, for the outlook of an upgrade.</summary>
public sealed class UIEstimateControllerBar : Component
{
    public required Image imageValue;
    public required Label textValue;
}

/// <summary>A number before and after an upgrade.</summary>
public sealed class UIEstimateControllerNumber : Component
{
    public required Label textLabel;
    public required Label textValueCurrent;
    public required Label textValueEstimate;
    public required Image imageArrow;

    /// <summary>Without an estimate it shows the current value alone.</summary>
    public void Show(string current, string? estimate = null)
    {
        (textValueCurrent.Text, textValueEstimate.Text) = (current, estimate ?? "");
        imageArrow.Node.SetActive(estimate != null);
        textValueEstimate.Node.SetActive(estimate != null);
    }
}

/// <summary>The skills that an upgrade may bring. It is hidden when there are none.</summary>
public sealed class UIEstimateControllerSkills : Component
{
    public required UIEstimateControllerSkillsList skillListController;

    public void Show(IReadOnlyList<IPassiveSkillInfo.Type> skills)
    {
        Node.SetActive(skills.Count > 0);
        skillListController.listSkill.ShowEach(
            [.. skills.Distinct()],
            (image, skill) => image.Sprite = GameInformation.instance.GetPetPassiveSkillInfo(skill)?.avatar
        );
    }
}

/// <summary>The row of icons in a <see cref="UIEstimateControllerSkills"/>.</summary>
public sealed record UIEstimateControllerSkillsList(IReadOnlyList<Image> listSkill);

/// <summary>Rows of stars before and after an evolution.</summary>
public sealed class UIEstimateControllerStars : Component
{
    public required IReadOnlyList<UIStarList> listStarsController;
}

/// <summary>Numbers of stars before and after an evolution.</summary>
public sealed class UIEstimateControllerStars2 : Component
{
    public required Image imageArrow;
    public required IReadOnlyList<UIStarList2> listStarsController;
}
