namespace Vortelin.Game;

/// <summary>A skill's icon, name and description.</summary>
public sealed class UIBasicSkillController : Component
{
    public required Image imageIcon;
    public required Label textName;
    public required Label textDescription;

    public void Show(Sprite? icon, string name, string description) =>
        (imageIcon.Sprite, textName.Text, textDescription.Text) = (icon, name, description);
}

/// <summary>An icon and a word.</summary>
public class UIIconLabelController : Component
{
    public required Image imageIcon;
    public required Label textLabel;

    public void Show(Sprite? icon, string? word) => (imageIcon.Sprite, textLabel.Text) = (icon, word ?? "");
}

/// <summary>A button whose word and icon its screen changes.</summary>
public sealed class ImageTextButton : Component
{
    public required Button button;
    public required Label textValue;
    public required Image imageIcon;
}

/// <summary>An icon, a word and a value.</summary>
public sealed class UIIconLabelValueController : UIIconLabelController
{
    public required Label textValue;
}

/// <summary>One stat of a creature.</summary>
public sealed class UIParameterController : Component
{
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
