namespace Vortelin.Game;

/// <summary>Offers the consumables before play starts, and turns the picks into their effects.</summary>
public sealed class ConsumableItemPanelInGameController : Component
{
    private const float ShadowAlpha = 0.6f;

    public required CanvasGroup myCanvasGroup;

    /// <summary>Dims the field behind the choice.</summary>
    public required SpriteRenderer myShadow;

    /// <summary>The first is the one that a battle picks by itself.</summary>
    public required List<ConsumableItemInGameController> items;
    public required Label txtGoldInfo;
    public required Label txtDiamondInfo;

    private static GamePlayManager Battle => GamePlayManager.instance;

    /// <summary>Whether a pet of the team can gain levels in this battle.</summary>
    public static bool CanTreatPets => Battle.Pets.Exists(CanGainLevels);

    /// <summary>Whether there is anything to take along that would be of use.</summary>
    public bool HasChoice => Player.specialSkillItem > 0 || (Player.petDoubleExpItem > 0 && CanTreatPets);

    private static PlayerData Player => DataManager.Instance.playerData;

    public void Show(bool isShowNow, Action? onFinished = null)
    {
        SLog.Log("Show ConsumableItemPanelInGameController");
        Node.SetActive(true);
        RefreshGoldInfo();
        items.ForEach(cell => cell.Refresh());
        myShadow.Node.SetActive(true);
        FadeShadow(ShadowAlpha, isShowNow);
        myCanvasGroup.Fade(shown: true, isShowNow, onFinished);
    }

    public void Hide(bool isHideNow, Action? onFinished = null)
    {
        FadeShadow(0, isHideNow).OnComplete(() => myShadow.Node.SetActive(false));
        myCanvasGroup.FadeAway(isHideNow, onFinished);
    }

    public void RefreshGoldInfo() =>
        (txtGoldInfo.Text, txtDiamondInfo.Text) = (StringUtils.GetGoldDisplay(), StringUtils.GetDiamondDisplay());

    /// <summary>Applies each pick once, however often it is called. A potion waits until the skill button can take it.</summary>
    public void UseSelectedItems()
    {
        foreach (var cell in items)
        {
            if (cell.myType != ConsumableItemInfo.Type.SpecialSkillPotion || Battle.btnSkill.AcceptsQuantity)
                Use(cell, Math.Max(0, cell.quantitySelected - cell.QuantityUsed));
        }
    }

    protected override void OnCreate() => myCanvasGroup.Fade(shown: false, setNow: true);

    private Tween FadeShadow(float alpha, bool setNow)
    {
        Tween.KillAll(myShadow);
        return myShadow.TweenAlpha(alpha, setNow ? 0 : GamePlayManager.timeToShowOrHidePanel).InRealTime();
    }

    private static bool CanGainLevels(IPetController pet) =>
        Battle.currentGamePlayInfo.canAddExpToPets
        && pet.petDetail is { } detail
        && detail.level < PetData.LevelCap(detail.levelEvolution);

    private static void Use(ConsumableItemInGameController cell, int quantity)
    {
        var tally = Battle.collectionInfo;
        tally.AddConsumableItemUseInGame(cell.myType, quantity);
        DataManager.Instance.missionData.AddValueToOrderedMission(
            MissionInfomation.MissionValueType.UseConsumableItem,
            quantity
        );
        if (!cell.Take(quantity))
            return;
        if (cell.myType == ConsumableItemInfo.Type.SpecialSkillPotion)
            Battle.btnSkill.SetQuantityAgain(quantity);
        else if (Battle.playerManager.dictPetControllers.Count > 0)
            Battle.callbackManager.callbackBonusExpToPet += () => tally.exp += tally.basicExp;
    }
}
