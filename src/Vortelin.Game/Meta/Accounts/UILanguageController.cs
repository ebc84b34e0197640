namespace Vortelin.Game;

/// <summary>The list of display languages. Its opener applies a new choice.</summary>
public sealed class UILanguageController : Component
{
    private const string BackEntry = "UILanguageController_OnCloseClicked";

    public required Node panelContents;
    public required Image imageBackground;
    public required ToggleGroup toggleGroup;
    public required ITemplate<UILanguageRowController> rowTemplate;

    private readonly List<UILanguageRowController> rows = [];
    private Action<string>? onSubmitNewLanguage;
    private string? currentLanguageCode;

    public Routine Show(Action<string>? onSubmitNewLanguage)
    {
        PressBackKeyController.instance.RegisterCallback(BackEntry, OnCloseClicked);
        this.onSubmitNewLanguage = onSubmitNewLanguage;
        Node.SetActive(true);
        currentLanguageCode = Loc.Language;
        if (rows.Count == 0)
            CreateRows();
        foreach (var row in rows.Where(row => row.flag.languageCode == currentLanguageCode))
            row.toggle.IsOn = true;
        return StartRoutine(CommonTweenFunction.Show(panelContents, imageBackground));
    }

    public void Hide()
    {
        PressBackKeyController.instance.RemoveCallback(BackEntry);
        StartRoutine(CommonTweenFunction.Hide(panelContents, imageBackground, null, () => Node.SetActive(false)));
    }

    public void OnSubmitClicked()
    {
        var code = rows.Find(row => row.toggle.IsOn)?.flag.languageCode ?? Loc.DefaultLanguage;
        if (code == currentLanguageCode)
            OnCloseClicked();
        else
            onSubmitNewLanguage?.Invoke(code);
    }

    public void OnCloseClicked() => Hide();

    private void CreateRows()
    {
        foreach (var flag in GameInformation.instance.flagInfo.flags.Where(flag => flag.enabled))
        {
            var row = rowTemplate.Create(toggleGroup.Node);
            row.flag = flag;
            row.txtName.Text = flag.languageName;
            row.toggle.Group = toggleGroup;
            rows.Add(row);
        }
    }
}

/// <summary>One language of the list.</summary>
public sealed class UILanguageRowController : Component
{
    public required Toggle toggle;
    public required Label txtName;
    public Flag flag = new();
}
