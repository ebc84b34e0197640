namespace Vortelin.Game;

/// <summary>Designer defaults shared by all characters of one kind.</summary>
public sealed class CharacterData
{
    public ICharacterController.Element element;
    public BodyCharInfo bodyCharInfo = new();
    public List<PrefabNeedToCreateInPool> listPrefabNeedToCreateInPool = [];
    public ShakeCameraInfo shakeCameraInfo = new();

    /// <summary>
    /// Takes over what a character has now, and shares its records.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void CopyFrom(ICharacterController character)
    {
        element = character.element;
        bodyCharInfo = character.bodyCharInfo;
        listPrefabNeedToCreateInPool = character.listPrefabNeedToCreateInPool;
        shakeCameraInfo = character.shakeCameraInfo;
    }
}
