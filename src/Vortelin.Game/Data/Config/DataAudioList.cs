namespace Vortelin.Game;

/// <summary>The game's sounds by role. Each is the id of a recipe or score under assets/audio.</summary>
public class DataAudioList
{
    public readonly ListAudioInGamePlay listAudioInGamePlay = new();
    public readonly ListAudioInUi listAudioInUi = new();

    public static DataAudioList Instance => ApplicationManager.instance.audoListSO;
}
