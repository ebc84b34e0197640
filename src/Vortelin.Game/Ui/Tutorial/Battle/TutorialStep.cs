namespace Vortelin.Game;

/// <summary>What the tutorial's script can do. A step that is left out of the script's dispatch would stop it.</summary>
public enum TutorialStep
{
    TurnOnTheLight,
    PlayerEnter,
    Dialogue_1,
    BuyConsumableItem,
    Dialogue_2,
    ShowHandGuideAndStartMove,
    Dialogue_3,
    CreateWaveDropTeamLevelUp1,
    CreateSecondWaveMonster,
    ActiveButtonSkill,
    Dialogue_4,
    LetPlayerPressButtonSkill,
    CreateWaveMagicChest,
    Dialogue_5,
    LetPlayerCollectEgg,
    Dialogue_6,
    EndGame,
    CreateWaveDropSuperShot,
    PlayerShoot,
    CreateWaveBoss,
    CreateWaveDropTeamLevelUp2,
    DestroyBossAfterSkillPressed,
    CreateWaveBeforeSummonPet,
    CreateWaveAfterSummonPet,
}
