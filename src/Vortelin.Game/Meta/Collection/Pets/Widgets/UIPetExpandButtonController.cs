namespace Vortelin.Game;

/// <summary>Counts the pets against the room for them, and flashes when that is used up.</summary>
public sealed class UIPetExpandButtonController : Component
{
    public const string IdleState = "ExpandButton_Idle";
    public const string FlashState = "ExpandButton_Flash";

    public required Animator animator;
    public required Label textItemAmount;
    public required Label textItemLimit;
    public Action? callbackOnClickExpand;

    public void StartRefresh()
    {
        var pets = DataManager.Instance.petData;
        textItemAmount.Text = $"{pets.totalPetNotUsed} ";
        textItemLimit.Text = $"/ {pets.limitPetSlot}";
        animator.Play(pets.totalPetSlotsEmpty > 0 ? IdleState : FlashState);
    }

    public void OnClickButton() => callbackOnClickExpand?.Invoke();
}
