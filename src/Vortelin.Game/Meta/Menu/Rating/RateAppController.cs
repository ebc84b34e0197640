namespace Vortelin.Game;

/// <summary>Asks for one to five stars. A good rating leads on to the store's review.</summary>
public sealed class RateAppController : GuiBase
{
    private const string BackKeyEntry = "RateAppController_OnButtonBackClicked";
    private const int LowestGoodRating = 4;

    public required Button btnRate;
    public required List<RateAppStarController> stars;

    private BaseUIData data = new();
    private int star;

    private static RemindRatingData Reminder => DataManager.Instance.remindRatingData;

    public override void InitData(IControllerData? controllerData)
    {
        data = controllerData as BaseUIData ?? new();
        ApplyOrderLayer(data);
    }

    public override void Show()
    {
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnButtonBackClicked);
        SLog.LogError("Show Rating");
        Refresh();
        base.Show();
    }

    public void Refresh()
    {
        btnRate.Interactable = star > 0;
        foreach (var (index, view) in stars.Index())
        {
            view.SetData(index, enabled: index < star);
            view.onClick = Choose;
        }
    }

    public void OnButtonSubmitClicked()
    {
        Reminder.RateNow(openAppStore: star >= LowestGoodRating);
        Close();
        ApplicationManager.instance.LogEvent(
            "rate_app",
            new() { ["player_lv"] = DataManager.Instance.playerData.level, ["star"] = star }
        );
    }

    public void OnButtonBackClicked()
    {
        Reminder.RateLater();
        Close();
    }

    private void Choose(int index)
    {
        star = index + 1;
        Refresh();
    }

    private void Close()
    {
        DataManager.Save();
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        Hide(data.ReportHidden);
    }
}
