namespace Vortelin.Game;

/// <summary>The root of the panel-navigation sample.</summary>
public sealed class Panel1Controller : PanelController
{
    public required ITemplate<PanelController> panel2;
    public required ITemplate<PanelController> panelDetail;

    public void OnButtonNextClicked() => panelNavigationController?.pushPanelController(panel2.Build(), true);

    public void OnButtonDetailClicked() => PresentPanel(panelDetail.Build(), true);
}

/// <summary>The middle of the panel-navigation sample.</summary>
public sealed class Panel2Controller : PanelController
{
    public required ITemplate<PanelController> panel3;

    public void OnButtonNextClicked() => panelNavigationController?.pushPanelController(panel3.Build(), true);

    public void OnButtonBackClicked() => panelNavigationController?.PopPanelController(true);
}

/// <summary>The end of the panel-navigation sample; the navigation destroys it once it has left.</summary>
public sealed class Panel3Controller : PanelController
{
    public void OnButtonNextClicked() =>
        panelNavigationController?.PopToPanelController(panelNavigationController.rootPanel, true);

    public void OnButtonBackClicked() => panelNavigationController?.PopPanelController(true);
}

/// <summary>The presented panel of the panel-navigation sample.</summary>
public sealed class DetailPanelController : PanelController
{
    public void OnButtonDismissClicked() => presentingPanel?.DismissPanel(true, Node.Destroy);
}
