namespace Vortelin.Game;

/// <summary>The blast of a skill that turns enemy bullets into gold.</summary>
public sealed class AlchemyBangController : BulletController
{
    public ITemplate? effCreateGold;
    public required ItemHolderController itemGoldHolder;

    /// <summary>The bullets that become coins of their own. The rest are paid as one coin at the end.</summary>
    public int LimitGold = 30;

    private int _spawnGoldCur;
    private int _stackGoldWhenMax;

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        _stackGoldWhenMax = 0;
        _spawnGoldCur = DebugOptions.Current.IsTestGold ? DebugOptions.Current.SpawnGoldLimit : LimitGold;
    }

    public void TransformBulletToGold(Vector2 position)
    {
        if (_spawnGoldCur < 1)
        {
            _stackGoldWhenMax++;
            return;
        }
        _spawnGoldCur--;
        SpawnGolldEffect(position, 1);
    }

    public void SpawnGolldEffect(Vector2 position, int amount)
    {
        var battle = GamePlayManager.instance;
        HitEffects.Show(effCreateGold, position);
        var coin = itemGoldHolder.GetCurrentPrefab(battle.waveManager.waveHpLevel);
        battle.itemManager.CreateItem(coin, position, Vector2.Zero, 1, amount);
    }

    public override void SelfDestruction()
    {
        if (_stackGoldWhenMax > 0)
            SpawnGolldEffect(Position, _stackGoldWhenMax);
        base.SelfDestruction();
    }
}
