/*
 * Builds creatures with fixed levels and skills, without reading the player's own data. The public
 * methods choose the kinds and numbers, and the private Mount and Pet helpers wrap them in the WS
 * records from which the detail classes are constructed. Each call makes new objects, so changing
 * one result leaves later ones alone.
 */
namespace Vortelin.Game;

/// <summary>The creatures that the game lends: the tutorial's, and Master Veza's.</summary>
internal static class FixedTeams
{
    private const int TutorialPetLevel = 30;
    private const int VezaEvolution = 3;
    private const string VezaId = "veza";

    /// <summary>
    /// Pet gives these skills level 1 each, in this order.
    /// </summary>
    private static readonly IPassiveSkillInfo.Type[] TutorialPetSkills =
    [
        IPassiveSkillInfo.Type.SwiftHands,
        IPassiveSkillInfo.Type.GreatAmmunition,
        IPassiveSkillInfo.Type.Sharpshooter,
        IPassiveSkillInfo.Type.SteadyAim,
        IPassiveSkillInfo.Type.CloseCombat,
    ];

    public static MountDetail TutorialMount() =>
        Mount(IMountInfo.MountType.Brivel_08, level: 1, evolution: 5, skillLevel: 5);

    /// <summary>
    /// The caller supplies the info and the evolution; the info is attached after construction
    /// because the Pet helper doesn't take it.
    /// </summary>
    public static PetDetail TutorialPet(IPetInfo info, int evolution)
    {
        var pet = Pet(IPetInfo.PetType.Pet_11, TutorialPetLevel, evolution, TutorialPetSkills);
        pet.myInfo = info;
        return pet;
    }

    /// <summary>
    /// Both pets come without passive skills, and the equipment slots are null.
    /// </summary>
    public static PartnerInfo MasterVeza(bool canUseInGame) =>
        new(
            Loc.Get("Names/MasterVeza_Partner"),
            fbID: "1",
            playerID: VezaId,
            avatar: VezaId,
            Mount(IMountInfo.MountType.Brivel_09, level: 35, VezaEvolution, skillLevel: 1),
            Pet(IPetInfo.PetType.Pet_03, level: 30, VezaEvolution),
            Pet(IPetInfo.PetType.Pet_05, level: 37, VezaEvolution),
            weapon: null,
            hat: null,
            jewel: null,
            canUseInGame
        );

    /// <summary>
    /// One skill level fills all five slots: the tutorial's 5 becomes 5, 5, 5, 5, 5.
    /// </summary>
    private static MountDetail Mount(IMountInfo.MountType kind, int level, int evolution, int skillLevel) =>
        new(
            new WSMountDetail
            {
                mountType = kind,
                level = level,
                levelEvolution = evolution,
                levelSkills = [skillLevel, skillLevel, skillLevel, skillLevel, skillLevel],
            }
        );

    /// <summary>
    /// Leaving out the skills gives an empty passiveSkills list, not null.
    /// </summary>
    private static PetDetail Pet(
        IPetInfo.PetType kind,
        int level,
        int evolution,
        params IPassiveSkillInfo.Type[] skills
    ) =>
        new(
            new WSPetDetail
            {
                petType = kind,
                level = level,
                levelEvolution = evolution,
                passiveSkills = [.. skills.Select(skill => new WSPassiveSkillDetail { type = skill, level = 1 })],
            }
        );
}
