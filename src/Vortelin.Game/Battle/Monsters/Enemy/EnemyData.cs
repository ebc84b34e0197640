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

    /// <summary>The picture that announces a boss whose form looks other than its kind.</summary>
    public string avatarPath = "";
    public List<string> _listSfxShot = [];

    /// <summary>
    /// Takes over what an enemy has now, its own settings before those of its kind, and shares its records.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void CopyFrom(IEnemyController enemy)
    {
        var kind = enemy.monsterData ?? ApplicationManager.instance.DefaultEnemyData;
        effDiePrefab = kind.effDiePrefab;
        effDiePrefabOld = kind.effDiePrefabOld;
        hpBarPrefab = kind.hpBarPrefab;
        crosshairPrefab = kind.crosshairPrefab;
        itemDropRate = enemy.itemDropRate;
        listItemCanDrop = enemy.listItemCanDrop;
        numItemCanDrop = enemy.numItemCanDrop;
        resistanceDetail = enemy.resistanceDetail;
        hpIncreasementPerLevel = kind.hpIncreasementPerLevel;
        scoreBonusIncreasementPerLevel = kind.scoreBonusIncreasementPerLevel;
        baseLevel = enemy.baseLevel;
        moveSpeedIncreasePerLevel = kind.moveSpeedIncreasePerLevel;
        attackSpeedIncreasePerLevel = kind.attackSpeedIncreasePerLevel;
        bulletSpeedIncreasePerLevel = kind.bulletSpeedIncreasePerLevel;
        myNameTerm = enemy.myNameTerm;
        avatarPath = kind.avatarPath;
        _listSfxShot = kind._listSfxShot;
    }
}
