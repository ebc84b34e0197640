namespace Vortelin.Game;

/// <summary>What upgrading needs of an active or a passive skill.</summary>
internal interface IOwnedSkill
{
    int Level { get; set; }
    int Slot { get; }
    bool IsUnlocked { get; }

    bool IsMaxLevel();
}
