namespace Vortelin.Game;

/// <summary>A slot for a chest that holds a pet.</summary>
public sealed class ChestPetContainer : WaveContainer
{
    /// <summary><c>None</c> for any pet.</summary>
    public IPetInfo.PetType petType;

    public override Node? CreateMonster()
    {
        var member = base.CreateMonster();
        if (monster is ChestPetController chest)
            chest.InitPetData(petType == IPetInfo.PetType.None ? GameInformation.instance.GetRandomPetType() : petType);
        return member;
    }
}
