namespace Vortelin.Game;

/// <summary>One skill in an editor of the launcher.</summary>
public sealed class TestGamePlay_PanelSkillDetail : Component
{
    private const int HighestLevel = 5;

    public required Label txtSkillName;
    public required TextInput skillLevel;
    public required Button btnRemove;

    private Action<int>? setLevel;
    private Action? callbackButtonRemoveClicked;

    public void Show(ActiveSkillDetail skill) =>
        Show(skill.myInfo?.myName, skill.level, level => skill.level = level, null);

    public void Show(PassiveSkillDetail skill, Action? onRemoved = null) =>
        Show(skill.myInfo?.myName, skill.level, level => skill.level = level, onRemoved);

    public void CheckValueLevelSkill() =>
        setLevel?.Invoke(TestGamePlay_PanelDetail.ReadClamped(skillLevel, 1, HighestLevel));

    public void OnButtonRemoveClicked()
    {
        callbackButtonRemoveClicked?.Invoke();
        Node.Destroy();
    }

    private void Show(string? name, int level, Action<int> onLevelSet, Action? onRemoved)
    {
        (txtSkillName.Text, skillLevel.Text) = (name ?? "", $"{level}");
        (setLevel, callbackButtonRemoveClicked) = (onLevelSet, onRemoved);
        btnRemove.Node.SetActive(onRemoved != null);
    }
}
