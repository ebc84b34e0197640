namespace Vortelin.Game;

/// <summary>What a feature's shortcut looks like.</summary>
/// <param name="featureName">A text key.</param>
public sealed record ShortcutButtonData(
    string featureKey,
    Sprite? featureSprite,
    string featureName,
    Color EffectColor
);

/// <summary>A shortcut, and until when it is of use.</summary>
public sealed record ShortcutButtonUIData(ShortcutButtonData Data)
{
    public bool hasExpireTime;
    public DateTime timeExpire;
}

/// <summary>The button of a feature that comes and goes, with a countdown if it ends at a known time.</summary>
public sealed class ShortcutButtonController : Component
{
    public required CanvasGroup mainGroup;
    public required CDTimeView CDTimeView;
    public required Image featureImg;
    public required Label featureName;
    public required Outline outline;
    public required Image imgLightBack;
    public required Image imgGlow;

    /// <summary>For a feature that names no colour.</summary>
    public required Color defaultEffColor;

    private Action<string>? onClickAct;

    public ShortcutButtonUIData? Data { get; private set; }

    public void InitData(ShortcutButtonUIData shortcutData)
    {
        Data = shortcutData;
        var look = shortcutData.Data;
        Node.Name = look.featureKey;
        featureImg.Sprite = look.featureSprite;
        featureName.Text = Loc.Get(look.featureName);
        ChangeColor();
        CheckOutLine();
        UpdateCDTime(shortcutData.hasExpireTime, shortcutData.timeExpire);
    }

    public void ChangeColor() =>
        imgLightBack.Color = imgGlow.Color =
            Data is { Data.EffectColor: var own } && own != default ? own : defaultEffColor;

    /// <summary>Only the season's logo has an outline.</summary>
    public void CheckOutLine() => outline.Enabled = Data?.Data.featureKey == FeatureKeys.FortuneTree;

    public void UpdateCDTime(bool expire, DateTime time)
    {
        if (Data != null)
            (Data.hasExpireTime, Data.timeExpire) = (expire, time);
        CDTimeView.Node.SetActive(expire);
        if (!expire)
            return;
        CDTimeView.Load(time, Hide);
        CDTimeView.Play();
    }

    /// <summary>Where the icon of the feature's presentation lands.</summary>
    public Node GetTransform() => featureImg;

    /// <summary>Keeps its place in the column, unseen.</summary>
    public void HideVisual() => mainGroup.Alpha = 0;

    public void ShowVisual() => mainGroup.Alpha = 1;

    public void Show()
    {
        SetActive(true);
        ShowVisual();
    }

    public void Hide() => SetActive(false);

    public void SetActive(bool isActive) => Node.SetActive(isActive);

    public void AssignEvent(Action<string> onClick) => onClickAct = onClick;

    public void OnClick()
    {
        if (Data != null)
            onClickAct?.Invoke(Data.Data.featureKey);
    }
}
