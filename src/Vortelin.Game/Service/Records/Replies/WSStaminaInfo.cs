namespace Vortelin.Game;

/// <summary>The player's stamina and its regain times in seconds. Its fields are saved by name.</summary>
public class WSStaminaInfo
{
    public int stamina;
    public int timeForNextStamina;
    public int timeForOneStamina;
}
