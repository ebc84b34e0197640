namespace Vortelin.Game;

/// <summary>The detail of a menu event; on its own, of one without values.</summary>
public class WSEventMetaDataBase;

/// <summary>How many more VIP points purchases earn.</summary>
public class WSEventMeta_00_Data : WSEventMetaDataBase
{
    public float percentVipPointBonus;
}

/// <summary>How much diamond prices fall.</summary>
public class WSEventMeta_03_Data : WSEventMetaDataBase
{
    public float percentDiamondDecrease;
}

/// <summary>How much more experience feeding a pet gives.</summary>
public class WSEventMeta_09_Data : WSEventMetaDataBase
{
    public float percentEXPReceivedInLevelingIncrease;
}

/// <summary>A discount.</summary>
public class WSEventMeta_13_Data : WSEventMetaDataBase
{
    public float percentDiscount;
}
