namespace Vortelin.Game;

/// <summary>A skill's icon, name and description. Like the other views here, it only holds what its screen fills.</summary>
public sealed class UIBasicSkillController : Component
{
    public required Image imageIcon;
    public required Label textName;
    public required Label textDescription;
}

/// <summary>An icon and a word.</summary>
public class UIIconLabelController : Component
{
    public required Image imageIcon;
    public required Label textLabel;
}

/// <summary>An icon, a word and a value.</summary>
public sealed class UIIconLabelValueController : UIIconLabelController
{
    public required Label textValue;
}

/// <summary>One stat of a creature.</summary>
public sealed class UIParameterController : Component
{
    public required Image imgaeIcon;
    public required Label textLabel;
    public required Label textValue;
}

/// <summary>A named bar of something that is being collected.</summary>
public sealed class UIMountProgessController : UIIconLabelController
{
    public required Label textQuantity;
    public required UIProgressBarController imageValue;

    /// <summary>Shows how much of a goal is there, as "3/10" and on the bar.</summary>
    public void Show(int amount, int goal)
    {
        textQuantity.Text = $"{amount}/{goal}";
        imageValue.fillAmount = (float)amount / goal;
    }
}
