namespace Vortelin.Game;

public partial class PlayerData
{
    /// <summary>The value of <see cref="timeToRegainStamina"/> while its clock is stopped.</summary>
    public static readonly DateTime zeroTime = new(1970, 1, 1);

    /// <summary>Setting it takes over the service's countdown to the next point.</summary>
    public WSStaminaInfo staminaInfo
    {
        get => _staminaInfo ??= new();
        set
        {
            _staminaInfo = value ?? new();
            if (_staminaInfo.timeForNextStamina > 0)
                timeToRegainStamina = Now.AddSeconds(_staminaInfo.timeForNextStamina);
        }
    }

    /// <summary>Where regeneration stops. Rewards and refills may go beyond it.</summary>
    public int maxStamina =>
        Levels.maxStamina
        + vipData.GetCurrentLevelInfo().staminaLimitBonus
        + Levels.maxStaminaIncreasePerLevel * (level - 1);

    private static LevelUpInfo Levels => GameInformation.instance.levelUpInfos;

    /// <summary>Adds the points that have come since the last call.</summary>
    public void reCaculateStamina()
    {
        var now = Now;
        var period = TimeSpan.FromSeconds(Levels.timeFor1Stamina);
        var limit = maxStamina;

        var wasClockTurnedBack = timeToRegainStamina - now > period;
        if (timeToRegainStamina == zeroTime || wasClockTurnedBack)
            timeToRegainStamina = now + period;

        while (staminaInfo.stamina < limit && now > timeToRegainStamina)
        {
            staminaInfo.stamina++;
            timeToRegainStamina += period;
        }
        if (staminaInfo.stamina >= limit)
            timeToRegainStamina = zeroTime;
    }

    /// <summary>Pays for a battle.</summary>
    public void ConsumeStamina(int quantity)
    {
        staminaInfo.stamina -= quantity;
        if (timeToRegainStamina == zeroTime)
            timeToRegainStamina = Now.AddSeconds(Levels.timeFor1Stamina);
    }

    /// <summary>Fills the bar.</summary>
    public void ResetStaminaInfo()
    {
        timeToRegainStamina = zeroTime;
        staminaInfo.stamina = maxStamina;
    }
}
