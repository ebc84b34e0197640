namespace Vortelin.Game;

/// <summary>
/// Decides when the save is written. Flows that spend or win something save themselves; this writes every other change
/// within ten seconds, and settles what is under way when the player leaves. So a flow has to change the records in one go:
/// what it does in a later frame may never happen.
/// </summary>
public sealed class SaveKeeper : Singleton<SaveKeeper>
{
    private const float Interval = 10;

    private double nextSave;
    private bool isSaveDue;

    /// <summary>Whether the last game to end could not save what was new in it.</summary>
    public static bool HasLostProgress { get; private set; }

    /// <summary>The opening story and its battle start over until they have made an account.</summary>
    private static bool CanSave =>
        ApplicationManager.Current is { isInited: true }
        && Scenes.CurrentName is not (SceneNames.Cutscene or SceneNames.Tutorial);

    protected override void OnRegistered() => HasLostProgress = false;

    /// <summary>For a flow that can't wait for the interval.</summary>
    public void SaveAfterFrame() => isSaveDue = true;

    protected override void OnLateUpdate()
    {
        if (GameLoop.Host.SavesAllTheTime && CanSave && Time.RealNow >= nextSave)
            isSaveDue = true;
        if (!isSaveDue || !DataManager.SaveChanges())
            return;
        (isSaveDue, nextSave) = (false, Time.RealNow + Interval);
        StorageHelper.SaveChanges();
        // An account may only be remembered with the progress that belongs to it.
        Preferences.Flush(after: DataManager.LastWrite);
    }

    /// <summary>Runs after the pause that ends every game, which does not save everywhere.</summary>
    protected override void OnQuit()
    {
        if (!CanSave)
            return;
        Log.Guard(TipCard.CollectOnLeaving);
        GamePlayManager.Current?.SettleOnLeaving();
        ApplicationManager.instance.ScheduleNotifications();
        HasLostProgress = !DataManager.TrySave() && !TestGamePlay.TestFlag;
        StorageHelper.SaveAndWait();
    }
}
