/*
 * Unfolds a name field over a dimmed background, checks what was entered, and folds away again
 * before reporting that the step is finished. A press on submit goes from the panel's callback to
 * OnClickButtonSubmit, and from there to StartHide only if the name passes both checks. The text
 * stays in the field after hiding, which lets the owner of callbackOnFinished read EnteredName
 * later on.
 */
namespace Vortelin.Game;

/// <summary>The step in which a new player enters a name.</summary>
public sealed class InputNickName_Controller : Component
{
    private const float FadeDuration = 0.2f;
    private const float DimAlpha = 0.75f;

    public required InputNickName_Panel inputNickNamePanel;
    public Action? callbackOnFinished;

    /// <summary>
    /// Trimmed on every read, so a name of nothing but spaces counts as empty, and " Ann " is
    /// checked and handed on as "Ann".
    /// </summary>
    public string EnteredName => inputNickNamePanel.inputFieldName.Text.Trim();

    public void StartShow()
    {
        inputNickNamePanel.Node.SetActive(true);
        inputNickNamePanel.imageBackground.TweenAlpha(DimAlpha, FadeDuration).From(0);
        inputNickNamePanel.panelContent.TweenScaleY(1, FadeDuration).From(0);
        inputNickNamePanel.inputFieldName.Focus();
    }

    public void StartHide(Action? onFinished)
    {
        // A second press during the fold would finish the step twice.
        inputNickNamePanel.canvasGroup.Interactable = false;
        inputNickNamePanel.imageBackground.TweenAlpha(0, FadeDuration);
        inputNickNamePanel
            .panelContent.TweenScaleY(0, FadeDuration)
            .OnComplete(() =>
            {
                // The panel is inactive before it takes input again, so no press can slip in
                // between, and the next StartShow finds it usable. The callback comes last and may
                // therefore open the next step at once.
                inputNickNamePanel.Node.SetActive(false);
                inputNickNamePanel.canvasGroup.Interactable = true;
                onFinished?.Invoke();
            });
    }

    public void OnClickButtonSubmit()
    {
        // While the panel folds, the canvas group is not interactable, and this check also stops
        // calls that reach the method by other ways than a click.
        if (!inputNickNamePanel.canvasGroup.Interactable)
            return;
        if (EnteredName == "")
        {
            PopupManager.Toast("LoginIntroRegister/Input your name");
            return;
        }
        // A refused name leaves the panel open with its text, so the player can correct it and
        // submit again.
        if (!new WordCensor(GameInformation.instance.wordFilterInfo).IsClean(EnteredName))
        {
            PopupManager.Toast("LoginIntroRegister/InvalidName");
            return;
        }

        StartHide(callbackOnFinished);
    }

    protected override void OnCreate()
    {
        inputNickNamePanel.callbackOnClickSubmit = OnClickButtonSubmit;
        inputNickNamePanel.Node.SetActive(false);
    }
}

/// <summary>The view of the name step.</summary>
public sealed class InputNickName_Panel : Component
{
    public required CanvasGroup canvasGroup;
    public required TextInput inputFieldName;
    public required Image imageBackground;
    public required Node panelContent;
    public Action? callbackOnClickSubmit;

    public void OnClickButtonSubmit() => callbackOnClickSubmit?.Invoke();
}
