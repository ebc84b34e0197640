namespace Vortelin.Game;

/// <summary>
/// What the player has paid for a battle that is not settled yet. If the game ends before that is, as in a power cut, the next
/// start gives it back. Saved: the fields' names and order are the format.
/// </summary>
public sealed class BattlePrice
{
    public int stamina;
    public int skillPotions;
    public int petTreats;

    /// <summary>For revivals.</summary>
    public int diamonds;
    public int freeRevives;

    /// <summary>The day whose raids are one fewer for it, if any.</summary>
    public DateTime raidDay;

    /// <summary>Another day has brought all its raids.</summary>
    private bool IsRaidOwed => raidDay != default && raidDay == BossRaidStorage.Instance.Data.LastDailyRefresh;

    /// <returns>Whether there was anything to give back.</returns>
    public bool GiveBack(PlayerData player)
    {
        if (!IsRaidOwed && stamina + skillPotions + petTreats + diamonds + freeRevives == 0)
            return false;

        // First what has come back by itself, which stops at the limit.
        player.reCaculateStamina();
        player.staminaInfo.stamina += stamina;
        player.specialSkillItem += skillPotions;
        player.petDoubleExpItem += petTreats;
        player.diamond += diamonds;
        // Another day has brought them all.
        player.usedFreeReviveCount = Math.Max(0, player.usedFreeReviveCount - freeRevives);
        if (IsRaidOwed)
            BossRaidStorage.Instance.Data.CurrentAttempt++;
        return true;
    }
}
