using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

// What the battle does for the mount, its items and its enemies.
public partial class GamePlayManager
{
    private const int MostLevelPowerUps = 9;

    private readonly EventTokenDrops tokenDrops = new();

    /// <summary>The hit points that the mount starts with.</summary>
    public int GetBaseHp =>
        gamePlayMode == GamePlayMode.StoryMode
            ? FirebaseInit.GetInt(RemoteKeys.base_player_hp)
            : currentGamePlayInfo.myHp;

    /// <summary>The hit points that the mount revives with.</summary>
    public int GetBaseHpRevive =>
        gamePlayMode is GamePlayMode.StoryMode or GamePlayMode.Endless
            ? FirebaseInit.GetInt(RemoteKeys.base_player_hp_Revive)
            : currentGamePlayInfo.myHp;

    /// <summary>Raises the mount and its pets by one level for the rest of the battle.</summary>
    public void GetLevelPowerUp()
    {
        collectionInfo.teamPowerUpCollectedCount = Math.Min(
            collectionInfo.teamPowerUpCollectedCount + 1,
            MostLevelPowerUps
        );
        UpdateLevelPowerUp();
        Mount?.GetItemLevelUp(1, 1);
        foreach (var pet in Pets)
            pet.GetItemLevelUp();
    }

    public void UpdateLevelPowerUp()
    {
        SLog.Log($"--------power up-------{collectionInfo.teamPowerUpCollectedCount}");
        collectObject.UpdateLevelPowerUp(collectionInfo.teamPowerUpCollectedCount);
    }

    public void UpdateHeath(float value) => collectObject.UpdateHeath(value);

    public void BurningLife(IMountController _host) => collectObject.BurningLife(_host);

    /// <summary>Lets a dead enemy drop the tokens of the running events.</summary>
    /// <param name="_source">One of the sources that <see cref="EventTokenDrops"/> names.</param>
    public void CheckAndSpawnEventDropTokens(
        GamePlayMode gamePlayMode,
        Vector2 _pos,
        int _source,
        int _indexWave,
        bool _isBossSpawn = false
    )
    {
        if (IsDemoShip || !Data.CheckFeatureAvailable("FortuneTree"))
            return;
        foreach (var rule in Data.GetAvailableEventDropconfig())
        {
            if (EventTokenDrops.Applies(rule, gamePlayMode))
                CheckAndSpawnTokens(rule, _pos, _isBossSpawn ? EventTokenDrops.Boss : _source, _indexWave);
        }
    }

    public void CheckAndSpawnTokens(EventItemDropConfig rule, Vector2 _pos, int _source, int _indexWave)
    {
        var count = tokenDrops.Roll(rule, _source, _indexWave, storyModeInfo.LimitMonsterDropPerWave);
        SpawnTokens(rule.EnumItemID, _pos, count);
    }

    public void SpawnTokens(ItemInfo.ItemID _itemId, Vector2 _pos, int numSpawn)
    {
        const float Scatter = 2;
        for (var i = 0; i < numSpawn && storyModeInfo.dropItemPrefab is { } template; i++)
        {
            var token = Pools.Items.SpawnNode(template, _pos).Require<ItemEventToken>();
            token.SetTokenData(_itemId);
            token.Install(_pos + new Vector2(Rng.Range(-Scatter, Scatter), Rng.Range(-Scatter, Scatter)));
        }
    }

    /// <summary>Shows a ring on the parent that runs down in so many seconds.</summary>
    public CountdownCircleController SpawnCountdownCircle(float duration, Node parent)
    {
        var circle = Pools.Other.Spawn(countdownCirclePrefab, parent: parent);
        circle.Initialize();
        circle.StartCountdown(duration);
        circle.Show();
        return circle;
    }
}
