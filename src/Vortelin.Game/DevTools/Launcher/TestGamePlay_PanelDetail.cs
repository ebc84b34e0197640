namespace Vortelin.Game;

/// <summary>What the launcher's editors of a mount and of a pet share.</summary>
public abstract class TestGamePlay_PanelDetail : Component
{
    public required TextInput inputLevel;
    public required TextInput inputLevelEvolution;
    public required Node passiveSkillContainer;
    public required ITemplate<TestGamePlay_PanelSkillDetail> rowTemplate;

    /// <summary>An entry's number, brought within its range and written back. What is no number counts as the least.</summary>
    public static int ReadClamped(TextInput input, int min, int max)
    {
        var value = long.TryParse(input.Text, out var typed) ? (int)Math.Clamp(typed, min, max) : min;
        input.Text = $"{value}";
        return value;
    }

    public abstract void CheckValueLevel();

    public abstract void CheckValueLevelEvolution();

    public void OnFinished() => Node.SetActive(false);

    protected void ShowLevels(int level, int evolution) =>
        (inputLevel.Text, inputLevelEvolution.Text) = ($"{level}", $"{evolution}");
}
