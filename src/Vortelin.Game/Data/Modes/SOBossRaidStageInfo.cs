namespace Vortelin.Game;

/// <summary>One day's boss of the boss raid.</summary>
public sealed class SOBossRaidStageInfo : EndlessStageInfo
{
    public List<ItemTypeDrop> ListPowerUpCanDropFromMagicChest = [];
    public string BossPath = "";
    public string BGPath = "";
    public float MaximumComboTime = 20;

    /// <summary>The text key of the boss's description.</summary>
    public string I2KeyDescription = "BossRaid/";
    public string ArtworkPath = "";

    public Sprite? ArtworkSprite => Constant.GetSprite(ArtworkPath);
}
