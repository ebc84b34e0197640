namespace Vortelin.Game;

/// <summary>Designer defaults shared by all enemies of one kind.</summary>
public sealed class EnemyData
{
    public Template? effDiePrefab;
    public Template? effDiePrefabOld;
    public ITemplate<HealthBarController>? hpBarPrefab;
    public ITemplate<CrosshairTargetController>? crosshairPrefab;
    public float itemDropRate;
    public List<ItemTypeDrop> listItemCanDrop = [];
    public RandomValue numItemCanDrop = new();
    public ResistanceDetail resistanceDetail = new();
    public float hpIncreasementPerLevel = 0.015f;
    public float scoreBonusIncreasementPerLevel = 0.05f;

    /// <summary>The level that growth counts from.</summary>
    public int baseLevel = 100;
    public float moveSpeedIncreasePerLevel = 0.015f;
    public float attackSpeedIncreasePerLevel = 0.005f;
    public float bulletSpeedIncreasePerLevel = 0.03f;
    public string myNameTerm = "";
    public List<string> _listSfxShot = [];
}
