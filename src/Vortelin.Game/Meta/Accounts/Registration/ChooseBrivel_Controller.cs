/*
 * Shows the mount step and keeps its submit button disabled until the selection reports a pick. A
 * pick travels from the selection controller to OnSelecBrivel, which stores the type, enables the
 * button and opens the mount's information. Submitting then calls callbackOnFinished, whose owner
 * reads mountType.
 */
namespace Vortelin.Game;

/// <summary>The step in which a new player picks a first mount.</summary>
public sealed class ChooseBrivel_Controller : Component
{
    public required ChooseBrivelSelection_Controller chooseBrivelSelectionController;
    public required ChooseBrivelInformation_Controller chooseBrivelInformationController;
    public required ChooseBrivel_Panel chooseBrivelPanel;
    public Action? callbackOnFinished;

    /// <summary>
    /// Before the first pick this holds the enum's default value, so read it only once
    /// callbackOnFinished has been called.
    /// </summary>
    public IMountInfo.MountType mountType { get; private set; }

    public void Show()
    {
        // Each showing demands a new pick, even though mountType still holds the earlier one.
        chooseBrivelPanel.buttonSubmit.Interactable = false;
        chooseBrivelPanel.Node.SetActive(true);
    }

    public void Hide() => chooseBrivelPanel.Node.SetActive(false);

    public void OnSelecBrivel(IMountInfo.MountType newMountType)
    {
        mountType = newMountType;
        chooseBrivelPanel.buttonSubmit.Interactable = true;
        chooseBrivelInformationController.StartShow(newMountType);
    }

    public void OnClickButtonSubmit()
    {
        // The handler tests the button's state itself, so a press before any pick gets a hint
        // instead of ending the step.
        if (chooseBrivelPanel.buttonSubmit.Interactable)
            callbackOnFinished?.Invoke();
        else
            PopupManager.Toast("LoginIntroRegister/PleaseSelectBrivel");
    }

    protected override void OnCreate()
    {
        Hide();
        chooseBrivelInformationController.Node.SetActive(false);
        chooseBrivelSelectionController.callbackOnSelectBrivel = OnSelecBrivel;
    }
}

/// <summary>The view of the mount step.</summary>
public sealed class ChooseBrivel_Panel : Component
{
    public required Button buttonSubmit;
}
