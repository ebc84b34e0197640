/*
 * Gives battle code one place to read sound ids from, so callers name a field instead of typing a
 * string. Two lists hold the background tracks, and the remaining fields hold one id each. A
 * single id comes from nameof on the field itself, so its text is the field's own name. The fields
 * are filled when an instance is created and can't be reassigned afterwards. Renaming a single-id
 * field therefore changes the id that it yields, even when the rename compiles everywhere.
 */
namespace Vortelin.Game;

/// <summary>The ids of the battle's sounds, by role.</summary>
public class ListAudioInGamePlay
{
    /// <summary>
    /// These ids are written out because one field holds four of them, which nameof on the field
    /// can't supply, so renaming the field leaves them as they are. The readonly keyword fixes only
    /// the reference: the list's content can still be changed, and such a change reaches everyone
    /// who shares this instance.
    /// </summary>
    public readonly List<string> listBGMGamePlay =
    [
        "bgmBattleSky",
        "bgmBattleGrove",
        "bgmBattleStorm",
        "bgmBattleFrost",
    ];
    /// <summary>
    /// Kept apart from the ordinary tracks, so that a pick from that list can't return a boss
    /// track. The valid indexes are 0 and 1.
    /// </summary>
    public readonly List<string> listBGMFightBoss = ["bgmBossDuel", "bgmBossTyrant"];
    /// <summary>
    /// The spelling is part of the value: the id is "collectCoint", and tidying the field's name
    /// would produce a different id.
    /// </summary>
    public readonly string collectCoint = nameof(collectCoint);
    public readonly string collectPowerUp = nameof(collectPowerUp);
    public readonly string collectItem = nameof(collectItem);
    public readonly string collectItemEvent = nameof(collectItemEvent);
    public readonly string usingSkillAlchemyBang = nameof(usingSkillAlchemyBang);
    public readonly string usingSkillBlazingClaw = nameof(usingSkillBlazingClaw);
    public readonly string usingSkillFireWhale = nameof(usingSkillFireWhale);
    public readonly string usingSkillFrostBlast = nameof(usingSkillFrostBlast);
    public readonly string usingSkillLovelyKiss = nameof(usingSkillLovelyKiss);
    public readonly string usingSkillMarchOfTheSheeps = nameof(usingSkillMarchOfTheSheeps);
    public readonly string usingSkillPsychoStorm = nameof(usingSkillPsychoStorm);
    public readonly string usingSkillSuperCrunch = nameof(usingSkillSuperCrunch);
    public readonly string usingSkillSwitchElement = nameof(usingSkillSwitchElement);
    public readonly string usingSkillTriBlast = nameof(usingSkillTriBlast);
    public readonly string usingSkillWindSlashs = nameof(usingSkillWindSlashs);
    public readonly string breakShield = nameof(breakShield);
    public readonly string createShield = nameof(createShield);
    public readonly string usingPowerUpIceBall = nameof(usingPowerUpIceBall);
    public readonly string usingPowerUpIcePierce = nameof(usingPowerUpIcePierce);
    public readonly string usingPowerUpHomingLeaf = nameof(usingPowerUpHomingLeaf);
    public readonly string usingPowerUpThorn = nameof(usingPowerUpThorn);
    public readonly string usingPowerUpFireStorm = nameof(usingPowerUpFireStorm);
    public readonly string usingPowerUpFireAir = nameof(usingPowerUpFireAir);
    public readonly string usingPowerUpFlyingLeaf = nameof(usingPowerUpFlyingLeaf);
    public readonly string playerHit = nameof(playerHit);
    public readonly string playerDie = nameof(playerDie);
    public readonly string explosionBomb = nameof(explosionBomb);
    public readonly string lightning = nameof(lightning);
    public readonly string darkHole = nameof(darkHole);
    public readonly string frozenOrb = nameof(frozenOrb);
    public readonly string fullMana = nameof(fullMana);
    public readonly string createMinion = nameof(createMinion);
    public readonly string monsterDie = nameof(monsterDie);
    public readonly string bossWarning = nameof(bossWarning);
    public readonly string bossComing = nameof(bossComing);
    public readonly string bossAtk = nameof(bossAtk);
    public readonly string bossSummon = nameof(bossSummon);
    public readonly string bossDie = nameof(bossDie);
    public readonly string bossSmallExplosion = nameof(bossSmallExplosion);
    public readonly string bossMove = nameof(bossMove);
    public readonly string bossChargeEnergy = nameof(bossChargeEnergy);
    public readonly string bossMetalImpact = nameof(bossMetalImpact);
    public readonly string bossHeat = nameof(bossHeat);
    public readonly string bossFire = nameof(bossFire);
    /// <summary>
    /// The number belongs to the id, which reads "miniboss37Jump". The landing has its own id
    /// below, so the two moments can sound separately.
    /// </summary>
    public readonly string miniboss37Jump = nameof(miniboss37Jump);
    public readonly string miniboss37LandImpact = nameof(miniboss37LandImpact);
    public readonly string hit = nameof(hit);
    public readonly string critical = nameof(critical);
    public readonly string throwItem = nameof(throwItem);
    public readonly string freezeStart = nameof(freezeStart);
    public readonly string freezeFinish = nameof(freezeFinish);
    public readonly string throughTheCloud = nameof(throughTheCloud);
    /// <summary>
    /// The sfx prefix is part of this id, while the single ids above have none. Adding or dropping
    /// a prefix to make the names uniform would alter the ids.
    /// </summary>
    public readonly string sfxVictory = nameof(sfxVictory);
    public readonly string sfxStarSuccess = nameof(sfxStarSuccess);
    public readonly string sfxStarFailed = nameof(sfxStarFailed);
    public readonly string showResult = nameof(showResult);
    public readonly string soundGiftBoxCharge = nameof(soundGiftBoxCharge);
    public readonly string soundBeginShowGiftBox = nameof(soundBeginShowGiftBox);
    public readonly string soundGiftBoxLane = nameof(soundGiftBoxLane);
    public readonly string soundGiftBoxJump = nameof(soundGiftBoxJump);
    public readonly string soundPetLevelUp = nameof(soundPetLevelUp);
    public readonly string soundRewardAppear = nameof(soundRewardAppear);
    public readonly string soundNewBest = nameof(soundNewBest);
}
