namespace Vortelin.Game;

/// <summary>Opens the nest.</summary>
public class EggPanelUIData : BaseUIData
{
    public EggStoreData? Data;
}

/// <summary>Opens one egg of the nest.</summary>
public class EggDetailUIData : BaseUIData
{
    public EggSlotData? slotData;
}

/// <summary>Opens the dialog for a new name.</summary>
public class ChangeNameUIData : BaseUIData
{
    public Action? callbackOnBack;
}

/// <summary>Opens the presentation of a new feature.</summary>
public class FeatureUnlockUIData : BaseUIData
{
    public FeatureUnlockData? Data;
    public Action<string>? OnFinished;
}

/// <summary>Opens the mail box.</summary>
public class MailboxUIData : BaseUIData
{
    public Action? onClose;
}

/// <summary>Opens the level-up panel.</summary>
public class LevelUpUIData : BaseUIData
{
    public int Level;
}

/// <summary>Opens the story book.</summary>
public class StoryBookUIData : BaseUIData
{
    /// <summary>After a level-up the new piece flies into its page.</summary>
    public bool PlaysUnlockEffect;
}
