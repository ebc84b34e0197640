namespace Vortelin.Game;

/// <summary>Designer defaults shared by all characters of one kind.</summary>
public sealed class CharacterData
{
    public ICharacterController.Element element;
    public BodyCharInfo bodyCharInfo = new();
    public List<PrefabNeedToCreateInPool> listPrefabNeedToCreateInPool = [];
    public ShakeCameraInfo shakeCameraInfo = new();
}
