namespace Vortelin.Game;

// The open screens, newest on top, and the canvas orders that keep them drawn that way.
public sealed partial class MainMenuScreenController
{
    private const string ResourcePromptKey = "PromptResourceUI";

    private readonly Stack<FlowStackUIData> stackUI = new();
    private readonly UITopBarData _topBarDataDefault = new()
    {
        IsShowPerkPanel = false,
        Resources = [ItemInfo.ItemID.stamina, ItemInfo.ItemID.gold, ItemInfo.ItemID.diamond],
    };

    private int _canvasUILayerOrder = 1;
    private string _previousUIKey = "";
    private string _uiCacheKey = "";
    private int _orderCache;
    private Action<string>? _onShowUI;

    /// <summary>The sorting order of the screen on top, or of the first one to open.</summary>
    public int CanvasUILayerOrder
    {
        get => _canvasUILayerOrder;
        set => _canvasUILayerOrder = Math.Max(1, value);
    }

    /// <summary>The key of the screen on top; empty while only the tabs show.</summary>
    public string TopKey => stackUI.TryPeek(out var top) ? top.key : "";

    /// <summary>How far above a screen the next one goes; some need room for canvases of their own.</summary>
    public static int GetOrderCanvasStep(string key) =>
        key switch
        {
            UIKeys.Battle or UIKeys.BossRaidPanel => 10,
            UIKeys.EventGiftedRoad => 15,
            _ => 2,
        };

    public static int GetOrderTopbarStep(string key) => key == UIKeys.EventGiftedRoad ? 14 : 1;

    /// <summary>Opens a screen over whatever is open. Closing it shows the one beneath again.</summary>
    public void TriggerShowUI(string keyUI, IControllerData? controllerData = null)
    {
        PromptForResourceController.GiveWay();
        if (keyUI == _previousUIKey)
            return;
        if (keyUI == _uiCacheKey)
        {
            _previousUIKey = keyUI;
            return;
        }

        if (stackUI.Count == 0)
        {
            stackUI.Push(new(keyUI, controllerData, 0));
            if (_orderCache > 0)
                CanvasUILayerOrder++;
        }
        else if (TopKey != keyUI)
        {
            AddStackUI(keyUI, controllerData);
            CanvasUILayerOrder += GetNextOrderCanvasStep();
        }
        _previousUIKey = keyUI;
        ShowUI(keyUI, OnUIHideNormal, controllerData);
    }

    public void OnUIHideNormal(string key)
    {
        CheckFlowQueue(key);
        DidHidePopUp();
        RemoveStackUI(key);
        CheckProcessNext();
        ShowLevelReached();
    }

    /// <summary>Notes a screen as open without showing it.</summary>
    public void AddStackUI(string id, IControllerData? data) => stackUI.Push(new(id, data, GetNextOrderCanvasStep()));

    /// <summary>Changes what the screen on top will be opened with when another has covered it and closed.</summary>
    public void UpdateStackUI(string id, IControllerData data)
    {
        if (TopKey == id)
            stackUI.Push(stackUI.Pop() with { controllerData = data });
    }

    public void RemoveStackUI(string keyUI)
    {
        if (stackUI.Count == 0 || TopKey != keyUI)
            return;
        CanvasUILayerOrder -= stackUI.Pop().bonusOrder;
        if (!stackUI.TryPeek(out var beneath))
            ClearStackUI();
        else if (MenuContent.RuleOf(beneath.key).PlaysOnce)
            PlaceTopBar(_previousUIKey = beneath.key);
        else
            TriggerShowUI(beneath.key, beneath.controllerData);
    }

    public void ClearStackUI()
    {
        CanvasUILayerOrder = 1;
        ResetTopBar();
        _previousUIKey = "";
        if (stackUI.Count == 0)
            return;
        stackUI.Clear();
        hasTutorial = false;
    }

    public bool CheckContainStack(string id) => stackUI.Any(entry => entry.key == id);

    public int GetNextOrderCanvasStep() => GetOrderCanvasStep(_previousUIKey);

    public void SetOrderLayerUITop(int order) => uiTopCanvas.SortingOrder = order;

    /// <summary>Puts the prompt for gold, diamonds or stamina over the open screens, with the top bar over it.</summary>
    public void RaiseResourcePrompt(Canvas prompt)
    {
        InvokeShowUI(ResourcePromptKey, shown: true);
        CacheUIWhenShowPopup();
        prompt.SortingOrder = CanvasUILayerOrder += GetNextOrderCanvasStep();
        SetOrderLayerUITop(CanvasUILayerOrder + 1);
    }

    public void LowerResourcePrompt()
    {
        InvokeShowUI(ResourcePromptKey, shown: false);
        if (_orderCache > 0)
            ClearCacheWhenHidePopup();
    }

    /// <summary>Remembers the screen on top and its order, for a prompt that opens over it outside the stack.</summary>
    public void CacheUIWhenShowPopup()
    {
        _uiCacheKey = _previousUIKey;
        if (_orderCache == 0)
            _orderCache = CanvasUILayerOrder;
    }

    public void ClearCacheWhenHidePopup()
    {
        _uiCacheKey = "";
        CanvasUILayerOrder = _orderCache;
        _orderCache = 0;
        if (stackUI.Count == 0)
            ResetTopBar();
        else
            PlaceTopBar(TopKey);
    }

    /// <summary>Tells the listeners that a key has been shown, or else that the screen beneath it shows again.</summary>
    public void InvokeShowUI(string key, bool shown)
    {
        if (shown || _previousUIKey != "")
            _onShowUI?.Invoke(shown ? key : _previousUIKey);
    }

    public void RegisterShowUIEvent(Action<string> listener) => _onShowUI = _onShowUI - listener + listener;

    public void UnRegisterShowUIEvent(Action<string> listener) => _onShowUI -= listener;

    private void PlaceTopBar(string key)
    {
        switch (MenuContent.RuleOf(key).TopBar)
        {
            case TopBarPlace.Below:
                // Never up: a dialog over a whole screen would otherwise lift the bar onto that screen's header.
                SetOrderLayerUITop(Math.Min(uiTopCanvas.SortingOrder, CanvasUILayerOrder - 1));
                break;
            case TopBarPlace.Above:
                SetOrderLayerUITop(CanvasUILayerOrder + GetOrderTopbarStep(key));
                topBarController.InitData(key == UIKeys.EventGiftedRoad ? GiftedRoadTopBar() : _topBarDataDefault);
                break;
        }
    }

    private void ResetTopBar()
    {
        SetOrderLayerUITop(0);
        topBarController.InitData(_topBarDataDefault);
    }

    private static UITopBarData GiftedRoadTopBar() =>
        new()
        {
            IsShowAvatarPanel = false,
            IsShowPerkPanel = false,
            Resources = [ItemInfo.ItemID.FortuneToken, ItemInfo.ItemID.diamond, ItemInfo.ItemID.gold],
        };

    /// <param name="bonusOrder">How far the canvas order was raised for this screen.</param>
    private sealed record FlowStackUIData(string key, IControllerData? controllerData, int bonusOrder);
}
