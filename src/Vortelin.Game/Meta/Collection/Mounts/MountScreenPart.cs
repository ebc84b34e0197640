namespace Vortelin.Game;

/// <summary>A piece of the mount screen. It keeps no mount of its own, but reads the one that the screen shows.</summary>
public abstract class MountScreenPart : Component
{
    /// <summary>How long the screen's panels take to slide and fade.</summary>
    protected const float MoveSeconds = 0.2f;

    private const float SlideDepth = 500;

    internal static UIMountDetail_Controller Host =>
        UIMountDetail_Manager.instance?.controller
        ?? throw new InvalidOperationException("The mount screen is closed.");

    internal static MountDetail Mount => Host.mountDetail;

    internal static PlayerData Player => DataManager.Instance.playerData;

    internal static InventoryData Inventory => DataManager.Instance.inventoryData;

    internal static ListAudioInUi Sounds => DataAudioList.Instance.listAudioInUi;

    protected static void SetBadge(Node node, bool isDue, NoticeBadgeType type = NoticeBadgeType.Green) =>
        MainMenuScreenController.Current?.noticeBadgeManager.SetBadge(node, type, isDue);

    /// <summary>Switches the node on and runs a routine in place of those that were running.</summary>
    protected Routine Restart(IEnumerator routine)
    {
        Node.SetActive(true);
        StopAllRoutines();
        return StartRoutine(routine);
    }

    /// <summary>Runs a routine during which the player can't touch anything.</summary>
    protected Routine StartBlocking(IEnumerator routine)
    {
        Node.SetActive(true);
        return StartRoutine(ScreenOverlayCanvasManager.During(routine));
    }

    protected Tween SlideUp() => Node.Rect.TweenAnchoredY(0, MoveSeconds).From(-SlideDepth);
}
