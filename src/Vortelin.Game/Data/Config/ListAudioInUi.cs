/*
 * Supplies the menus with sound ids through fields, so that calling code holds no literal strings.
 * Each id outside the mount-feeding array is the name of its own field, taken with nameof, and so
 * changes with any rename. The array instead spells out its three ids, which stay fixed whatever
 * the field is called. There is no logic here: an instance is complete once it is constructed.
 */
namespace Vortelin.Game;

/// <summary>The ids of the menus' sounds, by role.</summary>
public class ListAudioInUi
{
    public readonly string bgmLogin = nameof(bgmLogin);
    public readonly string bgmHome = nameof(bgmHome);
    public readonly string cloudFly = nameof(cloudFly);
    public readonly string sfxTitleLand = nameof(sfxTitleLand);
    public readonly string sfxTitleGlow = nameof(sfxTitleGlow);
    public readonly string sfxTitleWind = nameof(sfxTitleWind);
    public readonly string soundProgress = nameof(soundProgress);
    public readonly string missionProgress = nameof(missionProgress);
    public readonly string missionSuccess = nameof(missionSuccess);
    public readonly string missionSuccessRewardBox = nameof(missionSuccessRewardBox);
    public readonly string collectReward = nameof(collectReward);
    /// <summary>
    /// The underscore is carried into the id, "mission_collectExp", so bringing the name into line
    /// with its neighbours would change the value.
    /// </summary>
    public readonly string mission_collectExp = nameof(mission_collectExp);
    public readonly string showRewardPanel = nameof(showRewardPanel);
    /// <summary>
    /// Three interchangeable ids for one role, at indexes 0 to 2. The length of the array is fixed,
    /// but its elements can still be overwritten, as readonly protects only the reference.
    /// </summary>
    public readonly string[] listSFXMountfeed = ["sfxMountFeed1", "sfxMountFeed2", "sfxMountFeed3"];
    public readonly string sfxMountLevelUp = nameof(sfxMountLevelUp);
    public readonly string sfxMountEvolution = nameof(sfxMountEvolution);
    public readonly string sfxSkillUpgrade = nameof(sfxSkillUpgrade);
    public readonly string petSacrifice = nameof(petSacrifice);
    public readonly string sfxEquipPetVsMount = nameof(sfxEquipPetVsMount);
    public readonly string sfxEquipEquipment = nameof(sfxEquipEquipment);
    public readonly string sfxUnequipEquipment = nameof(sfxUnequipEquipment);
    /// <summary>
    /// The doubled l at the end is part of the id, so correcting the spelling here would yield
    /// another id.
    /// </summary>
    public readonly string sfxEquipmentUpgradeSuccessfull = nameof(sfxEquipmentUpgradeSuccessfull);
    public readonly string sfxEquipmentUpgradeFailed = nameof(sfxEquipmentUpgradeFailed);
    public readonly string shopCoin = nameof(shopCoin);
    public readonly string shopDiamond = nameof(shopDiamond);
    public readonly string shopWing = nameof(shopWing);
    public readonly string popupToast = nameof(popupToast);
    public readonly string popupMessage = nameof(popupMessage);
    public readonly string dialoguePopup = nameof(dialoguePopup);
    public readonly string bgmRescue = nameof(bgmRescue);
    public readonly string sfxRescuePlayerRevive = nameof(sfxRescuePlayerRevive);
    public readonly string sfxRescuePlayerBomb = nameof(sfxRescuePlayerBomb);
    public readonly string sfxRescueEvilLaugh = nameof(sfxRescueEvilLaugh);
    public readonly string sfxRescueEvilCapture = nameof(sfxRescueEvilCapture);
    public readonly string sfxRescueCollect = nameof(sfxRescueCollect);
    public readonly string sfxRescueUnbox = nameof(sfxRescueUnbox);
    public readonly string sfxRescuePlayerMove = nameof(sfxRescuePlayerMove);
    public readonly string sfxRescueVictory = nameof(sfxRescueVictory);
    public readonly string buttonClicked = nameof(buttonClicked);
    public readonly string levelProgress = nameof(levelProgress);
    public readonly string levelUp = nameof(levelUp);
    public readonly string storyPieceFly = nameof(storyPieceFly);
    public readonly string storyPieceReach = nameof(storyPieceReach);
    public readonly string storyPieceUnlock = nameof(storyPieceUnlock);
    public readonly string rankUp = nameof(rankUp);
    public readonly string switchTab = nameof(switchTab);
    public readonly string luckyWheelRolling = nameof(luckyWheelRolling);
    /// <summary>
    /// This id begins with "luckWheel" and the one above with "luckyWheel". Code that builds or
    /// searches ids by a common prefix would miss one of the two.
    /// </summary>
    public readonly string luckWheelSuccess = nameof(luckWheelSuccess);
    public readonly string leagueVs = nameof(leagueVs);
}
