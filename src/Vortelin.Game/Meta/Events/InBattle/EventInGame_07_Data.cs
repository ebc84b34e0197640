namespace Vortelin.Game;

/// <summary>Magic chests drop their power-ups at other odds.</summary>
public class EventInGame_07_Data : IEventData
{
    public WeightDropPowerUpData? weightDropPowerUpInfoOfMagicChest;

    public override void InitDataFromJsonString()
    {
        if (ReadValue<WSEventInGame_07_Data>() is { } value)
            weightDropPowerUpInfoOfMagicChest = value.weightDropPowerUpInfoOfMagicChest;
    }
}

/// <summary>The weights of a magic chest's power-ups.</summary>
public class WeightDropPowerUpData
{
    public float weightDropPowerUp_SpecialSkill;
    public float weightDropPowerUp_AttackPowerUp;
    public float weightDropPowerUp_DoubleScore;
    public float weightDropPowerUp_LevelUp;
}
