namespace Vortelin.Game;

/// <summary>A bar as it would be after an upgrade. Like the other views here, it only holds what its screen fills.</summary>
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

/// <summary>The icons of the skills that an upgrade may raise.</summary>
public sealed class UIEstimateControllerSkills : Component
{
    public required IReadOnlyList<Image> listSkill;
}

/// <summary>Rows of stars before and after an evolution.</summary>
public sealed class UIEstimateControllerStars : Component
{
    public required Image imageArrow;
    public required IReadOnlyList<UIStarList> listStarsController;
}

/// <summary>Numbers of stars before and after an evolution.</summary>
public sealed class UIEstimateControllerStars2 : Component
{
    public required Image imageArrow;
    public required IReadOnlyList<UIStarList2> listStarsController;
}
