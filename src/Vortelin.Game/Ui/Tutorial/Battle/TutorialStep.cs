namespace Vortelin.Game;

/// <summary>What the tutorial's script can do. A step that is left out of the script's dispatch would stop it.</summary>
public enum TutorialStep
{
    None = 0,
    TurnOnTheLight = 1,
    PlayerEnter = 2,
    Dialogue_1 = 3,
    BuyConsumableItem = 4,
    Dialogue_2 = 5,
    ShowHandGuideAndStartMove = 6,
    Dialogue_3 = 7,
    ShowColliderOfMount = 8,
    CreateWaveDropTeamLevelUp1 = 9,
    CreateSecondWaveMonster = 10,
    ActiveButtonSkill = 11,
    Dialogue_4 = 12,
    LetPlayerPressButtonSkill = 13,
    CreateWaveMagicChest = 14,
    Dialogue_5 = 15,
    LetPlayerCollectEgg = 16,
    Dialogue_6 = 17,
    EndGame = 18,
    CreateWaveDropSuperShot = 19,
    PlayerShoot = 20,
    CreateWaveBoss = 21,
    CreateWaveDropTeamLevelUp2 = 22,
    DestroyBossAfterSkillPressed = 23,
    CreateWaveBeforeSummonPet = 24,
    CreateWaveAfterSummonPet = 25,
    SummonPet = 26,
}
