namespace Vortelin.Game;

/// <summary>The creatures that the game lends: the tutorial's, and Master Veza's.</summary>
internal static class FixedTeams
{
    private const int VezaEvolution = 3;
    private const string VezaAvatar = "veza";

    public static MountDetail TutorialMount() =>
        Mount(IMountInfo.MountType.Brivel_08, level: 1, evolution: 5, skillLevel: 5);

    public static PartnerInfo MasterVeza() =>
        new(
            Loc.Get("Names/MasterVeza_Partner"),
            fbID: "1",
            avatar: VezaAvatar,
            Mount(IMountInfo.MountType.Brivel_09, level: 35, VezaEvolution, skillLevel: 1),
            Pet(IPetInfo.PetType.Pet_03, level: 30, VezaEvolution),
            Pet(IPetInfo.PetType.Pet_05, level: 37, VezaEvolution),
            weapon: null,
            hat: null,
            jewel: null,
            canUseInGame: true
        );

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
