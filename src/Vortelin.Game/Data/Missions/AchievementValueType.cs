/*
 * Ties reported events to achievement definitions: AchievementData advances the unfinished
 * achievements whose type equals the one reported. A member's name also goes into the text keys
 * and, by default, the icon path, so renaming one breaks those lookups.
 */
namespace Vortelin.Game;

/// <summary>
/// What an achievement counts. Nothing reports <see cref="FriendsNumber"/>, <see cref="Top10TourTheSky"/> and
/// <see cref="Top10FireFlies"/> at present.
/// </summary>
public enum AchievementValueType
{
    PlayLeagueIn1Day = 0,
    LoginContinuous = 1,
    FriendsNumber = 2,
    RollLuckyWheel = 3,
    Hatch24HoursEgg = 4,
    Hatch12HoursEgg = 5,
    HatchEgg = 6,
    IAP = 7,
    /// <summary>
    /// Achievements of this type are withheld until the player's level reaches the one that unlocks
    /// the tower.
    /// </summary>
    ClearToT = 8,
    Top10TourTheSky = 9,
    Top10FireFlies = 10,
    Brivel50Level = 11,
    Brivel5Stars = 12,
    BrivelMaxSkill = 13,
    Pet5Stars = 14,
    PetMaxSkill = 15,
    SellPet5Stars = 16,
    ExpandPetInventory = 17,
    VudIdOdu = 18,
    UpEquipmentTo12 = 19,
    KillBossWithoutPet = 20,
    KillBossIn1Game = 21,
    ClearMapStory = 22,
    KillBossWithoutEquipment = 23,
    Get9999Score = 24,
    Get4999Score = 25,
    KillBossWithoutSpecialSkill = 26,
    DontKillChest = 27,
    EatDoubleGunConinuously = 28,
    RiradudaSwitchElement = 29,
    AntabaEatBullet = 30,
    KillBossWith2Flatbill = 31,
    KillTavrinWith2Glimhorn = 32,
    KillBossWith2Tuskbelly = 33,
    UsePetCoinTealCreateCoin = 34,
    UsePetDuskmaneKillBoss = 35,
}
