/*
 * Decides what a chest leaves behind when it dies. OnCreate makes the chest's own copy of a drop
 * list, and WeighDrops adjusts the weights in it when the chest is installed. DropItemWhenDie then
 * takes the first case that applies: the tutorial, the egg, the additional reward or ordinary
 * loot. Derived chests override single steps to rule out prizes or to change the loot.
 */
namespace Vortelin.Game;

public abstract partial class ChestMonster
{
    private const float Scatter = 0.2f;

    /// <summary>An event gives one weight to each weapon, and has to give these as much as to all of them.</summary>
    private const float EventWeightOfSingleKinds = 9;

    /// <summary>
    /// The special skill's weight before the mount's luck. Luck is worked out from this each time,
    /// so it doesn't pile up when a chest is installed again.
    /// </summary>
    private float _saveWeightDropSpecialSkillPowerUp;

    protected static WaveManager Waves => Battle.waveManager;

    /// <summary>The map's own drop list, if it has one.</summary>
    protected virtual List<ItemTypeDrop>? DropsOfMap =>
        (Battle.currentGamePlayInfo as LimitedModeInfo)?.myMapDetail?.listPowerUpCanDropFromMagicChest;

    protected virtual bool HoldsEgg =>
        Battle.currentGamePlayInfo.canDropEgg && myIndex == Waves.indexOfMagicChestContainEgg;

    public override void DropItemWhenDie(float ratio)
    {
        if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.Tutorial)
            DropForTutorial();
        else if (HoldsEgg)
            DropNearby(Waves.eggItem);
        else if (!TryDropAdditionalReward())
            DropOrdinaryLoot();
    }

    protected override void OnCreate()
    {
        // Always a copy, since the weights are changed.
        var drops = GamePlayManager.Current != null && DropsOfMap is { Count: > 0 } ofMap ? ofMap : listItemCanDrop;
        listItemCanDrop = drops.ConvertAll(drop => new ItemTypeDrop { item = drop.item, weight = drop.weight });
        // Taken before any weight is changed. It is 0 if the list has no special skill, and the
        // last one counts if there are several.
        _saveWeightDropSpecialSkillPowerUp = listItemCanDrop.FindLast(IsSpecialSkill)?.weight ?? 0;
        base.OnCreate();
    }

    /// <summary>
    /// With an index of 3, chest 4 and later ones are due for as long as the tally stays at 0. The
    /// result says that a prize was due, not that an item appeared, and true holds back the
    /// ordinary loot.
    /// </summary>
    protected virtual bool TryDropAdditionalReward()
    {
        var isDue =
            Waves.hasAdditionReward
            && myIndex > Waves.indexOfMagicChestContainAdditionalRewardChest
            && Tally.numberOfAdditionalRewardChest == 0;
        if (isDue)
            DropNearby(Waves.additionalRewardChestItem);
        return isDue;
    }

    protected virtual void DropOrdinaryLoot()
    {
        DropItems();
        DropEventLetter();
    }

    protected virtual void DropItems()
    {
        var count = RollDrop(itemDropRate) ? RollItemCount() : 0;
        // A failed roll arrives here as a count of 0. Only a lone item gets a point nearby;
        // otherwise the zero vector is passed.
        Battle.itemManager.CreateItems(listItemCanDrop, count, Position, hpLevel, count == 1 ? NearbyPoint() : default);
    }

    /// <summary>
    /// Hands the item back so that a caller can still set it up.
    /// </summary>
    protected ItemController? DropNearby(Template? item) =>
        Battle.itemManager.CreateItem(item, Position, NearbyPoint(), 1, 1);

    /// <summary>
    /// Null if the drop has no item or its prototype has no PowerUpController; such a drop keeps
    /// its weight during an event.
    /// </summary>
    private static PowerUpController.TypePowerUp? PowerUpOf(ItemTypeDrop drop) =>
        drop.item?.PrototypeNode.Get<PowerUpController>()?.typePowerUp;

    private static bool IsSpecialSkill(ItemTypeDrop drop) =>
        PowerUpOf(drop) == PowerUpController.TypePowerUp.BrivelSpecialSkill;

    private Vector2 NearbyPoint() => Position + new Vector2(Rng.Range(-Scatter, Scatter), Rng.Range(-Scatter, Scatter));

    private void DropForTutorial()
    {
        var lesson = GameplayTutorialManager.instance?.tutorialController.currentStep switch
        {
            TutorialStep.CreateWaveDropTeamLevelUp1 or TutorialStep.CreateWaveDropTeamLevelUp2 => Battle
                .itemManager
                .itemTeamLevelUp,
            TutorialStep.CreateWaveDropSuperShot => Battle.itemManager.itemSuperPower,
            _ => null,
        };
        // A lesson's item comes without a roll, while other steps, or no tutorial at all, leave it
        // to itemDropRate.
        if (lesson == null)
            DropItems();
        else
            Battle.itemManager.CreateItem(lesson, Position, Vector2.Zero, 1, 1);
    }

    /// <summary>Applies a live event's weights and the mount's luck with special skills.</summary>
    private void WeighDrops()
    {
        if (Battle.eventManager.myData?.weightDropPowerUpInfoOfMagicChest is { } weights)
        {
            // Saved ahead of the luck below, which works from it: an event weight of 2 is saved as
            // 18, and a luck of 50 percent makes that 27.
            _saveWeightDropSpecialSkillPowerUp = weights.weightDropPowerUp_SpecialSkill * EventWeightOfSingleKinds;
            listItemCanDrop.ForEach(drop => drop.weight = EventWeight(drop, weights));
        }
        if (Battle.Mount is not { } mount)
            return;
        var luck = mount.parameterBonus.percentIncreaseChangeToDropSpecialSkillPowerUp;
        foreach (var drop in listItemCanDrop.Where(IsSpecialSkill))
            drop.weight = _saveWeightDropSpecialSkillPowerUp * (1 + luck / 100);
    }

    /// <summary>
    /// A weight of 1 becomes 9 for double score or a team level-up, but stays 1 for each attack
    /// power-up. The range goes by the enum's numeric order, so a kind placed between its two ends
    /// counts as an attack power-up unless an earlier case names it.
    /// </summary>
    private static float EventWeight(ItemTypeDrop drop, WeightDropPowerUpData weights) =>
        PowerUpOf(drop) switch
        {
            PowerUpController.TypePowerUp.DualGun => 0,
            PowerUpController.TypePowerUp.DoubleScore => weights.weightDropPowerUp_DoubleScore
                * EventWeightOfSingleKinds,
            PowerUpController.TypePowerUp.TeamLevelUp => weights.weightDropPowerUp_LevelUp * EventWeightOfSingleKinds,
            >= PowerUpController.TypePowerUp.ThunderBall and <= PowerUpController.TypePowerUp.FlyingLeaf =>
                weights.weightDropPowerUp_AttackPowerUp,
            _ => drop.weight,
        };
}
