namespace Vortelin.Game;

/// <summary>The pet book. The names and order of its fields are the save format.</summary>
public sealed class VudidoduData
{
    /// <summary>Every kind that the book shows.</summary>
    public List<IPetInfo.PetType> globalVudidoduInfo = [];

    /// <summary>Those that the player has ever owned; null after a sign-out.</summary>
    public List<IPetInfo.PetType>? myVudidodu;

    private static IEnumerable<IPetInfo.PetType> ListedKinds =>
        GameInformation.instance.petInfos.Where(pet => pet.canAddGlobalVudidodu).Select(pet => pet.petType);

    public void InitData()
    {
        myVudidodu = [];
        globalVudidoduInfo = [.. ListedKinds];
    }

    /// <summary>Adds the kinds that an update has brought, and strikes out food, which once counted as a kind.</summary>
    public void CheckForNewPet()
    {
        myVudidodu ??= [];
        myVudidodu.RemoveAll(kind => !ListedKinds.Contains(kind));
        globalVudidoduInfo ??= [];
        var added = ListedKinds.Except(globalVudidoduInfo).ToList();
        if (added.Count == 0)
            return;
        globalVudidoduInfo.AddRange(added);
        globalVudidoduInfo.Sort();
    }

    public void AddToMyVudidOdu(IPetInfo.PetType petType)
    {
        myVudidodu ??= [];
        if (myVudidodu.Contains(petType) || !ListedKinds.Contains(petType))
            return;
        myVudidodu.Add(petType);
        DataManager.Instance.achievementData.AddValueToAchievement(AchievementValueType.VudIdOdu, 1);
    }

    public void SetNewMyVudidOdu(List<IPetInfo.PetType>? vudidOdu)
    {
        myVudidodu = vudidOdu ?? [];
        DataManager.Instance.achievementData.SetValueToAchievement(AchievementValueType.VudIdOdu, myVudidodu.Count);
    }

    public void ResetMyVudidOdu() => myVudidodu = null;
}
