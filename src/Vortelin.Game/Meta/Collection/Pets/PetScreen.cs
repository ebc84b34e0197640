using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>A full screen about pets. Its manager creates it for one opening, and it destroys itself when it has hidden.</summary>
public abstract class PetScreen<TData> : Component
    where TData : BaseUIData, new()
{
    protected TData _uiControllerData = new();

    private bool isShowing;

    protected static MainMenuScreenController Hub => MainMenuScreenController.instance;

    protected static PetData Pets => DataManager.Instance.petData;

    /// <summary>A screen that is up already takes the new record and is refreshed.</summary>
    public void StartShow(TData data)
    {
        _uiControllerData = data;
        if (isShowing)
        {
            RefreshUncovered();
            return;
        }
        isShowing = true;
        StartRoutine(ScreenOverlayCanvasManager.During(Show()));
    }

    /// <summary>What follows once a pet has joined the team.</summary>
    protected static Action Welcome(Action then) =>
        () =>
        {
            DataManager.Instance.missionData.AddValueToOrderedMission(MissionValueType.EquipPet, 1);
            GrowthEffects.PlayJoining();
            then();
        };

    protected abstract IEnumerator Show();

    /// <summary>Catches up with whatever was bought on a screen that lay over this one.</summary>
    protected virtual void RefreshUncovered() { }
}

/// <summary>Keeps the canvas of a <see cref="PetScreen{TData}"/>, and creates the screen when it is asked for.</summary>
public abstract class PetScreenManager<TScreen, TData> : Component
    where TScreen : PetScreen<TData>
    where TData : BaseUIData, new()
{
    public required Canvas canvas;
    public required ITemplate<TScreen> assetController;

    /// <summary>Null while the screen is closed.</summary>
    public TScreen? controller
    {
        get => field.OrNull();
        private set;
    }

    public void StartShow(TData data)
    {
        data.ApplyOrderTo(canvas);
        (controller ??= assetController.Create(canvas.Node)).StartShow(data);
    }
}
