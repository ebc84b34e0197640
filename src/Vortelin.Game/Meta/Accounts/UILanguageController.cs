/*
 * Lists the enabled languages as toggles of one group and reports the chosen code to the opener.
 * Show stores the callback and the language in use, builds the rows if there are none, and turns
 * on the matching one. OnSubmitClicked compares the choice with that stored language.
 */
namespace Vortelin.Game;

/// <summary>The list of display languages. Its opener applies a new choice.</summary>
public sealed class UILanguageController : BackKeyPanel
{
    public required ToggleGroup toggleGroup;
    public required ITemplate<UILanguageRowController> rowTemplate;

    private readonly List<UILanguageRowController> rows = [];
    private Action<string>? onSubmitNewLanguage;
    private string? currentLanguageCode;

    protected override string BackKeyEntry => "UILanguageController_OnCloseClicked";

    public void Show(Action<string>? onSubmitNewLanguage)
    {
        this.onSubmitNewLanguage = onSubmitNewLanguage;
        currentLanguageCode = Loc.Language;
        // Rows are built once and reused by later openings, so flags enabled afterwards don't
        // appear in a list that already has rows.
        if (rows.Count == 0)
            CreateRows();
        foreach (var row in rows.Where(row => row.flag.languageCode == currentLanguageCode))
            row.toggle.IsOn = true;
        Show();
    }

    public void OnSubmitClicked()
    {
        // With no toggle on, the default language counts as the choice.
        var code = rows.Find(row => row.toggle.IsOn)?.flag.languageCode ?? Loc.DefaultLanguage;
        // An unchanged choice just closes the panel. A new one is passed to the opener and the
        // panel is not closed here.
        if (code == currentLanguageCode)
            OnCloseClicked();
        else
            onSubmitNewLanguage?.Invoke(code);
    }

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
